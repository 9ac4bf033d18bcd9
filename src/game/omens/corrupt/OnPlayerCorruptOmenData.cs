/*
 * Listens for corruption of any unit and passes each target that reaches the minimum to
 * OnCorrupted, which shows the feedback and fires. The sealed variant puts a light shield check
 * and a delay in front of that step.
 */
namespace Ondrel;

/// <summary>Fires on any unit that the player or a sentinel corrupts by enough.</summary>
public class OnPlayerCorruptOmenData : OmenData
{
    public int MinimumCorruptAmount { get; init; }

    /// <summary>
    /// The minimum itself counts: with 3, an amount of 2 is ignored and 3 passes.
    /// </summary>
    public bool IsMinimumCorruptAmount(int amount) => amount >= MinimumCorruptAmount;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(MiscOmensHandler.Instance.OnPlayerCorruptOmenActions, (target, amount) =>
        {
            if (IsMinimumCorruptAmount(amount))
                OnCorrupted(target);
        });
    }

    public override string OmenConvertedDescription() =>
        Join(Texts.Format(MinimumCorruptAmount < 2 ? "CorruptChant" : "CorruptMinimumChant", MinimumCorruptAmount), GetBaseDescription());

    protected virtual void OnCorrupted(SceneObject target) => PopUpAndFire(target);
}

/// <summary>Only if the unit's light shield has outlasted the corruption.</summary>
public sealed class PureBlockOmenData : OnPlayerCorruptOmenData
{
    public Effect LightShieldEffect { get; init; } = null!;

    protected override void OnCorrupted(SceneObject target)
    {
        // The shield is checked at once, but the firing waits a frame. A shield that vanishes
        // during that frame no longer stops it.
        if (target.Effects.IsEffectActive(LightShieldEffect))
            RoutineHost.Instance.InvokeAfterFrame(() => base.OnCorrupted(target));
    }
}
