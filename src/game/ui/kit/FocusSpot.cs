namespace Ondrel;

/// <summary>Nothing to use, but something to read about: keys and pads come to it for its tooltip, as the pointer does.</summary>
public sealed class FocusSpot : Control
{
    public FocusSpot() => IsReadOnly = true;
}
