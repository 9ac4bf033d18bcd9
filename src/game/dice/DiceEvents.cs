/*
 * Gives dice, faces, die instances, lists and pools their own event types over GameEvent.
 * CallerMemberName fills in the name from the declaring member, so a property OnShowDicePreview
 * initialised with new() yields an event of that name.
 */
using System.Runtime.CompilerServices;

namespace Tallbrook.Events;

public sealed class DiceEvent([CallerMemberName] string name = "") : GameEvent<Dice>(name);

public sealed class DiceFaceEvent([CallerMemberName] string name = "") : GameEvent<DiceFace>(name);

public sealed class DiceInstanceEvent([CallerMemberName] string name = "") : GameEvent<DiceInstance>(name);

public sealed class ListDiceEvent([CallerMemberName] string name = "") : GameEvent<List<Dice>>(name);

public sealed class ListDiceInstanceEvent([CallerMemberName] string name = "") : GameEvent<List<DiceInstance>>(name);

public sealed class PlayerDiceInventoryDataEvent([CallerMemberName] string name = "") : GameEvent<PlayerDiceInventoryData>(name);
