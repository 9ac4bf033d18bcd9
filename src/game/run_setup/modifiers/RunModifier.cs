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
    [TextKey("_N", "_D")]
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

    protected string LocalizedDescription => LocalizationManager.Instance.GetLocalizedString(ID + "_D");

    /// <summary>Registers the hooks, each time the battle scene starts.</summary>
    public virtual void Initialize() { }

    public virtual void InitializeNewRunBeforeResetAssetsToDefaultState() { }

    public virtual void InitializeNewRun() { }

    public string GetLocalizedName() => LocalizationManager.Instance.GetLocalizedString(ID + "_N");

    public virtual string GetLocalizedDescription() =>
        EnableRunModifierVariableAmount ? SmartText.Format(LocalizedDescription, RunModifierVariableAmount) : LocalizedDescription;

    public virtual void EndOfBattleInitialize() { }
}
