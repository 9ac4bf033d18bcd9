namespace Ondrel;

/// <summary>Lies over the whole picture during a conversation, so that a click anywhere goes on to the next line.</summary>
public sealed class DialogueInputCanvas : Component, IPointerPress
{
    private DialogueHandler handler = null!;
    private Box hint = null!;
    private LocalizedLabel hintText = null!;
    private JoystickKeyboardGlyph hintGlyph = null!;

    /// <summary>Somebody speaks to the player, who answers before anything else.</summary>
    public static bool IsAnyOpen => Open.Count > 0;

    private static HashSet<DialogueInputCanvas> Open => World.Current.Get<OpenCanvases>().Canvases;

    public static DialogueInputCanvas Add(DialogueHandler handler) => Add(handler, Layers.Conversation, hintPlace: new(0, -486));

    public static DialogueInputCanvas Add(DialogueHandler handler, DrawLayer layer, Vector2 hintPlace)
    {
        var screen = Widgets.NewScreen(nameof(DialogueInputCanvas), layer, handler.Object);
        screen.Add<HitRect>();
        var canvas = screen.Add<DialogueInputCanvas>(canvas => canvas.handler = handler);
        canvas.AddHint(hintPlace);
        screen.When(DialogueChannels.Current.OnHideDialogueInputCanvas, canvas.OnHideDialogueInputCanvas);
        return canvas;
    }

    public void OnHideDialogueInputCanvas() => Object.SetActive(false);

    public void OnPointerDown(PointerEvent pointer) => handler.OnMouseClicked();

    public void OnPointerUp(PointerEvent pointer) { }

    protected override void OnActivated() => Open.Add(this);

    protected override void OnDeactivated()
    {
        Open.Remove(this);
        InputManager.InstanceOrNull?.ForgetSelectPress();
    }

    /// <summary>A click also closes the preview of a die, but not a click on one of its faces.</summary>
    protected override void Step()
    {
        var isPreviewOpen = InputManager.Instance.OnMouseRightClickPreviewDice.DicePreviewOn;
        hintText.Key = isPreviewOpen ? "ClickBesideCard" : "ClickToGoOn";
        hintGlyph.Object.SetActive(InputManager.Instance.IsJoystickBeingUsed);
        hint.Object.SetActive(isPreviewOpen || !handler.LockNextDialogue);
    }

    /// <summary>Nothing else tells that the speakers wait for the player.</summary>
    private void AddHint(Vector2 place)
    {
        hint = new Box(Object).At(960 + place.X, 512 - place.Y, 0, 56).PromptStrip();
        hintGlyph = hint.Glyph(InputConsts.Action.Select);
        var label = hint.Text("ClickToGoOn", 30).Bold();
        label.Color = Colors.GoldLight;
        hintText = label.Object.Get<LocalizedLabel>()!;
        hint.Object.SetActive(false);
    }

    private sealed class OpenCanvases
    {
        public HashSet<DialogueInputCanvas> Canvases { get; } = [];
    }
}
