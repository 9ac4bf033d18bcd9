using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>A chain is heard, an anchor falls on the target, and only then the action lands.</summary>
public abstract class FallingAnchorAction : BattleAction
{
    /// <summary>Seconds from the sound of the chain to the sight of the anchor.</summary>
    public float SfxDelay { get; init; }

    protected void DropAnchor(SceneObject target, float secondsToFall, Action land)
    {
        if (IsVFXEnabled())
            Queue.EnqueueAction(Fall());
        else
            land();

        IEnumerator Fall()
        {
            PlaySFX();
            yield return Wait.Seconds(SfxDelay);
            SpawnVFXOn(target);
            yield return Wait.Seconds(secondsToFall);
            land();
        }
    }
}
