/*
 * Subscribes to the player's conversions and leaves the response to subclasses, which receive the
 * converted dice of one conversion together.
 */
namespace Ondrel;

/// <summary>Answers each time the player converts dice.</summary>
public abstract class ConvertOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(VevuvuOmensHandler.Instance.OnPlayerConvertOmenActions, OnConverted);
    }

    protected abstract void OnConverted(IReadOnlyList<DiceInstance> dice);
}
