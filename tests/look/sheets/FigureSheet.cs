/*
 * Draws figures on a sheet in one of three ways: all units with their clips, one unit's clips
 * frame by frame, or one file's figures enlarged. Fill chooses the way and adds cells, and each
 * cell ends in Show, which scales and places the figure. For a clip, Show adds a Cue that holds it
 * back until it will be at the wanted time when the sheet's Seconds are over. Blight runs from 0,
 * pure, to 1, and stays 0 for units that look right as they are.
 */
using System.Numerics;

namespace Ondrel.Look;

/// <summary>
/// Every figure as itself, under the blight and in the moment that makes each of its clips. <c>--of crab</c> shows one
/// figure's clips frame by frame instead, over a line where the ground is, and <c>--in bosses</c> the figures of one file, large.
/// </summary>
internal static class FigureSheet
{
    /// <summary>
    /// Frames are spread from a clip's start to its end, so there must be at least two: one less is
    /// the divisor in AddRow.
    /// </summary>
    private const int Frames = 6;

    private const float Width = 192,
        Height = 170,
        LargeZoom = 1.5f;

    /// <summary>Longer than any clip: everybody stands still for a while first, so that what swings is at rest.</summary>
    private const float Seconds = 5.2f;

    /// <summary>The share of a clip's time that shows best what it is.</summary>
    private static readonly Dictionary<AnimationType, float> moments = new()
    {
        [AnimationType.Idle] = .25f,
        [AnimationType.Skill] = .66f,
        [AnimationType.ReceiveDamage] = .22f,
        [AnimationType.Dodge] = .3f,
        [AnimationType.Die] = .33f,
        [AnimationType.LoseHeart] = .4f,
    };

    /// <summary>What a unit does before it goes on as before: the last frame shows it on its way back.</summary>
    private static readonly HashSet<AnimationType> passing =
    [
        AnimationType.Attack,
        AnimationType.Skill,
        AnimationType.ReceiveDamage,
        AnimationType.Dodge,
        AnimationType.Critical,
        AnimationType.LoseHeart,
    ];

    public static void Fill(Sheet sheet, Words words)
    {
        sheet.Ground = "#A9CFCB";
        sheet.Ink = "#2A1526";
        sheet.Seconds = Seconds;
        var units = World.Current.Assets.All<AnimationData>().ToList();
        // The word has to be the whole last part of the figure's path: "crab" finds "shore/crab"
        // but not "shore/hermitcrab". It is cleared before cells are added.
        if (sheet.Word is { Length: > 0 } name)
        {
            sheet.Word = "";
            foreach (var unit in units.Where(unit => unit.Figure.EndsWith("/" + name)))
                AddSeries(sheet, unit);
            return;
        }
        if (words.Text("--in", "") is { Length: > 0 } file)
        {
            foreach (var figure in Gallery.Shared.Figures.Where(figure => figure.Name.StartsWith(file + "/")))
                AddLarge(sheet, figure);
            return;
        }
        foreach (var unit in units)
        {
            sheet.NewRow();
            Add(sheet, unit.Name, unit, null, 0, 0);
            // A unit that looks right has no blighted form, so it gets no second cell.
            if (!unit.LooksRight)
                Add(sheet, "blighted", unit, null, 0, 1);
            // A type without an entry in moments is shown at the full length of its clip. Halfway
            // is passed for the blight, so a dying animal is shown at .5.
            foreach (var state in StatesOf(unit))
                Add(
                    sheet,
                    $"{state.AnimationType}",
                    unit,
                    state,
                    moments.GetValueOrDefault(state.AnimationType, 1) * state.Clip.Seconds,
                    BlightIn(unit, state, .5f)
                );
        }
        sheet.NewRow();
        // What is left are figures that no unit has as its own. They are shown pure and without a
        // clip.
        foreach (var figure in Gallery.Shared.Figures.Where(figure => units.TrueForAll(unit => unit.Figure != figure.Name)))
            sheet.Add(figure.Name, Width, Height, place => Show(place, figure, null, 0, 0, looksRight: false));
    }

    private static void AddLarge(Sheet sheet, Figure figure)
    {
        // The cell is 1.5 times the usual size and the figure 1.7 times. The pure one beside it is
        // smaller, in a cell of the usual width.
        sheet.Add(figure.Name, Width * 1.5f, Height * 1.5f, place => Show(place, figure, null, 0, 1, looksRight: false, zoom: 1.7f));
        sheet.Add("pure", Width, Height * 1.5f, place => Show(place, figure, null, 0, 0, looksRight: false, zoom: 1.2f));
    }

    private static void AddSeries(Sheet sheet, AnimationData unit)
    {
        foreach (var state in StatesOf(unit))
            AddRow($"{state.AnimationType}", state.Clip, state.Figure ?? unit.Figure, passing.Contains(state.AnimationType), way =>
                BlightIn(unit, state, way)
            );
        // Not a state but a clip of its own, so it is added separately, and shown without blight.
        if (unit.FleeClip is { } flight)
            AddRow("Flee", flight, unit.Figure, isPassing: false, static _ => 0);

        void AddRow(string name, Clip clip, string figure, bool isPassing, Func<float, float> blight)
        {
            sheet.NewRow();
            for (var frame = 0; frame < Frames; frame++)
            {
                // Goes 0, .2, .4 up to 1. Both way and time are declared inside the loop, so each
                // callback keeps its own values however late it runs.
                var way = (float)frame / (Frames - 1);
                // A passing clip of one second is shown up to 1.04, just after its end, where the
                // idle clip has taken over. Another stops at .999, so that its last frame still
                // belongs to it.
                var time = isPassing ? (clip.Seconds + .04f) * way : (clip.Seconds - .001f) * way;
                sheet.Add(FormattableString.Invariant($"{name} {time:0.00}"), Sheet.Width / Frames, Height * LargeZoom, place =>
                {
                    Show(place, Gallery.Shared.Figure(figure), clip, time, blight(way), unit.LooksRight, LargeZoom);
                    // The cue is there because Show was given a clip. Without a next clip it stops
                    // after the first.
                    place.Get<Cue>()!.Next = isPassing ? unit.IdleClip : null;
                    // Read after Show has moved the place, so this is the figure's own origin and
                    // not the middle of the cell. Positions are in hundredths of the sheet's
                    // units, hence the factor.
                    var ground = place.Transform.Position * 100;
                    Widgets
                        .NewScreen("Ground", Layers.Backdrop)
                        .NewRect("Line", ground.X, ground.Y - 1, Sheet.Width / Frames, 2)
                        .Object.Add<Plain>(static line => line.Color = Color.Hex("#6F9F9A"));
                });
            }
        }
    }

    /// <summary>
    /// A unit's own states come first, and DistinctBy keeps the first of each type, so they
    /// override the shared ones.
    /// </summary>
    private static IEnumerable<AnimationState> StatesOf(AnimationData unit) =>
        unit.OwnAnimationStates.Concat(unit.AnimationStates).DistinctBy(static state => state.AnimationType);

    /// <summary>Animals come to themselves in their last clip.</summary>
    private static float BlightIn(AnimationData unit, AnimationState state, float way) =>
        unit.LooksRight ? 0
        : state.AnimationType == AnimationType.Die ? 1 - way
        : 1;

    private static void Add(Sheet sheet, string name, AnimationData unit, AnimationState? state, float time, float blight)
    {
        var figure = Gallery.Shared.Figure(state?.Figure ?? unit.Figure);
        sheet.Add(name, Width, Height, place => Show(place, figure, state?.Clip, time, blight, unit.LooksRight));
    }

    private static void Show(SceneObject place, Figure figure, Clip? clip, float time, float blight, bool looksRight, float zoom = 1)
    {
        var box = Gallery.Shared.Picture(figure.Name).Box;
        // Fits the figure into 150 by 140 without distorting it: a box 280 high and 150 wide is
        // halved. Zoom then enlarges the result.
        var scale = MathF.Min(140 / box.Height, 150 / box.Width) * zoom;
        place.Transform.LocalScale = new(scale);
        // Centres the box sideways and sets its lower edge on the bottom of the cell, 85 below the
        // middle at zoom 1. The cap of 1.5 matches the tallest cells, so a zoom of 1.7 does not
        // push the figure out below.
        place.Transform.Position +=
            new Vector3(-(box.Left + box.Right) / 2 * scale, box.Bottom * scale - Height / 2 * MathF.Min(zoom, 1.5f), 0) / 100;
        place.Add<FigureRenderer>(renderer =>
        {
            renderer.FigureName = figure.Name;
            renderer.LooksRight = looksRight;
            renderer.Blight = blight;
        });
        if (clip is not null)
            place.Add<Cue>(cue =>
            {
                cue.Clip = clip;
                // The later the wanted time, the earlier the clip begins: for .66 it starts at
                // 4.54 and has run .66 when the sheet's 5.2 seconds are over.
                cue.SecondsLeft = Seconds - time;
            });
    }

    /// <summary>Has a figure begin a clip just early enough, and another after it.</summary>
    private sealed class Cue : Component
    {
        public Clip Clip { get; set; } = null!;

        public Clip? Next { get; set; }

        public float SecondsLeft { get; set; }

        protected override void Step()
        {
            SecondsLeft -= World.Clock.Delta;
            if (SecondsLeft > 0)
                return;
            Object.Get<FigureRenderer>()!.Play(Clip, isLooping: false);
            // Adds to the remainder, which is zero or just below, so the overshoot of a step does
            // not delay the next clip. It must come before Clip is replaced.
            SecondsLeft += Clip.Seconds;
            // Without a next clip the cue turns itself off, so the null that Clip then gets is not
            // played.
            Enabled = Next is not null;
            Clip = Next!;
            Next = null;
        }
    }
}
