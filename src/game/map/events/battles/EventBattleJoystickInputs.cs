/*
 * Passes the answer buttons and the question of an event battle to the shared button-row input
 * that both classes extend.
 */
namespace Ondrel;

public sealed class CorruptedChestBattleHandlerJoystickInput : ButtonRowJoystickInput
{
    public void Initialize(CorruptedChestBattleHandler handler) => Initialize(handler.EventButtons, handler.Question);
}

public sealed class VeduzuBattleHandlerJoystickInput : ButtonRowJoystickInput
{
    public void Initialize(VeduzuBattleHandler handler) => Initialize(handler.EventButtons, handler.Question);
}
