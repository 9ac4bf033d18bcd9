using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>A virtue that is clicked, not cast: a slot of the meter that the player fills, or one of the choices for that slot.</summary>
public sealed class RuneInstanceVirtuesPanel : RuneInstance
{
    private static readonly Color DimmedImage = new(.35f, .35f, .35f, 1),
        DimmedValue = new(.2f, .2f, .2f, 1),
        DimmedDisc = new(.6f, .6f, .7f, 1);

    private Label caption = null!;
    private bool isFromSelectAction;

    public static Template Template { get; } = new(nameof(RuneInstanceVirtuesPanel), Build) { IsRect = true };

    /// <summary>Stands in an empty slot, so that there is something to click.</summary>
    public static BattleAction EmptyVirtueSlotAction => AssetsReference.Asset<BattleAction>();

    public bool IsEmpty => Rune.BattleAction == EmptyVirtueSlotAction;

    private Image Glow => ((RuneInstanceOutlineHandler)ActionInstanceOutlineHandler).OutlineImage;

    public override void Initialize(Rune rune, RunesPanel? runesPanel, bool noConditionRune)
    {
        base.Initialize(rune, runesPanel, noConditionRune: false);
        isFromSelectAction = false;
        DisableActionDescriptionPanelDescription = false;
        caption.Text = "";
        caption.IsPointerTarget = false;
        ShowPick(pickedSlot: null);
    }

    /// <summary>For one that its grid has already given a place.</summary>
    public void InitializeChoice(Rune rune)
    {
        Slot = Transform;
        LightUp(rune);
        isFromSelectAction = true;
        DisableActionDescriptionPanelDescription = true;
        caption.Text = rune.BattleAction!.GetActionName();
        caption.IsPointerTarget = true;
    }

    /// <summary>The picked slot takes another virtue.</summary>
    public void Replace(Rune rune)
    {
        LightUp(rune);
        ShowPick(rune.Index);
    }

    /// <summary>The picked slot glows, and all others are dimmed.</summary>
    public void ShowPick(int? pickedSlot)
    {
        var isDimmed = pickedSlot is not null && pickedSlot != Rune.Index;
        Glow.Enabled = pickedSlot == Rune.Index;
        LitDisc.Color = (isDimmed ? DimmedDisc : Color.White).WithAlpha(IsEmpty ? 0 : 1);
        UpdateActionFace();
        if (!isDimmed)
            return;
        ActionFaceInstance2D.ActionImage.Color = DimmedImage;
        ActionFaceInstance2D.ActionValue.Color = DimmedValue;
    }

    public void OnClick()
    {
        var panel = Object.GetAbove<VirtuesPanel>()!;
        if (isFromSelectAction)
            panel.SelectActionState(Rune);
        else
            panel.SelectVirtueOnCorruptionMeter(Rune);
    }

    private static void Build(SceneObject thing)
    {
        var virtue = VirtueTemplates.AddMenuVirtue<RuneInstanceVirtuesPanel>(thing);
        var button = thing.Get<Button>()!;
        button.UseSound = virtue.UiDeckVirtuePickSFX;
        button.OnClick.Add(virtue.OnClick);
        virtue.caption = thing.NewLabel("", 0, -58, 156, 40, size: 20);
        virtue.caption.AutoSize = true;
        virtue.caption.MinimumFontSize = 17;
    }

    private void LightUp(Rune rune)
    {
        Initialize(rune, runesPanel: null, noConditionRune: false);
        SetEnabledPosition(Transform.LocalPosition);
        OnToggleActionButton(toggle: true);
    }
}
