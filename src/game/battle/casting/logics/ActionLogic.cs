using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Says where an action goes. It knows who stands in the battle.</summary>
public abstract class ActionLogic : DataAsset
{
    /// <summary>What the action is handed when it is cast.</summary>
    public virtual CastAim Aim => CastAim.Unit;

    protected static List<SceneObject> Companions => CurrentCompanions.Instance.ActiveCompanions;

    protected static List<SceneObject> Enemies => CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;

    /// <summary>A list of its own, as long as it is held.</summary>
    protected static List<SceneObject> Everybody => CurrentActiveUnits.Instance.GetCurrentActiveUnits();

    protected static SceneObject? Player => CurrentActiveUnits.Instance.PlayerSceneObject;

    /// <summary>Whether anything happens when this is cast so, with this value or without one.</summary>
    public virtual bool CanCast(BattleAction action, int actionValue) => action.CanBeCastOn(Aim, actionValue);

    protected static SceneObject? PickFrom(List<SceneObject> units) => units.Count > 0 ? units.PickRandom(seeded: true) : null;

    /// <summary>Anybody, but a field of static draws what the player's side sends out at random, and its second strike too.</summary>
    protected static SceneObject? PickForRandomStrike(SceneObject? source, bool hasSecondStrike = true)
    {
        var battle = BattleHandler.Instance;
        var field = battle.IsSourcePlayerOrCompanions(source) ? CurrentActiveUnits.Instance.IsUnitWithElectrostaticField() : null;
        if (hasSecondStrike)
            battle.RandomPurifySecondTarget = field ?? PickFrom(Everybody);
        return field ?? PickFrom(Everybody);
    }
}
