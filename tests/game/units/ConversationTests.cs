/*
 * Drives whole battles through Arena and watches the dialogue boxes below the feedback canvas. One
 * test ends the turn and waits until a box appears. The other clicks through a conversation of
 * four lines and checks who speaks each one and which click gets through to the dice bag.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class ConversationTests
{
    private static List<DialogueBox> Bubbles => FeedbackCanvas.Instance.Object.AllBelow<DialogueBox>();

    [Fact]
    public void An_enemy_with_lines_greets_the_player()
    {
        var hasGreeted = false;
        using var battle = Arena
            .With("Vevuvu")
            .Against("ReefWhale")
            .Preparing(() => RoutineHost.Instance.WaitUntil(static () => Bubbles.Count > 0, () => hasGreeted = true));

        battle.EndTurn();

        Assert.True(hasGreeted);
    }

    [Fact]
    public void Clicks_lead_from_speaker_to_speaker_and_reach_the_battle_only_after_the_last_line()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20);
        battle.Do(Conversation.Begin);
        var bag = BattleReferences.Instance.DiceBagButton.Value!.Object;
        List<(string Line, bool IsMirrored)> seen = [];

        for (var line = 0; line < 4; line++)
        {
            battle.Play(static gestures => gestures.Wait(240));
            var bubble = Assert.Single(Bubbles);
            // Box and text carry the same X scale, so on a mirrored box the two signs cancel out
            // and the text stays readable: -1 times -1 is 1.
            Assert.Equal(bubble.Transform.LocalScale.X, bubble.DialogueText.Transform.LocalScale.X, tolerance: .01);
            seen.Add((bubble.DialogueText.Text, bubble.Transform.LocalScale.X < 0));
            battle.Play(gestures => gestures.Click(bag));
            Assert.Null(ScreenStack.Current.Top);
        }
        // Four clicks went to the conversation, so this fifth one opens a screen.
        battle.Play(gestures => gestures.Click(bag));

        Assert.Equal([false, true, true, false], seen.Select(static line => line.IsMirrored));
        Assert.Distinct(seen);
        Assert.Contains("Vevuvu", seen[^1].Line);
        Assert.NotNull(ScreenStack.Current.Top);
    }
}
