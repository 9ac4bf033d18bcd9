namespace Ondrel;

/// <summary>Nothing else tells that the game waits for a press.</summary>
public sealed class GoOnHint : Component
{
    private LocalizedLabel text = null!;
    private SceneObject glyph = null!;

    /// <summary>The text that it shows.</summary>
    public string Key
    {
        set => text.Key = value;
    }

    /// <param name="place">In canvas pixels from the middle.</param>
    public static GoOnHint Add(SceneObject canvas, Vector2 place)
    {
        var strip = new Box(canvas).At(960 + place.X, 512 - place.Y, 0, 56).PromptStrip();
        var glyph = strip.Glyph(InputConsts.Action.Select).Object;
        var label = strip.Text("ClickToGoOn", 30).Bold();
        label.Color = Colors.GoldLight;
        var hint = strip.Object.Add<GoOnHint>(hint =>
        {
            hint.glyph = glyph;
            hint.text = label.Object.Get<LocalizedLabel>()!;
        });
        hint.Object.Add<TooltipObstacle>();
        hint.Object.SetActive(false);
        return hint;
    }

    protected override void OnActivated() => FitInput();

    protected override void Step() => FitInput();

    private void FitInput() => glyph.SetActive(InputManager.Instance.IsJoystickBeingUsed);
}
