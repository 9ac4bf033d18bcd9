using Tallbrook;

namespace Ondrel;

/// <summary>The title for keys and pads: any button starts it, and the entry with the focus counts as pointed at.</summary>
public sealed class MainMenuPlatformSpecific : Component
{
    private TitleMenuItem? focused;

    public Button TitleButton { get; set; } = null!;

    protected override void Step()
    {
        if (TitleButton.IsUsable && InputManager.Instance.GetAnyInput())
            InvokeAlternatives.InvokeAfterFrame(TitleButton, TitleButton.Click);
        var item = World.Focus.Shown?.Object.Get<TitleMenuItem>();
        if (item == focused)
            return;
        focused?.EndHover();
        focused = item;
        focused?.BeginHover();
    }
}
