namespace Ondrel;

/// <summary>A boss's scenery: what the blight has overgrown comes to light again when the boss is purified.</summary>
public class LairEnvironment : EnemyEnvironment
{
    public SceneObject CorruptedSpritesSceneObject { get; set; } = null!;

    public SceneObject PurifiedSpritesSceneObject { get; set; } = null!;

    /// <summary>For what else stands in the lair.</summary>
    public Action? WhenPurified { get; set; }

    protected override void OnOwnerPurified()
    {
        WhenPurified?.Invoke();
        Object.SetActive(true);
        PurifiedSpritesSceneObject.SetActive(true);
        var corrupted = CorruptedSpritesSceneObject.AllBelow<SpriteRenderer>();
        var purified = PurifiedSpritesSceneObject.AllBelow<SpriteRenderer>();
        Change(SecondsToChange, way =>
        {
            foreach (var sprite in corrupted)
                sprite.SetAlpha(1 - way);
            foreach (var sprite in purified)
                sprite.SetAlpha(way);
            if (way == 1)
                CorruptedSpritesSceneObject.SetActive(false);
        });
    }
}
