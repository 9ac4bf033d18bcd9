namespace Ondrel;

/// <summary>Fires at the start of every player's turn, or of every few. Difficulty levels use it too, without an icon.</summary>
public class OnStartOfTurnOmenData : OmenData
{
    public bool ResetBetweenBattles { get; init; }

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        RestartCounter();
        Icon?.UpdateOmenCounter();
        Subscribe(StartEndHub.StartOfTurnOmenCheckActivateActions, CheckTurn);
        if (ResetBetweenBattles)
            RestartAtEndOfBattle();
    }

    public override string OmenConvertedDescription() =>
        Join(
            EnableOmenCounter ? Texts.Format("EveryXTurns", TriggerAmount) : Texts.GetLocalizedString("AtTheStartOfYourTurn"),
            GetBaseDescription()
        );

    /// <summary>A turn that only counts takes no time.</summary>
    private void CheckTurn()
    {
        if (!EnableOmenCounter || NextCallFires)
        {
            StartEndHub.StartOfTurnOmenActions.Add(() => ShowThenFire());
            return;
        }
        ActivateOmen(target: null);
        Icon?.UpdateOmenCounter();
    }
}
