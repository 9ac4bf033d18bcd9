/*
 * Gives the hooks through which an enemy's animations can differ, with defaults that show nothing.
 * The methods that pick an animation also start sounds or effects in several subclasses, so
 * calling one just to look up a type would be heard or seen.
 */
using System.Collections;

namespace Ondrel;

/// <summary>What a few enemies do in their own way.</summary>
[Kind("custom_animations")]
public abstract class CustomAnimationData : DataAsset
{
    public virtual void OnReceiveCorruption(SpriteControl spriteControl, CorruptionStats corruptionStats) { }

    /// <summary>Whether this class has shown the reaction itself.</summary>
    public virtual bool OnReceivePurify(SpriteControl spriteControl, CorruptionStats corruptionStats) => false;

    public virtual AnimationType GetCustomAttackAnimationType(SpriteControl spriteControl, EnemySFXData? enemySFXData) =>
        AnimationType.Null;

    public virtual AnimationType GetCustomOvercorruptAnimationType(SpriteControl spriteControl, EnemySFXData? enemySFXData) =>
        AnimationType.Null;

    public virtual void AfterVanishAnimationLogic(SpriteControl spriteControl) { }

    /// <summary>
    /// By default it ends after one frame.
    /// </summary>
    public virtual IEnumerator CustomBeingPurifiedAnimationRoutine(SpriteControl spriteControl)
    {
        yield return Wait.Frames(1);
    }
}
