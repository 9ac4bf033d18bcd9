/*
 * Carries a StartingEffect to listeners, named after the declaring member by default.
 */
using System.Runtime.CompilerServices;

namespace Tallbrook.Events;

public sealed class StartingEffectEvent([CallerMemberName] string name = "") : GameEvent<StartingEffect>(name);
