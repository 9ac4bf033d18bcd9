/*
 * Keeps the list of enemies that are now in the battle and answers questions about it.
 * CorruptedAnimalsPanel fills the list, and uses its count and order to find places for newcomers.
 * The queries store nothing: they read the list and the enemies' components anew on each call.
 * Whether the battle goes on depends on the corruption source where the battle ends with it, and
 * otherwise on who is left in the list. StoreAllCorruptedAnimals returns the enemies to the pool
 * before it empties the list, while ClearActiveCorruptedAnimals only empties it.
 */
namespace Ondrel;

/// <summary>The enemies that stand in the battle, from the front to the back, and what the others want to know about them.</summary>
public sealed class CurrentCorruptedAnimals : DataAsset
{
    public static CurrentCorruptedAnimals Instance => World.Current.Get<CurrentCorruptedAnimals>();

    /// <summary>
    /// The order matters: the panel inserts newcomers at index 0 or at the end, and
    /// GetCorruptionSource searches from the end.
    /// </summary>
    public List<SceneObject> ActiveCorruptedAnimals { get; } = [];

    public bool HasFreePlace => ActiveCorruptedAnimals.Count < CorruptedAnimalsPanel.Layouts.Length;

    /// <summary>A battle against a boss or an oracle ends with that enemy, whoever of the others still stands.</summary>
    private static bool EndsWithItsSource =>
        MapHandler.Instance is var map && (map.CorruptedOracleBattle || (map.BossBattle && !map.IsOnOndrelsHeart));

    /// <summary>
    /// Evaluated lazily over the list itself, so the list must not change during a walk through it.
    /// Enemies without the component are left out.
    /// </summary>
    private IEnumerable<CorruptedAnimalEffects> Effects =>
        ActiveCorruptedAnimals.Select(static enemy => enemy.Get<CorruptedAnimalEffects>()).OfType<CorruptedAnimalEffects>();

    public void ClearActiveCorruptedAnimals()
    {
        Debug.Log("!!!!!!!!!!!!!!!!!!!!!!!!ClearActiveCorruptedAnimals!!!!!!!!!!!!!!!!!!");
        ActiveCorruptedAnimals.Clear();
    }

    public void OnReset() => ClearActiveCorruptedAnimals();

    /// <summary>The battle is over, or about to be filled anew.</summary>
    public void StoreAllCorruptedAnimals()
    {
        Debug.Log("StoreAllCorruptedAnimals");
        // Entries that are no longer alive are not stored, but they leave the list with the rest.
        foreach (var enemy in ActiveCorruptedAnimals.Where(Life.IsAlive))
        {
            enemy.Get<CorruptedAnimalActivation>()?.StoreDice();
            // The goddess's balls outlast their battle: they have yet to merge.
            if (enemy.Get<CorruptedAnimalSpriteControl>() is { AnimationData: not { CollapsedOndrel: true } } body)
                body.DisableSkeleton();
            // Runs before the enemy goes back to the pool and before the list is cleared, so a
            // callback still finds the list filled.
            enemy.Effects.ActivateOnRemoveEffectEndOfBattleCallback();
            PoolHandler.Instance.StoreObject(enemy);
        }
        ClearActiveCorruptedAnimals();
    }

    /// <summary>Whether the battle goes on. In the last area it does until none of the goddess's three bodies can be purified any more.</summary>
    public bool IsAnyEnemyActive()
    {
        // The source counts as long as it is in the list, even if it is defeated; IsDecided looks
        // at that as well.
        if (EndsWithItsSource)
            return GetCorruptionSource() is not null;
        // BossBattle can only be true here on Ondrel's heart, since other boss battles have
        // returned above. With three bodies, one must be neither endless nor defeated. With any
        // other number, a list that is not empty is enough.
        return MapHandler.Instance.BossBattle && ActiveCorruptedAnimals.Count == 3
            ? ActiveCorruptedAnimals.Exists(static enemy =>
                enemy.Get<CorruptedAnimalCorruptionStats>() is { InfinityCorruption: false } stats && !stats.IsDefeated()
            )
            : ActiveCorruptedAnimals.Count > 0;
    }

    /// <summary>Whoever the battle waits for is purified, though the last blow may still have to be judged.</summary>
    public bool IsDecided =>
        !IsAnyEnemyActive()
        || (
            BattleCorruptedAnimals.Current.IsCorruptionSourceBattle()
                ? ActiveCorruptedAnimals.FindAll(IsCorruptionSource)
                : ActiveCorruptedAnimals
        ).TrueForAll(static enemy => enemy.Corruption.IsDefeated());

    /// <summary>
    /// If several enemies count as a source, the last in the list is taken; without one the result
    /// is null.
    /// </summary>
    public SceneObject? GetCorruptionSource() => ActiveCorruptedAnimals.FindLast(IsCorruptionSource);

    /// <summary>
    /// FindAll makes a new list, so InstantlyDefeatAllMinions can walk through it even if a defeat
    /// changes the active enemies.
    /// </summary>
    public List<SceneObject> GetCorruptedAnimalsNotCorruptionSource() =>
        ActiveCorruptedAnimals.FindAll(static enemy => !IsCorruptionSource(enemy));

    /// <summary>One of the weakest that still stand.</summary>
    public SceneObject? GetEnemyWithLowestCorruption() =>
        PickWeakest(ActiveCorruptedAnimals.FindAll(static enemy => Corruption(enemy) > 0));

    public SceneObject? GetEnemyWithLowestCorruptionNotCorruptionSource() => PickWeakest(GetCorruptedAnimalsNotCorruptionSource());

    public List<SceneObject> GetEnemiesNotInfinityCorruptionAndNotEffectOwner(SceneObject owner) =>
        ActiveCorruptedAnimals.FindAll(enemy => enemy != owner && !enemy.EnemyCorruption.InfinityCorruption);

    public void InstantlyDefeatAllMinions()
    {
        foreach (var minion in GetCorruptedAnimalsNotCorruptionSource())
            minion.EnemyCorruption.InstantlyDefeatEnemy(minionDefeatedByBossDefeat: true);
    }

    public bool IsAnyEnemyWithEffect(Effect effect) => Effects.Any(effects => effects.IsEffectActive(effect));

    public bool IsAnyMinionWithEffect(Effect effect) =>
        GetCorruptedAnimalsNotCorruptionSource().Exists(minion => minion.Effects.IsEffectActive(effect));

    public int GetEnemiesWithAtLeastXAfflictionAmount(int x) => Effects.Count(effects => effects.IsAfflictionActiveGetAmount() >= x);

    public bool IsCorruptedAnimalWithSilencingAura() => Effects.Any(static effects => effects.IsSilencingAuraActive());

    /// <summary>
    /// The search stops at the first enemy that answers true, so the call is not made on those
    /// behind it.
    /// </summary>
    public bool IsCorruptedAnimalWithSilencingAuraWithActivation() =>
        Effects.Any(static effects => effects.IsSilencingAuraActiveWithActivation());

    public void PlayFeedbackOfCorruptedAnimalWithSilencingAura()
    {
        foreach (var effects in Effects)
            effects.ShowEffect(CorruptedAnimalEffectsList.Instance.SilencingAuraEffect);
    }

    /// <summary>Dice ask this in every step, so it must not allocate.</summary>
    public bool IsAphoticInstinctActiveAndWithNoDoom(bool activateFeedback)
    {
        // A plain loop needs neither the iterator nor the closure that Effects.Any would create
        // here. It too stops at the first match.
        foreach (var enemy in ActiveCorruptedAnimals)
            if (enemy.Get<CorruptedAnimalEffects>()?.IsAphoticInstinctActiveAndWithNoDoom(activateFeedback) == true)
                return true;
        return false;
    }

    public bool IsDiceGorgerActiveWithAtLeastOneAmount() => Effects.Any(static effects => effects.IsDiceGorgerActiveWithAtLeastOneAmount());

    /// <summary>
    /// Gives the first amount above zero, not the sum or the largest: amounts of 0, 2 and 3 give 2.
    /// Without one the result is 0.
    /// </summary>
    public int IsAnyWithEnemyDuskyConversionGetAmount() =>
        Effects.Select(static effects => effects.IsDuskyConversionActive()).FirstOrDefault(static amount => amount > 0);

    public void IsAnyWithEnemyDeepnessPresenceWithActivation()
    {
        // Walks over a copy, so that a call which changes the list of enemies does not break the
        // loop.
        foreach (var effects in Effects.ToArray())
            effects.IsDeepnessPresenceActiveWithActivation();
    }

    public bool IsAnyWithEnemyCursedSandsCheckCursedSands(DiceInstance die) =>
        Effects.Any(effects => effects.IsEnemyCursedSandsCheckCursedSands(die));

    public bool IsAnyEnemyWithStartOfBattleSFX() => ActiveCorruptedAnimals.Exists(static enemy => enemy.Enemy.EnemyHasStartOfBattleSFX());

    public bool IsAnyEnemyWithStartOfBattleSFXPlayIt() =>
        ActiveCorruptedAnimals.Exists(static enemy => enemy.Enemy.EnemyHasStartOfBattleSFXPlayIt());

    private static bool IsCorruptionSource(SceneObject enemy) =>
        enemy.Get<CorruptedAnimalInitializer>()?.CorruptedAnimalData.CorruptionSource == true;

    private static float Corruption(SceneObject enemy) => enemy.Corruption.CurrentCorruption;

    private static SceneObject? PickWeakest(List<SceneObject> enemies)
    {
        // Min throws on an empty list, so this has to come first.
        if (enemies.Count == 0)
            return null;
        // Those that share the lowest value are drawn from with the seeded dice: of 12, 7 and 7,
        // one of the last two is picked. The exact comparison works because the minimum is itself
        // one of the values.
        var lowest = enemies.Min(Corruption);
        return enemies.FindAll(enemy => Corruption(enemy) == lowest).PickRandom(seeded: true);
    }
}
