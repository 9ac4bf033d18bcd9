/*
 * Draws a soft light, a ring and eight sparks that grow and fade within .6 seconds. Initialize
 * sets place, colour and a fresh age; LateStep advances that age, and Draw works out the whole
 * picture from it, so nothing is stored per spark.
 */
namespace Ondrel;

/// <summary>The flash under a die that has come to rest, in the colour of what it rolled.</summary>
public sealed class DiceSettleVFX : Renderable
{
    private const float Seconds = .6f;
    private const int Sparks = 8;

    private readonly Sprite soft = Gallery.Shared.Find("particles/soft"), ring = Gallery.Shared.Find("particles/ring"), spark = Gallery.Shared.Find("particles/spark");
    private Color color;
    private float age, turn;

    public static Template Template { get; } = new(nameof(DiceSettleVFX), static flash =>
    {
        flash.Add<Canvas>(canvas => (canvas.SortingLayer, canvas.Order) = (SortingLayer.Table, -500));
        flash.Add<DiceSettleVFX>();
    });

    public void Initialize(Vector3 place, Color rolled)
    {
        // Setting the age back to 0 lets a used flash play again; the random turn varies where its
        // sparks point.
        Transform.Position = place;
        (color, age, turn) = (rolled, 0, World.Random.Looks.Float(0, MathF.Tau));
    }

    public override void Draw(DrawList list)
    {
        var time = age / Seconds;
        if (time >= 1) return;
        // The first falls evenly, the second rushes ahead and slows: at half time they are .5 and
        // .875.
        var (left, spread) = (1 - time, 1 - MathF.Pow(1 - time, 3));
        Add(soft, default, 2.6f + spread, left * left);
        Add(ring, default, .9f + 1.5f * spread, left);
        for (var i = 0; i < Sparks; i++)
        {
            var (sin, cos) = MathF.SinCos(turn + i * MathF.Tau / Sparks);
            // Even sparks fly farther: at half time they are 1.33 out, odd ones 1.07.
            Add(spark, new Vector2(cos, sin) * (.5f + (i % 2 == 0 ? .95f : .65f) * spread), .42f * left, left);
        }

        void Add(Sprite sprite, Vector2 offset, float size, float alpha) =>
            list.Sprite(sprite, Transform.ToWorld, new(offset.X - size / 2, offset.Y - size / 2, size, size), color.WithAlpha(alpha), this);
    }

    protected override void LateStep() => age += World.Clock.Delta;
}
