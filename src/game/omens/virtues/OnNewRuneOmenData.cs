using Ondrel.BattleActions;

namespace Ondrel;

public enum NewRuneType
{
    AddRune,

    /// <summary>Changes nothing.</summary>
    ReplaceRune,
    ReplaceSpecificRune,
    ReplaceAllRunes,
}

/// <summary>
/// Puts its action on the player's meter as a virtue while it is held. A save has only the virtues that the run began with,
/// so the change is made anew whenever the bar is built.
/// </summary>
public class OnNewRuneOmenData : OmenData
{
    private const int FramesBeforeFeedback = 5;

    /// <summary>Copies of the slots that were changed, in the order in which they are put back.</summary>
    private readonly List<Rune> oldRunes = [];

    public NewRuneType NewRuneType { get; init; }

    /// <summary>Slots are searched from the foot of the meter, not from its top.</summary>
    public bool MostRight { get; init; }

    /// <summary>The added virtue costs the specific one.</summary>
    public bool LoseRune { get; init; }

    /// <summary>The virtue that is replaced or lost.</summary>
    public BattleAction? SpecificRuneBattleAction { get; init; }

    /// <summary>The value that this virtue must have; none for any.</summary>
    public int? SpecificRuneActionValue { get; init; }

    public bool AddRune => NewRuneType == NewRuneType.AddRune;

    public bool ReplaceAllRunes => NewRuneType == NewRuneType.ReplaceAllRunes;

    public bool ReplaceSpecificRuneOrAddRuneAndLoseRune => NewRuneType == NewRuneType.ReplaceSpecificRune || AddRune && LoseRune;

    /// <summary>Without one, the blessing would change nothing.</summary>
    public bool HasSlotToActOn =>
        AddRune ? GetEmptyIndex() >= 0
        : ReplaceAllRunes ? Meter.Virtues.Any()
        : GetSpecificRuneIndex() >= 0;

    private static RunesPanelInitializer Meter => RunesPanelInitializer.Instance;

    /// <summary>-1 while every slot is taken.</summary>
    public int GetEmptyIndex() => FindSlot(static rune => rune.BattleAction is null);

    /// <summary>-1 without the virtue that is to be replaced.</summary>
    public int GetSpecificRuneIndex() =>
        FindSlot(rune =>
            rune.BattleAction == SpecificRuneBattleAction && rune.ActionValue == (SpecificRuneActionValue ?? rune.ActionValue)
        );

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        oldRunes.Clear();
        Meter.Unshuffle();
        Change();
        RoutineHost.Instance.InvokeAfterMultipleFrames(FramesBeforeFeedback, () => Icon?.EnqueueOmenFeedbackAndPlay());
    }

    public override void OmenRemoved()
    {
        base.OmenRemoved();
        Meter.Unshuffle();
        // Later blessings have copied slots that this one changed, and would bring its virtue back when they are lost.
        var held = PlayerCurrentOmens.Instance.ActiveOmens.Select(static icon => icon.OmenData);
        List<OnNewRuneOmenData> later = [.. held.SkipWhile(omen => omen != this).Skip(1).OfType<OnNewRuneOmenData>()];
        for (var i = later.Count - 1; i >= 0; i--)
            later[i].Restore();
        Restore();
        later.ForEach(static omen => omen.Change());
    }

    public override string OmenConvertedDescription()
    {
        var name = BattleAction!.GetActionName();
        int? value = ActionValue == EffectsValues.NO_VALUE ? null : ActionValue;
        var specific = SpecificRuneBattleAction?.GetActionName();
        var description = NewRuneType switch
        {
            NewRuneType.AddRune => FormatPresent(
                "ReceiveVirtue",
                name,
                value,
                Texts.GetLocalizedString(MostRight ? "Rightmost" : "Leftmost")
            ),
            NewRuneType.ReplaceSpecificRune => FormatPresent("ReplaceSpecificVirtue", specific, SpecificRuneActionValue, name, value),
            NewRuneType.ReplaceAllRunes => FormatPresent("ReplaceAllVirtues", name, value),
            _ => "",
        };
        return AddRune && LoseRune
            ? Lines(description, FormatPresent("LoseSpecificVirtue", specific, SpecificRuneActionValue))
            : description;
    }

    protected override void CheckCast(AssetCheck check)
    {
        check.That(BattleAction is not null, "The blessing has no virtue to give", nameof(BattleAction));
        if (ReplaceSpecificRuneOrAddRuneAndLoseRune)
            check.That(SpecificRuneBattleAction is not null, "The blessing names no virtue to take", nameof(SpecificRuneBattleAction));
    }

    /// <summary>The place of a value that is missing is cut out of the text, with the blank before it.</summary>
    private static string FormatPresent(string key, params object?[] values)
    {
        var text = Texts.GetLocalizedString(key);
        for (var i = 0; i < values.Length; i++)
            if (values[i] is null)
                text = text.Replace($" {{{i}}}", "").Replace($"{{{i}}}", "");
        return SmartText.Format(text, values);
    }

    /// <summary>The slot that was changed comes first: a virtue of the character's own may have the same action.</summary>
    private static int FindSlotToRestore(Rune old)
    {
        if (old.ReplacedBattleAction is not { } given || Meter.Runes[old.Index].BattleAction == given)
            return old.Index;
        var slot = Array.FindLastIndex(Meter.Runes, rune => rune.BattleAction == given);
        return slot >= 0 ? slot : old.Index;
    }

    private int FindSlot(Predicate<Rune> isWanted) =>
        MostRight ? Array.FindIndex(Meter.Runes, isWanted) : Array.FindLastIndex(Meter.Runes, isWanted);

    private void Change()
    {
        if (AddRune)
            Add();
        else if (ReplaceAllRunes)
            ReplaceAll();
        else if (NewRuneType == NewRuneType.ReplaceSpecificRune)
            ReplaceSpecific();
    }

    private void Restore()
    {
        foreach (var old in oldRunes)
        {
            old.Index = FindSlotToRestore(old);
            Meter.GoBackToOldRune(old);
        }
        oldRunes.Clear();
    }

    private void Add()
    {
        var lost = LoseRune ? GetSpecificRuneIndex() : -1;
        if (lost >= 0)
        {
            oldRunes.Add(Meter.Runes[lost].Copy());
            Meter.ReplaceRuneWithNewRune(null, 0, lost, dontModifyNonShuffledRunes: false);
        }
        var empty = GetEmptyIndex();
        if (empty < 0)
            return;
        // The new virtue may stand where the lost one stood, so its slot is emptied before that one returns.
        oldRunes.Insert(0, Meter.Runes[empty].Copy());
        Meter.AddNewRune(BattleAction!, ActionValue, empty);
    }

    private void ReplaceSpecific()
    {
        var slot = GetSpecificRuneIndex();
        if (slot < 0)
            return;
        var old = Meter.Runes[slot].Copy();
        old.ReplacedBattleAction = BattleAction;
        oldRunes.Add(old);
        Meter.ReplaceRuneWithNewRune(BattleAction, ActionValue, slot, dontModifyNonShuffledRunes: false);
    }

    private void ReplaceAll()
    {
        oldRunes.AddRange(Meter.Runes.Select(static rune => rune.Copy()));
        foreach (var old in oldRunes.Where(static old => old.BattleAction is not null))
            Meter.ReplaceRuneWithNewRune(BattleAction, ActionValue, old.Index, dontModifyNonShuffledRunes: false);
    }
}
