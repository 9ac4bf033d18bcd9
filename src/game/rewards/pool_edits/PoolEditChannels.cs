namespace Ondrel;

/// <summary>On which dice of the run's pool are destroyed, duplicated and forged.</summary>
public sealed class PoolEditChannels
{
    public static PoolEditChannels Current => World.Current.Get<PoolEditChannels>();

    /// <summary>Carries how many dice are to be destroyed.</summary>
    public IntEvent OnDestroyDiceReward { get; } = new();

    /// <summary>Raised once for each copy that is to be made.</summary>
    public VoidEvent OnDuplicateDiceReward { get; } = new();

    /// <summary>The same, where epic dice may be picked too.</summary>
    public VoidEvent OnDuplicateAnyDiceReward { get; } = new();

    public VoidEvent OnForgeDiceReward { get; } = new();

    public PlayerDiceInventoryDataEvent OnShowDestroyDiceOnPoolCanvas { get; } = new();

    public VoidEvent OnHideDestroyDiceOnPoolCanvas { get; } = new();

    public PlayerDiceInventoryDataEvent OnShowDuplicateDiceOnPoolCanvas { get; } = new();

    public VoidEvent OnHideDuplicateDiceOnPoolCanvas { get; } = new();

    public PlayerDiceInventoryDataEvent OnShowForgeDiceOnPoolCanvas { get; } = new();

    public VoidEvent OnHideForgeDiceOnPoolCanvas { get; } = new();

    /// <summary>A card was picked, and the player is yet to confirm.</summary>
    public DiceEvent OnDiceChosen { get; } = new();

    public DiceEvent OnDiceConfirm { get; } = new();

    public VoidEvent OnCancelDestroyAndDuplicateButtonPressed { get; } = new();

    /// <summary>Another pick follows, for which the confirmation stays.</summary>
    public VoidEvent OnDontStoreConfirmCanvas { get; } = new();

    /// <summary>Carries a pair: the die of the pool, and its forged copy.</summary>
    public ListDiceEvent OnDiceFaceToForgeChosen { get; } = new();

    /// <inheritdoc cref="OnDiceFaceToForgeChosen"/>
    public ListDiceEvent OnDiceFaceToForgeConfirm { get; } = new();

    public VoidEvent OnCancelForge { get; } = new();

    /// <summary>A shop's confirm button has opened the panel: the player may go back, but has nothing to skip.</summary>
    public VoidEvent OnAfterConfirmPurchaseButtonPressed { get; } = new();

    /// <summary>The same for an event's choice that can be taken back.</summary>
    public VoidEvent OnShowBackButtonHideSkipButtonDiceReward { get; } = new();

    /// <summary>The player has taken such a choice back.</summary>
    public VoidEvent OnBackToEventButtonPressed { get; } = new();

    public VoidEvent OnEventButtonClick { get; } = new();

    public VoidEvent OnUpdateUpdateEventDescriptionAndButtonsNotInstantly { get; } = new();
}
