using System.Runtime.CompilerServices;

namespace Ondrel;

public sealed class RuntimeCompanionEvent([CallerMemberName] string name = "") : GameEvent<RuntimeCompanion>(name);

public sealed class ListRuntimeCompanionEvent([CallerMemberName] string name = "") : GameEvent<List<RuntimeCompanion>>(name);

/// <summary>What rewards, shops and events say to the sentinels on the screen, and what they hear back.</summary>
public sealed class CompanionChannels
{
    public static CompanionChannels Current => World.Current.Get<CompanionChannels>();

    /// <summary>The run's scene is ready for its sentinels.</summary>
    public VoidEvent OnInitializeCompanions { get; } = new();

    public RuntimeCompanionEvent OnRuntimeCompanionRewardChosen { get; } = new();

    /// <summary>The sentinel of a reward stands in its place.</summary>
    public VoidEvent OnNewCompanionRewardChosenPositioned { get; } = new();

    /// <summary>The player wants to give up neither sentinel for the one of a reward.</summary>
    public VoidEvent OnBackFromChooseSentinelToBeReplaced { get; } = new();

    /// <summary>Carries what completes the purchase, which runs only once the sentinel is sure to have a place.</summary>
    public ActionEvent OnSetBuyingSentinel { get; } = new();

    public RuntimeCompanionEvent OnCompanionBought { get; } = new();

    /// <summary>The shop makes room, so that the player sees a sentinel join or rise.</summary>
    public VoidEvent OnHideSentinelShopPanel { get; } = new();

    public VoidEvent OnShowShopPanel { get; } = new();

    /// <summary>Both places are taken: the player is to choose who leaves.</summary>
    public VoidEvent OnChangeCompanion { get; } = new();

    public SceneObjectEvent OnChangeCompanionChosen { get; } = new();

    public VoidEvent OnChooseCompanionToDuplicate { get; } = new();

    public StartingEffectEvent OnChooseCompanionToAddStartingEffect { get; } = new();

    public VoidEvent OnChooseCompanionToMaxUpgrade { get; } = new();

    public IntEvent OnChooseCompanionUpgrade { get; } = new();

    public IntEvent OnGainRandomCompanionUpgradeReward { get; } = new();

    public IntEvent OnGainAllCompanionUpgradeReward { get; } = new();

    /// <summary>The player wants to look at the run's sentinels.</summary>
    public VoidEvent OnInitializeCompanionPreviewPanel { get; } = new();

    public VoidEvent OnConfirmCompanionPreviewButtonPressed { get; } = new();

    public VoidEvent OnCompanionPreviewBackButtonPressed { get; } = new();

    public VoidEvent OnHideCompanionPreviewPanel { get; } = new();
}
