using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// A spring of particles. It keeps of each only what it was born with, since where it is follows from its age: a step costs
/// next to nothing, pictures between two steps are exact, and nothing is allocated once it has had its fill.
/// </summary>
[OnlySeen]
public sealed class ParticleSystem : Renderable, IColored
{
    /// <summary>Turned by the golden angle, any number of particles goes evenly to all sides.</summary>
    private const float GoldenTurn = .618034f;

    private Particle[] particles = new Particle[16];
    private ParticleRecipe recipe = null!;
    private Material? light;
    private Vector2 place;
    private double time;
    private float owed,
        turn;
    private int bursts;

    /// <summary>Can be exchanged while the system plays: particles already flying go on with the new one.</summary>
    public ParticleRecipe Recipe
    {
        get => recipe;
        set
        {
            recipe = value;
            Rate = value.Rate;
            BurstCount = value.Burst.Count;
            Material = value.IsLight ? light ??= new("Light", "Additive") : null;
        }
    }

    /// <summary>Particles a second, as the recipe says unless changed.</summary>
    public float Rate { get; set; }

    /// <summary>Particles of a burst, as the recipe says unless changed.</summary>
    public int BurstCount { get; set; }

    /// <summary>As long as so many are alive, no new ones are born.</summary>
    public int MaxParticles { get; set; } = int.MaxValue;

    /// <summary>Tints all of them.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Closed, the system gives no new particles, and those that fly live on.</summary>
    public bool IsOpen { get; set; } = true;

    public bool IsPaused { get; set; }

    /// <summary>How many are alive.</summary>
    public int Count { get; private set; }

    /// <summary>Begins anew; what still flies goes on.</summary>
    public void Play()
    {
        for (var i = 0; i < Count; i++)
            particles[i].Born -= time;
        time = 0;
        owed = 0;
        bursts = 0;
        IsPaused = false;
        turn = World.Random.Looks.Float(0, 1);
        place = Place;
    }

    /// <summary>Takes away what flies.</summary>
    public void Clear() => Count = 0;

    public override void Draw(DrawList list)
    {
        if (Count == 0 || !list.TryFind(recipe.Picture, recipe.Size.MaxValue * Scale, out var region))
            return;
        list.Use(this);
        var now = time - (1 - list.Blend) * World.Clock.SeenDelta;
        var origin = recipe.MovesAlong && Transform.Drawn(list.Blend) is var drawn ? new Vector2(drawn.M41, drawn.M42) : Vector2.Zero;
        foreach (ref readonly var particle in particles.AsSpan(0, Count))
        {
            var age = (float)(now - particle.Born) / particle.Seconds;
            if (age is < 0 or >= 1)
                continue;
            var at = At(particle, age);
            var angle = particle.Turn + particle.Spin * age;
            if (recipe.LooksAhead)
            {
                var ahead = At(particle, age + .01f) - at;
                angle += MathF.Atan2(ahead.Y, ahead.X);
            }
            var (sin, cos) = MathF.SinCos(angle);
            list.Stamp(
                recipe.Picture,
                region,
                origin + at,
                new Vector2(cos, sin) * (particle.Size * recipe.Growth.Evaluate(age)),
                particle.Color * Color.WithAlpha(Color.A * recipe.Alpha.Evaluate(age))
            );
        }
    }

    protected internal override void OnActivated()
    {
        Clear();
        Play();
        if (!recipe.StartsFull)
            return;
        for (var age = 0f; age < recipe.Seconds.MaxValue; age += 1 / Rate)
            Emit(place, time - age);
    }

    protected internal override void LateStep()
    {
        if (IsPaused)
            return;
        var before = time;
        var last = place;
        var delta = World.Clock.SeenDelta;
        time += delta;
        place = Place;
        DropOld();
        if (!IsOpen)
            return;
        if (time > recipe.Flow.MinValue && before < recipe.Flow.MaxValue)
            owed += Rate * (recipe.IsLeftBehind ? Vector2.Distance(last, place) : delta);
        for (; owed >= 1; owed--)
        {
            var part = World.Random.Looks.Float(0, 1);
            Emit(Vector2.Lerp(last, place, part), before + part * delta);
        }
        for (var burst = recipe.Burst; bursts < burst.Cycles && burst.Time + bursts * burst.Interval <= time; bursts++)
        for (var i = 0; i < BurstCount; i++)
            Emit(place, time);
    }

    private Vector2 Place => new(Transform.Position.X, Transform.Position.Y);

    private float Scale => Transform.WorldScale.Y;

    private Vector2 At(in Particle particle, float age)
    {
        var at = particle.Start + particle.Way * recipe.Way.Apply(age) + recipe.Pull * (particle.Scale * age * age);
        if (recipe.Sway.Reach == 0)
            return at;
        var side =
            recipe.Sway.Reach
            * particle.Scale
            * (MathF.Sin((age * recipe.Sway.Times + particle.Luck) * MathF.Tau) - MathF.Sin(particle.Luck * MathF.Tau));
        return at + (recipe.Aim is { } aim ? Direction(aim + 90) : Vector2.UnitX) * side;
    }

    private void Emit(Vector2 from, double born)
    {
        if (Count >= MaxParticles)
            return;
        if (Count == particles.Length)
            Array.Resize(ref particles, 2 * Count);
        var luck = World.Random.Looks;
        var scale = Scale;
        turn = (turn + GoldenTurn) % 1;
        var outwards = Direction(turn * 360);
        var start =
            recipe.Offset
            + new Vector2(luck.Float(-.5f, .5f), luck.Float(-.5f, .5f)) * recipe.Area
            + outwards * (recipe.Radius * (1 - recipe.RadiusThickness * (1 - MathF.Sqrt(luck.Float(0, 1)))));
        var way = recipe.Aim is { } aim ? Direction(aim + luck.Float(-.5f, .5f) * recipe.Spread) : outwards;
        var flat = new Vector2(1, recipe.Flatness);
        var seconds = recipe.Seconds.Random(luck);
        particles[Count++] = new()
        {
            Start = (recipe.MovesAlong ? Vector2.Zero : from) + start * flat * scale,
            Way = way * flat * (recipe.Reach.Random(luck) * scale),
            Born = born,
            Seconds = seconds,
            Scale = scale,
            Size = recipe.Size.Random(luck) * scale,
            Turn = float.DegreesToRadians(recipe.Turn.Random(luck)),
            Spin = float.DegreesToRadians(recipe.Spin.Random(luck)) * seconds,
            Luck = luck.Float(0, 1),
            Color = recipe.Colors[luck.Int(0, recipe.Colors.Count)],
        };
    }

    /// <summary>The others keep their order, so none jumps in front of its neighbour.</summary>
    private void DropOld()
    {
        var left = 0;
        for (var i = 0; i < Count; i++)
            if (time - particles[i].Born < particles[i].Seconds)
                particles[left++] = particles[i];
        Count = left;
    }

    private static Vector2 Direction(float degrees)
    {
        var (y, x) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new(x, y);
    }

    private struct Particle
    {
        public Vector2 Start,
            Way;
        public double Born;
        public float Seconds,
            Scale,
            Size,
            Turn,
            Spin,
            Luck;
        public Color Color;
    }
}
