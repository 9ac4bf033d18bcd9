/*
 * Holds a ForgeDiceReward, named after the member that creates it unless a name is passed.
 */
using System.Runtime.CompilerServices;

namespace Tallbrook.Variables;

public sealed class ForgeDiceRewardReference([CallerMemberName] string name = "") : HolderVariable<ForgeDiceReward>(name);
