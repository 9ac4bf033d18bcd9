using System.Numerics;
using SkiaSharp;

namespace Ondrel.Look;

/// <summary>
/// Everything of a kind side by side, each with its name, on one long picture: what is missing or ugly is found at a
/// glance.
/// </summary>
internal sealed class Sheet
{
    public const float Width = 1920;

    private const float Height = 1080,
        NameHeight = 34;

    /// <summary>What can be asked for by name.</summary>
    private static readonly Dictionary<string, Action<Sheet, Words>> kinds = new()
    {
        ["figures"] = FigureSheet.Fill,
        ["icons"] = IconSheet.Fill,
        ["blessings"] = IconSheet.FillWithBlessings,
        ["sceneries"] = ScenerySheet.Fill,
        ["effects"] = EffectSheet.Fill,
    };

    private readonly List<Page> pages = [new()];
    private Vector2 next;
    private float rowHeight;

    public static IEnumerable<string> Names => kinds.Keys;

    /// <summary>Only what has this word in its name is shown.</summary>
    public string Word { get; set; } = "";

    public string Ground { get; set; } = "#1B2C63";

    public string Ink { get; set; } = "#FBF1D9";

    /// <summary>How long the things are shown before the picture is taken; 0 stops the time.</summary>
    public float Seconds { get; set; }

    /// <summary>
    /// Gives a thing a place in the row, or in the next one. The object handed over stands in the middle of that place,
    /// in canvas pixels of the stage.
    /// </summary>
    public void Add(string name, float width, float height, Action<SceneObject> show)
    {
        if (!name.Contains(Word))
            return;
        if (next.X + width > Width)
            NewRow();
        if (next.Y + height + NameHeight > Height)
        {
            pages.Add(new());
            next = default;
        }
        var place = next;
        pages[^1]
            .Things.Add(() =>
            {
                var thing = new SceneObject(name);
                thing.Transform.Position = new((place.X + width / 2 - Width / 2) / 100, (Height / 2 - place.Y - height / 2) / 100, 0);
                show(thing);
                var label = Widgets
                    .NewScreen(name, Layers.Hud)
                    .NewLabel(
                        name,
                        place.X + width / 2 - Width / 2,
                        Height / 2 - place.Y - height - NameHeight / 2,
                        width,
                        NameHeight,
                        MathF.Min(18, width * 1.8f / name.Length)
                    );
                label.Color = Color.Hex(Ink);
                label.Wraps = false;
            });
        next.X += width;
        rowHeight = MathF.Max(rowHeight, height + NameHeight);
        pages[^1].Height = MathF.Max(pages[^1].Height, next.Y + rowHeight);
    }

    public void NewRow()
    {
        next = new(0, next.Y + rowHeight);
        rowHeight = 0;
    }

    public static int Take(string kind, string file, Words words)
    {
        using var world = Game.NewWorld(words.Number("--seed", 1));
        Workshop.Listen(world, words);
        using var window = Game.OpenWindow(world, (int)Width, (int)Height);
        if (!window.IsOpen)
            return 1;
        var sheet = new Sheet { Word = words.Text("--of", "") };
        using (world.Enter())
            kinds[kind](sheet, words);
        if (sheet.pages is [{ Things.Count: 0 }])
            throw new FormatException($"None of the {kind} is called so");
        sheet.Save(world, window, file);
        return 0;
    }

    private void Save(World world, GameWindow window, string file)
    {
        var pictures = new Pictures(world, window);
        using var whole = new SKBitmap((int)Width, (int)pages.Sum(static page => page.Height));
        using var canvas = new SKCanvas(whole);
        var top = 0f;
        foreach (var page in pages)
        {
            world.Scenes.Register(nameof(Sheet), () => Build(page));
            world.Scenes.Load(nameof(Sheet));
            world.Clock.TimeScale = Seconds > 0 ? 1 : 0;
            pictures.Wait(.05);
            // Only what has been drawn once can swing and pass from clip to clip.
            pictures.Settle();
            pictures.Wait(Seconds - .05);
            pictures.Save(file);
            using var part = SKImage.FromEncodedData(file);
            canvas.DrawImage(part, 0, top, SKSamplingOptions.Default);
            top += page.Height;
        }
        canvas.Flush();
        using var stream = File.Create(file);
        whole.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    private void Build(Page page)
    {
        Widgets
            .NewScreen("Ground", Layers.Backdrop)
            .NewRect("Plain", 0, 0, Width, Height)
            .Object.Add<Plain>(plain => plain.Color = Color.Hex(Ground));
        foreach (var thing in page.Things)
            thing();
    }

    private sealed class Page
    {
        public List<Action> Things { get; } = [];

        public float Height { get; set; }
    }
}
