namespace Ondrel;

/// <summary>Counts something within one turn of the player, acts once, and then rests until the next turn.</summary>
public abstract class OncePerTurnOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        RestartAtStartOfTurn();
    }

    protected void Count()
    {
        if (AlreadyUsed)
            return;
        ActivateOmen(target: null);
        if (Counter > 0)
        {
            Icon?.UpdateOmenCounter();
            return;
        }
        Rest();
        PopUp();
    }
}

/// <summary>Counts virtues.</summary>
public sealed class GoldenToothOmenData : OncePerTurnOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(VizuvodadOmensHandler.Instance.OnPlayerPlayVirtueOmenAction, Count);
    }
}

/// <summary>Counts the sentinels that break or are recycled.</summary>
public sealed class EnergyAbsorberOmenData : OncePerTurnOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(VadorezoOmensHandler.Instance.EnergyAbsorberOmenAction, Count);
    }
}
