/*
 * Keeps the enemies now in battle in one list, shared through the current world; the two
 * activation queries answer false whatever that list holds.
 */
namespace Ondrel;

/// <summary>The enemies of the battle.</summary>
public sealed class CurrentCorruptedAnimals : DataAsset
{
    public static CurrentCorruptedAnimals Instance => World.Current.Get<CurrentCorruptedAnimals>();

    public List<SceneObject> ActiveCorruptedAnimals { get; } = [];

    public bool IsAnyEnemyActive() => ActiveCorruptedAnimals.Count > 0;

    public bool IsAnyWithEnemyDeepnessPresenceWithActivation() => false;

    public bool IsCorruptedAnimalWithSilencingAuraWithActivation() => false;
}
