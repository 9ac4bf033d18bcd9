namespace Ondrel;

/// <summary>Screens sort modifiers in this order.</summary>
public enum RunModifierType
{
    NEUTRAL,
    BAD,
    GOOD,
}

/// <summary>
/// A rule that changes a whole run. It does nothing by itself: it registers hooks on the <see cref="RunModifiersManager"/>,
/// and the code that it changes reads them.
/// </summary>
[Kind("run_modifiers")]
public class RunModifier : DataAsset
{
    [TextKey("_N")]
    public string ID { get; init; } = "";

    public Sprite? RunModifierIcon { get; init; }

    public RunModifierType RunModifierType { get; init; }

    /// <summary>The description shows the <see cref="RunModifierVariableAmount"/>.</summary>
    public bool EnableRunModifierVariableAmount { get; init; }

    /// <summary>Hearts, star shards, percent or dice: each class gives it its own meaning.</summary>
    public int RunModifierVariableAmount { get; init; }

    /// <summary>Explained beside the description, like the tags and the faces.</summary>
    public IReadOnlyList<Effect> Effects { get; init; } = [];

    public IReadOnlyList<Tag> Tags { get; init; } = [];

    public IReadOnlyList<ActionFaceForDescription> ActionFaceForDescriptions { get; init; } = [];

    /// <summary>A die whose name contains one of these is not offered.</summary>
    public IReadOnlyList<string> DiceToMute { get; init; } = [];

    public IReadOnlyList<OmenData> BlessingsToMute { get; init; } = [];

    /// <summary>Those that can't be combined with this one.</summary>
    public IReadOnlyList<RunModifier> RunModifiersToMute { get; init; } = [];

    public IReadOnlyList<BattleActions.BattleAction> VirtueActionsToMute { get; init; } = [];

    public IReadOnlyList<CustomEventSetup> EventsToMute { get; init; } = [];

    public bool HideDiceOnDailyRun { get; init; }

    public bool DailyRunOnly { get; init; }

    /// <summary>Chosen by hand only, never drawn.</summary>
    public bool RunModifierOnly { get; init; }

    protected static RunModifiersManager Hooks => RunModifiersManager.Instance;

    protected static LocalizationManager Texts => LocalizationManager.Instance;

    /// <summary>None where the description is put together from other texts alone.</summary>
    protected virtual string? DescriptionKey => ID + "_D";

    protected string LocalizedDescription => Texts.GetLocalizedString(DescriptionKey);

    /// <summary>Registers the hooks, each time the battle scene starts.</summary>
    public virtual void Initialize() { }

    public virtual void InitializeNewRunBeforeResetAssetsToDefaultState() { }

    public virtual void InitializeNewRun() { }

    public string GetLocalizedName() => Texts.GetLocalizedString(ID + "_N");

    public virtual string GetLocalizedDescription() =>
        EnableRunModifierVariableAmount ? SmartText.Format(LocalizedDescription, RunModifierVariableAmount) : LocalizedDescription;

    public virtual void EndOfBattleInitialize() { }

    protected override void Check(AssetCheck check)
    {
        if (DescriptionKey is { } key)
            check.HasText(key, nameof(ID));
        check.That(RunModifierIcon is not null, "A modifier has an icon", nameof(RunModifierIcon));
        // The draw and the choice heed only the list of the modifier that comes first.
        foreach (var other in RunModifiersToMute)
            check.That(other.RunModifiersToMute.Contains(this), $"{other} must mute this one in turn", nameof(RunModifiersToMute));
    }
}
