namespace Ondrel;

/// <summary>Fires on an enemy after each purify that the enemy did not dodge.</summary>
public sealed class SyzygyStarOmenData : IncreasePurifyReceivedByEnemiesOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Occupy<Action<SceneObject>>(
            static slot => PurifyOmensHandler.Instance.OnEnemyPurifiedSyzygyStarDealCorruptionOmenAction = slot,
            OnEnemyPurified
        );
    }

    public override string OmenConvertedDescription() => Lines(BonusDescription, Format(OmenIDDescription, ActionValue));

    private void OnEnemyPurified(SceneObject enemy)
    {
        ActivateOmen(enemy);
        PopUp();
    }
}
