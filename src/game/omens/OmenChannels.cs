using System.Runtime.CompilerServices;

namespace Ondrel;

/// <summary>On which rewards, shops and events give and take blessings, without knowing the bar that holds them.</summary>
public sealed class OmenChannels
{
    public static OmenChannels Current => World.Current.Get<OmenChannels>();

    /// <summary>A blessing is held that lets the player shuffle each reward once.</summary>
    public BoolReference ShuffleOmenActiveBoolReference { get; } = new();

    public OmenDataEvent OnOmenRewardChosen { get; } = new();

    public OmenDataEvent OnOmenRewardChosenShop { get; } = new();

    public OmenDataEvent OnOmenRewardChosenEvent { get; } = new();

    public OmenDataEvent OnDebugOmenRewardChosen { get; } = new();

    public OmenDataEvent OnReceiveRandomOmenReward { get; } = new();

    public VoidEvent OnDestroyRandomOmen { get; } = new();

    public OmenDataEvent OnDestroyOmen { get; } = new();

    /// <summary>The bar asks the shop to fade out (false) while a bought blessing is shown, and in again (true).</summary>
    public BoolEvent OnFadeEpicShopCanvas { get; } = new();

    public VoidEvent OnShowBottledAuroraCanvas { get; } = new();

    /// <summary>A blessing sets Duzuv's orbs going.</summary>
    public VoidEvent OnInitializeDuzuvOrbs { get; } = new();
}

public sealed class OmenDataEvent([CallerMemberName] string name = "") : GameEvent<OmenData>(name);
