namespace Ondrel;

/// <summary>
/// Sparks that fly apart from a point and fade, round a flash where something hit. It keeps nothing of them: where each
/// is follows from the time alone.
/// </summary>
public sealed class Burst : Renderable
{
    private float time, seed;
    private Sprite? spark, flash;

    /// <summary>The picture of a spark.</summary>
    public string Picture { get; set; } = "particles/spark";

    /// <summary>The picture in the middle; empty for none.</summary>
    public string Flash { get; set; } = "";

    public Color Color { get; set; } = Color.White;

    public int Count { get; set; } = 12;

    public float Seconds { get; set; } = .65f;

    /// <summary>The nearest and the farthest that a spark comes.</summary>
    public RangedFloat Reach { get; set; } = new(.9f, 1.9f);

    /// <summary>How far they have sunk by the end; less than zero lets them rise.</summary>
    public float Fall { get; set; } = .5f;

    public override void Draw(DrawList list)
    {
        var (age, place) = (time / Seconds, Transform.Drawn(list.Blend));
        if (age >= 1) return;
        if (flash is not null && age < .5f) Add(flash, default, .9f + age * 1.4f, Math.Min(1, 2 - age * 4), Color.White);
        var way = Ease.OutCubic.Apply(age);
        for (var i = 0; i < Count; i++)
        {
            var angle = (i + Luck(i, 1)) * MathF.Tau / Count;
            var reach = float.Lerp(Reach.MinValue, Reach.MaxValue, Luck(i, 2)) * way;
            var (y, x) = MathF.SinCos(angle);
            Add(spark!, new(x * reach, y * reach - Fall * age * age), (.5f + .6f * Luck(i, 3)) * (1 - age * .7f), 1 - age * age, Color);
        }

        void Add(Sprite sprite, Vector2 at, float scale, float alpha, Color color)
        {
            var size = sprite.Size / 100 * scale;
            list.Sprite(sprite, place, new(at.X - size.X / 2, at.Y - size.Y / 2, size.X, size.Y), color.WithAlpha(alpha));
        }
    }

    protected override void OnActivated()
    {
        (time, seed) = (0, World.Random.Looks.Float(0, 1));
        spark ??= Gallery.Shared.Find(Picture);
        if (Flash.Length > 0) flash ??= Gallery.Shared.Find(Flash);
    }

    protected override void Step() => time += World.Clock.Delta;

    /// <summary>From 0 to 1, the same for a spark as long as it flies.</summary>
    private float Luck(int spark, int what) => (seed + spark * .618034f + what * .414214f + spark * what * .27f) % 1;
}
