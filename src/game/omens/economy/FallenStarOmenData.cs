/*
 * Keeps the virtues disabled from each battle's start and counts battles as they end, until the
 * blessing turns into RisingStarOmenData. Silence and CountBattle are joined to the battle hooks
 * in Initialize, which also arranges for the fallen star flag to be lifted when the blessing is
 * lost.
 */
namespace Ondrel;

/// <summary>Silences all virtues for some battles, and then rises.</summary>
public sealed class FallenStarOmenData : TransformingOmenData
{
    public OmenData RisingStarOmenData { get; init; } = null!;

    private static PlayerCurrentRunes Virtues => PlayerCurrentRunes.Instance;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(StartEndHub.StartOfBattleOmenActions, Silence);
        Subscribe(StartEndHub.EndOfBattleOmenActions, CountBattle);
        WhenLost(static () => Virtues.SetPlayerHaveFallenStar(value: false));
    }

    public override string OmenConvertedDescription() => Texts.Format(OmenIDDescription, TriggerAmount, ActionValue);

    private void Silence()
    {
        PopUp();
        Virtues.SetPlayerHaveFallenStar(value: true);
        Virtues.DisableAllRunes();
    }

    private void CountBattle()
    {
        if (!EnableOmenCounter || NextCallFires)
        {
            // The successor takes over the icon and the place in the held list, so this blessing
            // must not go on to count or update the icon.
            TurnInto(RisingStarOmenData);
            return;
        }
        SetCounter(Counter + 1);
        Icon?.UpdateOmenCounter();
    }
}
