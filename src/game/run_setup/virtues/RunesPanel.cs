/*
 * Turns the player's corruption into open, used and closed virtues. A new value is stored beside
 * the old one, shown on the gauge and then checked against each slot's number. Which slots are
 * used or open is kept in the lists of PlayerCurrentRunes, not here, so a change to those lists
 * shows only after the next update. RunesPanelInitializer fills the row of virtues; until then the
 * loops find nothing to do.
 */
namespace Ondrel;

/// <summary>The player's meter, which opens a virtue for every point of corruption that it shows.</summary>
public sealed class RunesPanel : Component
{
    private const float SecondsBeforeRefreshIsHeard = .1f;

    private float playerCurrentCorruption,
        playerOldCorruption;
    private bool virtuesMoreThanOneUsePerTurn,
        disableUpdateRunes,
        disableUpdateNoConditionRune;

    /// <summary>A meter in a menu has none: it never fills.</summary>
    public PlayerCorruptionGauge? Gauge { get; set; }

    /// <summary>From slot 1 on: slot 0 has none.</summary>
    public IReadOnlyList<RuneSlot> RuneSlots { get; set; } = [];

    public RunesPanelInitializer RunesPanelInitializer { get; set; } = null!;

    /// <summary>By slot, with gaps for the empty ones.</summary>
    public List<RuneInstance?> RuneInstances { get; } = [];

    private static PlayerCurrentRunes Current => PlayerCurrentRunes.Instance;

    /// <summary>A used virtue opens again when the meter crosses its mark once more.</summary>
    private bool IsReleaseAllowed => virtuesMoreThanOneUsePerTurn && Current.Silencer is null;

    public void Initialize() => Gauge?.Initialize();

    public void OnPlayerPurifiedCorrupted(float corruption)
    {
        // On the death state the new value is dropped altogether, not even stored.
        if (!GameStateManager.Instance.IsOnDeathState)
            PlayerPurifiedCorrupted(corruption);
    }

    /// <summary>
    /// Passing the same value again makes old and current equal, so a mere refresh never counts as
    /// a crossing.
    /// </summary>
    public void OnUpdatePlayerCorruption() => OnPlayerPurifiedCorrupted(playerCurrentCorruption);

    /// <summary>Every virtue opens, whatever the meter shows.</summary>
    public void OnResetUsedRunes()
    {
        if (Current.PlayerHaveFallenStar)
            return;
        Current.UsedRuneIndexes.Clear();
        // Slot 0 is only listed here; the delayed update raises it, now that it no longer counts
        // as used.
        Current.RefreshedRuneIndexes.AddIfNotAlreadyOnList(0);
        for (var slot = 1; slot < RuneInstances.Count; slot++)
        {
            if (RuneInstances[slot] is not { } virtue)
                continue;
            virtue.OnToggleActionButton(toggle: true);
            // This entry keeps the virtue open in the delayed update, even where corruption is
            // below the slot's number.
            Current.ActiveRuneIndexes.AddIfNotAlreadyOnList(slot);
            Current.RefreshedRuneIndexes.AddIfNotAlreadyOnList(slot);
        }
        this.Invoke(SecondsBeforeRefreshIsHeard, () =>
        {
            SFXHandler.InstanceOrNull?.PlaySFX(Current.VirtueActivatingDeactivatingSFX);
            OnUpdatePlayerCorruption();
        });
    }

    public void UpdateNoConditionRune()
    {
        // Matches only when slot 0 exists and holds a virtue.
        if (RuneInstances is not [{ } virtue, ..])
            return;
        var isUsed = Current.UsedRuneIndexes.Contains(0);
        if (isUsed)
            Current.ActiveRuneIndexes.Remove(0);
        else
            Current.ActiveRuneIndexes.AddIfNotAlreadyOnList(0);
        virtue.ToggleUsedMark(isUsed);
        virtue.OnToggleActionButton(!isUsed);
    }

    /// <summary>
    /// The list starts at slot 1, so slot 3 is entry 2. Slot 0 asks for entry -1, gets null and is
    /// passed over.
    /// </summary>
    public void ToggleRuneSlotSprite(bool toggle, int runeInstanceIndex) =>
        RuneSlots.ElementAtOrDefault(runeInstanceIndex - 1)?.ToggleRuneSlotSprite(toggle);

    public void DisableRuneSlotSprite(int runeInstanceIndex) =>
        RuneSlots.ElementAtOrDefault(runeInstanceIndex - 1)?.DisableRuneSlotSprite();

    public void ToggleActionValueModifierVizuvodad(ActionValueModifier modifier) =>
        RunesPanelVizuvodad.ToggleActionValueModifier(modifier, this, playerCurrentCorruption);

    public void OnToggleMultipleUseRune(bool value) => virtuesMoreThanOneUsePerTurn = value;

    /// <summary>A lesson holds the virtues still.</summary>
    public void SetDisableUpdateRunes(bool value) => disableUpdateRunes = value;

    /// <inheritdoc cref="SetDisableUpdateRunes"/>
    public void SetDisableUpdateNoConditionRune(bool value) => disableUpdateNoConditionRune = value;

    /// <summary>What a virtue could work on may have come or gone since the player's last choice.</summary>
    protected override void Wake()
    {
        base.Wake();
        if (GameStateManager.InstanceOrNull is { } states)
            Object.When(states.ChooseActionState.OnStateChangeVoid, ShowUse);
    }

    private void ShowUse()
    {
        // A virtue just cast still counts as raised for a frame, and would light up again here.
        foreach (var virtue in RuneInstances.OfType<RuneInstance>().Where(static virtue => !virtue.Discarding))
            virtue.ShowUse();
    }

    private void PlayerPurifiedCorrupted(float corruption)
    {
        playerOldCorruption = playerCurrentCorruption;
        playerCurrentCorruption = corruption;
        // At full the feedback plays even when the value has not changed.
        if (corruption != playerOldCorruption || corruption == PlayerCorruptionGauge.Full)
            Gauge?.CorruptionGaugeFeedback(isPurified: corruption < playerOldCorruption, panel: Transform);
        Current.CurrentPlayerCorruption = corruption;
        Gauge?.Fill((int)corruption);
        // While updates are held, the gauge and the stored corruption still follow; only the
        // virtues, slot 0 included, stay as they are.
        if (!disableUpdateRunes)
            UpdateRunes(corruption);
    }

    private void UpdateRunes(float corruption)
    {
        if (!disableUpdateNoConditionRune)
            UpdateNoConditionRune();
        var isReleaseAllowed = IsReleaseAllowed;
        for (var slot = 1; slot < RuneInstances.Count; slot++)
        {
            if (RuneInstances[slot] is not { } virtue)
                continue;
            // With slot 3 used, a fall from 4 to 2 releases it, and a rise from 2 to 3 then opens
            // it. Going from 3 to 5 leaves it used, as neither value is below 3.
            if (isReleaseAllowed && (corruption < slot || playerOldCorruption < slot))
                Current.UsedRuneIndexes.Remove(slot);
            var isUsed = Current.UsedRuneIndexes.Contains(slot);
            // Slots are only added here, so an unused virtue that opened at 3 stays open when
            // corruption falls to 1.
            if (!isUsed && corruption >= slot)
                Current.ActiveRuneIndexes.AddIfNotAlreadyOnList(slot);
            var isOpen = !isUsed && Current.ActiveRuneIndexes.Contains(slot);
            virtue.ToggleUsedMark(isUsed);
            virtue.OnToggleActionButton(isOpen);
            ToggleRuneSlotSprite(isOpen, slot);
        }
    }
}
