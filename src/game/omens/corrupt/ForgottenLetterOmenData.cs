/*
 * Gathers the enemy's dice that ConvertAction accepts, selects them all, and then starts a single
 * conversion.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Converts the dice of the corrupted enemy, both in one conversion.</summary>
public sealed class ForgottenLetterOmenData : OnPlayerCorruptEnemyOmenData
{
    public ConvertAction ConvertAction { get; init; } = null!;

    public override void ActivateOmen(SceneObject? target)
    {
        var owner = target!.DiceActivation;
        // The boost die counts only while the owner is boosted; OfType then drops the nulls.
        DiceInstance?[] shown = [owner.BasicDiceInstance, owner.IsBoosted ? owner.BoostDiceInstance : null];
        List<DiceInstance> dice = [.. shown.OfType<DiceInstance>().Where(ConvertAction.CheckCondition)];
        // Without a convertible die, no conversion may be started.
        if (dice.Count == 0)
            return;
        dice.ForEach(ConvertAction.DiceSelected);
        ConvertAction.ConvertKickOmen();
    }
}
