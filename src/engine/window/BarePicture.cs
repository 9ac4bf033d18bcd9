using Raylib_cs;

namespace Ondrel.Engine;

/// <summary>
/// A copy of one picture that the drawing library draws by itself, quad by quad: what a frame costs at least, to measure
/// the game against. Good as long as its window is open.
/// </summary>
public sealed class BarePicture
{
    private readonly (uint Texture, Vertex[] Corners)[] parts;

    internal BarePicture(DrawList list)
    {
        var (width, height) = (Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        parts = new (uint, Vertex[])[list.Batches.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            var batch = list.Batches[i];
            var end = i + 1 < parts.Length ? list.Batches[i + 1].FirstQuad * 4 : list.Vertices.Length;
            var corners = list.Vertices[(batch.FirstQuad * 4)..end].ToArray();
            foreach (ref var corner in corners.AsSpan())
                corner.Position = new((corner.Position.X + 1) / 2 * width, (1 - corner.Position.Y) / 2 * height);
            parts[i] = (list.Atlas.Pages[batch.Page]!.Texture, corners);
        }
    }

    public void Show()
    {
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        foreach (var (texture, corners) in parts)
        {
            Rlgl.SetTexture(texture);
            Rlgl.Begin(DrawMode.Quads);
            foreach (ref readonly var corner in corners.AsSpan())
            {
                var color = corner.Color;
                Rlgl.Color4ub((byte)color, (byte)(color >> 8), (byte)(color >> 16), (byte)(color >> 24));
                Rlgl.TexCoord2f(corner.U, corner.V);
                Rlgl.Vertex2f(corner.Position.X, corner.Position.Y);
            }
            Rlgl.End();
        }
        Rlgl.SetTexture(0);
        Raylib.EndBlendMode();
        Raylib.EndDrawing();
    }
}
