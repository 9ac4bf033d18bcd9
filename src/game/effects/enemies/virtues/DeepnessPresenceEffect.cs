using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// Lends the player a virtue for the battle, and traps a player whose corruption is exactly six. The owner's meter sees to
/// the rest: purifying fills its second bar.
/// </summary>
public sealed class DeepnessPresenceEffect : EnemyEffect
{
    private const int TrappedCorruption = 6;

    private Rune? runeToChange;

    public VortexBubbleEffect CorruptedBubbleEffect { get; init; } = null!;

    /// <summary>The lent virtue is found again by this action, so no other virtue may have it.</summary>
    public BattleAction RuneBattleAction { get; init; } = null!;

    public int RuneActionValue { get; init; }

    /// <summary>Only quoted in the description.</summary>
    public BattleAction OnSixCorruptionAction { get; init; } = null!;

    /// <summary>Only changes the wording.</summary>
    public bool RightMost { get; init; }

    /// <summary>The meter is counted from its foot. Without an empty slot, -1.</summary>
    public static int GetRuneRightmostEmptyIndex(Rune[] runes) => Array.FindIndex(runes, static rune => rune.BattleAction is null);

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source)
    {
        runeToChange = null;
        var panel = RunesPanelInitializer.Instance;
        panel.Unshuffle();
        var index = GetRuneRightmostEmptyIndex(panel.Runes);
        if (index < 0)
            return;
        runeToChange = panel.Runes[index];
        panel.AddNewRune(RuneBattleAction, RuneActionValue, index);
    }

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        if (BattleHandler.Instance.PlayerSceneObject is { Corruption.CurrentCorruption: TrappedCorruption } player)
        {
            player.Effects.AddEffect(CorruptedBubbleEffect, 1);
            PopUp(owner);
        }
        return UNCHANGED;
    }

    /// <summary>The owner is freed, and takes its virtue back.</summary>
    public override int OptionalActivateEffect(int effectAmount, SceneObject owner)
    {
        if (runeToChange is null)
            return UNCHANGED;
        var panel = RunesPanelInitializer.Instance;
        if (Array.FindLastIndex(panel.Runes, IsLent) is >= 0 and var slot)
            panel.ReplaceRuneWithNewRune(battleAction: null, 0, slot, dontModifyNonShuffledRunes: true);
        if (Array.FindLastIndex(PlayerCurrentRunes.Instance.NonShuffledRunes, IsLent) is >= 0 and var home)
            panel.SetRuneNonShuffledRunes(battleAction: null, 0, home);
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        var loan = Texts.Format(
            "ReceiveVirtueEnemyEffect",
            RuneBattleAction.GetActionName(),
            RuneActionValue,
            Texts.GetLocalizedString(RightMost ? "Rightmost" : "Leftmost")
        );
        var trap = Texts.Format("DeepnessPresence_DCorruptionMeter", Clause(OnSixCorruptionAction, 1));
        return $"{Texts.GetLocalizedOpening("AtTheStartOfTheBattle")}{loan}\n{GetLocalizedDescription()}\n{trap}";
    }

    private bool IsLent(Rune rune) => rune.BattleAction == RuneBattleAction;
}
