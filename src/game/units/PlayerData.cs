namespace Ondrel;

/// <summary>The player in this run: character, hearts and what he has met.</summary>
public sealed class PlayerData : DataAsset;
