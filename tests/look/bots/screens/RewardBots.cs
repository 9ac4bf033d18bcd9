/*
 * Plays the victory panel, the offers of dice and blessings, and the shrine. Both offer bots pass
 * their cards and a way to choose to Answer, which shuffles, skips or takes for either of them.
 * They differ in their panel and in what the skill compares.
 */
namespace Ondrel.Look;

/// <summary>Collects what a battle has won.</summary>
internal sealed class VictoryBot : ScreenBot
{
    public override bool IsUp => Button is { IsUsable: true };

    private static Button? Button => RewardReferences.Instance.BattleVictoryPanel.Value?.Get<BattleVictoryPanel>()!.CurrentButton;

    public override void Play() => Gestures.Click(Button!.Object);
}

/// <summary>Takes one card of an offer or none. Where none pleases, a shuffle comes before the skip.</summary>
internal abstract class OfferBot : ScreenBot
{
    /// <summary>
    /// The game's state is asked last, so GameStateManager.Instance is only touched once there are
    /// buttons that wait for an answer.
    /// </summary>
    protected static bool IsWaiting(RewardButtons? buttons) =>
        buttons is { IsAnswered: false, Confirm.IsActive: true } && GameStateManager.Instance.CurrentGameStateIsNonBattleState();

    /// <summary>
    /// Calls choose at most once, and not at all when the skill skips rewards. A null from it means
    /// that no card pleases.
    /// </summary>
    protected void Answer<T>(RewardButtons buttons, IReadOnlyList<T> cards, Func<T, string> nameOf, Func<T?> choose)
        where T : Component
    {
        var card = Skill.SkipsRewards ? null : choose();
        // A skill that skips rewards does not shuffle, since new cards would not change its mind.
        if (card is null && !Skill.SkipsRewards && buttons.Shuffle.IsUsable)
            Gestures.Click(buttons.Shuffle.Object);
        else if (card is null && buttons.Skip.IsActive)
            Gestures.Click(buttons.Skip.Object);
        else
        {
            // Without a card, this is reached only if Skip is not active. The offer still needs an
            // answer, so the first card is taken; the list must not be empty then.
            var taken = card ?? cards[0];
            Bot.Remember(new([.. cards.Select(nameOf)], nameOf(taken)));
            // The card has to be selected before the confirm button can take it.
            Gestures.Click(taken.Object);
            Gestures.Click(buttons.Confirm.Object);
        }
        Gestures.Leave();
    }
}

internal sealed class DiceOfferBot : OfferBot
{
    public override bool IsUp => Panel is { IsOpen: true } panel && IsWaiting(panel.Buttons);

    private static DiceRewardPanel? Panel => RewardReferences.Instance.DiceRewardPanel.Value?.Get<DiceRewardPanel>();

    public override void Play()
    {
        var cards = Panel!.Cards.ToList();
        Answer(
            Panel.Buttons,
            cards,
            static card => card.Dice!.DiceName,
            () =>
            {
                // The skill compares dice, but the click needs a card, so the die is traced back
                // to the card that holds it. If the skill wants none, no card matches, and null
                // goes back to Answer.
                var die = Skill.Choose(cards.ConvertAll(static card => card.Dice!));
                return cards.Find(card => card.Dice == die);
            }
        );
    }
}

internal sealed class BlessingOfferBot : OfferBot
{
    public override bool IsUp => Panel is { IsOpen: true } panel && IsWaiting(panel.Buttons);

    private static OmenRewardPanel? Panel => RewardReferences.Instance.OmenRewardPanel.Value?.Get<OmenRewardPanel>();

    public override void Play()
    {
        var cards = Panel!.Cards.ToList();
        Answer(
            Panel.Buttons,
            cards,
            static card => card.OmenData.Name,
            () =>
            {
                // Judged by the omen's data, and traced back to its card as with the dice.
                var blessing = Skill.Choose(cards.ConvertAll(static card => card.OmenData));
                return cards.Find(card => card.OmenData == blessing);
            }
        );
    }
}

/// <summary>Says one of a shrine's prayers.</summary>
internal sealed class ShrineBot : ScreenBot
{
    public override bool IsUp => Shrine is { IsActive: true } shrine && shrine.EventButtons.Any(IsOpen);

    private static ShrineProp? Shrine => RewardReferences.Instance.ShrineProp.Value?.Get<ShrineProp>();

    public override void Play()
    {
        var buttons = Shrine!.EventButtons.Where(IsOpen).ToList();
        // Keeps the order of the buttons, so a prayer's index is also that of its button.
        var prayers = buttons.ConvertAll(static button => button.EventButtonData.EventAction);
        // Leaving must be among the usable options here, or First throws.
        var prayer = Skill.SkipsRewards ? prayers.OfType<LeaveEventShrineAction>().First() : Skill.Choose(prayers);
        Gestures.Click(buttons[prayers.IndexOf(prayer)].Object);
        Gestures.Leave();
    }

    private static bool IsOpen(EventButton button) => button.Button.IsUsable;
}
