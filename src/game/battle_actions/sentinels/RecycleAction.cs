/*
 * Swaps a sentinel for a random one of the same level, both in the run's list and at its place in
 * the battle. CastTarget finds the sentinel behind its remains, sets off the break effects of one
 * that stands and queues a routine, which picks the successor and has Replace put it in. The old
 * sentinel's initializer is used again for the newcomer, so whatever depends on the old record has
 * to be done before it is initialized anew. The methods that choose and build a sentinel are
 * public and also serve choices other than recycling.
 */
using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Which sentinels a random choice leaves out.</summary>
public enum RandomCompanionEnum
{
    RECYCLE,
    EMULATE,
    ANY,
    NO_UNKNOWN_DEVICE,
}

/// <summary>Turns a sentinel, standing or broken, into another of its level for the rest of the run.</summary>
public sealed class RecycleAction : SentinelAction
{
    /// <summary>Gives the newcomer its share of <see cref="EmpowerEffect"/>: one for every two sentinels recycled in this battle.</summary>
    public BattleAction EmpowerEffectAction { get; init; } = null!;

    public EmpowerEffect EmpowerEffect { get; init; } = null!;

    public float DelayToRecycle { get; init; } = 1.2f;

    protected override CustomBattleActionDescription DefaultDescription => new RecycleActionCustomDescription();

    private static RepairAction RepairAction => AssetsReference.Asset<RepairAction>();

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        Companions.HasCompanions;

    public override void CastTarget(SceneObject target, SceneObject? source)
    {
        // The target may be the remains, which carry no sentinel of their own to work on, so the
        // standing counterpart is looked up. The target itself is still passed along, because
        // InitializeCompanion starts from the remains.
        var isBroken = RepairAction.IsBrokenCompanion(target);
        var sentinel = (isBroken ? RepairAction.GetAliveCompanion(target) : target).Sentinel;
        // Done at the cast and not in the routine, so these effects go off while the old sentinel
        // is still in place.
        if (!isBroken)
            sentinel.CompanionEffects.ActivateAreaPurifyCorruptOnBreakEffects(recycle: true);
        Queue.EnqueueAction(RecycleCompanionRoutine(target, source, isBroken, sentinel));
    }

    /// <summary>A seeded choice among those that the run lacks and the character may have. Nothing if there is none.</summary>
    public CompanionData? GetRandomCompanion(RandomCompanionEnum randomCompanionEnum)
    {
        var lists = CompanionsListsList.Instance;
        // Holds the unknown device back from recycling at character level 0, except in a daily
        // run. From level 1 on, the exclusion list alone decides.
        var isFirstLevel = PlayerData.Instance.CurrentCharacter.GetCharacterLevel() == 0 && !GameController.Instance.IsDailyRun;
        // A new list, so that popping the choice from it leaves the shared list of companions
        // whole.
        List<CompanionData> candidates = [.. lists.Companions.Where(data => Companions.CanJoin(data) && !IsLeftOut(data))];
        return candidates.Count > 0 ? candidates.PopRandom(seeded: true) : null;

        bool IsLeftOut(CompanionData data) =>
            randomCompanionEnum switch
            {
                RandomCompanionEnum.RECYCLE => lists.CompanionsThatCantBePickedOnRecycleAction.Contains(data)
                    || isFirstLevel && data.HasID(CompanionData.UnknownDevice),
                RandomCompanionEnum.EMULATE => lists.CompanionsThatCantBePickedOnEmulate.Contains(data),
                RandomCompanionEnum.NO_UNKNOWN_DEVICE => data.HasID(CompanionData.UnknownDevice),
                _ => false,
            };
    }

    /// <summary>A random sentinel with an effect that its level may add.</summary>
    public RuntimeCompanion? GetRuntimeCompanion(int companionLevel, RandomCompanionEnum randomCompanionEnum)
    {
        if (GetRandomCompanion(randomCompanionEnum) is not { } data)
            return null;
        var companion = GetRuntimeCompanion(companionLevel, data);
        // Comes on top of the effects from the run's modifiers, which the other overload has
        // already added. A level may yield no extra effect.
        if (CompanionRewardStartingEffect.Instance.PickStartingEffect(companionLevel) is { } extra)
            companion.AddStartingEffect(extra);
        return companion;
    }

    /// <summary>With the effects that the run's modifiers add.</summary>
    public RuntimeCompanion GetRuntimeCompanion(int companionLevel, CompanionData companionData)
    {
        // Building the record is enough to make the kind discovered, even if the caller never lets
        // the sentinel join.
        if (companionData.CompendiumItemState == CompendiumItemState.Undiscovered)
            CompanionsListsList.Instance.SentinelsDiscovered([companionData]);
        RuntimeCompanion companion = new(companionData, companionLevel);
        foreach (var effect in RunModifiersManager.Instance.SentinelStartingEffectsRunModifiers)
            companion.AddStartingEffect(effect);
        return companion;
    }

    private IEnumerator RecycleCompanionRoutine(SceneObject target, SceneObject? source, bool isBroken, CompanionInitializer sentinel)
    {
        ShowOn(target);
        if (IsVFXEnabled())
            yield return Wait.Seconds(DelayToRecycle);
        // With no candidate the old sentinel keeps its place in the run's list. The flag below is
        // cleared either way.
        if (GetRuntimeCompanion(sentinel.CompanionLevel, RandomCompanionEnum.RECYCLE) is { } companion)
            Replace(target, source, isBroken, sentinel, companion);
        sentinel.CompanionEffects.JustRecycled = false;
    }

    private void Replace(SceneObject target, SceneObject? source, bool isBroken, CompanionInitializer sentinel, RuntimeCompanion companion)
    {
        // Read before the newcomer takes this place, since the old record can't be found in the
        // list afterwards. InitializeCompanion is given the index for the same reason: the
        // sentinel still holds the old record at that point.
        var index = Companions.GetCompanionIndex(sentinel.RuntimeCompanion);
        Companions.RuntimeCompanions[index] = companion;
        DiceHolder.RecycledSentinelAmount++;
        // Merged before TakeApart, which searches the successor's combined effects for the boost.
        foreach (var blessed in MiscOmensHandler.Instance.SentinelStartingEffectOmenList)
            companion.MergeStartingEffect(blessed);
        // Remains are only stood up here, without the full initialization, because that follows
        // below with the new record. This also counts as a repair.
        if (isBroken)
            RepairAction.InitializeCompanion(target, initializeCompanionEntirely: false, index);
        else
            TakeApart(sentinel, companion);
        sentinel.InitializeCompanionEntirelyWithoutStoreDiceRecycle(companion);
        PlayerData.Instance.CurrentCharacter.CharacterAchievement.NewCompanionAcquired(companion.CompanionData);
        // Whole division: one recycled sentinel gives 0, three give 1 and four give 2. Only the
        // difference from what the newcomer already has is cast, so with four recycled and 1
        // present, 1 more is added.
        var wanted = DiceHolder.RecycledSentinelAmount / 2;
        if (wanted > 0)
            EmpowerEffectAction.CastTargetAmount(
                sentinel.Object,
                wanted - sentinel.CompanionEffects.IsEffectActiveGetAmount(EmpowerEffect),
                source
            );
        // Comes last, because it reads WasBoosted and takes the dice from the sentinel as it has
        // just been initialized.
        RepairAction.RecycleActionSpawnCompanionDice(sentinel.Object, source);
    }

    /// <summary>A sentinel that was standing counts as broken.</summary>
    private static void TakeApart(CompanionInitializer sentinel, RuntimeCompanion successor)
    {
        // Looks at the successor's effects, not at those of the sentinel being removed.
        // RepairAction reads the flag when it spawns the dice and then turns the boost on.
        if (successor.GetCombinedEffects().Exists(static entry => entry.Effect == CompanionEffectsList.Instance.BoostEffect))
            sentinel.CompanionEffects.WasBoosted = true;
        DiceHolder.BrokenSentinelAmount++;
        VadorezoOmensHandler.Instance.EnergyAbsorberOmenAction.Call();
        sentinel.RemoveAllCompanionEffectsWithCallbacks();
    }
}
