namespace Ondrel;

// What an offer asks of the blessings that only some players have a use for. The game has none of them yet.

/// <summary>Puts a virtue into the player's meter.</summary>
public abstract class OnNewRuneOmenData : OmenData
{
    public abstract bool AddRune { get; }

    public abstract bool ReplaceAllRunes { get; }

    /// <summary>-1 while every slot is taken.</summary>
    public abstract int GetEmptyIndex();

    /// <summary>-1 without the virtue that is to be replaced.</summary>
    public abstract int GetSpecificRuneIndex();
}

/// <summary>Works on sentinels.</summary>
public abstract class ArtisanStaffOmenData : OmenData;
