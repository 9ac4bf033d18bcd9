namespace Ondrel.Engine;

/// <summary>Tells the shader of its object's renderer how the picture is projected. The renderer's other values stay.</summary>
public sealed class PerspectiveProperties : Component
{
    private Renderable? renderer;

    public float ProjectionWidth { get; set; } = 1;

    public float ProjectionHeigth { get; set; } = 1;

    public bool Ortographic { get; set; }

    protected internal override void Step()
    {
        if (!renderer.IsAlive())
            renderer = Object.Get<Renderable>();
        if (renderer is null)
            return;
        var block = renderer.Block ?? new();
        block.SetFloat("_ProjectionW", ProjectionWidth);
        block.SetFloat("_ProjectionH", ProjectionHeigth);
        block.SetFloat("_ProjectionDef", Ortographic ? 1 : 0);
        renderer.Apply(block);
    }
}
