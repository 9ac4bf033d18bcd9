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
        ActivateOmen(null);
        if (Counter > 0)
        {
            Icon?.UpdateOmenCounter();
            return;
        }
        Rest();
        Icon?.EnqueueOmenFeedbackAndPlay();
    }

    protected void Rest()
    {
        ToggleAlreadyUsed(toggle: true);
        Icon?.ToggleOmenCounter(toggle: false);
    }
}

/// <summary>Counts virtues.</summary>
public sealed class GoldenToothOmenData : OncePerTurnOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Occupy(static slot => VizuvodadOmensHandler.Instance.OnPlayerPlayVirtueOmenAction = slot, Count);
    }
}

/// <summary>Counts the sentinels that break or are recycled.</summary>
public sealed class EnergyAbsorberOmenData : OncePerTurnOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Occupy(static slot => VadorezoOmensHandler.Instance.EnergyAbsorberOmenAction = slot, Count);
    }
}

/// <summary>Counts the cast dice of one tier.</summary>
public sealed class OnRestartCounterStartTurnDiceTierOmenData : OncePerTurnOmenData
{
    public DiceTier DiceTier { get; init; } = null!;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(MiscOmensHandler.Instance.OnSpecificDiceUsedActions, CountDie);
    }

    private void CountDie(DiceTier tier)
    {
        if (tier == DiceTier)
            Count();
    }
}
