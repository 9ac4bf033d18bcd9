namespace Ondrel;

/// <summary>Fires when the player begins a battle with one heart, or drops to one in it.</summary>
public sealed class CarapaceVorpalPlateOmenData : OnStartOfBattleOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(VadorezoOmensHandler.Instance.CarapaceVorpalPlateAction, OnHeartsChanged);
    }

    public override string OmenConvertedDescription() => GetBaseDescription();

    protected override void StartOfBattleOmenAction()
    {
        if (PlayerData.Instance.CurrentPlayerHearts != 1)
            return;
        PopUpAndFire(target: null);
    }

    private void OnHeartsChanged()
    {
        if (PlayerRunData.Instance.IsInBattle)
            StartOfBattleOmenAction();
    }
}
