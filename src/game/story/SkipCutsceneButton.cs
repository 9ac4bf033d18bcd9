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

    /// <summary>The word may be of the language before until its label has changed it.</summary>
    protected override void Wake() => Object.GetBelow<LocalizedLabel>(withInactive: true)!.OnShown.Add(_ => Fit());

    protected override void Start() => Fit();

    private void Fit()
    {
        var word = Object.GetBelow<Label>(withInactive: true)!;
        var rect = (RectTransform)Transform;
        rect.Sized(width: Math.Max(LeastWidth, word.PreferredSize(float.PositiveInfinity).X + Padding));
        World.Layout.RebuildNow(rect);
    }
}
