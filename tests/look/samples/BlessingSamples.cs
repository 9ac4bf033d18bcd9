/*
 * Puts a running battle into states where the blessings bar or a blessing's question can be looked
 * at. Gain raises the reward event once per blessing, while BottledAurora raises it for a single
 * one, then ends the player's turn and steps the battle until the bot sees the question.
 */
namespace Ondrel.Look;

/// <summary>The bar of blessings.</summary>
internal static class BlessingSamples
{
    [Sample(In = "BattleScene", After = 9)]
    public static void BlessingBar() => Gain(6);

    /// <summary>The second line hangs on its tray.</summary>
    [Sample(In = "BattleScene", After = 9)]
    public static void BlessingBarFull() => Gain(19);

    /// <summary>The question after the draw.</summary>
    [Sample(In = "BattleScene", After = 9)]
    public static void BottledAurora()
    {
        GameplayHandler.Instance.OnDisableRewardAnimationsToggle(value: true);
        OmenChannels.Current.OnOmenRewardChosen.Raise(AssetsReference.Asset<OmenData>(nameof(BottledAuroraOmenData)));
        GameStateManager.Instance.SetState(GameStateManager.Instance.EndPlayerTurnState);
        BattleSamples.StepUntil(static _ => BottledAuroraBot.IsAsking);
    }

    /// <summary>
    /// Takes blessings from the front of the list for Character.Any; a list shorter than the amount
    /// gives all it has, without an error.
    /// </summary>
    public static void Gain(int amount)
    {
        GameplayHandler.Instance.OnDisableRewardAnimationsToggle(value: true);
        foreach (
            var blessing in OmensListsList
                .Instance.GetOmensList(CharactersList.Instance.GetCharacter(Character.Any)!)!
                .OmenDatas.Take(amount)
        )
            OmenChannels.Current.OnOmenRewardChosen.Raise(blessing);
    }
}
