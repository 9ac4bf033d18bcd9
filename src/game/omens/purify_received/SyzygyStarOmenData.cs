namespace Ondrel;

/// <summary>Fires on an enemy after each purify that the enemy did not dodge.</summary>
public sealed class SyzygyStarOmenData : IncreasePurifyReceivedByEnemiesOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(PurifyOmensHandler.Instance.OnEnemyPurifiedSyzygyStarDealCorruption, OnEnemyPurified);
    }

    public override string OmenConvertedDescription() => Lines(BonusDescription, Texts.Format(OmenIDDescription, ActionValue));

    private void OnEnemyPurified(SceneObject enemy)
    {
        ActivateOmen(enemy);
        PopUp();
    }
}
