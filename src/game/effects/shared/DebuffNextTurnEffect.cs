/*
 * Trades itself for DebuffNextTurn: ActivateEffect returns 0, leaving nothing of this effect, and
 * .4 seconds later ApplyDebuff adds the same amount of the other.
 */
namespace Ondrel;

/// <summary>Turns into another effect once the next turn begins.</summary>
public sealed class DebuffNextTurnEffect : Effect
{
    public Effect DebuffNextTurn { get; init; } = null!;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        RoutineHost.Instance.Invoke(.4f, () => ApplyDebuff(effectAmount, owner));
        return 0;
    }

    public void ApplyDebuff(int amount, SceneObject owner) => owner.Effects.AddEffect(DebuffNextTurn, amount);
}
