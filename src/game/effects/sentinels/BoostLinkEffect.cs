namespace Ondrel;

/// <summary>The player draws more dice. The bag asks the sentinels how many, once the link has settled.</summary>
public sealed class BoostLinkEffect : VadorezoLinkEffect
{
    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source)
    {
        base.Initialize(effectAmount, owner, source);
        UpdateDrawLater();
    }

    public override void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source)
    {
        base.EffectIncreased(effectAmount, owner, source);
        UpdateDrawLater();
    }

    public override void RemoveEffect(int effectAmount, SceneObject owner)
    {
        base.RemoveEffect(effectAmount, owner);
        UpdateDrawLater();
    }

    private static void UpdateDrawLater() =>
        RoutineHost.Instance.InvokeAfterMultipleFrames(5, static () => PlayerDiceHolder.Instance.UpdateDrawDicesAmount(0));
}
