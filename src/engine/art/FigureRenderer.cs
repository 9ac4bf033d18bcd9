using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// A figure that lives: it plays one clip at a time and passes softly from each to the next. It only shows. Whoever
/// has to know when a clip is over waits for its seconds, so nothing ever hangs on a picture.
/// </summary>
public sealed class FigureRenderer : Renderable, IColored
{
    private const float BlinkSeconds = .13f,
        InkFadePower = 4,
        UnitsPerPixel = .01f,
        PaleLight = .5f;

    private const int BrightLayers = 3;

    private string figureName = "";
    private Figure? figure;
    private Pose[] before = [],
        poses = [];
    private Matrix3x2[] places = [];
    private (int Bone, Vector2 Place)[] soles = [];
    private LooseParts? looseParts;
    private float mixed,
        untilBlink;
    private bool isLooping;

    /// <summary>The figure in the gallery, as "animals/crab"; empty for none.</summary>
    public string FigureName
    {
        get => figureName;
        set
        {
            if (figureName == value)
                return;
            figureName = value;
            figure = null;
            Clip = null;
        }
    }

    /// <summary>A single picture, for a body without a figure. It stands on its lower edge.</summary>
    public Sprite? Still { get; set; }

    public bool LooksRight { get; set; }

    public Color Color { get; set; } = Color.White;

    /// <summary>From 1, under the blight, to 0, pure.</summary>
    public float Blight { get; set; }

    /// <summary>From 0, whole, to 1: the figure rises away, piece by piece.</summary>
    public float Dissolved { get; set; }

    /// <summary>Light that lies on it for a moment, where a <see cref="FigureLight"/> is beside it; its alpha is its strength.</summary>
    public Color Flash { get; set; } = Color.Clear;

    /// <summary>The soft light round it; clear for none.</summary>
    public Color Outline { get; set; } = Color.Clear;

    /// <summary>That light is broad, and pale where it is strongest.</summary>
    public bool IsOutlineBright { get; set; }

    public Clip? Clip { get; private set; }

    /// <summary>Seconds since the clip began.</summary>
    public float Time { get; set; }

    public float MixSeconds { get; set; }

    /// <summary>How far the whole figure is carried from its place now, in its own units.</summary>
    public Vector2 Way => places.Length > 0 ? places[0].Translation * UnitsPerPixel : default;

    private bool AreEyesShut => Clip is not null && Clip.AreEyesShutAt(TimeWithin(Clip, Time));

    public void Play(Clip clip, bool isLooping)
    {
        if (figure is not null && Clip is not null)
            Evaluate(Time).CopyTo(before, 0);
        mixed = Clip is null ? clip.MixSeconds : 0;
        Clip = clip;
        this.isLooping = isLooping;
        Time = 0;
        MixSeconds = clip.MixSeconds;
    }

    public override void Draw(DrawList list)
    {
        if (Still is not null)
            AddStill(list, Color, null);
        if (figureName.Length == 0)
            return;
        if (figure is null)
            Take(Gallery.Shared.Figure(figureName));
        Place(Evaluate(Time - (1 - list.Blend) * World.Clock.SeenDelta));
        var place = Matrix4x4.CreateScale(UnitsPerPixel) * Transform.Drawn(list.Blend);
        var bones = figure!.Bones;
        for (var layer = IsOutlineBright ? BrightLayers : 1; layer > 0; layer--)
            AddHalo(Outline);
        if (IsOutlineBright)
            AddHalo(Color.White.WithAlpha(PaleLight * Outline.A));
        var areEyesShut = AreEyesShut;
        var isBlinking = areEyesShut || untilBlink < BlinkSeconds;
        // The ink lies under the whole body and would darken paint that is fading, so it fades well ahead of it.
        var ink = MathF.Pow(Color.A, InkFadePower);
        for (var i = 0; i < bones.Count; i++)
            Add(bones[i].Ink, i, ink);
        for (var i = 0; i < bones.Count; i++)
        {
            var bone = bones[i];
            Add(bone.Paint, i, 1);
            Add(bone.Pure, i, 1 - Blight);
            Add(bone.Blight, i, Blight);
            if (isBlinking)
                Add(bone.Blink, i, 1 - Blight);
            if (areEyesShut)
                Add(bone.Squint, i, Blight);
        }

        void AddHalo(Color light)
        {
            for (var i = 0; light.A > 0 && i < bones.Count; i++)
                if (bones[i].Halo is { } halo)
                    AddSprite(list, halo, i, place, light.WithAlpha(light.A * Color.A), null);
        }

        void Add(Sprite? sprite, int bone, float alpha)
        {
            if (Dissolved > 0)
                alpha *= 1 - GoneOf(bone);
            if (sprite is not null && alpha > 0)
                AddSprite(list, sprite, bone, place, Color.WithAlpha(Color.A * alpha), null);
        }
    }

    internal void DrawLight(DrawList list, Renderable from)
    {
        if (Flash.A <= 0)
            return;
        if (Still is not null)
            AddStill(list, Flash, from);
        if (figure is null)
            return;
        var place = Matrix4x4.CreateScale(UnitsPerPixel) * Transform.Drawn(list.Blend);
        for (var i = 0; i < places.Length; i++)
            if (figure.Bones[i].Paint is { } paint)
                AddSprite(list, paint, i, place, Flash, from);
        if (!AreEyesShut)
            return;
        // The light falls on the open eyes below, too.
        for (var i = 0; i < places.Length; i++)
            if (figure.Bones[i].Squint is { } squint)
                AddSprite(list, squint, i, place, Color.WithAlpha(Color.A * Blight), null);
    }

    protected internal override void Step()
    {
        var delta = World.Clock.SeenDelta;
        Time += delta;
        mixed += delta;
        untilBlink -= delta;
        if (untilBlink < 0)
            untilBlink = World.Random.Looks.Float(3, 6);
        if (figure is null)
            return;
        Place(Evaluate(Time));
        var place = Transform.Position / Transform.WorldScale / UnitsPerPixel;
        looseParts!.Step(places, new(place.X, place.Y), delta);
    }

    private void AddSprite(DrawList list, Sprite sprite, int bone, in Matrix4x4 place, Color color, Renderable? from) =>
        list.Sprite(sprite, new Matrix4x4(places[bone]) * place, sprite.Rect, color, from);

    private void AddStill(DrawList list, Color color, Renderable? from) =>
        list.Sprite(
            Still!,
            Matrix4x4.CreateScale(UnitsPerPixel) * Transform.Drawn(list.Blend),
            new(-Still!.Size.X / 2, 0, Still.Size.X, Still.Size.Y),
            color,
            from
        );

    private void Take(Figure taken)
    {
        figure = taken;
        var count = taken.Bones.Count;
        before = new Pose[count];
        poses = new Pose[count];
        places = new Matrix3x2[count];
        soles = [.. taken.Bones.SelectMany(static (bone, i) => bone.Soles.Select(place => (i, place)))];
        looseParts = new(taken);
        mixed = MixSeconds;
        untilBlink = World.Random.Looks.Float(1, 6);
    }

    private Pose[] Evaluate(float time)
    {
        if (Clip is null)
        {
            Array.Fill(poses, Pose.Rest);
            return poses;
        }
        time = TimeWithin(Clip, time);
        var moves = Clip.MovesOf(figure!);
        var way = mixed < MixSeconds ? Ease.OutBack.Apply(mixed / MixSeconds) : 1;
        for (var i = 0; i < poses.Length; i++)
        {
            var pose = moves[i]?.At(time) ?? Pose.Rest;
            poses[i] = way < 1 ? Pose.Mix(before[i], pose, way) : pose;
        }
        return poses;
    }

    /// <summary>A loop goes round; any other clip holds its last moment.</summary>
    private float TimeWithin(Clip clip, float time) =>
        isLooping ? (time % clip.Seconds + clip.Seconds) % clip.Seconds : Math.Clamp(time, 0, clip.Seconds);

    private void Place(Pose[] now)
    {
        var forward = LooksRight ? 1 : -1;
        for (var i = 0; i < now.Length; i++)
        {
            var bone = figure!.Bones[i];
            var pose = now[i];
            var way = new Vector2(pose.Way.X * forward, pose.Way.Y + (Dissolved > 0 ? 90 * GoneOf(i) : 0));
            var turn = pose.Turn * forward + bone.BlightedTurn * Blight + looseParts!.AngleOf(i);
            if (bone.IsFlat)
                turn -= now[0].Turn * forward;
            places[i] = Matrix3x2.CreateScale(pose.Size) * Matrix3x2.CreateRotation(float.DegreesToRadians(turn));
            places[i].Translation = bone.Pivot + way - (bone.Parent is { } parent ? figure.Bones[parent].Pivot : default);
            if (bone.Parent is { } above)
                places[i] *= places[above];
        }
        Stand(now[0].Way.Y);
    }

    /// <summary>
    /// Whoever leans stands on the heel or the toe, which would else sink into the ground. What hangs on no other bone
    /// stays where it is.
    /// </summary>
    /// <param name="height">Of the whole figure over its rest; below it, it is meant to sink.</param>
    private void Stand(float height)
    {
        var sunk = 0f;
        foreach (var (bone, place) in soles)
        {
            var atRest = figure!.Bones[bone].Pivot + place;
            // A foot that is drawn up carries nobody, and a wheel that turns lifts nobody.
            var y = MathF.Max(Vector2.Transform(atRest, places[0]).Y, Vector2.Transform(place, places[bone]).Y);
            sunk = MathF.Max(sunk, MathF.Min(atRest.Y, 0) + MathF.Min(height, 0) - y);
        }
        for (var i = 0; sunk > 0 && i < places.Length; i++)
            if (i == 0 || figure!.Bones[i].Parent is not null)
                places[i].Translation += new Vector2(0, sunk);
    }

    /// <summary>Bones leave one after another, in an order that looks like none.</summary>
    private float GoneOf(int bone) => Math.Clamp(Dissolved * 1.8f - bone * .618f % 1 * .8f, 0, 1);
}

/// <summary>The light on a figure, to be added after it on the same object.</summary>
public sealed class FigureLight : Renderable
{
    public FigureLight() => Material = new("FigureLight", "Additive");

    public FigureRenderer Figure { get; set; } = null!;

    public override void Draw(DrawList list) => Figure.DrawLight(list, this);
}
