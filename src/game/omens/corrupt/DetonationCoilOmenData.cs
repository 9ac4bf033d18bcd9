namespace Ondrel;

/// <summary>Fires on an enemy by as much corruption as the enemy has blocked.</summary>
public sealed class DetonationCoilOmenData : OnPlayerCorruptEnemyOmenData
{
    public override string OmenConvertedDescription() =>
        Join(
            GetOnCorruptEnemyDescription(),
            Texts.GetLocalizedForEachFormatted(GetLocalizedOmenLogicDescription(), GetOmenRawLocalizedDescription())
        );

    protected override void Listen() => Subscribe(VadorezoOmensHandler.Instance.OnEnemyCorruptionBlocked, OnBlocked);

    private void OnBlocked(SceneObject enemy, int blocked)
    {
        PopUp();
        ActivateOmenWithoutCounter(blocked * ActionValue, enemy);
    }
}
