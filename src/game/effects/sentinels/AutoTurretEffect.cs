/*
 * Lets a sentinel purify one random enemy at the start of a turn. ActivateEffect only queues the
 * routine, which checks that a shot is possible, plays the start visuals, picks a target, flies
 * the trail there and then purifies.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The sentinel shoots at a random enemy when the turn starts.</summary>
public sealed class AutoTurretEffect : Effect
{
    /// <summary>Only quoted in the description.</summary>
    public BattleAction BattleAction { get; init; } = null!;

    /// <summary>Seconds that the shot flies.</summary>
    public float VfxDelay { get; init; }

    public Curve FireTrailAnimationCurve { get; init; } = RoutineUtility.LinearCurve();

    protected override bool HasOwnText => false;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        Queue.InsertAsNextStartOfTurnAction(AutoTurretRoutine(effectAmount, owner));
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Texts.GetLocalizedOpening("AtTheStartOfBearersTurn") + BattleAction.GetActionDescription(ForAction(amount)).LowercaseFirst();

    private IEnumerator AutoTurretRoutine(int amount, SceneObject owner)
    {
        // The routine runs later than it was queued, so the enemies or the sentinel may be gone by
        // now.
        if (Enemies.ActiveCorruptedAnimals.Count == 0 || owner.Corruption.IsDefeated())
            yield break;
        SpawnSecondVFXOn(owner);
        PlayEffectActivationSFX();
        PopUp(owner);
        yield return Wait.Seconds(.4);
        // Checked again because the last enemy may have fallen during the wait, and there would be
        // nothing to pick from.
        if (Enemies.ActiveCorruptedAnimals.Count == 0)
            yield break;
        var target = Enemies.ActiveCorruptedAnimals.PickRandom(seeded: true);
        // Without visuals the flight and its delay are skipped, but the purification below still
        // happens.
        if (IsVFXEnabled())
            yield return Shoot(GetVFXOwnerPosition(owner), GetVFXOwnerPosition(target));
        target.Corruption.Purify(amount);
        yield return Wait.Seconds(.6);
    }

    private IEnumerator Shoot(Vector3 from, Vector3 to)
    {
        var trail = GetVFX(from);
        SpawnThirdVFX(from);
        // The clamp keeps the trail between both ends: a curve value of 1.2 counts as 1.
        yield return RoutineUtility.CurveRoutine(VfxDelay, FireTrailAnimationCurve, (_, way) =>
            trail.Transform.Position = Vector3.Lerp(from, to, Math.Clamp(way, 0, 1))
        );
        SpawnThirdVFX(to);
    }
}
