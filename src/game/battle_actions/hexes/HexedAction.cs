namespace Ondrel.BattleActions;

/// <summary>Something good that is paid for with hex dice.</summary>
public abstract class HexedAction : BattleAction
{
    private const int FramesBeforeHexes = 3;

    public HexAction HexAction { get; init; } = null!;

    protected void GainHexesLater(int amount, SceneObject? source) =>
        RoutineHost.Instance.InvokeAfterMultipleFrames(FramesBeforeHexes, () => HexAction.CastAmount(amount, source));
}

/// <summary>The hexes come first, so the draw may bring them.</summary>
public sealed class DrawGainHexDieAction : HexedAction
{
    public int HexAmount { get; init; } = 1;

    public DrawAction DrawAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new PenumbraGlareCustomDescription();

    public override void CastAmount(int amount, SceneObject? source)
    {
        HexAction.CastAmount(HexAmount, source);
        DrawAction.CastAmount(amount, source);
    }
}

/// <summary>Casts an action that has no value; the face's value is the number of hexes.</summary>
public sealed class ActionGainVariableHexDieAction : HexedAction
{
    public BattleAction BattleAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new ActionGainVariableHexDieActionCustomDescription();

    public override void CastAmount(int amount, SceneObject? source)
    {
        BattleAction.Cast(source);
        GainHexesLater(amount, source);
    }
}
