namespace Ondrel;

/// <summary>
/// Leads keys and pads through blocks that stand below each other, past those that are empty. What has the focus is hovered
/// as if the pointer were on it.
/// </summary>
public sealed class FocusBlocks : FocusGuide
{
    private int index;
    private bool isSelected;
    private ZoomableInstance? hovered;

    /// <summary>From the top.</summary>
    public IReadOnlyList<FocusBlock> Blocks { get; set; } = [];

    /// <summary>A block is entered where it was left, not at the start of its nearest line.</summary>
    public bool Remembers { get; set; }

    public FocusBlock Block => Blocks[index];

    private Screen Screen => field ??= Object.GetAbove<Screen>()!;

    /// <summary>Back to the very first thing.</summary>
    public void Restart()
    {
        foreach (var block in Blocks)
            block.Enter(fromBelow: false);
        Enter(Blocks.FirstOrDefault(static block => !block.IsEmpty) ?? Blocks[0]);
    }

    public void Enter(FocusBlock block)
    {
        index = Blocks.Index().First(other => other.Item == block).Index;
        isSelected = false;
        Hover(item: null);
    }

    public void MoveTo(Component item)
    {
        foreach (var block in Blocks)
        {
            var isThere = block.MoveTo(item);
            if (isThere)
                Enter(block);
        }
    }

    protected override void Wake() => Object.When(InputManager.Instance.OnInputChangedToMouseToggleObjects, _ => OnDeviceChanged());

    protected override void OnDeactivated() => Hover(item: null);

    protected override void Steer(Arrow arrow)
    {
        isSelected = false;
        var staysInBlock = Block.Move(arrow);
        if (staysInBlock)
            return;
        var way = arrow == Arrow.Up ? -1 : 1;
        var next = index + way;
        while (Blocks.ElementAtOrDefault(next) is { IsEmpty: true })
            next += way;
        if (Blocks.ElementAtOrDefault(next) is not { } block)
            return;
        if (!Remembers)
            block.Enter(fromBelow: way < 0);
        Enter(block);
    }

    protected override void LateStep()
    {
        if (!Screen.IsOnTop || InputManager.InstanceOrNull is not { DoKeysLeadMenus: true })
        {
            Hover(item: null);
            return;
        }
        if (Block.IsEmpty)
            Restart();
        if (!isSelected || World.Focus.Current != Block.Current?.Object.GetAbove<Control>())
            Block.Select();
        isSelected = true;
        // A tooltip stays where it opens, so it waits until its thing has arrived.
        Hover(Block.IsScrolling ? null : Block.Current as ZoomableInstance);
    }

    /// <summary>Under a question the focus keeps its place.</summary>
    private void OnDeviceChanged()
    {
        if (Screen.IsOnTop)
            Restart();
    }

    private void Hover(ZoomableInstance? item) => ZoomableInstance.MoveHover(ref hovered, item);
}
