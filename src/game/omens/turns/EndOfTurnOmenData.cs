namespace Ondrel;

/// <summary>Acts at the end of the player's turn, while the hand is still there.</summary>
public abstract class EndOfTurnOmenData : OmenData
{
    /// <summary>A blessing that has nothing to do takes no time.</summary>
    protected virtual bool ActsThisTurn => true;

    public static string GetEndOfPlayerTurnLocalizedDescription() => Texts.GetLocalizedString("AtTheEndOfYourTurn");

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(StartEndHub.EndOfTurnOmenCheckActivateActions, CheckTurn);
    }

    protected virtual void Queue(Action omenAction) => StartEndHub.EndOfTurnOmenActions.Add(omenAction);

    protected abstract void OmenAction();

    private void CheckTurn()
    {
        if (ActsThisTurn)
            Queue(OmenAction);
    }
}
