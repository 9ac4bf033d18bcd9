using System.Collections;

namespace Ondrel;

/// <summary>Puts the enemies of a battle in their places, and those that are called while it is fought.</summary>
public sealed class CorruptedAnimalsPanel : Component
{
    private const int Middle = 1,
        Back = 2;

    private float finalDelay,
        delayWithVFX;
    private Template? spawnMinionVFX;

    /// <summary>Where a boss stands, before its lair.</summary>
    public static Vector3 MiddlePlace => Layouts[^1][Middle];

    /// <summary>Places for one, for two, and for three from the front to the back.</summary>
    public static Vector3[][] Layouts { get; } =
    [
        [new(5.04f, .5f, 0)],
        [new(3.3f, .5f, 0), new(6.8f, .5f, 0)],
        [new(2.16f, .5f, 0), new(4.96f, .5f, 0), new(7.76f, .5f, 0)],
    ];

    private Vector3[] spawnPositions = Layouts[^1];

    /// <summary>How far to the right of its place an enemy is out of sight, for battles that let one walk in.</summary>
    public float SpawnOutsideScreenAdjustment { get; } = 10;

    public CorruptedAnimalPositioningAnimation CorruptedAnimalPositioningAnimation { get; } = new();

    /// <summary>Who is met in the current battle.</summary>
    public BattleCorruptedAnimals BattleCorruptedAnimals => BattleCorruptedAnimals.Current;

    private static CurrentCorruptedAnimals Current => CurrentCorruptedAnimals.Instance;

    /// <summary>The same place on the map always meets the player in the same order.</summary>
    public void OnPopulateEnemies()
    {
        Current.StoreAllCorruptedAnimals();
        List<CorruptedAnimalData> enemies = [.. BattleCorruptedAnimals.CorruptedAnimals];
        if (enemies.FindIndex(static enemy => enemy.StandsInTheMiddle) is >= 0 and var middle)
            enemies.SwitchPlaces(middle, Middle);
        else
        {
            RandomUtilities.SetEngineRandomSeed(MapHandler.Instance.GetSeedWithCurrentMapPlayerTracker());
            enemies.Shuffle(seeded: true);
        }
        BattleCorruptedAnimals.CorruptedAnimals = [.. enemies];
        UpdatePositionValues(BattleCorruptedAnimals.Places);
        foreach (var (index, enemy) in enemies.Index())
            SpawnCorruptedAnimal(enemy, enemy.StandsInTheMiddle ? Middle : index, enemy.AnimationData.OndrelFirstPhase);
    }

    /// <summary>Picks the places for that many enemies.</summary>
    public void UpdatePositionValues(int amount)
    {
        if (amount >= 1 && amount <= Layouts.Length)
            spawnPositions = Layouts[amount - 1];
    }

    public void SpawnCorruptedAnimal(CorruptedAnimalData data, int slot, bool ondrelFirstPhase = false)
    {
        var enemy = Take(slot);
        Current.ActiveCorruptedAnimals.Add(enemy);
        if (!ondrelFirstPhase || slot == Middle)
            enemy.Enemy.Initialize(data, startBattleInitialize: true);
        // The goddess's bodies are seen from the start; what belongs to them comes when the goddess parts.
        if (ondrelFirstPhase)
            enemy.SetActive(false);
    }

    /// <summary>The enemy waits out of sight, to walk in to that place.</summary>
    public CorruptedAnimalSpriteControl PutOutsideScreen(SceneObject enemy, Vector3 place)
    {
        var looks = enemy.EnemySpriteControl;
        enemy.Transform.Position = place + Vector3.UnitX * SpawnOutsideScreenAdjustment;
        looks.SkeletonTransform!.Position = enemy.Transform.Position;
        return looks;
    }

    /// <summary>As many as there is room for, at random.</summary>
    public void OnSpawnMinions(IReadOnlyList<CorruptedAnimalData> minions)
    {
        IReadOnlyList<CorruptedAnimalData> picked = Current.ActiveCorruptedAnimals.Count switch
        {
            1 => minions.PickRandomCanPickMoreThanOnce(2, seeded: true),
            2 => minions.PickRandom(1, seeded: true),
            3 => [],
            _ => minions,
        };
        if (picked.Count > 0)
            OnSpawnMinionsUsingMinionsListWithoutModifications(picked);
    }

    public void OnSpawnMinionsUsingMinionsListWithoutModifications(IReadOnlyList<CorruptedAnimalData> minions)
    {
        GameStateManager.Instance.ActionsQueueState.EnqueueAfterAction(SpawnMinions(minions));
    }

    public void OnSpawnMinionVFX(Template? template) => spawnMinionVFX = template;

    public void OnOverrideSpawnMinionsFinalDelay(float seconds) => finalDelay = seconds;

    public void OnOverrideSpawnMinionDelayWithVFX(float seconds) => delayWithVFX = seconds;

    public void OnChangeBattlePackageDebug()
    {
        StoreAllCorruptedAnimalsPurified();
        OnPopulateEnemies();
    }

    /// <summary>Bodies, dice and lasting visuals go with their enemies: none of them is a child of the pooled object.</summary>
    public void StoreAllCorruptedAnimalsPurified() => Current.StoreAllCorruptedAnimals();

    protected override void Start()
    {
        var channels = MinionChannels.Current;
        Object
            .When(channels.OnSpawnMinions, OnSpawnMinions)
            .When(channels.OnSpawnMinionsUsingMinionsListWithoutModifications, OnSpawnMinionsUsingMinionsListWithoutModifications)
            .When(channels.OnSpawnMinionVFX, OnSpawnMinionVFX)
            .When(channels.OnOverrideSpawnMinionsFinalDelay, OnOverrideSpawnMinionsFinalDelay)
            .When(channels.OnOverrideSpawnMinionDelayWithVFX, OnOverrideSpawnMinionDelayWithVFX)
            .When(EnemyChannels.Current.OnChangeBattlePackageDebug, OnChangeBattlePackageDebug);
    }

    private IEnumerator SpawnMinions(IReadOnlyList<CorruptedAnimalData> minions)
    {
        if (!Current.IsAnyEnemyActive())
            yield break;
        UpdatePositionValues(Layouts.Length);
        // An earlier call in the queue may have taken the places that were free when this one was made.
        var room = Layouts.Length - Current.ActiveCorruptedAnimals.Count;
        var isAlone = Current.ActiveCorruptedAnimals.Count == 1;
        var isFrontTaken = !isAlone && Current.ActiveCorruptedAnimals[0] != Current.GetCorruptionSource();
        List<(CorruptedAnimalData Data, int Slot)> places =
        [
            .. minions.Take(room).Select((minion, index) => (minion, (isAlone ? index == 1 : isFrontTaken) ? Back : 0)),
        ];
        if (places.Count > 0)
            yield return Arrive(places);
        spawnMinionVFX = null;
        finalDelay = 0;
        delayWithVFX = 0;
    }

    private IEnumerator Arrive(List<(CorruptedAnimalData Data, int Slot)> places)
    {
        if (spawnMinionVFX is { } burst)
        {
            foreach (var (_, slot) in places)
                VFXHandler.InstanceOrNull?.SpawnVFX(burst, spawnPositions[slot]);
            yield return Wait.Seconds(delayWithVFX > 0 ? delayWithVFX : .1);
        }
        foreach (var (minion, slot) in places)
        {
            var enemy = Take(slot);
            Current.ActiveCorruptedAnimals.Insert(slot == Back ? Current.ActiveCorruptedAnimals.Count : 0, enemy);
            enemy.Enemy.Initialize(minion, startBattleInitialize: false);
        }
        yield return Wait.Seconds(finalDelay > 0 ? finalDelay : 2);
    }

    private SceneObject Take(int slot)
    {
        var enemy = PoolHandler.Instance.GetObject(UnitTemplates.CorruptedAnimal);
        enemy.Transform.Position = spawnPositions[slot];
        return enemy;
    }
}
