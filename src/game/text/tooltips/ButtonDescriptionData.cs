namespace Ondrel;

/// <summary>What the tooltip of a button, or of something else on the screen, says.</summary>
[Kind("buttons")]
public class ButtonDescriptionData : DataAsset
{
    /// <summary>The key of its name with "_N" at the end and of its description with "_D".</summary>
    [TextKey("_N", "_D")]
    public string ButtonName { get; init; } = null!;

    /// <summary>Effects that its tooltip explains.</summary>
    public IReadOnlyList<Effect> Effects { get; init; } = [];

    /// <summary>Words that its tooltip explains.</summary>
    public IReadOnlyList<Tag> Tags { get; init; } = [];

    public bool ShowTagsBeforeEffectsForDescriptions { get; init; }

    protected static PlayerDiceHolder Dice => PlayerDiceHolder.Instance;

    public virtual string ButtonDescription => GetLocalizedDescription();

    public string GetLocalizedName() => LocalizationManager.Instance.GetLocalizedString(ButtonName + "_N");

    /// <summary>The pointer has come to it.</summary>
    public virtual void OnButtonHover() { }

    protected string GetLocalizedDescription(params object?[] values) =>
        SmartText.Format(LocalizationManager.Instance.GetLocalizedString(ButtonName + "_D"), values);
}

public sealed class DrawPoolDescriptionData : ButtonDescriptionData
{
    public override string ButtonDescription =>
        GetLocalizedDescription(Dice.GetDrawDiceAmountWithOmensModifiers(), PlayerDiceManager.Instance.HandLimit);
}

public sealed class PlayerMeterDescriptionData : ButtonDescriptionData
{
    public override string ButtonDescription
    {
        get
        {
            var stats = BattleHandler.Instance.PlayerSceneObject!.Get<PlayerCorruptionStats>()!;
            return GetLocalizedDescription(Math.Clamp(stats.CurrentCorruption, 0, stats.MaxCorruption), stats.MaxCorruption);
        }
    }
}

public sealed class HealthBarDescriptionData : ButtonDescriptionData
{
    public override string ButtonDescription =>
        GetLocalizedDescription(PlayerData.Instance.CurrentPlayerHearts, PlayerData.Instance.CurrentPlayerMaxHearts);
}
