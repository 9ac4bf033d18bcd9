/*
 * Turns the rungs of a ladder into what the menus show: rule texts, badge signs, sprites, and the
 * effects and tags to be explained. The list methods go through Rungs and Applying, so they cover
 * the rungs up to the current level, while the methods named after the current level read
 * CurrentRung alone. A description is chosen by the rung's kind, and AtTheStart and Clause join an
 * action's own text to a localized opening.
 */
using Ondrel.BattleActions;
using static Ondrel.DifficultyLevelEnum;

namespace Ondrel;

/// <summary>What the menus say of a ladder, and which words they explain beside it.</summary>
public sealed partial class DifficultyLevel
{
    private static LocalizationManager Texts => LocalizationManager.Instance;

    /// <summary>
    /// An index outside the ladder, such as -1, gives null here and does not throw, and the three
    /// methods that read it then return null too.
    /// </summary>
    private DifficultyLevelData? CurrentRung => DifficultyLevelDatas.ElementAtOrDefault(GetCurrentDifficultyLevelIndex());

    public List<Effect> GetDifficultyLevelEffectsForTags() =>
        [.. Rungs(STARTINGEFFECT).Where(static rung => !rung.UseTagForDescription).Select(static rung => rung.Effect!)];

    /// <summary>
    /// Rungs of all kinds count here, not only those with an effect; a rung without a tag drops out
    /// at OfType.
    /// </summary>
    public List<Tag> GetDifficultyLevelTagsForTags() =>
        [.. Applying.Where(static rung => !rung.UseTagOnlyForTinting).Select(static rung => rung.Tag).OfType<Tag>()];

    public List<Effect> GetDifficultyLevelEveryXTurnsEffects() =>
        [
            .. Rungs(EVERYXTURNSEFFECT)
                .Where(static rung => !rung.UseTagForDescription)
                .Select(static rung => rung.EveryXTurnsEffect)
                .OfType<Effect>(),
        ];

    public Effect? GetCurrentDifficultyLevelEffect() => CurrentRung is { DifficultyLevelEnum: STARTINGEFFECT } rung ? rung.Effect : null;

    public Effect? GetCurrentDifficultyLevelEveryXTurnsEffect() =>
        CurrentRung is { DifficultyLevelEnum: EVERYXTURNSEFFECT } rung ? rung.EveryXTurnsEffect : null;

    public Tag? GetCurrentDifficultyTag() => CurrentRung?.Tag;

    /// <summary>
    /// Takes any rung, whether or not it applies now, but the index must lie on the ladder.
    /// </summary>
    public string GetLocalizedDifficultyLevelDescription(int index)
    {
        var rung = DifficultyLevelDatas[index];
        var key = rung.DifficultyLevelDescriptionID;
        // The arm with the StartOfBattle condition must stay above the plain STARTINGEFFECT arm,
        // which would otherwise catch its rungs. Kinds without an arm need no numbers, so their
        // key is looked up as it stands.
        return rung.DifficultyLevelEnum switch
        {
            STARTINGEFFECT when rung.StartOfBattle => AtTheStart(Clause(rung.StartOfBattleBattleActionForDescription!, rung.EffectAmount)),
            STARTINGEFFECT => Texts.Format(key, [rung.Effect!.GetEffectName(), .. rung.EffectAmounts]),
            INCREASEMAXCORRUPTION => Texts.Format(key, [.. rung.MaxCorruptionPercentages]),
            TARGETSRECEIVECORRUPTION => Texts.Format(key, TurnsToStartActivatingReceiveCorruptionAmount, TargetsReceiveCorruptionAmount),
            EVERYXTURNSEFFECT => rung.EveryXTurnsOmenData!.OmenConvertedDescription(),
            EVERYXACTIONS => rung.EveryXActionsCorruptActionEffect!.GetAnomalyRule(
                rung.EveryXActionsTrigger,
                Texts.GetLocalizedString("Space")
            ),
            STARTINGACTION => AtTheStart(Clause(rung.OmenLogicActionFace!.ActionFace)),
            ISONSHUFFLEDICEPOOLACTION => Texts.Format("WheneverYouShuffleYourDicePool", Clause(rung.OmenLogicActionFace!.ActionFace)),
            _ => Texts.GetLocalizedString(key),
        };
    }

    /// <summary>What stands on a level's badge.</summary>
    public string GetLevelSign(int level) => level == HiddenLevel ? "?" : $"{level}";

    public Sprite? GetLevelSprite(bool isHidden) => isHidden ? HiddenLevelSprite : NonHiddenLevelSprite;

    public string GetDifficultyLevelInfoDescription() =>
        Texts.GetLocalizedString(AnomalyLevel ? "AnomalyLevelInfoDescription" : "OndrelLevelInfoDescription");

    /// <summary>The hidden level is counted only once it is reached.</summary>
    public string GetUnlockedAmountLocalized() => Texts.Format("UnlockedAmount", UnlockedLevel, Math.Max(UnlockedLevel, MaxNonHiddenLevel));

    private static string AtTheStart(string? clause) => Texts.GetLocalizedOpening("StartBatChant") + clause;

    private static string? Clause(ActionFace face) => Clause(face.BattleAction!, face.ActionValue);

    /// <summary>
    /// The first letter is lowered because the clause continues a sentence that a localized text
    /// has begun.
    /// </summary>
    private static string? Clause(BattleAction action, int amount) => action.GetActionDescription(amount).LowercaseFirst();
}
