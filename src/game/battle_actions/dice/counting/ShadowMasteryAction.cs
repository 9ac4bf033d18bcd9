namespace Ondrel.BattleActions;

/// <summary>Purifies by the corrupting actions in the hand. The value of the face is what each of them costs in Doom.</summary>
public sealed class ShadowMasteryAction : DiceOnHandBasedPurifyAction
{
    public DefaultEffectAction PlayerSelfDoomAction { get; init; } = null!;

    public OmenLogic TargetToApplyEffectLogic { get; init; } = null!;

    /// <summary>What each corrupting action purifies.</summary>
    public int Multiplier { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new ShadowMasteryCustomDescription();

    public override int GetPurifyAmount(int amount) => Multiplier * CountedActions;

    /// <summary>Besides the one point that every cast costs.</summary>
    public int GetDoomAmount(int amount) => amount * CountedActions;

    public override void CastAmount(int amount, SceneObject? source)
    {
        TargetToApplyEffectLogic.ActivateOmen(PlayerSelfDoomAction, 1, source: source);
        var purifyAmount = GetPurifyAmount(0);
        if (purifyAmount <= 0)
            return;
        TargetToApplyEffectLogic.ActivateOmen(PlayerSelfDoomAction, GetDoomAmount(amount), source: source);
        ShowShadows();
        PurifyByCount(purifyAmount, source);
    }

    protected override bool Counts(BattleAction? action) => action is CorruptAction;

    /// <summary>Tells the player which dice were counted. Nothing waits for the flights.</summary>
    private void ShowShadows()
    {
        if (!IsVFXEnabled())
            return;
        PlaySFX();
        var player = BattleHandler.Instance.PlayerSceneObject!;
        foreach (var (i, die) in Hand.Where(die => die.ActionFace.CountActions(Counts) > 0).Index())
            GetVFX(0).Get<DiceToPlayerToBurstVFX>()!.Initialize(die.Transform.Position, player, spawnBurst: i == 0, afterAction: null);
    }
}
