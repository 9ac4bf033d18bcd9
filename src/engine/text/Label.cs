using System.Numerics;

namespace Ondrel.Engine;

public enum TextAlign
{
    Left,
    Center,
    Right,
}

public enum VerticalAlign
{
    Top,
    Middle,
    Bottom,
}

/// <summary>
/// A copy of the text below it: wider by a stroke, softened, or moved. Lengths are in parts of the font size; half of the
/// stroke's width shows on either side.
/// </summary>
public readonly record struct TextEdge(Color Color, float Width, float Softness = 0, float Right = 0, float Down = 0);

/// <summary>
/// A text in a rectangle, with rich tags. Whatever is asked about its size is answered at once; it is shaped again only
/// when something about it has changed.
/// </summary>
public sealed class Label : Graphic, ILayoutSized
{
    /// <summary>Sizes tried between the largest and the smallest one.</summary>
    private const int SizeSteps = 32;

    private readonly List<Glyph> glyphs = [];
    private readonly List<TextLine> lines = [],
        tried = [],
        narrower = [];
    private readonly TextPicture picture = new();
    private RichText rich = new("");
    private float shownSize;
    private bool isShaped,
        isBroken,
        hasRoom;
    private int settingsVersion;
    private Rect frame;
    private Vector3 lastPlace;

    public string Text
    {
        get;
        set => Set(ref field, value, shape: true);
    } = "";

    public float FontSize
    {
        get;
        set => Set(ref field, value);
    } = 26;

    /// <summary>
    /// Takes the largest size up to <see cref="MaximumFontSize"/> at which everything fits and no word is cut. A text that has no
    /// room at the smallest one, as a player may have written it, becomes even smaller.
    /// </summary>
    public bool AutoSize
    {
        get;
        set => Set(ref field, value);
    }

    public float MinimumFontSize
    {
        get;
        set => Set(ref field, value);
    } = 12;

    /// <summary><see cref="FontSize"/> until it is set.</summary>
    public float MaximumFontSize
    {
        get => field > 0 ? field : FontSize;
        set => Set(ref field, value);
    }

    public FontStyle Style
    {
        get;
        set => Set(ref field, value, shape: true);
    }

    /// <summary>Other shapes of Chinese characters than the game's language has, to name a language in its own.</summary>
    public Writing? Writing
    {
        get;
        set => Set(ref field, value, shape: true);
    }

    public TextAlign Align
    {
        get;
        set => Set(ref field, value);
    }

    public VerticalAlign VerticalAlign
    {
        get;
        set => Set(ref field, value);
    } = VerticalAlign.Middle;

    /// <summary>Left, bottom, right and top.</summary>
    public Vector4 Margins
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Off, only the text's own line breaks count.</summary>
    public bool Wraps
    {
        get;
        set => Set(ref field, value);
    } = true;

    public TextEdge? Outline
    {
        get;
        set => Repaint(ref field, value);
    }

    /// <summary>Lies below the outline: a slab, or a glow when it is soft.</summary>
    public TextEdge? Shadow
    {
        get;
        set => Repaint(ref field, value);
    }

    /// <summary>How many characters are seen, for texts that are typed. The others keep their room.</summary>
    public int VisibleCharacters { get; set; } = int.MaxValue;

    /// <summary>The characters that are seen, without tags; a picture is one.</summary>
    public string PlainText => Shaped().Plain;

    public int LineCount => Broken().Count;

    /// <summary>The size in use, once everything fits.</summary>
    public float ShownFontSize
    {
        get
        {
            Broken();
            return shownSize;
        }
    }

    /// <summary>The width of the longest line as it stands now.</summary>
    public float RenderedWidth => TextFlow.Widest(Broken()) * shownSize;

    /// <summary>What the lines themselves fill of its rectangle.</summary>
    public Rect TextArea
    {
        get
        {
            if (Broken().Count == 0)
                return default;
            var height = lines.Count * TextFlow.LineHeight * shownSize;
            var top = lines[0].Start.Y + TextFlow.Baseline * shownSize;
            return new(lines.Min(static line => line.Start.X), top - height, RenderedWidth, height);
        }
    }

    /// <summary>Where the first line stands in its rectangle.</summary>
    public Rect FirstLine
    {
        get
        {
            if (Broken().Count == 0)
                return default;
            var height = TextFlow.LineHeight * shownSize;
            return new(lines[0].Start.X, lines[0].Start.Y + TextFlow.Baseline * shownSize - height, lines[0].Width * shownSize, height);
        }
    }

    /// <summary>Whether all of it lies in its rectangle at a size that it may have, and no word had to be cut.</summary>
    public bool HasRoom
    {
        get
        {
            Broken();
            return hasRoom;
        }
    }

    /// <summary>
    /// The size, margins included, that the text takes within these limits. A text that sizes itself shrinks only when
    /// the height is not enough.
    /// </summary>
    public Vector2 PreferredSize(float maxWidth = float.PositiveInfinity, float maxHeight = float.PositiveInfinity)
    {
        Shaped();
        var around = new Vector2(Margins.X + Margins.Z, Margins.Y + Margins.W);
        var limits = new Vector2(maxWidth, maxHeight) - around;
        var size = AutoSize ? Fit(limits) : FontSize;
        Break(limits, size, tried);
        return new Vector2(TextFlow.Widest(tried), tried.Count * TextFlow.LineHeight) * size + around;
    }

    public LayoutSize SizeAlong(Axis axis) => axis == Axis.Horizontal ? new(0, PreferredSize().X) : new(0, PreferredSize(Rect.Size.X).Y);

    public override void Draw(DrawList list)
    {
        if (Text.Length == 0 || Color.A <= 0 || Broken().Count == 0)
            return;
        var place = Transform.Drawn(list.Blend);
        var pixels = shownSize * new Vector3(place.M21, place.M22, place.M23).Length() * list.PixelsPerUnit;
        if (pixels <= 0)
            return;
        var cache = World.Get<GlyphCache>().In(list.Atlas);
        if (!picture.Suits(pixels, cache))
        {
            if (Shadow is not null)
                picture.Add(cache, glyphs, lines, rich, shownSize, Shadow);
            if (Outline is not null)
                picture.Add(cache, glyphs, lines, rich, shownSize, Outline);
            picture.Add(cache, glyphs, lines, rich, shownSize, null);
        }
        // A text at rest stands on whole pixels; a moving one glides between them.
        if (place.Translation != lastPlace || place.M12 != 0 || place.M21 != 0)
            lastPlace = place.Translation;
        else
            World.Get<View>().Align(ref place);
        picture.Draw(list, place, Color, VisibleCharacters, this);
    }

    private RichText Shaped()
    {
        var settings = World.Get<TextSettings>();
        if (isShaped && settingsVersion == settings.Version)
            return rich;
        rich = new(Text);
        World.Get<Shaper>().Shape(rich, Style, Writing ?? settings.Writing, 0, settings.FindIcon, glyphs);
        isShaped = true;
        isBroken = false;
        settingsVersion = settings.Version;
        return rich;
    }

    private List<TextLine> Broken()
    {
        Shaped();
        var rect = Rect.Rect;
        if (isBroken && rect == frame)
            return lines;
        isBroken = true;
        picture.IsStale = true;
        frame = rect;
        var room = rect.Size - new Vector2(Margins.X + Margins.Z, Margins.Y + Margins.W);
        shownSize = AutoSize ? Fit(room) : FontSize;
        hasRoom =
            Break(room, shownSize, lines)
            && TextFlow.Widest(lines) * shownSize <= rect.Size.X + 1
            && lines.Count * shownSize <= rect.Size.Y + 1;
        if (AutoSize && !hasRoom)
        {
            while (shownSize > 1 && !Fits(shownSize, room))
                shownSize *= .9f;
            Break(room, shownSize, lines);
        }
        var spare = room.Y - lines.Count * TextFlow.LineHeight * shownSize;
        var y = rect.YMax - Margins.W - TextFlow.Baseline * shownSize - spare * (int)VerticalAlign / 2;
        for (var i = 0; i < lines.Count; i++)
        {
            var x = rect.X + Margins.X + (room.X - lines[i].Width * shownSize) * (int)Align / 2;
            lines[i] = lines[i] with { Start = new(x, y - i * TextFlow.LineHeight * shownSize) };
        }
        return lines;
    }

    /// <summary>In the middle, lines of very different lengths look like a mistake.</summary>
    private bool Break(Vector2 limits, float size, List<TextLine> into) =>
        TextFlow.BreakWell(glyphs, Wraps ? limits.X / size : float.PositiveInfinity, evenly: Align == TextAlign.Center, into, narrower);

    private float Fit(Vector2 limits)
    {
        var most = MaximumFontSize;
        var least = MathF.Min(MinimumFontSize, MaximumFontSize);
        var fitting = SizeSteps;
        var failing = -1;
        while (fitting - failing > 1)
        {
            var middle = failing < 0 ? 0 : (fitting + failing) / 2;
            if (Fits(most + (least - most) * middle / SizeSteps, limits))
                fitting = middle;
            else
                failing = middle;
        }
        return most + (least - most) * fitting / SizeSteps;
    }

    private bool Fits(float size, Vector2 limits) =>
        TextFlow.Break(glyphs, Wraps ? limits.X / size : float.PositiveInfinity, tried)
        && tried.Count * TextFlow.LineHeight * size <= limits.Y + .01f
        && TextFlow.Widest(tried) * size <= limits.X + .01f;

    private void Set<T>(ref T field, T value, bool shape = false)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        isBroken = false;
        if (shape)
            isShaped = false;
        World.Layout.MarkChanged(Rect);
    }

    private void Repaint(ref TextEdge? field, TextEdge? value)
    {
        if (field == value)
            return;
        field = value;
        picture.IsStale = true;
    }
}
