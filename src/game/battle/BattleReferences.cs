using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>What the battle aims at, flies to and describes, for those who can't know the scene.</summary>
public sealed class BattleReferences
{
    public static BattleReferences Instance => World.Current.Get<BattleReferences>();

    /// <summary>The bag from which dice are drawn.</summary>
    public TransformReference DiceBagButton { get; } = new();

    public TransformReference DiscardPoolButton { get; } = new();

    /// <summary>All dice of the run.</summary>
    public TransformReference DicePoolButton { get; } = new();

    public TransformReference HeartPreviewButton { get; } = new();

    public TransformReference CompanionPreviewButton { get; } = new();

    public TransformReference MapButton { get; } = new();

    public TransformReference StarShardsCounter { get; } = new();

    public TransformReference SettingsButton { get; } = new();

    /// <summary>The lesson that is being given.</summary>
    public SceneObjectReference Lesson { get; } = new();

    /// <summary>The player's meter with its virtues.</summary>
    public SceneObjectReference RunesPanel { get; } = new();

    /// <summary>Where a virtue is while the player holds it.</summary>
    public CanvasReference DragCanvas { get; } = new();

    /// <summary>The slot of an action that chooses dice.</summary>
    public TransformReference BattleActionCastDicePlacement { get; } = new();

    /// <summary>The unit whose die or virtue the open tooltip describes.</summary>
    public SceneObjectReference ActionDescriptionActionOwner { get; } = new();

    /// <summary>What is being cast by choosing dice.</summary>
    public ActionInstanceReference ChooseDiceActionInstance { get; } = new();

    public ChooseDiceAction? ChooseDiceAction => ChooseDiceActionInstance.Value?.ActionFace.BattleAction as ChooseDiceAction;

    /// <summary>What the picked die is handed to.</summary>
    public SearchDiceOnPoolAction? SearchDiceOnPoolAction { get; set; }

    /// <summary>Where the player picks the face to which a die is turned.</summary>
    public DicePreviewPrecisionActionCanvas? PrecisionPanel { get; set; }
}
