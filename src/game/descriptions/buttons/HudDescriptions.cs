namespace Ondrel;

public sealed class DrawPoolDescriptionData : ButtonDescriptionData
{
    /// <summary>A bag with fewer dice than the next turn brings also says where the others come from.</summary>
    public override string ButtonDescription
    {
        get
        {
            var dice = PlayerDiceHolder.Instance;
            var drawn = dice.GetDrawDiceAmountWithOmensModifiers();
            var description = FillDescription(drawn, PlayerDiceManager.Instance.HandLimit, GetLocalizedClickInputString());
            return dice.DrawPool.GetDicesAmount() < drawn ? $"{description}\n{Texts.GetLocalizedString("DiceBagRefills")}" : description;
        }
    }

    /// <summary>An enemy that keeps dice in the bag is the reason for a low number.</summary>
    public override IReadOnlyList<Effect> GetEffects() =>
        CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Exists(static enemy =>
            enemy.Get<CorruptedAnimalEffects>()?.IsParalyzingAuraActive() == true
        )
            ? [CorruptedAnimalEffectsList.Instance.ParalyzingAuraEffect]
            : [];
}

public sealed class PlayerMeterDescriptionData : ButtonDescriptionData
{
    public bool ExplainsVirtues { get; init; }

    public override string ButtonDescription
    {
        get
        {
            var stats = BattleHandler.Instance.PlayerSceneObject!.Corruption;
            var meter = FillDescription(Math.Clamp(stats.CurrentCorruption, 0, stats.MaxCorruption), stats.MaxCorruption);
            return ExplainsVirtues ? $"{meter}\n{Texts.GetLocalizedString("VirtuesOnMeter")}" : meter;
        }
    }
}

public sealed class HealthBarDescriptionData : ButtonDescriptionData
{
    /// <summary>The hearts are a button too: its own description, about the click, follows that of the hearts.</summary>
    public bool HeartsPreviewButton { get; init; }

    public override string ButtonDescription =>
        HeartsPreviewButton
            ? $"{WithHearts(Texts.GetLocalizedString("HealthBar_D"))}\n{FillDescription(GetLocalizedClickInputString())}"
            : WithHearts(GetLocalizedDescription());

    private static string WithHearts(string text) =>
        SmartText.Format(text, PlayerData.Instance.CurrentPlayerHearts, PlayerData.Instance.CurrentPlayerMaxHearts);
}

public sealed class CompanionPreviewButtonDescriptionData : ButtonDescriptionData
{
    public override string ButtonDescription =>
        IsButtonClickable()
            ? GetLocalizedDescription()
            : $"{GetLocalizedDescription()}\n{Texts.GetLocalizedString("CompanionPreviewButtonNoCompanion")}";

    public override bool IsButtonClickable() => CurrentCompanions.Instance.HasCompanions;
}
