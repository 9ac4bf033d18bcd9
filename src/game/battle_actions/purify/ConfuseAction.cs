namespace Ondrel.BattleActions;

/// <summary>Purifies or corrupts: fate decides, for each target anew. A brilliant player helps it along.</summary>
public class ConfuseAction : BattleAction
{
    public PurifyAction PurifyAction { get; init; } = null!;

    public CorruptAction CorruptAction { get; init; } = null!;

    /// <summary>In hundredths.</summary>
    public int StartingPurifyChanceAmount { get; init; } = 50;

    protected override CustomBattleActionDescription DefaultDescription => new ConfuseCustomDescription();

    public override bool Deals(BattleActionInteractionEnum kind) =>
        kind is BattleActionInteractionEnum.PURIFY or BattleActionInteractionEnum.CORRUPT;

    private static AchievementData BettingHighAchievementData => AssetsReference.Asset<AchievementData>(nameof(BettingHighAchievementData));

    private static BattleHandler Battle => BattleHandler.Instance;

    private static CriticalEffect Critical => PlayerEffectsList.Instance.CriticalEffect;

    public static bool IsPlayerConfuse(SceneObject? source) => BattleHandler.InstanceOrNull?.IsSourcePlayer(source) == true;

    /// <summary>
    /// The chance that Brilliance makes, or the whole chance as a description tells it: then the Brilliance is shown over the player,
    /// and what a cast would use up counts without being used.
    /// </summary>
    public int GetPurifyChanceAmount(bool playerConfuse, bool description)
    {
        if (!playerConfuse || States.IsOnPlayerUnlockablesState)
            return StartingPurifyChanceAmount;
        var player = Battle.PlayerEffects!;
        var own = PlayerEffectsList.Instance;
        var chance = Math.Min(100, StartingPurifyChanceAmount + player.IsPlayerBrillianceGetAmount());
        if (!description)
            return chance;
        player.ShowEffect(own.BrillianceEffect);
        return player.IsEffectActive(own.DoubtDispellerEffect) ? 100
            : player.IsEffectActive(own.IridescentLightEffect) ? Math.Max(chance, own.IridescentLightEffect.PurifyPercentage)
            : chance;
    }

    /// <summary>The chance to purify, with what the player's effects add to it: "75(50+25)".</summary>
    public string GetBrillianceModifierText(bool playerConfuse) =>
        new Amount(
            StartingPurifyChanceAmount,
            GetPurifyChanceAmount(playerConfuse, description: true) - StartingPurifyChanceAmount
        ).ToString();

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
        AreaCastTargetAmount([target], amount, source);

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source)
    {
        var chance = IsPlayerConfuse(source) ? Prepare(amount) : StartingPurifyChanceAmount;
        foreach (var target in targets)
        {
            BattleAction fate = RandomUtilities.RandomChance(chance) ? PurifyAction : CorruptAction;
            fate.CastTargetAmount(target, amount, source);
        }
        Critical.CriticalIridescentLight = false;
        Critical.CheckConfuseCriticalAndRemoveCriticalMultiplierConfuseEffect();
    }

    /// <summary>What the player carries may settle the matter, and make the blow a critical one.</summary>
    private int Prepare(int amount)
    {
        var player = Battle.PlayerEffects!;
        var chance = Math.Max(
            player.IsPlayerIridescentLightActivateItGetPurifyPercentageAmount(),
            GetPurifyChanceAmount(playerConfuse: true, description: false)
        );
        if (chance < 100 && player.IsPlayerDoubtDispellerDecreaseEffect())
            chance = 100;
        if (chance == StartingPurifyChanceAmount)
            BettingHighAchievementData.UnlockAt(amount);
        Critical.CriticalMultiplierConfuseAction = true;
        return chance;
    }
}
