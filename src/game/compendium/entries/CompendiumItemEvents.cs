using System.Runtime.CompilerServices;

namespace Ondrel;

public sealed class DiceItemEvent([CallerMemberName] string name = "") : GameEvent<DiceItem>(name);

public sealed class SentinelItemEvent([CallerMemberName] string name = "") : GameEvent<SentinelItem>(name);

/// <summary>
/// What the entries of dice and sentinels tell. Several screens have such entries, so each listens only while it is seen.
/// </summary>
public sealed class CompendiumItemEvents
{
    public static CompendiumItemEvents Instance => World.Current.Get<CompendiumItemEvents>();

    /// <summary>On the click that chooses an entry.</summary>
    public DiceEvent OnShowDicePreview { get; } = new();

    /// <summary>On every click.</summary>
    public DiceItemEvent OnSelectDiceItem { get; } = new();

    public DiceItemEvent OnMouseOverDiceItem { get; } = new();

    public VoidEvent OnMouseExitDiceItem { get; } = new();

    /// <inheritdoc cref="OnShowDicePreview"/>
    public RuntimeCompanionEvent OnShowRuntimeCompanionPreview { get; } = new();

    /// <inheritdoc cref="OnSelectDiceItem"/>
    public SentinelItemEvent OnSelectSentinelItem { get; } = new();

    public SentinelItemEvent OnMouseOverSentinelItem { get; } = new();

    public VoidEvent OnMouseExitSentinelItem { get; } = new();
}
