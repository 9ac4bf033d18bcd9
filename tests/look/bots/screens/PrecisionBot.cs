namespace Ondrel.Look;

/// <summary>Picks the face to which a precision turns a die.</summary>
internal sealed class PrecisionBot : ScreenBot
{
    private const int StepsToFade = 20;

    public static DicePreviewPrecisionActionCanvas Panel => BattleReferences.Instance.PrecisionPanel!;

    /// <summary>A late blow may have called the queue meanwhile, which then waits for the pick.</summary>
    public static bool IsPicking =>
        GameStateManager.InstanceOrNull is not null
        && BattleReferences.Instance.PrecisionPanel is { } panel
        && (panel.IsWaitingForPick || panel.IsPutAside);

    public override bool IsUp => IsPicking;

    public static void Pick(Gestures gestures, int place)
    {
        gestures.Wait(StepsToFade);
        gestures.Click(Panel.DiceFaceInstance2Ds[place].Object);
        gestures.Leave();
    }

    public override void Play()
    {
        var die = Panel.DiceInstance!;
        if (Panel.IsPutAside)
        {
            Gestures.Click(Panel.UnhideButton.Object);
            Gestures.Wait(StepsToFade);
        }
        else
            Pick(Gestures, die.Dice.GetDiceFaceIndex(Skill.ChooseFace(die)));
    }
}
