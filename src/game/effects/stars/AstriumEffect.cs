using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Gathers on the player, pays for star actions, and purifies once there is enough of it.</summary>
public sealed class AstriumEffect : ThresholdEffect
{
    /// <summary>The most that the player can hold without setting it off.</summary>
    public const int Full = 9;

    private bool isGoingOff;

    [Range(Full + 1)]
    public int AmountToTriggerAstrium { get; init; }

    public OmenLogic OmenLogic { get; init; } = null!;

    public int PurifyAmount { get; init; }

    /// <summary>Only quoted in the description.</summary>
    public PurifyAction PurifyAction { get; init; } = null!;

    /// <summary>Those of these effects that the player carries act each time astrium does.</summary>
    public IReadOnlyList<Effect> EffectsToActivateOnTickTriggered { get; init; } = [];

    private static AchievementData AstriumSpecialistAchievementData => AssetsReference.Asset<AchievementData>();

    public string GetAstriumTriggerModifierText() => $"{AmountToTriggerAstrium}";

    /// <summary>Goes off once, however much there is.</summary>
    public override void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source)
    {
        if (effectAmount < AmountToTriggerAstrium || isGoingOff)
        {
            ShowGathering(owner);
            return;
        }
        GoOff(owner);
        CountForAchievement();
        Spend(AmountToTriggerAstrium, owner);
        owner.Effects.IsEffectActiveWithActivation(PlayerEffectsList.Instance.CatalystEffect, activateFeedback: true);
        ShowGoingOff(owner);
    }

    public override string GetEffectDescription(int amount, SceneObject? owner) =>
        DescribeThreshold(GetAstriumTriggerModifierText(), PurifyAction.GetActionDescription(PurifyAmount));

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        OmenLogic?.CheckBlessingCast(check, null, nameof(OmenLogic));
    }

    /// <summary>Nothing is spent yet, so astrium that this brings about only gathers: else it would go off without end.</summary>
    private void GoOff(SceneObject owner)
    {
        isGoingOff = true;
        try
        {
            DuzuvOmensHandler.Instance.AstriumActivatedOmenActions.Call();
            OmenLogic.ActivateOmen(battleAction: null, PurifyAmount);
            ActivateAll(EffectsToActivateOnTickTriggered, owner);
        }
        finally
        {
            isGoingOff = false;
        }
    }

    private static void CountForAchievement()
    {
        var achievement = AstriumSpecialistAchievementData;
        if (achievement.IsUnlocked())
            return;
        var counters = PlayerDiceHolder.Instance;
        counters.AstriumActivatedAmount++;
        achievement.UnlockAt(counters.AstriumActivatedAmount);
    }
}
