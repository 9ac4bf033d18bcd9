/*
 * Checks what moves a conversation on and how long a passing line stays up. The constructor adds
 * the localization manager and the feedback canvas in which the boxes appear, and Bubbles reads
 * the texts that can be found there. Time is moved by hand through Pass and World.Step, so the
 * checks fall just before and after a box should vanish.
 */
namespace Ondrel.Tests;

public sealed class DialogueTests : BattleTest
{
    public DialogueTests()
    {
        Managers.Add<LocalizationManager>();
        World.Step(3);
        Widgets.NewScreen("Feedbacks", Layers.Feedbacks).Add<FeedbackCanvas>();
    }

    private static List<string> Bubbles =>
        [.. FeedbackCanvas.Instance.Object.AllBelow<DialogueBox>().Select(static box => box.DialogueText.Text)];

    [Fact]
    public void A_conversation_completes_a_line_before_it_goes_on_and_locks_at_its_end()
    {
        var handler = Managers.Add<DialogueHandler>();
        var ended = 0;
        handler.SetDialoguesAndResetIndexes([new([Step("VeduzuExitShop"), Step("ZavezExitHeartShop")], () => ended++)]);
        handler.UnlockAndPlayNextDialogue();

        List<string> seen = [];
        // Each line takes two clicks, one to complete it and one to go on. The two steps hold
        // three lines together, so the sixth click ends the conversation; the last two find no box
        // and must not count the end again.
        for (var clicks = 0; clicks < 8; clicks++)
        {
            Pass(.25);
            seen.Add(string.Concat(Bubbles));
            DialogueChannels.Current.OnHideAllDialogueBoxes.Raise();
            handler.ProcessNextDialogue(ignoreTextShowed: false);
        }

        string[] lines = ["Come back richer.", "Back to digging.", "We’ll wait right here.", ""];
        Assert.Equal(lines.SelectMany(static line => new[] { line, line }), seen);
        Assert.Equal(1, ended);

        static DialogueSequence Step(string lines)
        {
            var speaker = new SceneObject("Speaker");
            speaker.Add<UnitDialogue>();
            return new(speaker.Add<SelfTransformUnitDialogueGetter>(), AssetsReference.Asset<DialogueData>(lines));
        }
    }

    [Theory]
    [InlineData(1.9f)]
    [InlineData(5)]
    public void A_faster_battle_leaves_as_much_time_to_read(float timeScale)
    {
        World.Clock.TimeScale = timeScale;
        Player
            .Add<UnitDialogue>(static speaker => speaker.OverrideTimeToHideDialogueBox = 3.8f)
            .ShowDialogueBoxThenHide("One", warningDialogueBox: false);

        // At speed 1.9 the 3.8 seconds last 2 real ones. At speed 5 plain division would leave
        // only .76, yet the box must still stand for 2.
        World.Step(2 * Clock.StepsPerSecond - 1);
        Assert.Equal(["One"], Bubbles);
        World.Step(10);
        Assert.Empty(Bubbles);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(1.9f)]
    [InlineData(5)]
    public void A_long_line_stays_until_it_can_have_been_read(float timeScale)
    {
        const double WordsReadInASecond = 3;
        World.Clock.TimeScale = timeScale;
        var line = LocalizationManager.Instance.GetLocalizedString("ReefWhaleStart2");
        Player.Add<UnitDialogue>().OnShowThenHideDialogueCustomizedPlayer(line);

        // A line of 12 words must still be up after 12 / 3 = 4 seconds at each speed, and gone 2
        // seconds later.
        World.Step((int)(line.Split(' ').Length / WordsReadInASecond * Clock.StepsPerSecond));
        Assert.Equal([line], Bubbles);
        World.Step(2 * Clock.StepsPerSecond);
        Assert.Empty(Bubbles);
    }

    [Fact]
    public void A_second_warning_is_dropped_while_the_first_is_up()
    {
        var speaker = Player.Add<UnitDialogue>(static speaker => speaker.OverrideTimeToHideDialogueBox = 1);

        speaker.OnShowThenHideDialogueCustomizedPlayer("One");
        // "Two" is lost and not queued, otherwise it would turn up once the first line's second is
        // over.
        speaker.OnShowThenHideDialogueCustomizedPlayer("Two");
        Assert.Equal(["One"], Bubbles);
        Pass(1.5);
        speaker.OnShowThenHideDialogueCustomizedPlayer("Three");
        Assert.Equal(["Three"], Bubbles);

        DialogueChannels.Current.OnHideAllDialogueBoxes.Raise();
        // "Three" has not yet had its full second here, so it is the raised event that takes it
        // away.
        Pass(.25);
        Assert.Empty(Bubbles);
    }
}
