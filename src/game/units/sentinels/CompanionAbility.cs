using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The dice of a sentinel, which the player casts.</summary>
public sealed class CompanionAbility : UnitsDiceActivation
{
    private Routine? activation;

    /// <summary>The sentinel is seen using a die. A break waits for the end of that.</summary>
    public bool PlayActivationAnimationEnqueued => activation is { HasEnded: false };

    protected override float AttackingAnimationMovementAmount => .45f;

    protected override ActionInstanceData ActionInstanceData => GameStateManager.Instance.DrawDiceState.CompanionActionInstanceData;

    /// <summary>A sentinel is smaller than an enemy, so its feet are higher.</summary>
    public override Vector3 GetDiceHeightAdjustment() => new(0, .02f, 0);

    public override void Spawn3DDice()
    {
        ChaoticAction.ReplaceFaces(BasicDice, faceValueIsEpicChance: true);
        if (IsBoosted)
            ChaoticAction.ReplaceFaces(BoostDice, faceValueIsEpicChance: true);
        UpdateActionValueModifier();
        base.Spawn3DDice();
    }

    public void RestoreDiceToDefaultState()
    {
        if (BasicDiceInstance is not null)
            ResetDice();
    }

    public void PlayActivationAnimation()
    {
        SFXHandler.InstanceOrNull?.PlaySFX(Object.Sentinel.CompanionSFXData?.UsingDice);
        VFXHandler.InstanceOrNull?.SpawnVFX(VisualEffect.SentinelUsingDice.Template, Transform.Position);
        Run(ActivationAnimation(null));
        activation = this.Invoke(AttackAnimationDuration + .1f, null);
    }

    /// <summary>How many of the sentinel's unused dice have the action on a face.</summary>
    public int GetSeaRequiemAmount(BattleAction seaRequiemAction) =>
        GetDiceInstancesToRoll(ignoreDisabledActions: true).Count(die => die.Dice.DiceHasAction(seaRequiemAction));
}
