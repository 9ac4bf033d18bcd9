namespace Ondrel;

/// <summary>What dice, effects and blessings know of a ring of orbs: which one is in the star, and how to ask for a move.</summary>
public sealed class Constellation
{
    /// <summary>The player's ring.</summary>
    public static Constellation Own => World.Current.Get<Constellation>();

    /// <summary>The ring of the corrupted Duzuv.</summary>
    public static Constellation Evil => World.Current.Get<Oracle>().Constellation;

    public StarAbilityReference StarAbilityReference { get; } = new();

    /// <summary>The player's is saved with the run.</summary>
    public IntReference ActiveStarIndexIntReference { get; } = new();

    /// <summary>So many steps, and backwards below zero.</summary>
    public IntEvent OnMoveOrbs { get; } = new();

    public IntEvent OnMoveOrbsBackAndForth { get; } = new();

    public IntEvent OnActivateStarAbility { get; } = new();

    public IntEvent OnActivateAllStarsAbilities { get; } = new();

    public IntEvent OnActivateRandomStarAbility { get; } = new();

    /// <summary>The next series of activations pauses after its last one as long as between the others.</summary>
    public VoidEvent OnActivateLastStarActivationWithDelay { get; } = new();

    public TemplateEvent OnOverrideOrbVFXTemplate { get; } = new();

    public VoidEvent OnResetOverrideOrbVFXTemplate { get; } = new();

    public VoidEvent OnCorruptedDuzuvPurified { get; } = new();

    public static Constellation Of(bool evilConstellation) => evilConstellation ? Evil : Own;

    public bool IsInStar(StarAbility? starAbility) => StarAbilityReference.Value == starAbility;

    private sealed class Oracle
    {
        public Constellation Constellation { get; } = new();
    }
}
