namespace Ondrel;

/// <summary>The sun of the title, as the system shows it beside the program's name.</summary>
public static class ProgramIcon
{
    /// <summary>Below this, nobody would find a face in it.</summary>
    private const int LeastWithFace = 48;

    public static IReadOnlyList<int> Sizes { get; } = [16, 24, 32, 48, 64, 128, 256];

    /// <summary>RGBA, premultiplied, rows from the top.</summary>
    public static byte[] Paint(int size)
    {
        var picture = Gallery.Shared.Picture(size < LeastWithFace ? "title/small-icon" : "title/icon");
        return picture.Paint(Gallery.Shared, size / picture.Box.Width, out _, out _);
    }
}
