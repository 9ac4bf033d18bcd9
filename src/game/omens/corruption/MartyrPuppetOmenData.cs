namespace Ondrel;

/// <summary>Takes one point of every heavy blow that gets through the player's defences.</summary>
public sealed class MartyrPuppetOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(MiscOmensHandler.Instance.OnPlayerCorruptedFinalModifier, Soften);
    }

    private int Soften(int amount)
    {
        if (amount < ActionValue)
            return amount;
        PopUp();
        return Math.Max(0, amount - 1);
    }
}
