/*
 * Matches an action with the description that words it. The table is keyed by the ActionType of
 * each description, and Find climbs from the action's runtime class towards BattleAction until a
 * key fits, so a subclass shares its parent's wording unless a nearer class has its own.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Finds the description that goes with an action. Without one, the action's text says it all.</summary>
public sealed class ActionDescriptions
{
    /// <summary>
    /// ToDictionary throws on a repeated key, so an action type may have one description here.
    /// </summary>
    private readonly Dictionary<Type, CustomBattleActionDescription> byAction = new CustomBattleActionDescription[]
    {
        new PurifyDescription(),
        new CorruptDescription(),
        new ConfuseCustomDescription(),
        new LightningCustomDescription(),
        new TwinSmashCustomDescription(),
        new EffectCustomDescription(),
        new GainTwoEffectsCustomDescription(),
        new VolatileReactionCustomDescription(),
        new ApplyEffectDrawDieCustomDescription(),
        new CheckBrillianceCustomDescription(),
        new DoubleEffectsCustomDescription(),
        new TriggerEffectCustomDescription(),
        new SelflessIgniteCustomDescription(),
        new EnhanceWithNewActionCustomDescription(),
        new ForgeCustomDescription(),
        new ChaoticCustomDescription(),
        new PurgingAnchorCustomDescription(),
        new SeaRequiemCustomDescription(),
        new DrawCustomDescription(),
    }.ToDictionary(static description => description.ActionType);

    public static ActionDescriptions Instance => World.Current.Get<ActionDescriptions>();

    public CustomBattleActionDescription? Find(BattleAction battleAction)
    {
        // The nearest class wins: a VolatileReactionAction gets its own description, not that of
        // its parent GainTwoEffectsAction.
        for (var type = battleAction.GetType(); type != typeof(BattleAction); type = type.BaseType!)
            if (byAction.TryGetValue(type, out var description))
                return description;
        return null;
    }
}
