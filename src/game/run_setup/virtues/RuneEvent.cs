/*
 * Names each event after the member that creates it by default.
 */
using System.Runtime.CompilerServices;

namespace Tallbrook.Events;

public sealed class RuneEvent([CallerMemberName] string name = "") : GameEvent<Rune>(name);
