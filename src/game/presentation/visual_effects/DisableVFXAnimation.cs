namespace Ondrel;

/// <summary>The ending of an effect's lasting part, such as a glow: it fades, and is whole again when the effect is next used.</summary>
public sealed class DisableVFXAnimation : Component
{
    public float Seconds { get; set; } = .3f;

    public CanvasGroup Group { get; set; } = null!;

    public static DisableVFXAnimation AddTo(SceneObject thing, float seconds) =>
        thing.Add<DisableVFXAnimation>(closing =>
        {
            closing.Group = thing.Add<CanvasGroup>();
            closing.Seconds = seconds;
        });

    public void DisableVFX() => World.Tweens.To(Group, () => Group.Alpha, value => Group.Alpha = value, 0, Seconds);

    protected override void OnActivated()
    {
        World.Tweens.Kill(Group);
        Group.Alpha = 1;
    }
}
