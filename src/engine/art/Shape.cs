using System.Text.Json.Serialization;
using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>One or more coats of colour on the same outline, the first one lowest.</summary>
public sealed class Shape : Piece
{
    private SKPath? path;

    [JsonPropertyName("shape")]
    public required string Outline { get; init; }

    public required Coat[] Coats { get; init; }

    public override void Paint(Easel easel)
    {
        path ??= Engine.Outline.Parse(Outline);
        foreach (var coat in Coats)
            coat.Paint(easel, path);
    }
}
