/*
 * Names the owner that `ActionFace.CanBeCasted` hands to the action's check.
 */
namespace Ondrel;

public enum DiceOwnerEnum
{
    /// <summary>
    /// Zero, so an unset value means this.
    /// </summary>
    PLAYER,
    COMPANION,
    ENEMY,
}
