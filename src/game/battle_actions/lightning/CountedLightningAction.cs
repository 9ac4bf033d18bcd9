namespace Ondrel.BattleActions;

/// <summary>The value of its face is how hard each strike is. How often it strikes is counted from the battle.</summary>
public abstract class CountedLightningAction : BattleAction
{
    private const string Release = "release";

    /// <summary>Only quoted in the description.</summary>
    public PurifyAction PurifyAction { get; init; } = null!;

    public override bool Deals(BattleActionInteractionEnum kind) => PurifyAction.Deals(kind);

    protected void HoldSound() => PlaySFXWithParameter(Release, 0);

    protected void ReleaseSound() => SetSFXWithParameter(Release, 1, release: true);
}

/// <summary>All of its strikes hit the one target.</summary>
public abstract class AimedCountedLightningAction : CountedLightningAction
{
    public PurifiedLightningAction PurifiedLightningAction { get; init; } = null!;

    /// <summary>Seconds from the first sight of it to the strikes, when the player sees any.</summary>
    public float VfxDelay { get; init; }
}
