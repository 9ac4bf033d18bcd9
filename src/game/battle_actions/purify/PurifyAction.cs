/*
 * Turns a requested amount into purifying blows on one or more targets. The public casts differ in
 * modifier, chant and queue handling, and nearly all lead to DefaultCast, which works out the
 * amount, asks for the follow-up, strikes through DefaultCastAction and closes with Finish. The
 * effect-based cast takes the same steps itself, because its amounts differ by target. Omens, soul
 * heat and the player's effects are shared state that changes along the way, so both the order of
 * the steps and the number of times they run matter.
 */
namespace Ondrel.BattleActions;

/// <summary>
/// Drives corruption out: the way to free an animal, and to heal friends. What the caster makes of the amount happens here,
/// once for all targets; what a target makes of it, at the target.
/// </summary>
public class PurifyAction : BattleAction
{
    /// <summary>The action hits whom it will, and perhaps a second one.</summary>
    public bool RandomPurify { get; init; }

    /// <summary>The amount goes out as it was given.</summary>
    public bool IgnoreModifiedPurifyAmount { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new PurifyCorruptCustomDescription();

    private static BattleHandler Battle => BattleHandler.Instance;

    private static PurifyOmensHandler Omens => PurifyOmensHandler.Instance;

    private static ZaroveOmensHandler Zarove => ZaroveOmensHandler.Instance;

    private static SoulHeat SoulHeat => SoulHeat.Instance;

    public override bool Deals(BattleActionInteractionEnum kind) => kind == BattleActionInteractionEnum.PURIFY;

    public override void CastTargetAmount(SceneObject target, int purifyAmount, SceneObject? source)
    {
        var modifier = RandomPurify ? CorruptionPurifyModifierEnum.RANDOMPURIFYRANDOMCONFUSE : CorruptionPurifyModifierEnum.NONE;
        Cast([target], purifyAmount, source, modifier);
        // The second target gets a whole cast of its own. Unless the amount goes out as given, it
        // is worked out again from purifyAmount, so soul heat rises once more and the critical is
        // checked anew.
        if (
            RandomPurify
            && Battle.IsSourcePlayer(source)
            && Zarove.ApianLampOmenDataActive.IsHeld
            && Battle.RandomPurifySecondTarget is { } second
        )
            Cast([second], purifyAmount, source, modifier);
    }

    public void CastTargetAmountPierce(SceneObject target, int purifyAmount, SceneObject? source) =>
        Cast([target], purifyAmount, source, CorruptionPurifyModifierEnum.PIERCE);

    /// <summary>Sung along with the chant that made it strong, which goes on.</summary>
    public void CastTargetAmountChanting(SceneObject target, int purifyAmount, SceneObject? source) =>
        Cast([target], purifyAmount, source, CorruptionPurifyModifierEnum.NONE, chanting: true);

    /// <summary>For callers that pace their blows themselves.</summary>
    public void CastTargetAmountXTime(SceneObject target, int purifyAmount, SceneObject? source) =>
        AreaCastTargetAmountXTime([target], purifyAmount, source);

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int purifyAmount, SceneObject? source) =>
        Cast(targets, purifyAmount, source, CorruptionPurifyModifierEnum.NONE);

    public void AreaCastTargetAmountPierce(IReadOnlyList<SceneObject> targets, int purifyAmount, SceneObject? source) =>
        Cast(targets, purifyAmount, source, CorruptionPurifyModifierEnum.PIERCE);

    public void AreaCastTargetAmountChanting(IReadOnlyList<SceneObject> targets, int purifyAmount, SceneObject? source) =>
        DefaultCast(targets, purifyAmount, source, CorruptionPurifyModifierEnum.NONE, chanting: true, queue: true);

    /// <summary>
    /// With queue false no follow-up is enqueued, and the safe critical omen isn't switched on
    /// either. Each call still modifies its amount, so three blows from the player normally add
    /// three times to soul heat.
    /// </summary>
    public void AreaCastTargetAmountXTime(IReadOnlyList<SceneObject> targets, int purifyAmount, SceneObject? source) =>
        DefaultCast(targets, purifyAmount, source, CorruptionPurifyModifierEnum.NONE, chanting: false, queue: false);

    /// <summary>Each target has an amount of its own, from an effect that it carries.</summary>
    public void AreaTargetCastEffectBasedAreaPurify(
        IReadOnlyList<SceneObject> targets,
        IReadOnlyList<int> purifyAmounts,
        SceneObject? source
    )
    {
        FollowUpInQueue();
        // Added once for the whole cast. The calls to GetModifiedPurifyAmount below are told that
        // the purify is effect-based, so they don't add it again for each target.
        if (Battle.IsSourcePlayer(source))
            SoulHeat.ModifySoulHeat(1);
        // The factor omens are asked once, with 1, and the answer multiplies each amount after its
        // other modifiers. If they answer 2, modified amounts of 3 and 5 go out as 6 and 10.
        var factor = IgnoreModifiedPurifyAmount ? 1 : Omens.OnPlayerDealPurifyFactors.Change(1);
        var amounts = IgnoreModifiedPurifyAmount
            ? purifyAmounts
            :
            [
                .. purifyAmounts.Select(amount =>
                    GetModifiedPurifyAmount(amount, chanting: false, effectBasedAreaPurify: true, source) * factor
                ),
            ];
        // Amounts belong to targets by index, so purifyAmounts needs at least as many entries as
        // there are targets.
        for (var i = 0; i < targets.Count; i++)
            DefaultCastAction(targets[i], amounts[i], source, CorruptionPurifyModifierEnum.NONE);
        Finish(targets, source);
    }

    /// <summary>What the caster makes of an amount. Asking is not free: it adds soul heat, ends a chant and rolls for a critical.</summary>
    public int GetModifiedPurifyAmount(int purifyAmount, bool chanting, bool effectBasedAreaPurify, SceneObject? source)
    {
        if (Battle.PlayerEffects is not { } player)
            return purifyAmount;
        // A companion's blow gets the critical check and nothing else, and only while this omen is
        // held. The player's multipliers, soul heat and chant are left alone.
        if (Battle.IsSourceCompanions(source) && Zarove.HiveModuleOmenActive.IsHeld)
            return player.IsPlayerCriticalCheckCritical(purifyAmount, source: source);
        if (!Battle.IsSourcePlayer(source))
            return purifyAmount;
        // The order decides the result. If the start modifiers leave 3 as it is, frenzy makes it
        // 6, a fire breath of 2 makes it 8 and the solstice makes it 16, so fire breath is doubled
        // by the solstice but not by frenzy.
        var amount = Omens.OnPlayerDealPurifyStartModifiers.Change(purifyAmount);
        if (player.IsPlayerFrenzy())
            amount *= 2;
        amount += player.IsPlayerFireBreathGetAmount();
        if (player.IsPlayerBloodySolstice())
            amount *= 2;
        if (!effectBasedAreaPurify)
            SoulHeat.ModifySoulHeat(1);
        if (!chanting && !IsChantKept())
            player.IsPlayerChantingActiveRemove();
        // The effect-based cast multiplies by these factors itself, so applying them here too
        // would count them twice.
        if (!effectBasedAreaPurify)
            amount = Omens.OnPlayerDealPurifyFactors.Change(amount);
        return player.IsPlayerCriticalCheckCritical(amount);
    }

    /// <summary>The blessing of safe dice covers exactly this cast.</summary>
    private void Cast(
        IReadOnlyList<SceneObject> targets,
        int amount,
        SceneObject? source,
        CorruptionPurifyModifierEnum modifier,
        bool chanting = false
    )
    {
        // Has to come before DefaultCast, because the critical is checked in there while the
        // amount is worked out. The switch-off afterwards keeps the omen from reaching later
        // casts.
        if (Battle.IsSourcePlayer(source))
            Zarove.ActivateSafeCriticalOmenAction.Call();
        DefaultCast(targets, amount, source, modifier, chanting, queue: true);
        Zarove.DeactivateSafeCriticalOmenAction.Call();
    }

    private void DefaultCast(
        IReadOnlyList<SceneObject> targets,
        int amount,
        SceneObject? source,
        CorruptionPurifyModifierEnum modifier,
        bool chanting,
        bool queue
    )
    {
        // Worked out before the loop, so one critical check holds for all targets, and soul heat
        // rises by 1 however many are struck.
        if (!IgnoreModifiedPurifyAmount)
            amount = GetModifiedPurifyAmount(amount, chanting, effectBasedAreaPurify: false, source);
        if (queue)
            FollowUpInQueue();
        foreach (var target in targets)
            DefaultCastAction(target, amount, source, modifier);
        Finish(targets, source);
    }

    private void DefaultCastAction(SceneObject target, int amount, SceneObject? source, CorruptionPurifyModifierEnum modifier)
    {
        // A player source is taken to mean that PlayerEffects exists. The chakram's relief and the
        // sentinel omen both run before Purify, while the target's corruption is still what it was
        // before this blow.
        var isFromPlayer = Battle.IsSourcePlayer(source);
        if (isFromPlayer)
            Battle.PlayerEffects!.IsFlammableChakramActiveApplyRelief(target);
        SpawnVFXOn(target);
        if (isFromPlayer && Battle.IsTargetSentinel(target))
            Omens.OnPlayerDealPurifyOnSentinels.Call();
        target.Corruption.Purify(amount, source, modifier);
    }

    /// <summary>
    /// Runs once for each cast, after the last blow. The sound plays for any source, but the omens
    /// and the minimize effect answer only to the player. Striking three enemies at once calls the
    /// enemy omen once and uses the minimize effect once.
    /// </summary>
    private void Finish(IReadOnlyList<SceneObject> targets, SceneObject? source)
    {
        PlaySFX();
        if (!Battle.IsSourcePlayer(source))
            return;
        Omens.OnPlayerDealPurify.Call();
        if (targets.Any(Battle.IsSourceEnemy))
            Omens.OnPlayerDealPurifyOnEnemies.Call();
        Battle.PlayerEffects!.IsMinimizeEffectActiveAndDecreaseEffect();
    }

    /// <summary>Virtues and the plainest dice don't interrupt a chant.</summary>
    private static bool IsChantKept() =>
        Battle.LateCurrentActionInstance switch
        {
            null => false,
            DiceInstance die => die.Dice.DiceTier.Name.Contains(DiceTier.Starter, StringComparison.Ordinal),
            _ => true,
        };

    /// <summary>
    /// Nothing is enqueued while dice are being drawn, or when the face's second action is a draw
    /// that can be cast. A draw whose condition fails doesn't count, so the normal follow-up is
    /// still enqueued then and the battle goes on.
    /// </summary>
    private static void FollowUpInQueue()
    {
        if (!States.IsOnDrawDicesState && !IsDrawNext())
            Queue.EnqueueNormalPurifyCorruptRoutineAction();
    }

    /// <summary>Such a draw leads the battle on by itself.</summary>
    private static bool IsDrawNext() =>
        Battle.CurrentActionInstance?.ActionFace is { ActiveSecondAction: { Name: "DrawAction" } draw } face
        && draw.CheckConditionToBeCasted(face.SecondModifiedActionValue, playerHand: true, DiceOwnerEnum.PLAYER);
}
