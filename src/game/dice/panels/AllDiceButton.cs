/*
 * Raises the pool canvas channel with the holder's whole dice pool on a click, and calls the omens
 * handler's helmet check on each change of that pool, whatever the change was.
 */
namespace Ondrel;

/// <summary>Lays all dice of the run open.</summary>
public sealed class AllDiceButton : Component
{
    private static PlayerDiceInventoryData PlayerAllDice => PlayerDiceHolder.Instance.DicePool;

    public void ShowAllDiceButtonPressed() => DiceChannels.Current.OnShowPoolCanvas.Raise(PlayerAllDice);

    public void OnPlayerAllDiceChange() => PurifyOmensHandler.Instance.DiceAddedToDicePoolCheckDicesmithHelmetAction.Call();

    protected override void Wake() =>
        Object
            .When(Object.Get<Button>()!.OnClick, ShowAllDiceButtonPressed)
            .When(PlayerAllDice.OnDicePoolChange, _ => OnPlayerAllDiceChange());
}
