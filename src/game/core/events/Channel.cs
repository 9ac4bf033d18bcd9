namespace Tallbrook.Events;

/// <summary>
/// A channel: whoever raises it knows none of those who hear it. A channel that several share is a property of a class
/// of channels, one per world; it takes its name from that property.
/// </summary>
public abstract class Channel : DataAsset
{
    private bool wasRaised,
        wasHeard;

    protected Channel(string name) => Name = name;

    public bool WasHeard => wasHeard;

    protected void Note(bool isHeard)
    {
        if (wasRaised && (wasHeard || !isHeard))
            return;
        if (!wasRaised)
            World.Current.Get<RaisedChannels>().Add(this);
        wasRaised = true;
        wasHeard |= isHeard;
    }
}

/// <summary>Every channel that a world has raised: one that nobody ever heard is a wire that somebody forgot.</summary>
public sealed class RaisedChannels
{
    private readonly List<Channel> all = [];

    public IReadOnlyList<Channel> All => all;

    internal void Add(Channel channel) => all.Add(channel);
}
