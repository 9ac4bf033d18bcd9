using static Ondrel.InputStringEnum;
using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel;

/// <summary>
/// A strip that tells whoever plays with keys or a pad what the buttons do right now. It follows the focus and the state of the
/// game, of which it hears by events.
/// </summary>
public abstract class JoystickKeyboardGlyphPanelBase : Component
{
    private bool isShown;

    /// <summary>In the order in which they stand.</summary>
    public IReadOnlyList<JoystickKeyboardGlyph> JoystickKeyboardGlyphs { get; set; } = [];

    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    public IReadOnlyList<InputStringEnum> SelectInputStrings { get; set; } = [Select];

    public IReadOnlyList<InputStringEnum> InspectInputStrings { get; } = [Inspect];

    public IReadOnlyList<InputStringEnum> InspectCancelInputStrings { get; } = [Cancel];

    /// <summary>A row that nobody sees yet, with places for so many prompts.</summary>
    public static T Add<T>(Box line, int places, Action<T>? setUp = null)
        where T : JoystickKeyboardGlyphPanelBase, new()
    {
        var prompts = Enumerable.Range(0, places).Select(_ => line.Prompt()).ToArray();
        var fade = line.Object.Add<FadeCanvasGroup>();
        // Unseen, the row may lie over a button that belongs to the mouse.
        fade.CanvasGroup.BlocksPointer = false;
        return line.Object.Add<T>(row =>
        {
            row.JoystickKeyboardGlyphs = prompts;
            row.FadeCanvasGroup = fade;
            setUp?.Invoke(row);
        });
    }

    /// <summary>What the row has no place for is left out.</summary>
    /// <param name="showDiceSentinelID">The key of the words for <see cref="ShowDiceOrSentinel"/>.</param>
    public void PopulateJoystickKeyboardGlyphPanel(IReadOnlyList<InputStringEnum> inputStringEnums, string showDiceSentinelID = "")
    {
        foreach (var (i, prompt) in JoystickKeyboardGlyphs.Index())
        {
            prompt.SetActiveGlyph(i < inputStringEnums.Count);
            if (i >= inputStringEnums.Count)
                continue;
            var (action, key) = GetInputString(inputStringEnums[i], showDiceSentinelID);
            prompt.Pole = inputStringEnums[i] is AimLeft or BackLeft ? Pole.Negative : Pole.Positive;
            prompt.InitializeExternalUsingAnotherText(action, key);
        }
    }

    /// <summary>A row that is there already doesn't begin anew, unless it was told to go in this very step.</summary>
    public void OnFadeCanvasGroup(bool toggle)
    {
        if (isShown == toggle && FadeCanvasGroup.CanvasGroupAlpha == (toggle ? 1 : 0))
            return;
        isShown = toggle;
        FadeCanvasGroup.Fade(toggle);
    }

    private static (InputAction Action, string Key) GetInputString(InputStringEnum kind, string showDiceSentinelID) =>
        kind switch
        {
            Select => (InputAction.Select, "Select"),
            Cancel => (InputAction.Cancel, "Cancel"),
            Play => (InputAction.Play, "Play"),
            Inspect => (InputAction.Inspect, "Inspect"),
            InspectCancel => (InputAction.Inspect, "Cancel"),
            CancelBack => (InputAction.Cancel, "Back"),
            Hide => (InputAction.Cancel, "Hide"),
            Unhide => (InputAction.Cancel, "Unhide"),
            HoldSelect => (InputAction.Select, "Hold"),
            PlayOnThis => (InputAction.Play, "UseOnThis"),
            PutBack => (InputAction.Select, "PutBack"),
            Use => (InputAction.Select, "Play"),
            AimLeft or AimRight => (InputAction.MoveHorizontal, "Aim"),
            BackLeft => (InputAction.MoveHorizontal, "Back"),
            BackUp => (InputAction.MoveVertical, "Back"),
            _ => (InputAction.Play, showDiceSentinelID),
        };
}
