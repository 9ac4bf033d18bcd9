namespace Ondrel;

/// <summary>Asks whether the player means the die or face that was picked in a pool.</summary>
public class ConfirmDestroyDuplicateForgeCanvas : Component
{
    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    /// <summary>Nothing is asked until something is picked.</summary>
    public void Initialize()
    {
        var group = FadeCanvasGroup.CanvasGroup;
        group.Alpha = 0;
        group.BlocksPointer = false;
        group.Interactable = false;
    }
}

/// <summary>That question about a whole die.</summary>
public sealed class ConfirmDiceCanvas : ConfirmDestroyDuplicateForgeCanvas
{
    public Image BackgroundImage { get; set; } = null!;

    public void Initialize(Sprite background)
    {
        BackgroundImage.Sprite = background;
        Initialize();
    }
}
