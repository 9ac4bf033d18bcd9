/*
 * Crossfades two groups of sprites when the parasite is purified: the corrupted ones fade out
 * while the purified ones fade in.
 */
using System.Collections;

namespace Ondrel;

/// <summary>What the parasite has overgrown comes to light again.</summary>
public sealed class SanctuaryParasiteEnvironment : EnemyEnvironment
{
    public SceneObject CorruptedSpritesSceneObject { get; set; } = null!;

    public SceneObject PurifiedSpritesSceneObject { get; set; } = null!;

    public void OnSanctuaryParasitePurified()
    {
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
            // The exact comparison can be relied on because Change clamps way: an overshoot to
            // 1.02 arrives as 1. At .25 the corrupted sprites still have an alpha of .75.
            if (way == 1)
                CorruptedSpritesSceneObject.SetActive(false);
        });
    }
}
