/*
 * Works the panels that destroy, duplicate or forge dice, and the question that asks to confirm
 * it. Play answers an open question first; otherwise Choose names a place in the pool and a face,
 * and Pick clicks that card or turns one page towards it. No choice is stored, so each Play
 * chooses afresh, even after a page was turned.
 */
namespace Ondrel.Look;

/// <summary>Destroys the worst die, duplicates the best, and forges over the worst face; or, without care, picks any.</summary>
internal sealed class PoolEditBot : ScreenBot
{
    private const int StepsToFade = 16;

    /// <summary>A smaller pool would run dry in every turn.</summary>
    public const int FewestDice = 8;

    public static DestroyDuplicateForgeDicePoolPanel? Panel => ScreenStack.Current.Top?.Object.Get<DestroyDuplicateForgeDicePoolPanel>();

    public static ConfirmDestroyDuplicateForgeCanvas? Question =>
        ScreenStack.Current.Top?.Object.GetAbove<ConfirmDestroyDuplicateForgeCanvas>();

    public override int Layer => 3;

    /// <summary>
    /// A panel that has already forged no longer counts, but a question does, whatever the panel.
    /// </summary>
    public override bool IsUp => Panel is not (null or ForgeDicePanel { IsForged: true }) || Question is not null;

    public override void Play()
    {
        if (Question is { } question)
        {
            // A whim now and then cancels, so that the way back is walked too.
            var changesMind = Skill.HasWhim(oneIn: 4);
            Click((changesMind ? question.CancelButtonZoomableInstance : question.ConfirmButtonZoomableInstance).Object);
            return;
        }
        var panel = Panel!;
        // Back goes before Skip if both are active; null means that neither is.
        var wayOut = Array.Find([panel.BackButton, panel.SkipRewardButton!.SkipButton], static button => button.IsActive);
        var (place, face) = Choose(panel);
        if (wayOut is not null && (place < 0 || WantsOut(panel)))
            Click(wayOut.Object);
        // A pad has a button of its own for that, and no other on the screen.
        else if (place < 0)
            Gestures.GoBack();
        else
            Pick(panel, place, face);
    }

    /// <summary>
    /// Gives each face with its die's place and its own index in the die, which stays right
    /// although faces that cannot be forged are left out.
    /// </summary>
    private static IEnumerable<(int Place, int Face)> ForgeableFaces(List<Dice> dice) =>
        dice.SelectMany(
            static (die, place) =>
                die.GetDiceFaces().Index().Where(static face => !face.Item.BattleAction!.NonForgeable).Select(face => (place, face.Index))
        );

    /// <summary>
    /// Destroying stops at eight dice or fewer; above that, and on the other panels, only a whim
    /// leads out.
    /// </summary>
    private bool WantsOut(DestroyDuplicateForgeDicePoolPanel panel)
    {
        if (Skill.SkipsRewards || panel is DestroyDicePoolPanel && PlayerDiceHolder.Instance.DicePool.GetDicesAmount() <= FewestDice)
            return true;
        return Skill.HasWhim(oneIn: 6);
    }

    /// <summary>
    /// A face of -1 means the whole die, and a place of -1 that there is nothing to pick.
    /// </summary>
    private (int Place, int Face) Choose(DestroyDuplicateForgeDicePoolPanel panel)
    {
        var dice = panel.Dices;
        List<(int Place, int Face)> picks =
        [
            .. panel is ForgeDicePanel ? ForgeableFaces(dice) : dice.Select(static (_, place) => (place, -1)),
        ];
        if (picks.Count == 0)
            return (-1, -1);
        if (Skill is not Careful)
            return Skill.Any(picks);
        return panel switch
        {
            ForgeDicePanel => picks.MinBy(pick => Worth.Of(dice[pick.Place].GetDiceFaces()[pick.Face])),
            DestroyDicePoolPanel => picks.MinBy(pick => Worth.Of(dice[pick.Place])),
            _ => picks.MaxBy(pick => Worth.Of(dice[pick.Place])),
        };
    }

    private void Pick(DestroyDuplicateForgeDicePoolPanel panel, int place, int face)
    {
        // Places count through the whole pool, previews only through the page shown. With
        // FirstShown at 8, place 10 is preview 2, while place 5 gives -3 and so null, which turns
        // back a page.
        var card = panel.DicePreviews.ElementAtOrDefault(place - panel.FirstShown);
        if (card is null)
        {
            Gestures.Wait(StepsToFade);
            Gestures.TurnPage(place < panel.FirstShown ? panel.PreviousButton : panel.NextButton, isForward: place >= panel.FirstShown);
        }
        else if (face < 0)
            Click(card.NameText.Object);
        else
        {
            Gestures.Wait(StepsToFade);
            Gestures.PickFace(card, face);
            Gestures.Leave();
        }
    }

    private void Click(SceneObject thing)
    {
        Gestures.Wait(StepsToFade);
        Gestures.Click(thing);
        Gestures.Leave();
    }
}
