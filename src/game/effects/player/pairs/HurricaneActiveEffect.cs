using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>For one round the player purifies critically, takes double corruption, and gets a die for every dodge.</summary>
public sealed class HurricaneActiveEffect : Effect
{
    private readonly Volley volley = new();

    public DrawAction DrawAction { get; init; } = null!;

    public OmenLogic OmenLogic { get; init; } = null!;

    /// <summary>Outside the player's turn the die has to wait for the next draw.</summary>
    public DefaultEffectAction BoostEffectAction { get; init; } = null!;

    public OmenLogic PlayerOmenLogic { get; init; } = null!;

    public string GetDrawActionDescription() => DrawAction.GetActionDescription(1).LowercaseFirst();

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) => volley.Clear();

    /// <summary>The player has dodged.</summary>
    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        if (!TurnManager.IsPlayerTurn)
        {
            PlayerOmenLogic.ActivateOmen(BoostEffectAction, 1);
            return UNCHANGED;
        }
        volley.Add(DrawRoutine());
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) => Describe(GetDrawActionDescription());

    private IEnumerator DrawRoutine()
    {
        OmenLogic.ActivateOmen(DrawAction, volley.Amount);
        volley.Clear();
        yield return Wait.EndOfStep;
    }
}
