namespace Ondrel;

/// <summary>Steps through the dice of one set, and takes the focus of the panel below along.</summary>
public sealed class ChooseStarterDiceSetsPanelDicePreview : RunStatsDicePreviewCanvas
{
    private static InputManager Input => InputManager.Instance;

    public override void OnShowDicePreview(Dice dice)
    {
        base.OnShowDicePreview(dice);
        Input.Lead<RunstatsDicePreviewJoystickInput>(lead => lead.Initialize(this));
    }

    public override void OnSelectDiceItem(DiceItem diceItem)
    {
        ListDiceItems = ((StarterDiceSetsModDiceItem)diceItem).HorizontalStarterDiceSet.GetLines<DiceItem>();
        base.OnSelectDiceItem(diceItem);
        if (Input.IsJoystickBeingUsed)
            World.Focus.Select(diceItem.Button);
    }
}

/// <summary>Steps through the sentinels of one set, and takes the focus of the panel below along.</summary>
public sealed class CompanionPreviewSentinelsSetsMod : RunStatsCompanionPreviewCanvas
{
    private static InputManager Input => InputManager.Instance;

    public override void OnShowCompanionPreview(RuntimeCompanion runtimeCompanion)
    {
        base.OnShowCompanionPreview(runtimeCompanion);
        Input.Lead<RunstatsCompanionPreviewJoystickInput>(lead => lead.Initialize(this));
    }

    public override void OnSelectSentinelItem(SentinelItem sentinelItem)
    {
        ListSentinelItems = ((SentinelItemSentinelsSetsMod)sentinelItem).HorizontalSentinelsSet.GetLines<SentinelItem>();
        base.OnSelectSentinelItem(sentinelItem);
        if (Input.IsJoystickBeingUsed)
            World.Focus.Select(sentinelItem.Button);
    }
}
