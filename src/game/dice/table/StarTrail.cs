namespace Ondrel;

/// <summary>A glow round something that moves, the line that it draws through the air, and the stars that it leaves behind.</summary>
[OnlySeen]
public abstract class StarTrail : Component
{
    private const float SecondsToFade = .12f,
        Width = .5f,
        ThinWidth = .02f;

    private Transform? sceneObjectToFollow;
    private Canvas? followed;
    private Canvas[] canvases = [];
    private Canvas lineCanvas = null!;

    public SpriteRenderer Glow { get; set; } = null!;

    public Trail Trail { get; set; } = null!;

    public ParticleEmissionController Stars { get; set; } = null!;

    /// <summary>Nothing new appears, and what still flies has the time to fade.</summary>
    public void StoreParticles()
    {
        Stop();
        PoolHandler.Instance.StoreObject(Object, 1.5f);
    }

    /// <summary>The line and the stars, not the glow.</summary>
    public void ToggleEmission(bool on)
    {
        Stars.SetActive(on);
        World.Tweens.Kill(Trail);
        if (on)
            Trail.Line.Width = Width;
        else
            World.Tweens.To(Trail, () => Trail.Line.Width, width => Trail.Line.Width = width, ThinWidth, Trail.Seconds);
    }

    public void SetActiveTrail(bool on) => Trail.Line.Enabled = on;

    public void SetActiveGlow(bool on)
    {
        World.Tweens.Kill(Glow);
        World.Tweens.To(Glow, () => Glow.Alpha, Glow.SetAlpha, on ? .5f : 0, SecondsToFade);
    }

    /// <summary>For a die on a card: it glows behind the die and before the card, and is as large as the die is there.</summary>
    public void JoinCard(SceneObject die)
    {
        Object.SetParent(die.Parent);
        Object.SiblingIndex = die.SiblingIndex;
        Transform.LocalScale = die.Transform.LocalScale / DiceVisuals.BattleScale;
    }

    /// <summary>The stars are those of the visual effect with the trail's name.</summary>
    protected static Template Create<T>(string name, float glowScale, Action<T>? setUp = null)
        where T : StarTrail, new() => new(name, trail => Build(trail, name, glowScale, setUp));

    protected static T Build<T>(SceneObject thing, string stars, float glowScale, Action<T>? setUp = null)
        where T : StarTrail, new()
    {
        var light = thing.NewChild("Light");
        light.Add<Canvas>(canvas => canvas.SortingLayer = SortingLayer.Table);
        var glow = light.NewChild("Glow");
        glow.Transform.LocalScale = new(glowScale);
        // Added first, so that the line and the stars find the object in its new place.
        var trail = thing.Add<T>(setUp);
        trail.Glow = glow.Add<SpriteRenderer>(glow => glow.Sprite = Gallery.Shared.Find("particles/soft"));
        trail.lineCanvas = thing.NewChild("Line").Add<Canvas>();
        trail.Trail = thing.Add<Trail>(way => way.Line = trail.lineCanvas.Object.Add<LineRenderer>(line => line.EndWidth = 0));
        trail.Stars = AssetsReference.Asset<VisualEffect>(stars).AddTo(thing);
        return trail;
    }

    protected void Follow(Transform target, Color color)
    {
        sceneObjectToFollow = target;
        followed = target.Object.Get<Canvas>();
        Transform.Position = target.Position;
        Glow.Color = color.WithAlpha(0);
        Trail.Line.Gradient = new() { ColorKeys = [(0, color)], AlphaKeys = [(0, 0), (.25f, .75f), (1, 0)] };
        Stars.SetLight(color);
        ToggleEmission(on: true);
        SetActiveTrail(on: true);
        Stars.RewindParticles();
        Trail.Clear();
        SetActiveGlow(on: true);
    }

    protected virtual void Stop()
    {
        sceneObjectToFollow = null;
        ToggleEmission(on: false);
    }

    protected override void Wake() => canvases = [.. Object.AllBelow<Canvas>(withInactive: true)];

    protected override void LateStep()
    {
        if (!sceneObjectToFollow.IsAlive())
            return;
        Transform.Position = sceneObjectToFollow.Position;
        // What flies above a panel, such as a die that was gained, draws its trail there too. Below a card it is a part of that.
        var above = followed is { SortingLayer: > SortingLayer.Table } ? followed : null;
        foreach (var canvas in canvases)
        {
            canvas.SortingLayer = Object.Parent is null ? above?.SortingLayer ?? SortingLayer.Table : null;
            canvas.Order = (above?.Order ?? DiceVisuals.OrderAt(Transform.Position)) - 1;
        }
        // Over the battle, the line would hide the gauges and badges that it crosses.
        if (lineCanvas.SortingLayer == SortingLayer.Table)
            Layers.DiceTrails.ApplyTo(lineCanvas);
    }
}
