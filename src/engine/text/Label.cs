namespace Ondrel.Engine;

/// <summary>A text in a rectangle, with rich tags.</summary>
public sealed class Label : Graphic
{
    public string Text { get; set; } = "";

    public float FontSize { get; set; } = 26;

    public override void Draw(DrawList list) { }
}
