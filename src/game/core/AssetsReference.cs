using System.Runtime.CompilerServices;

namespace Ondrel;

/// <summary>
/// The assets of a run that every part of the game works with, one of each for as long as the world lasts. Each is the
/// one of its name: a definition of the content, or a state that starts empty.
/// </summary>
public sealed class AssetsReference
{
    private readonly Dictionary<(Type, string), DataAsset> blanks = [];

    public static AssetsReference Instance => World.Current.Get<AssetsReference>();

    public GameController GameController => GameController.Instance;

    public MapHandler MapHandler => MapHandler.Instance;

    public SaveSystem SaveSystem => SaveSystem.Instance;

    public DiceReward DiceReward => field ??= Asset<DiceReward>("BattleDiceReward");

    public PlayerData PlayerData => PlayerData.Instance;

    public CurrentCompanions CurrentCompanions => CurrentCompanions.Instance;

    public PlayerRunData PlayerRunData => PlayerRunData.Instance;

    public DailyRunHandler DailyRunHandler => DailyRunHandler.Instance;

    public RunModifiersHandler RunModifiersHandler => RunModifiersHandler.Instance;

    public PlayerCurrentOmens PlayerCurrentOmens => PlayerCurrentOmens.Instance;

    public CurrentCorruptedAnimals CurrentCorruptedAnimals => CurrentCorruptedAnimals.Instance;

    public PlayerDiceInventoryData DicePool => field ??= State<PlayerDiceInventoryData>();

    public DifficultyLevels DifficultyLevels => DifficultyLevels.Instance;

    public AllPlayerDicesList AllPlayerDicesList => AllPlayerDicesList.Instance;

    public AchievementsList AchievementsList => AchievementsList.Instance;

    public DiceTier EpicDiceTier => field ??= Asset<DiceTier>(DiceTier.Epic);

    public DiceTier StarterDieTier => field ??= Asset<DiceTier>(DiceTier.Starter);

    public Character Vizuvodad => field ??= Asset<Character>();

    /// <summary>Who is met in the battle at hand: a copy, in the order of their places.</summary>
    public BattleCorruptedAnimals CurrentBattleCorruptedAnimals => field ??= State<BattleCorruptedAnimals>();

    public CameraReference MainCameraReference { get; } = new();

    public CameraReference DicePreviewCameraReference { get; } = new();

    /// <summary>
    /// A definition of the content. One that is missing, or has another class, is reported; the game goes on with a blank
    /// that nobody else can find.
    /// </summary>
    public static T Asset<T>([CallerMemberName] string name = "", [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
        where T : DataAsset
    {
        if (World.Current.Assets.Find<T>(name) is { } found)
            return found;
        var blanks = Instance.blanks;
        if (blanks.TryGetValue((typeof(T), name), out var known))
            return (T)known;
        Debug.LogError(Missing(typeof(T), name, file, line).ToString());
        var blank = Activator.CreateInstance<T>();
        blank.Name = name;
        blanks[(typeof(T), name)] = blank;
        return blank;
    }

    /// <summary>A part of the run's state, such as the dice pool. It starts empty unless the content says otherwise.</summary>
    public static T State<T>([CallerMemberName] string name = "")
        where T : DataAsset, new()
    {
        var assets = World.Current.Assets;
        if (assets.Find<T>(name) is { } found)
            return found;
        var empty = new T { Name = name };
        assets.Add(empty);
        return empty;
    }

    public static Problem Missing(Type type, string name, string file, int line)
    {
        var other = World.Current.Assets.Find<DataAsset>(name);
        var what = other is null
            ? $"The content has no {type.Name} {name}"
            : $"{name} should be a {type.Name}, but the content makes it a {other.GetType().Name}";
        return new(Path.GetFileName(file), line, what);
    }
}
