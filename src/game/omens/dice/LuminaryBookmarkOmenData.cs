namespace Ondrel;

/// <summary>Purifies an enemy for each of its dice that is converted.</summary>
public sealed class LuminaryBookmarkOmenData : ConvertOmenData
{
    protected override void OnConverted(IReadOnlyList<DiceInstance> dice)
    {
        foreach (var die in dice.Where(static die => die.DiceOwnerEnum == DiceOwnerEnum.ENEMY))
        {
            PopUp();
            die.ActionOwner!.Corruption.Purify(ActionValue, source: null, CorruptionPurifyModifierEnum.NONE, playSFX: false);
        }
    }
}
