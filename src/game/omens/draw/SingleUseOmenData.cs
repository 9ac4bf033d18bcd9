namespace Ondrel;

/// <summary>Helps once, and then not until it is restarted.</summary>
public abstract class SingleUseOmenData : OmenData
{
    public void Use()
    {
        Icon?.ActivateOmenFeedback();
        ToggleAlreadyUsed(toggle: true);
    }
}

/// <summary>The first draw of a battle takes the risky dice.</summary>
public sealed class SingularitySextantOmenData : SingleUseOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        RestartAtEndOfBattle();
        Subscribe(MiscOmensHandler.Instance.SingularitySextantAction, this);
    }

    public override string OmenConvertedDescription() => Texts.GetLocalizedOpening("FirstDrawPhaseEachBattle") + GetBaseDescription();
}

/// <summary>The first used die of a turn goes back into the bag.</summary>
public sealed class StarChartOmenData : SingleUseOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        RestartAtStartOfTurn();
        Subscribe(MiscOmensHandler.Instance.StarChartAction, this);
    }
}
