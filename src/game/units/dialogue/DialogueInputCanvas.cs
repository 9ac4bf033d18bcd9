namespace Ondrel;

/// <summary>Lies over the whole picture during a conversation, so that a click anywhere goes on to the next line.</summary>
public sealed class DialogueInputCanvas : Component, IPointerPress, IPointerPane
{
    private DialogueHandler handler = null!;
    private GoOnHint hint = null!;

    /// <summary>Somebody speaks to the player, who answers before anything else.</summary>
    public static bool IsAnyOpen => Open.Count > 0;

    private static HashSet<DialogueInputCanvas> Open => World.Current.Get<OpenCanvases>().Canvases;

    public static DialogueInputCanvas Add(DialogueHandler handler) => Add(handler, Layers.Conversation, hintPlace: new(0, -486));

    public static DialogueInputCanvas Add(DialogueHandler handler, DrawLayer layer, Vector2 hintPlace)
    {
        var screen = Widgets.NewScreen(nameof(DialogueInputCanvas), layer, handler.Object);
        screen.Add<HitRect>();
        var canvas = screen.Add<DialogueInputCanvas>(canvas => canvas.handler = handler);
        canvas.hint = GoOnHint.Add(screen, hintPlace);
        screen.When(DialogueChannels.Current.OnHideDialogueInputCanvas, canvas.OnHideDialogueInputCanvas);
        return canvas;
    }

    /// <summary>What a lesson speaks of can be looked at while the player reads.</summary>
    public bool IsSeenThroughAt(Vector2 place) => Object.GetAbove<SpokenLesson>() is { } lesson && (!lesson.IsDark || lesson.IsLit(place));

    public void OnHideDialogueInputCanvas() => Object.SetActive(false);

    public void OnPointerDown(PointerEvent pointer) => handler.OnMouseClicked();

    public void OnPointerUp(PointerEvent pointer) { }

    protected override void OnActivated() => Open.Add(this);

    protected override void OnDeactivated()
    {
        Open.Remove(this);
        InputManager.InstanceOrNull?.IgnoreHastyPresses();
    }

    /// <summary>A click also closes the preview of a die, but not a click on one of its faces.</summary>
    protected override void Step()
    {
        var isPreviewOpen = InputManager.Instance.OnMouseRightClickPreviewDice.DicePreviewOn;
        hint.Key = isPreviewOpen ? "ClickBesideCard" : "ClickToGoOn";
        hint.Object.SetActive(isPreviewOpen || !handler.LockNextDialogue);
    }

    private sealed class OpenCanvases
    {
        public HashSet<DialogueInputCanvas> Canvases { get; } = [];
    }
}
