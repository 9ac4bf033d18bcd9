using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Turns into another effect once the next turn begins.</summary>
public sealed class DebuffNextTurnEffect : Effect
{
    public Effect DebuffNextTurn { get; init; } = null!;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        InvokeAlternatives.Invoke(RoutineHost.Instance, .4f, () => owner.Effects.AddEffect(DebuffNextTurn, effectAmount));
        return 0;
    }
}
