/*
 * Defines an event that carries a ZoomableInstance and, unless given a name, takes that of the
 * member creating it.
 */
using System.Runtime.CompilerServices;

namespace Tallbrook.Events;

public sealed class ZoomableInstanceEvent([CallerMemberName] string name = "") : GameEvent<ZoomableInstance>(name);
