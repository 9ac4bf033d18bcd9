namespace Ondrel;

/// <summary>The mouse's way past a cutscene. The button is as wide as its word needs in the player's language.</summary>
public sealed class SkipCutsceneButton : Component
{
    private const float LeastWidth = 200,
        Padding = 56;

    /// <summary>Adds a button that only the mouse sees to a row.</summary>
    public static Button Add(Box row, Action skip)
    {
        var holder = row.Row();
        var button = holder.Button("SkipStory", skip).Sized(LeastWidth, 60);
        button.IsFocusable = false;
        holder.Object.Add<ToggleGlyphBasedOnInput>(static toggle => toggle.TurnOffOnJoystick = true);
        button.Object.Add<SkipCutsceneButton>();
        return button;
    }

    protected override void OnActivated()
    {
        LocalizationManager.Instance.OnLanguageChanged += Fit;
        Fit();
    }

    protected override void Start() => Fit();

    protected override void OnDeactivated() => LocalizationManager.InstanceOrNull?.OnLanguageChanged -= Fit;

    private void Fit()
    {
        var word = Object.GetBelow<Label>(withInactive: true)!;
        var rect = (RectTransform)Transform;
        rect.Sized(width: Math.Max(LeastWidth, word.PreferredSize(float.PositiveInfinity).X + Padding));
        World.Layout.RebuildNow(rect);
    }
}
