namespace Ondrel;

/// <summary>Lays the player's dice out in an arch.</summary>
public sealed class PlayerDiceManager : ReferenceSingleton<PlayerDiceManager>
{
    public List<DiceInstance> GetAllDicesFromHand() => [];
}
