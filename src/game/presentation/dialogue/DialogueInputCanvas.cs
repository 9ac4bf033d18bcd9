namespace Ondrel;

/// <summary>Lies over the whole picture during a conversation, so that a click anywhere goes on to the next line.</summary>
public sealed class DialogueInputCanvas : Component, IPointerPress
{
    private DialogueHandler handler = null!;
    private SceneObject hint = null!;

    public static DialogueInputCanvas Add(DialogueHandler handler)
    {
        var screen = Widgets.NewScreen(nameof(DialogueInputCanvas), Layers.Conversation, handler.Object);
        screen.Add<HitRect>();
        var canvas = screen.Add<DialogueInputCanvas>(canvas => canvas.handler = handler);
        canvas.AddHint();
        screen.When(DialogueChannels.Current.OnHideDialogueInputCanvas, canvas.OnHideDialogueInputCanvas);
        return canvas;
    }

    public void OnHideDialogueInputCanvas() => Object.SetActive(false);

    public void OnPointerDown(PointerEvent pointer) => handler.OnMouseClicked();

    public void OnPointerUp(PointerEvent pointer) { }

    protected override void Step() => hint.SetActive(!handler.LockNextDialogue);

    /// <summary>Nothing else tells that the speakers wait for the player.</summary>
    private void AddHint()
    {
        var label = Object.NewLabel("ClickToGoOn", 0, -486, 900, 50, 30).Inked();
        label.Color = Colors.GoldLight;
        hint = label.Object;
        hint.Localize();
        hint.SetActive(false);
    }
}
