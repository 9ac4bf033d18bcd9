namespace Ondrel;

/// <summary>Adds what a boss leaves behind. After the last one, the run is over and nothing is left to be gained.</summary>
public sealed class BossCustomButtonDescriptionData : CustomButtonDescriptionData
{
    [Range(0)]
    public int StarShardsAmount { get; init; }

    public override string GetLocalizedDescription(string id) =>
        GameScenesUtils.IsBattleScene() && MapHandler.Instance.IsInLastArea
            ? Texts.GetLocalizedString("LastBossDescription")
            : $"{Texts.GetLocalizedString(id)}\n{SmartText.Format(Texts.GetLocalizedString("BossRewardDescription"), StarShardsAmount)}";
}

public sealed class BossCustomButtonNameData : CustomButtonNameData
{
    public override string GetLocalizedName(string id) =>
        SmartText.Format(Texts.GetLocalizedString("BattleBoss_N"), Texts.GetLocalizedString(id));
}

/// <summary>The map promises the goddess herself; only the history of runs tells that her avatar stood there first.</summary>
public sealed class OndrelAvatarViewCustomButtonNameData : CustomButtonNameData
{
    public override string GetLocalizedName(string id) =>
        Texts.GetLocalizedString(GameScenesUtils.IsBattleScene() ? "Ondrel_N" : "OndrelAvatar_N");
}

public sealed class BrokenShrineCustomButtonDescriptionData : CustomButtonDescriptionData
{
    private const int DiceForHeart = 4,
        StarShards = 50;

    public override string GetLocalizedDescription(string id) => SmartText.Format(Texts.GetLocalizedString(id), DiceForHeart, StarShards);
}

public sealed class DestroyDiceCustomButtonDescriptionData : CustomButtonDescriptionData
{
    private const int Dice = 2;

    public override string GetLocalizedDescription(string id) => SmartText.Format(Texts.GetLocalizedString(id), Dice);
}

public sealed class EventViewCustomButtonDescriptionData : CustomButtonDescriptionData
{
    public override string GetLocalizedDescription(string id) =>
        Texts.GetLocalizedString(MapHandler.Instance.IsOnOndrelsHeart ? "EventOndrelsHeart_D" : id);
}
