/*
 * Counts converted dice one by one after a short delay, and rests for the turn once the count is
 * full.
 */
namespace Ondrel;

/// <summary>Fires once a turn, on the converted die that completes the count.</summary>
public sealed class DualityDegreeOmenData : ConvertOmenData
{
    private const int FramesBeforeCounting = 10;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        RestartAtStartOfTurn();
    }

    protected override void OnConverted(IReadOnlyList<DiceInstance> dice)
    {
        // Only the number is kept for the delayed call, so the list is not read again later.
        var amount = dice.Count;
        if (!AlreadyUsed)
            RoutineHost.Instance.InvokeAfterMultipleFrames(FramesBeforeCounting, () => CountDice(amount));
    }

    private void CountDice(int amount)
    {
        for (var i = 0; i < amount; i++)
        {
            ActivateOmen(target: null);
            // Zero means that this die completed the count. With a trigger of 3 and a counter at
            // 2, the first of four dice fires and the other three are not counted.
            if (Counter != 0)
                continue;
            Rest();
            PopUp();
            return;
        }
        Icon?.UpdateOmenCounter();
    }
}
