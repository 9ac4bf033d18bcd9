/*
 * Declares two effects that add nothing to StandInEffect.
 */
namespace Ondrel;

public sealed class AstriumEffect : StandInEffect;

public sealed class CatalystEffect : StandInEffect;
