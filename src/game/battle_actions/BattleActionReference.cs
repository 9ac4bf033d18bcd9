/*
 * Holds one battle action, null at first, under its declaring member's name.
 */
using System.Runtime.CompilerServices;
using Ondrel.BattleActions;

namespace Tallbrook.Variables;

public sealed class BattleActionReference([CallerMemberName] string name = "") : LoggedVariable<BattleAction?>(null, name, "BattleAction");
