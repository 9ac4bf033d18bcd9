namespace Ondrel;

/// <summary>Lists what a battle gives in this run.</summary>
public class BattleCustomButtonDescriptionData : CustomButtonDescriptionData
{
    public required BattleClearingReward ClearingReward { get; init; }

    public override string GetLocalizedDescription(string id)
    {
        var rewards = ClearingReward.GetRewards().CountBy(static reward => reward);
        var lines = rewards.Select(static reward => Texts.AsSentence(reward.Key.GetRewardName(reward.Value)));
        return Texts.Format(id, string.Join('\n', lines));
    }
}

/// <summary>After the last boss the run is over, and nothing is left to be gained.</summary>
public sealed class BossCustomButtonDescriptionData : BattleCustomButtonDescriptionData
{
    public override string GetLocalizedDescription(string id) =>
        GameScenesUtils.IsBattleScene() && MapHandler.Instance.IsInLastArea
            ? Texts.GetLocalizedString("LastBossDescription")
            : $"{Texts.GetLocalizedString(id)}\n{base.GetLocalizedDescription("BossRewardDescription")}";
}

public sealed class BossCustomButtonNameData : CustomButtonNameData
{
    public override string GetLocalizedName(string id) => Texts.Format("BattleBoss_N", Texts.GetLocalizedString(id));
}

/// <summary>The map promises the goddess herself; only the history of runs tells that her avatar stood there first.</summary>
public sealed class OndrelAvatarViewCustomButtonNameData : CustomButtonNameData
{
    public override string GetLocalizedName(string id) =>
        Texts.GetLocalizedString(GameScenesUtils.IsBattleScene() ? "Ondrel_N" : "OndrelAvatar_N");
}

/// <summary>Names the kind of blessings that the run offers, and the star shards that there are to gain.</summary>
public sealed class BlessingsCustomButtonDescriptionData : CustomButtonDescriptionData
{
    public GoldReward? StarShards { get; init; }

    public override string GetLocalizedDescription(string id) =>
        Texts.Format(id, OmenReward.StarBlessing.OfferedTier, StarShards?.RealAmount);
}

public sealed class BrokenShrineCustomButtonDescriptionData : CustomButtonDescriptionData
{
    public required ElderDicesmithEventAction DicePrayer { get; init; }

    public required GoldReward StarShards { get; init; }

    public override string GetLocalizedDescription(string id) => Texts.Format(id, DicePrayer.DiceToDestroyAmount, StarShards.RealAmount);
}

public sealed class DestroyDiceCustomButtonDescriptionData : CustomButtonDescriptionData
{
    public required DestroyDiceReward DestroyDiceReward { get; init; }

    public override string GetLocalizedDescription(string id) => Texts.Format(id, DestroyDiceReward.DiceToDestroyAmount);
}

public sealed class SentinelCustomButtonDescriptionData : CustomButtonDescriptionData
{
    public override string GetLocalizedDescription(string id) => CompanionReward.Instance.GetRewardName();
}

public sealed class EventViewCustomButtonDescriptionData : CustomButtonDescriptionData
{
    public override string GetLocalizedDescription(string id) =>
        Texts.GetLocalizedString(MapHandler.Instance.IsOnOndrelsHeart ? "EventOndrelsHeart_D" : id);
}
