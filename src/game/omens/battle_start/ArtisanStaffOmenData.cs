namespace Ondrel;

/// <summary>Is offered only to a player who has sentinels. The game has no such blessing yet.</summary>
public abstract class ArtisanStaffOmenData : DrawAdditionalDieOmenData;
