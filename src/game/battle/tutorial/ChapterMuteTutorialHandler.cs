using Hollowlantern.Core;

namespace Ondrel;

/// <summary>Zavez drops in on an offer of dice, to tell that some of them are not found in every chapter.</summary>
public sealed class ChapterMuteTutorialHandler : SpokenLesson
{
    private const float Lifted = 33.6f,
        Pointing = .1f,
        DelayToHighlight = .7f,
        ZavezOutside = 10.61f,
        ZavezInside = 7.6f,
        WalkDuration = .8f;

    private DiceRewardPanel diceRewardPanel = null!;
    private LessonGuide zavez = null!;
    private Screen focus = null!;
    private bool hasZavezLeft,
        isVeilLifted;

    public static Template Template { get; } =
        new(nameof(ChapterMuteTutorialHandler), static thing => thing.Add<ChapterMuteTutorialHandler>());

    protected override Vector2 HintPlace => new(0, -400);

    /// <summary>The line on the second card, whose die the panel has chosen for this lesson. Two lines of words fill it to the edge.</summary>
    private Rect Chapters
    {
        get
        {
            var card = diceRewardPanel.Cards.Take(2).Last().Object;
            return (card.GetBelow<TierHint>()?.Object ?? card).GetOutline().Expand(.06f);
        }
    }

    public void Initialize(DiceRewardPanel diceRewardPanel) => this.diceRewardPanel = diceRewardPanel;

    public void HighlightChapterMute() => PlayNextDialogue();

    public void FirstDialogueSequenceEnded()
    {
        zavez.TurnRound();
        zavez.WalkTo(ZavezOutside, WalkDuration).Eased(Ease.InSine).OnComplete(OnZavezLeft);
        HighLightAnimation(Threshold, Lifted, OnVeilLifted);
    }

    protected override void Start()
    {
        focus = TakeFocus();
        // Beside the cards and above the button that takes one, none of which may be covered.
        zavez = LessonGuide.AddZavez(SpeechCanvas, new(ZavezOutside, -4.3f, 0), bubblePlace: new(-.68f, 2.5f, 0));
        Layers.LessonGuide.ApplyTo(zavez.Canvas);
        DialogueHandler.SetDialoguesAndResetIndexes([new([zavez.Says("ChapterLesson")], FirstDialogueSequenceEnded)]);
        SetHighlight(Threshold, Lifted);
        this.Invoke(DelayToHighlight, () =>
        {
            MoveLightTo(Chapters, Pointing, afterHighlightAction: null);
            zavez.WalkTo(ZavezInside, WalkDuration).Eased(Ease.OutSine).OnComplete(HighlightChapterMute);
        });
    }

    private void OnZavezLeft()
    {
        hasZavezLeft = true;
        EndIfOver();
    }

    private void OnVeilLifted()
    {
        isVeilLifted = true;
        SaveSystem.Instance.ChapterMuteTutorialShowed.Save(value: true);
        DialogueInputCanvas.SetActive(false);
        focus.Hide();
        Input.Lead<DiceRewardJoystickInput>(lead => lead.Initialize(diceRewardPanel));
        EndIfOver();
    }

    /// <summary>Either may end first, and the veil's routine would die with this object before it has saved.</summary>
    private void EndIfOver()
    {
        if (hasZavezLeft && isVeilLifted)
            Object.Destroy();
    }
}
