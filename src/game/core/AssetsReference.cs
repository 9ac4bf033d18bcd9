using System.Runtime.CompilerServices;

namespace Ondrel;

/// <summary>
/// The assets of a run that every part of the game works with, one of each for as long as the world lasts. Each is the
/// one of its name in the content; what the content lacks, such as the state of a run, starts empty.
/// </summary>
public sealed class AssetsReference
{
    public static AssetsReference Instance => World.Current.Get<AssetsReference>();

    public PlayerData PlayerData => PlayerData.Instance;

    public PlayerRunData PlayerRunData => PlayerRunData.Instance;

    public CurrentCompanions CurrentCompanions => CurrentCompanions.Instance;

    public CurrentCorruptedAnimals CurrentCorruptedAnimals => CurrentCorruptedAnimals.Instance;

    public PlayerDiceInventoryData DicePool => field ??= Asset<PlayerDiceInventoryData>();

    public AllPlayerDicesList AllPlayerDicesList => AllPlayerDicesList.Instance;

    public DiceTier EpicDiceTier => field ??= Asset<DiceTier>(DiceTier.Epic);

    public DiceTier StarterDieTier => field ??= Asset<DiceTier>(DiceTier.Starter);

    public Character Vizuvodad => field ??= Asset<Character>();

    /// <summary>Who is met in the battle at hand: a copy, in the order of their places.</summary>
    public BattleCorruptedAnimals CurrentBattleCorruptedAnimals => field ??= Asset<BattleCorruptedAnimals>();

    public CameraReference MainCameraReference { get; } = new();

    public CameraReference DicePreviewCameraReference { get; } = new();

    internal static T Asset<T>([CallerMemberName] string name = "") where T : DataAsset, new()
    {
        var assets = World.Current.Assets;
        if (assets.Find<T>(name) is { } found) return found;
        var made = new T { Name = name };
        assets.Add(made);
        return made;
    }
}
