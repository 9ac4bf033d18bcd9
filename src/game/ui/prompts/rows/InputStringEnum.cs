namespace Ondrel;

/// <summary>What a prompt of a row says. The same button means many things, and its words tell which.</summary>
public enum InputStringEnum
{
    Select,
    Cancel,
    Play,
    Inspect,
    InspectCancel,
    CancelBack,
    Hide,
    Unhide,

    /// <summary>Turns a sentinel's card. What it will show is said by whoever fills the row.</summary>
    ShowDiceOrSentinel,

    /// <summary>A button that a mere press doesn't do.</summary>
    HoldSelect,

    /// <summary>Chooses what has the focus, and uses the action on it alone.</summary>
    PlayOnThis,

    /// <summary>Sends a chosen die home.</summary>
    PutBack,

    /// <summary>Uses what the player holds.</summary>
    Use,

    /// <summary>Somebody else can be aimed at, who stands to the left.</summary>
    AimLeft,

    /// <inheritdoc cref="AimLeft"/>
    AimRight,

    /// <summary>From a button that takes something to what it takes, which lies to the left.</summary>
    BackLeft,

    /// <summary>The same, where it lies above.</summary>
    BackUp,
}
