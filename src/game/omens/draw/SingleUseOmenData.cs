namespace Ondrel;

/// <summary>Says yes to the first who asks, and no until it is restarted.</summary>
public abstract class SingleUseOmenData : OmenData
{
    protected bool TryUse()
    {
        if (AlreadyUsed)
            return false;
        Icon?.ActivateOmenFeedback();
        ToggleAlreadyUsed(toggle: true);
        return true;
    }
}

/// <summary>The first draw of a battle takes the risky dice.</summary>
public sealed class SingularitySextantOmenData : SingleUseOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        RestartAtEndOfBattle();
        Occupy(static slot => MiscOmensHandler.Instance.SingularitySextantAction = slot, TryUse);
    }

    public override string OmenConvertedDescription() => Texts.GetLocalizedFirstDrawPhaseEachBattle(withSpace: true) + GetBaseDescription();
}

/// <summary>The first used die of a turn goes back into the bag.</summary>
public sealed class StarChartOmenData : SingleUseOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        RestartAtStartOfTurn();
        Occupy(static slot => MiscOmensHandler.Instance.StarChartAction = slot, TryUse);
    }
}
