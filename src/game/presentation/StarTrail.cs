/*
 * Keeps a glow on a moving target and scatters short-lived motes along its path. Subclasses build
 * their template through Create, set MotesPerUnit and call Follow, which clears what an earlier
 * use left behind. From then on LateStep ages the motes, moves to the target and adds new ones,
 * while Draw only reads the list. StoreParticles ends the following and hands the object to the
 * pool.
 */
namespace Ondrel;

/// <summary>A glow round something that moves, and the stars that it leaves behind.</summary>
public abstract class StarTrail : Renderable
{
    private const float SecondsToFade = .12f, MoteSeconds = .6f;

    private readonly List<Mote> motes = [];
    private Canvas canvas = null!;
    private Transform? sceneObjectToFollow;
    private Vector3 lastPlace;
    private float unspent;

    public SpriteRenderer Glow { get; set; } = null!;

    public Sprite Spark { get; set; } = null!;

    protected float MotesPerUnit { get; set; }

    /// <summary>Nothing new appears, and what still flies has the time to fade.</summary>
    public void StoreParticles()
    {
        sceneObjectToFollow = null;
        SetActiveGlow(false);
        // The 1.5 seconds outlast both the .6 of a mote and the .12 of the glow's fade.
        PoolHandler.Instance.StoreObject(Object, 1.5f);
    }

    public void SetActiveGlow(bool value)
    {
        // Ends a fade still under way, so that two tweens don't pull at the same alpha.
        World.Tweens.Kill(Glow);
        World.Tweens.To(Glow, () => Glow.Alpha, Glow.SetAlpha, value ? .8f : 0, SecondsToFade);
    }

    public override void Draw(DrawList list)
    {
        foreach (var mote in motes)
        {
            var left = 1 - mote.Age / MoteSeconds;
            var size = mote.Size * left;
            list.Sprite(Spark, Matrix4x4.CreateTranslation(mote.Place), new(-size / 2, -size / 2, size, size), Glow.Color.WithAlpha(left), this);
        }
    }

    protected static Template Create<T>(string name, Color color, float glowScale) where T : StarTrail, new() => new(name, trail =>
    {
        trail.Add<Canvas>(canvas => canvas.SortingLayer = SortingLayer.Table);
        var glow = trail.NewChild("Glow");
        glow.Transform.LocalScale = new(glowScale);
        trail.Add<T>(it =>
        {
            it.Glow = glow.Add<SpriteRenderer>(glow => (glow.Sprite, glow.Color) = (Gallery.Shared.Find("particles/soft"), color));
            (it.Spark, it.Order) = (Gallery.Shared.Find("particles/spark"), 1);
        });
    });

    protected void Follow(Transform target)
    {
        (sceneObjectToFollow, unspent) = (target, 0);
        motes.Clear();
        Glow.SetAlpha(0);
        // The last place starts at the target too; otherwise the first step would strew motes all
        // the way from the old one.
        Transform.Position = lastPlace = target.Position;
        SetActiveGlow(true);
    }

    protected override void Wake() => canvas = Object.Get<Canvas>()!;

    protected override void LateStep()
    {
        // Backwards, since RemoveAt shifts the later elements down and a forward walk would skip
        // one.
        for (var i = motes.Count - 1; i >= 0; i--)
        {
            motes[i] = motes[i].Later(World.Clock.Delta);
            if (motes[i].Age >= MoteSeconds) motes.RemoveAt(i);
        }
        // Comes after the ageing, so that motes left behind still fade once the target is gone.
        if (!sceneObjectToFollow.IsAlive()) return;
        Transform.Position = sceneObjectToFollow.Position;
        canvas.Order = DiceVisuals.OrderAt(Transform.Position) - 1;
        LeaveMotes();
        lastPlace = Transform.Position;
    }

    /// <summary>By the length of the way, not by time: at rest it leaves none.</summary>
    private void LeaveMotes()
    {
        var (way, looks) = (Transform.Position - lastPlace, World.Random.Looks);
        // The fraction is carried over: at 4 motes a unit, a step of .3 units adds 1.2, leaves one
        // mote and keeps .2 for the next step.
        for (unspent += way.Length() * MotesPerUnit; unspent >= 1; unspent--)
        {
            var offset = new Vector3(looks.Float(-.4f, .4f), looks.Float(-.4f, .4f), 0);
            motes.Add(new(Transform.Position - way * looks.Float(0, 1) + offset, offset, looks.Float(.14f, .34f), 0));
        }
    }

    private readonly record struct Mote(Vector3 Place, Vector3 Drift, float Size, float Age)
    {
        /// <summary>
        /// The drift is the offset from the path that the mote was born with, so motes spread
        /// outwards.
        /// </summary>
        public Mote Later(float seconds) => this with { Place = Place + Drift * seconds, Age = Age + seconds };
    }
}
