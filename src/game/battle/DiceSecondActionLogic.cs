namespace Ondrel;

/// <summary>How the second action of a face is cast.</summary>
public abstract class DiceSecondActionLogic : DataAsset
{
    /// <summary>The target is the one that the first action was cast on, if that had one.</summary>
    public abstract void OnDrop(ActionFace actionFace, SceneObject? target, SceneObject? source);
}

public sealed class DiceSecondActionLogic_ChooseTarget : DiceSecondActionLogic
{
    public override void OnDrop(ActionFace actionFace, SceneObject? target, SceneObject? source)
    {
        if (target is not null) actionFace.SecondBattleAction!.CastTargetAmount(target, actionFace.SecondModifiedActionValue, source);
    }
}

public sealed class DiceSecondActionLogic_AllEnemies : DiceSecondActionLogic
{
    public override void OnDrop(ActionFace actionFace, SceneObject? target, SceneObject? source) =>
        actionFace.SecondBattleAction!.AreaCastTargetAmount(CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals, actionFace.SecondModifiedActionValue, source);
}

public sealed class DiceSecondActionLogic_RandomTarget : DiceSecondActionLogic
{
    public override void OnDrop(ActionFace actionFace, SceneObject? target, SceneObject? source)
    {
        var units = CurrentActiveUnits.Instance.GetCurrentActiveUnits();
        if (units.Count > 0) actionFace.SecondBattleAction!.CastTargetAmount(units.PickRandom(seeded: true), actionFace.SecondModifiedActionValue, source);
    }
}

/// <summary>Whatever the first action hit, the second hits the player.</summary>
public sealed class DiceSecondActionLogic_PlayerTarget : DiceSecondActionLogic
{
    public override void OnDrop(ActionFace actionFace, SceneObject? target, SceneObject? source)
    {
        if (CurrentActiveUnits.Instance.PlayerSceneObject is { } player) actionFace.SecondBattleAction!.CastTargetAmount(player, actionFace.SecondModifiedActionValue, source);
    }
}
