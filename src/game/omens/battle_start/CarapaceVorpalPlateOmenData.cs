namespace Ondrel;

/// <summary>Fires when the player begins a battle with one heart, or drops to one in it.</summary>
public sealed class CarapaceVorpalPlateOmenData : OnStartOfBattleOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Occupy(static slot => VadorezoOmensHandler.Instance.CarapaceVorpalPlateAction = slot, StartOfBattleOmenAction);
    }

    public override string OmenConvertedDescription() => GetBaseDescription();

    protected override void StartOfBattleOmenAction()
    {
        if (PlayerData.Instance.CurrentPlayerHearts != 1)
            return;
        PopUpAndFire(target: null);
    }
}
