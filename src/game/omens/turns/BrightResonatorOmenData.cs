namespace Ondrel;

/// <summary>
/// Purifies for each point of the player's light shield: at the end of the turn, and with what is left at the start of the next.
/// </summary>
public sealed class BrightResonatorOmenData : EndOfTurnOmenData
{
    public int EndOfTurnPurificationAmount { get; init; } = 1;

    protected override bool ActsThisTurn => Player.Effects.IsEffectActive(LightShield);

    private static Effect LightShield => EffectsList.Instance.LightShieldEffect;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(StartEndHub.BrightResonatorOmenAction, () => Resonate(ActionValue));
    }

    public override string OmenConvertedDescription() =>
        Lines(
            Join(Texts.GetLocalizedString("AtTheStartOfYourTurn"), GetBaseDescription()),
            Join(GetEndOfPlayerTurnLocalizedDescription(), BattleAction!.GetActionDescription(EndOfTurnPurificationAmount).LowercaseFirst())
        );

    protected override void Queue(Action omenAction) => StartEndHub.BrightResonatorEndOfTurnOmenAction = omenAction;

    protected override void OmenAction() => Resonate(EndOfTurnPurificationAmount);

    private void Resonate(int amountPerPoint)
    {
        var shield = Player.Effects.ShowEffectGetAmount(LightShield);
        if (shield <= 0)
            return;
        PopUp();
        OmenLogic!.ActivateOmen(BattleAction, shield * amountPerPoint, playSFX: true);
    }
}
