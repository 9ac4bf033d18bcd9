namespace Ondrel;

/// <summary>The enemies that are met together: one to three. One that stands in the middle of others comes first.</summary>
[Kind("battles")]
public sealed class BattleCorruptedAnimals : DataAsset
{
    /// <summary>Who is met in the battle at hand: a copy, in the order of their places.</summary>
    public static BattleCorruptedAnimals Current => World.Current.Get<BattleCorruptedAnimals>();

    [Stored]
    public CorruptedAnimalData[] CorruptedAnimals { get; set; } = [];

    /// <summary>For developers, on the battle at hand: its enemies are met in every battle, whatever the map says.</summary>
    public bool DebugBattle { get; set; }

    /// <summary>In a <see cref="DebugBattle"/>, the enemies are those of <see cref="BattleCorruptedAnimalsPackage"/>.</summary>
    public bool Package { get; set; }

    public BattleCorruptedAnimals? BattleCorruptedAnimalsPackage { get; set; }

    /// <summary>Among how many places the enemies' side is divided.</summary>
    public int Places =>
        CorruptedAnimals.Any(static enemy => enemy.StandsInTheMiddle) ? CorruptedAnimalsPanel.Layouts.Length : CorruptedAnimals.Length;

    public bool IsCorruptionSourceBattle() => CorruptedAnimals.Any(static enemy => enemy.CorruptionSource);

    protected override void Check(AssetCheck check)
    {
        check.That(CorruptedAnimals.Length is >= 1 and <= 3, "One to three enemies are met together", nameof(CorruptedAnimals));
        check.That(!Name.Contains(' '), "Maps name battles without blanks", nameof(CorruptedAnimals));
    }
}

/// <summary>Finds battles by the names that maps hold.</summary>
public sealed class BattleCorruptedAnimalsList
{
    public static BattleCorruptedAnimalsList Instance => World.Current.Get<BattleCorruptedAnimalsList>();

    /// <summary>In their order.</summary>
    public IReadOnlyList<BattleCorruptedAnimals> EnemiesPackages { get; } = [.. World.Current.Assets.All<BattleCorruptedAnimals>()];

    public BattleCorruptedAnimals? GetEnemyPackage(string enemyPackageName)
    {
        var key = enemyPackageName.Replace(" ", "");
        return EnemiesPackages.FirstOrDefault(package => package.Name.Equals(key, StringComparison.OrdinalIgnoreCase));
    }
}
