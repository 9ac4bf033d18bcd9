namespace Ondrel;

/// <summary>A button that leads on once. It is hidden until it is offered, and deaf from the moment it is withdrawn.</summary>
public sealed class StepButton : Component
{
    public const float WordSize = 34;

    /// <summary>Where the prompt for keys and pads begins, from the button's top.</summary>
    public const float PromptTop = 92;

    public Button Button { get; private set; } = null!;

    public FadeCanvasGroup FadeCanvasGroup { get; private set; } = null!;

    public MouseOverButtons ZoomableInstance { get; private set; } = null!;

    public bool IsOffered => Button.IsUsable;

    public static StepButton Add(Box place, string key, Action act)
    {
        var button = place.Button(key, act, isPrimary: true).WithWordSize(WordSize);
        var thing = button.Object;
        new Box(thing).At(0, PromptTop, button.Rect.Size.X, 56).Prompts((InputConsts.Action.Select, "Select"));
        thing.SetActive(false);
        return thing.Add<StepButton>(step =>
        {
            step.Button = button;
            step.ZoomableInstance = thing.Add<MouseOverButtons>();
            step.FadeCanvasGroup = thing.Add<FadeCanvasGroup>(static fade =>
            {
                fade.DisableSceneObjectAfterFadeOut = true;
                fade.DisableInteractionDuringFadeOut = true;
            });
        });
    }

    public void Offer() => FadeCanvasGroup.Fade(toggle: true);

    public void Withdraw() => FadeCanvasGroup.Fade(toggle: false);
}
