namespace Ondrel;

/// <summary>
/// An effect that the battle asks for already and that has no behaviour yet. It answers as if nobody carried it, and the
/// content can't use it: a unit would keep it for ever, to no purpose.
/// </summary>
public abstract class StandInEffect : Effect
{
    protected sealed override void Check(AssetCheck check) => check.That(holds: false, $"{GetType().Name} does nothing yet");
}
