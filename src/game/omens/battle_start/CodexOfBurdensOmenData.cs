namespace Ondrel;

/// <summary>More dice each turn, but only one virtue.</summary>
public sealed class CodexOfBurdensOmenData : OmenData
{
    public int AdditionalDieAmount { get; init; } = 1;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Occupy<Action>(static action => PlayerCurrentRunes.Instance.SetCodexOfBurdenOmenAction(action is not null, action), CloseVirtues);
        Subscribe(StartEndHub.DrawAdditionalDieOmenActions, AdditionalDieAmount);
        DrawAdditionalDieOmenData.ShowDrawAmount();
        RestartAtStartOfTurn();
    }

    public override void OmenRemoved()
    {
        base.OmenRemoved();
        DrawAdditionalDieOmenData.ShowDrawAmount();
    }

    public override string OmenConvertedDescription() =>
        Lines(DrawAdditionalDieOmenData.GetDrawAdditionalDieDescription(AdditionalDieAmount), GetBaseDescription());

    private void CloseVirtues()
    {
        ToggleAlreadyUsed(toggle: true);
        PopUp();
        PlayerCurrentRunes.Instance.DisableAllRunes();
    }
}
