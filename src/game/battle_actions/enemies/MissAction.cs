namespace Ondrel.BattleActions;

/// <summary>Does nothing, and is seen to.</summary>
public sealed class MissAction : BattleAction
{
    public override void Cast(SceneObject? source)
    {
        if (source is not null)
            SpawnVFXOn(source);
        PlaySFX();
    }
}
