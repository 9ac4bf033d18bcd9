namespace Tallbrook.Events;

/// <summary>Raises several channels, some time after its object starts.</summary>
public sealed class BoolEventRaiser : Component
{
    public float DelayToRaise { get; set; }

    public List<(BoolEvent Event, bool Item)> BoolEventDatas { get; set; } = [];

    protected override void Start() => this.Invoke(DelayToRaise, () =>
        {
            foreach (var (channel, item) in BoolEventDatas)
                channel.Raise(item);
        });
}
