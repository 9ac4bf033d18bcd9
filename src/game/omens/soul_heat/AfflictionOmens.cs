namespace Ondrel;

/// <summary>Fires for every enemy that the player's side corrupts or afflicts.</summary>
public sealed class OnPlayerCorruptAfflictionEnemyOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(RavaviOmensHandler.Instance.OnPlayerSentinelCorruptAfflictionEnemyMultipleTimesOmenActions, OmenAction);
    }

    public override string OmenConvertedDescription() =>
        Join(Texts.GetLocalizedString("CorruptAfflictionEnemyChant"), GetBaseDescription());

    private void OmenAction(int amount) => PopUpAndFire(target: null);
}

/// <summary>Affliction corrupts enemies twice as much, and never over-corrupts them.</summary>
public sealed class EtherealPlumeOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(RavaviOmensHandler.Instance.EtherealPlumeOmenAction, PopUp);
    }
}
