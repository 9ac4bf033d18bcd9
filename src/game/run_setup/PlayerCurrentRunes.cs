namespace Ondrel;

/// <summary>The virtues on the player's meter.</summary>
public sealed class PlayerCurrentRunes
{
    public PlayerCurrentRunes() => OnResetUsedRunes.EventListeners += _ => UsedRuneIndexes.Clear();

    public static PlayerCurrentRunes Instance => World.Current.Get<PlayerCurrentRunes>();

    /// <summary>Those that can't be used again in this turn.</summary>
    public List<int> UsedRuneIndexes { get; } = [];

    /// <summary>Those that were made usable again in this turn.</summary>
    public List<int> RefreshedRuneIndexes { get; } = [];

    /// <summary>Used virtues can be used again.</summary>
    public VoidEvent OnResetUsedRunes { get; } = new();

    /// <summary>They can't be used again in this battle.</summary>
    public bool PlayerHaveFallenStar { get; set; }

    public void ResetUsedActiveAndRefreshedRunes()
    {
        UsedRuneIndexes.Clear();
        RefreshedRuneIndexes.Clear();
    }

    public bool IsAnyMustUseAction() => false;

    public bool IsAnyPlayableNonMustUseActions() => false;

    public void OnResetToStartRunState() { }
}
