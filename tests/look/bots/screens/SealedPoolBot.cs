/*
 * Picks one die at a time from the sealed pool. Play settles on a die, then clicks its card if the
 * page shows it, or turns one page towards it and leaves the rest to the next Play.
 */
namespace Ondrel.Look;

/// <summary>Takes dice from the sealed pool, turning its pages to reach them.</summary>
internal sealed class SealedPoolBot : ScreenBot
{
    private const int StepsToFade = 16;

    /// <summary>
    /// Kept while pages are turned, so that the goal does not change on the way; cleared once its
    /// card is found.
    /// </summary>
    private Dice? wanted;

    public static SealedPoolDicePoolPanel? Panel => ScreenStack.Current.Top?.Object.Get<SealedPoolDicePoolPanel>();

    public override bool IsUp => Panel is { IsOpened: true };

    public override void Play()
    {
        var panel = Panel!;
        if (wanted is null || !panel.Dices.Contains(wanted))
            wanted = Skill.Choose(panel.Dices) ?? Skill.Any(panel.Dices);
        var place = panel.Dices.IndexOf(wanted);
        var card = panel.DicePreviews.ElementAtOrDefault(place - panel.FirstShown);
        if (card is not null)
            wanted = null;
        Gestures.Wait(StepsToFade);
        if (card is not null)
            Gestures.Click(card.NameText.Object);
        else
            Gestures.TurnPage(place < panel.FirstShown ? panel.PreviousButton : panel.NextButton, isForward: place >= panel.FirstShown);
        Gestures.Leave();
    }
}
