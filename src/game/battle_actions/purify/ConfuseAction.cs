namespace Ondrel.BattleActions;

/// <summary>Purifies or corrupts: fate decides, for each target anew. A brilliant player helps it along.</summary>
public class ConfuseAction : BattleAction
{
    /// <summary>In hundredths.</summary>
    public int StartingPurifyChanceAmount { get; init; } = 50;

    private static AchievementData BettingHighAchievementData => AssetsReference.Asset<AchievementData>(nameof(BettingHighAchievementData));

    private static BattleHandler Battle => BattleHandler.Instance;

    private static CriticalEffect Critical => PlayerEffectsList.Instance.CriticalEffect;

    /// <summary>The chance of a cast, or as a description tells it.</summary>
    public int GetPurifyChanceAmount(bool playerConfuse, bool description) =>
        !playerConfuse || States.IsOnPlayerUnlockablesState
            ? StartingPurifyChanceAmount
            : Math.Min(100, StartingPurifyChanceAmount + Battle.PlayerEffects!.IsPlayerBrillianceGetAmount(description));

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
        AreaCastTargetAmount([target], amount, source);

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source)
    {
        var chance = Battle.IsSourcePlayer(source) ? Prepare(amount) : StartingPurifyChanceAmount;
        var actions = BattleActionsList.Instance;
        foreach (var target in targets)
        {
            BattleAction fate = RandomUtilities.RandomChance(chance) ? actions.PurifyAction : actions.CorruptAction;
            fate.CastTargetAmount(target, amount, source);
        }
        Critical.CriticalIridescentLight = false;
        Critical.CheckConfuseCriticalAndRemoveCriticalMultiplierConfuseEffect();
    }

    /// <summary>What the player carries may settle the matter, and make the blow a critical one.</summary>
    private int Prepare(int amount)
    {
        var player = Battle.PlayerEffects!;
        var chance =
            player.IsPlayerIridescentLightActivateItGetPurifyPercentageAmount() is > 0 and var certain ? certain
            : player.IsPlayerDoubtDispellerDecreaseEffect() ? 100
            : GetPurifyChanceAmount(playerConfuse: true, description: false);
        if (chance == StartingPurifyChanceAmount && amount >= BettingHighAchievementData.AchievementVariableAmount)
            BettingHighAchievementData.Unlock();
        player.IsPlayerIridescentLightActivateIt();
        Critical.CriticalMultiplierConfuseAction = true;
        return chance;
    }
}
