/*
 * Decides on an offer of sentinels: Play asks the skill for a favorite, and then shuffles, skips
 * or hands the card to Take. Take keeps the companion in lastTaken, so that a later Play knows the
 * offer again when it comes back, and does not take the same one over and over.
 */
namespace Ondrel.Look;

/// <summary>Looks the offered sentinels over, and takes one unless it would only replace a better one.</summary>
internal sealed class CompanionRewardBot : ScreenBot
{
    private const int StepsToFade = 16;

    private RuntimeCompanion? lastTaken;

    public static CompanionRewardPanel? Panel => RewardReferences.Instance.CompanionRewardPanel.Value?.Get<CompanionRewardPanel>();

    public override bool IsUp => Panel is { IsOpen: true };

    public override void Play()
    {
        var panel = Panel!;
        List<CompanionRewardInstance> cards = [.. panel.Cards];
        var wanted = Skill.Choose(cards.ConvertAll(static card => card.RuntimeCompanion!));
        // The same offer is back if the player has not wanted to replace anybody.
        var isRefused = cards.Exists(other => other.RuntimeCompanion == lastTaken);
        Gestures.Wait(StepsToFade);
        // While a shuffle is to be had, it comes by luck before any judgment of the cards.
        if (panel.Buttons.IsShuffleButtonActive() && Skill.Luck.Int(0, 3) == 0)
            Gestures.Click(panel.Buttons.Shuffle.Object);
        else if (Skill.SkipsRewards || isRefused || !IsWorthAPlace(wanted))
            Gestures.Click(panel.Buttons.Skip.Object);
        else
            Take(panel, cards.Find(card => card.RuntimeCompanion == wanted)!);
        Gestures.Leave();
    }

    /// <summary>
    /// With a place still free, any sentinel is worth it. With two of levels 2 and 3, an offered 3
    /// beats the weaker one, and an offered 2 does not.
    /// </summary>
    private static bool IsWorthAPlace(RuntimeCompanion offered) =>
        CurrentCompanions.Instance.RuntimeCompanions is not [var left, var right]
        || offered.CompanionLevel > Math.Min(left.CompanionLevel, right.CompanionLevel);

    private static string NameOf(CompanionRewardInstance card) => card.RuntimeCompanion!.CompanionData.Name;

    private void Take(CompanionRewardPanel panel, CompanionRewardInstance card)
    {
        lastTaken = card.RuntimeCompanion;
        // Notes the names of the whole offer beside the one taken.
        Bot.Remember(new([.. panel.Cards.Select(NameOf)], NameOf(card)));
        Gestures.Browse(Skill.Any([card.LeftArrow, card.RightArrow]));
        Gestures.SwitchCards(panel.SwitchBetweenDiceCompanionButton.Object);
        Gestures.Click(card.NameText.Object);
        Gestures.Click(panel.Buttons.Confirm.Object);
    }
}
