using System.Runtime.CompilerServices;

namespace Ondrel;

/// <summary>On which rewards reach their panels, and a panel's buttons reach its cards.</summary>
public sealed class RewardChannels
{
    public static RewardChannels Current => World.Current.Get<RewardChannels>();

    /// <summary>Carries the object of the choice that is now selected.</summary>
    public SceneObjectEvent OnRewardButtonPressed { get; } = new();

    /// <summary>Every choice hears it, and the selected one is given.</summary>
    public VoidEvent OnConfirmRewardButtonPressed { get; } = new();

    public VoidEvent OnSkipRewardButtonPressed { get; } = new();

    public VoidEvent OnShuffleRewardButtonPressed { get; } = new();

    public VoidEvent OnCloseShopButtonPressed { get; } = new();

    /// <summary>The open shop draws its stock again.</summary>
    public VoidEvent OnShuffleRandomShopItems { get; } = new();

    public ListDiceEvent OnDiceRewardsGenerated { get; } = new();

    public ListDiceEvent OnEpicDiceRewardsGenerated { get; } = new();

    public VoidEvent OnInitializedDiceRewardPanel { get; } = new();

    public VoidEvent OnEndedDiceRewardPanel { get; } = new();

    public ListRuntimeCompanionEvent OnRuntimeCompanionRewardsGenerated { get; } = new();

    public VoidEvent OnInitializedCompanionRewardPanel { get; } = new();

    public VoidEvent OnEndedCompanionRewardPanel { get; } = new();

    public ListOmenDataEvent OnOmenRewardsGenerated { get; } = new();

    /// <summary>The offer that comes next has no skip button.</summary>
    public VoidEvent OnNonSkippableOmen { get; } = new();

    public VoidEvent OnInitializedOmenRewardPanel { get; } = new();

    public VoidEvent OnEndedOmenRewardPanel { get; } = new();

    public VoidEvent OnPlayShrineBGM { get; } = new();

    /// <summary>The upper bar is hidden before Ondrel's Gate.</summary>
    public BoolEvent OnToggleUpperHUDFade { get; } = new();

    /// <summary>The character's seal on the gate has been lit.</summary>
    public VoidEvent OnUpdateCharacterIconOndrelHeartReached { get; } = new();

    public VoidEvent OnUpdateCharacterIconOndrelDefeated { get; } = new();

    public VoidEvent OnVeduzuBattleEnded { get; } = new();
}

public sealed class ListOmenDataEvent([CallerMemberName] string name = "") : GameEvent<List<OmenData>>(name);
