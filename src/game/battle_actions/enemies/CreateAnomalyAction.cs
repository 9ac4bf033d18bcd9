namespace Ondrel.BattleActions;

/// <summary>The source of all corruption calls those that serve it.</summary>
public sealed class CreateAnomalyAction : BattleAction
{
    public override void Cast(SceneObject? source)
    {
        if (
            CurrentCorruptedAnimals.Instance.GetCorruptionSource()?.Get<CorruptedAnimalInitializer>()
            is not { CorruptedAnimalData.Minions: var minions }
        )
            return;
        var channels = MinionChannels.Current;
        if (IsVFXEnabled())
            channels.OnSpawnMinionVFX.Raise(BaseBattleActionData!.VfxTemplate!);
        channels.OnSpawnMinions.Raise([.. minions.SelectMany(static minion => Enumerable.Repeat(minion.MinionData, minion.MinionAmount))]);
    }
}
