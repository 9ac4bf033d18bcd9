/*
 * Hands the gate's current button to the base class; Show sets it beforehand.
 */
namespace Ondrel;

public sealed class OndrelsGateJoystickInput : SingleButtonJoystickInput
{
    protected override bool HasUpperBar => false;

    public void Initialize(OndrelsGate ondrelsGate) => Initialize(ZoomOf(ondrelsGate.CurrentButton!));
}
