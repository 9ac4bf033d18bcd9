/*
 * Finds the corruption source and asks for its minions to be spawned; without a source it does
 * nothing.
 */
namespace Ondrel.BattleActions;

/// <summary>The source of all corruption calls those that serve it.</summary>
public sealed class CreateAnomalyAction : BattleAction
{
    public override void Cast(SceneObject? source)
    {
        if (CurrentCorruptedAnimals.Instance.GetCorruptionSource() is not { } caller)
            return;
        var channels = MinionChannels.Current;
        // The visual effect is announced before the minions are. It needs a template in the
        // action's data.
        if (IsVFXEnabled())
            channels.OnSpawnMinionVFX.Raise(BaseBattleActionData!.VfxTemplate!);
        channels.OnSpawnMinions.Raise(caller.EnemyData.GetAllMinions());
    }
}
