namespace Ondrel;

/// <summary>What the focus of the menus comes to is hovered, as if the pointer were on it.</summary>
public sealed class FocusHover : Component
{
    private SceneObject? hovered;

    protected override void LateStep()
    {
        var next = World.Focus.Shown?.Object;
        // Blocks hover by themselves.
        if (next?.GetAbove<FocusBlocks>() is not null || next?.GetAbove<PlatformSpecificUtility>() is { IsScrolling: true })
            next = null;
        if (next == hovered)
            return;
        hovered.OrNull()?.UnHoverItem();
        hovered = next;
        hovered?.HoverItem();
    }
}
