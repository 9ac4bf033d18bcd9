namespace Ondrel.BattleActions;

/// <summary>Purifies a unit and marks it. Once everybody in the battle is marked, the marks become an Indigo Soul.</summary>
public sealed class IndigoRiteAction : BattleAction
{
    /// <summary>The key of the rite's rule, which the action and its mark both tell.</summary>
    public const string IndigoRiteBaseID = "IndigoRiteBase";

    private const float SecondsToCheck = .4f;

    public PurifyAction PurifyAction { get; init; } = null!;

    public DefaultEffectAction IndigoRiteEffectAction { get; init; } = null!;

    public DefaultEffectAction IndigoSoulAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new IndigoRiteCustomDescription();

    public override void CastTargetAmount(SceneObject target, int purifyAmount, SceneObject? source)
    {
        PurifyAction.CastTargetAmount(target, purifyAmount, source);
        IndigoRiteEffectAction.CastTargetAmount(target, 1, source);
        RoutineHost.Instance.Invoke(SecondsToCheck, () => TryCompleteRite(source));
    }

    private void TryCompleteRite(SceneObject? source)
    {
        var units = CurrentActiveUnits.Instance;
        var isComplete = units.EveryTargetHasIndigoRite(IndigoRiteEffectAction.Effect);
        if (isComplete && units.PlayerSceneObject is { } player)
            IndigoSoulAction.CastTargetAmount(player, 1, source);
    }
}
