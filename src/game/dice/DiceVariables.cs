/*
 * Gives variables holding a die or an action instance their own types, named after the declaring
 * member.
 */
using System.Runtime.CompilerServices;

namespace Tallbrook.Variables;

public sealed class DiceReference([CallerMemberName] string name = "") : HolderVariable<Dice>(name);

public sealed class ActionInstanceReference([CallerMemberName] string name = "") : SilentVariable<ActionInstance>(name);
