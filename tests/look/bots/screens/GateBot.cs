/*
 * Clicks the current button of the gate above the top screen, and is up only while that button is
 * usable.
 */
namespace Ondrel.Look;

/// <summary>Opens the gate, or turns back at it.</summary>
internal sealed class GateBot : ScreenBot
{
    public static OndrelsGate? Gate => ScreenStack.Current.Top?.Object.GetAbove<OndrelsGate>();

    public static Button? Button => Gate?.CurrentButton is { IsUsable: true } button ? button : null;

    public override bool IsUp => Button is not null;

    public override void Play() => Gestures.Click(Button!.Object);
}
