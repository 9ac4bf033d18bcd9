namespace Ondrel;

/// <summary>A burden that one day becomes another blessing.</summary>
public abstract class TransformingOmenData : OmenData
{
    /// <summary>The successor takes this blessing's icon and its place among the held ones.</summary>
    protected void TurnInto(OmenData successor)
    {
        var icon = Icon;
        var held = PlayerCurrentOmens.Instance;
        OmenRemoved();
        successor.Restart();
        held.RuntimeOmens[held.GetRuntimeOmenIndex(this)] = new(successor, OmenCounter: 0);
        icon?.Initialize(successor);
        successor.Initialize(icon);
        icon?.EnqueueOmenFeedbackAndPlay();
        OmensListsList.Instance.BlessingDiscovered(successor);
    }
}
