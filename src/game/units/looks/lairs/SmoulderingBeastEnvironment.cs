/*
 * Fades CorruptedSprites from full alpha to none over SecondsToChange. The base class's Accompany
 * triggers it through OnOwnerPurified when the owner takes fatal damage.
 */
namespace Ondrel;

/// <summary>The embers round the beast go out with it.</summary>
public sealed class SmoulderingBeastEnvironment : EnemyEnvironment
{
    public IReadOnlyList<SpriteRenderer> CorruptedSprites { get; set; } = [];

    public void OnSmoulderingBeastPurified()
    {
        Object.SetActive(true);
        Change(SecondsToChange, way =>
        {
            foreach (var sprite in CorruptedSprites)
                sprite.SetAlpha(1 - way);
        });
    }

    protected override void OnOwnerPurified() => OnSmoulderingBeastPurified();
}
