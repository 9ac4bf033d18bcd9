/*
 * Gives two kinds of payload their own event type, named after the creating member by default.
 */
using System.Runtime.CompilerServices;

namespace Tallbrook.Events;

public sealed class BattleCorruptedAnimalsEvent([CallerMemberName] string name = "") : GameEvent<BattleCorruptedAnimals>(name);

public sealed class ListCorruptedAnimalDataEvent([CallerMemberName] string name = "") : GameEvent<List<CorruptedAnimalData>>(name);
