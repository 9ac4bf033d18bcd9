namespace Ondrel;

/// <summary>The player in this run: character, hearts and what he has met.</summary>
public sealed class PlayerData : DataAsset
{
    public static PlayerData Instance => World.Current.Get<PlayerData>();

    public Character CurrentCharacter { get; set; } = null!;

    public int DiceFacesForgedAmount { get; set; }
}
