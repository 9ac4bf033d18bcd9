/*
 * Asks about one face of one die, after a card of the forge has announced its pick. The pair of
 * dice that comes with the pick is kept and handed on unchanged when the player confirms. Until an
 * answer comes, further picks are ignored. Cancelling raises OnCancelForge, by which the card
 * takes its old face back.
 */
namespace Ondrel;

/// <summary>A low box between the page's heading and the picked card, which shows the old face beside the new one and asks whether to forge it there.</summary>
public sealed class ConfirmForgeDiceCanvas : ConfirmDestroyDuplicateForgeCanvas
{
    private const float Width = 1020,
        Height = 132,
        Y = 337,
        FacesApart = 84;

    /// <summary>In scene units: over the outer cards, the box stays within the picture.</summary>
    private const float FarthestX = 4.2f;

    private DiceFaceInstance2D diceFaceInstance = null!,
        oldFace = null!;
    private Transform transformPanel = null!,
        pickedRing = null!;
    /// <summary>
    /// The die as it is, then its copy with the forged face, in the order in which
    /// DiceFaceInstance2DForge sends them.
    /// </summary>
    private List<Dice> dice = [];
    /// <summary>
    /// False while a question is open. Both answers and Initialize set it again, or the next pick
    /// would be ignored.
    /// </summary>
    private bool canChoose = true;

    public static Template Template { get; } =
        new(nameof(ConfirmForgeDiceCanvas), static thing => thing.Add<ConfirmForgeDiceCanvas>().Build());

    public override void Initialize()
    {
        canChoose = true;
        base.Initialize();
    }

    public void OnDiceFaceToForgeChosen(List<Dice> pair)
    {
        if (!canChoose)
            return;
        dice = pair;
        canChoose = false;
        Ask();
        var references = PoolEditReferences.Instance;
        var picked = references.SelectedTransform.Value!.Position;
        pickedRing.Position = picked with { Z = 0 };
        // The box follows the card only up to the limit, while the ring stays on the card: for a
        // card at X 6 the box stands at 4.2 and the ring at 6.
        transformPanel.Position = transformPanel.Position with { X = Math.Clamp(picked.X, -FarthestX, FarthestX) };
        // The card sets SelectedTransform before it raises the event and shows its new face only
        // afterwards, so the face read here is still the old one.
        var replaced = references.SelectedTransform.Value.Object.Get<DiceFaceInstance2D>()!;
        oldFace.Initialize(replaced.Dice, replaced.DiceFace, CompendiumItemState.Discovered);
        diceFaceInstance.Initialize(dice: null, references.ForgeDiceReward!.DiceFace, CompendiumItemState.Discovered);
    }

    /// <summary>
    /// Closes through CloseAndStore instead of the base, so OnDontStoreConfirmCanvas has no say
    /// here.
    /// </summary>
    public override void ConfirmButton()
    {
        var input = InputManager.Instance;
        input.Navigation<DicePreviewJoystickInput>().DisableDicePreviewJoystickInput();
        // The pad's lead over the panel ends with the delay that the forge panel takes to hide,
        // not with the press.
        InvokeAlternatives.InvokeNowOrLater(ForgeDicePanel.DelayToHideDicePanel, () =>
            input.Lead<AllDicePanelJoystickInput>(static lead => lead.DisableAllDicePanelJoystickInput())
        );
        Channels.OnDiceFaceToForgeConfirm.Raise(dice);
        canChoose = true;
        CloseAndStore();
    }

    public override void CancelButton()
    {
        InputManager.Instance.Lead<DicePreviewJoystickInput>(static lead => lead.ToggleUpdateDicePreviewJoystickInput(toggle: true));
        Channels.OnCancelForge.Raise();
        canChoose = true;
        base.CancelButton();
    }

    private static DiceFaceInstance2D AddFace(SceneObject parent, float x) =>
        DiceFaceInstance2D.Template.Create(parent.NewRect("Place", x, 0).Object).Get<DiceFaceInstance2D>()!;

    private void Build()
    {
        AddScreen();
        Screen.Veil(0);
        pickedRing = Screen.Content.NewPicture("shops/picked").Transform;
        var place = Screen.Around(960, Y, Width, Height);
        transformPanel = place.Rect;
        var row = place.Row().On("interface/panel", new(Gaps.Buttons), Widgets.Overhang);
        row.Text("ForgeFaceQuestion", TextSizes.Button).Bold().Gold().Sized(width: 230);
        var faces = row.Area().Grows().Object;
        oldFace = AddFace(faces, -FacesApart);
        faces.NewPicture("frame/chevron-right");
        diceFaceInstance = AddFace(faces, FacesApart);
        AddAnswers(row);
        CancelButtonZoomableInstance.Sized(width: 190);
        ConfirmButtonZoomableInstance.Sized(width: 190);
        Object.When(Channels.OnDiceFaceToForgeChosen, OnDiceFaceToForgeChosen);
    }
}
