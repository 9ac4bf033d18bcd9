/*
 * Answers the opened preview panel by its type: a plain preview is left by its back button, a
 * change of sentinel gives up the one of the lowest level, and any other type takes a random card.
 * Choose clicks the card before the confirm button, since the confirmation applies to the card
 * picked.
 */
namespace Ondrel.Look;

/// <summary>Gives up the weaker sentinel, and lets chance decide who gets a gift.</summary>
internal sealed class CompanionPreviewBot : ScreenBot
{
    private const int StepsToFade = 16;

    /// <summary>
    /// Goes before the reward screen's layer of 0 when both are up, and behind the map's 10.
    /// </summary>
    public override int Layer => 5;

    public override bool IsUp => CompanionPreviewPanel.InstanceOrNull is { IsOpened: true };

    public static void Choose(Gestures gestures, CompanionRewardInstance card)
    {
        gestures.Wait(StepsToFade);
        gestures.Click(card.NameText.Object);
        gestures.Click(CompanionPreviewPanel.Instance.ConfirmButton.Object);
        gestures.Leave();
    }

    public static void GoBack(Gestures gestures)
    {
        gestures.Wait(StepsToFade);
        gestures.Click(CompanionPreviewPanel.Instance.BackButton.Object);
        gestures.Leave();
    }

    public override void Play()
    {
        var panel = CompanionPreviewPanel.Instance;
        List<CompanionRewardInstance> cards = [.. panel.CompanionRewardInstances];
        if (panel.CompanionPreviewType == CompanionPreviewType.PREVIEW)
            GoBack(Gestures);
        else if (panel.CompanionPreviewType == CompanionPreviewType.CHANGESENTINEL)
            Choose(Gestures, cards.MinBy(static card => card.RuntimeCompanion!.CompanionLevel)!);
        else
            Choose(Gestures, Skill.Any(cards));
    }
}
