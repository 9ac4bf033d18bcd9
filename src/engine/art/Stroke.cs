namespace Ondrel.Engine;

/// <summary>A line of the brush, thin at both ends.</summary>
public sealed class Stroke : Piece
{
    public required string Along { get; init; }

    public float Width { get; init; } = 4;

    public string Color { get; init; } = "ink";

    public float Alpha { get; init; } = 1;

    /// <summary>Shares of the width along the way.</summary>
    public float[] Profile { get; init; } = [.15f, 1, .15f];

    public override void Paint(Easel easel) => easel.Stroke(Outline.Knots(Along), Width, easel.Palette.Color(Color), Alpha, Profile);
}
