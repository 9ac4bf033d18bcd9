/*
 * Opens the closed gate in an arena, with different heroes having reached it before, and follows
 * it to the end of the run. Each row tells whether the button is there at once, whether Duzuv
 * wakes and whether his lock disappears. If he wakes, HearDuzuvOut clicks through his talk and
 * closes the panel that unlocks him, and only then does the gate offer its own button.
 */
using Ondrel.Look;
using Ondrel.Scenes;

namespace Ondrel.Tests;

public sealed class GateTests
{
    /// <summary>
    /// In the third row four others have been there before Vevuvu, who plays, and this wakes Duzuv.
    /// In the last row he is among those who came, so the lock is gone without any scene.
    /// </summary>
    [Theory]
    [InlineData("Vevuvu", true, false, false)]
    [InlineData("Zarove", false, false, false)]
    [InlineData("Vizuvodad Vadorezo Zarove Ravavi", false, true, true)]
    [InlineData("Vevuvu Vizuvodad Vadorezo Zarove Ravavi Duzuv", true, false, true)]
    public void The_closed_gate_shows_what_has_changed_before_it_ends_the_run(
        string reachedBy,
        bool isAtOnce,
        bool wakesDuzuv,
        bool losesLock
    )
    {
        using var battle = Arena.With("Vevuvu");
        battle.Do(() => GoddessSamples.ShowGate(goddessLevel: 0, reachedBy.Split(' ')));
        var gate = GateBot.Gate!;
        // Asked before another step is waited for, so this is about the moment the gate has
        // opened.
        Assert.Equal(isAtOnce, gate.CurrentButton is not null);
        if (wakesDuzuv)
            HearDuzuvOut(battle, gate);
        battle.Until(() => GateBot.Button is not null && !gate.Transition.Content.IsActive);
        Assert.Equal((gate.ContinueButton, losesLock), (gate.CurrentButton, gate.BlockedDuzuvSlot.OrNull() is null));
        Assert.Null(gate.Object.GetBelow<DuzuvUnlockCutscene>());
        battle.Play(gestures => gestures.Click(gate.ContinueButton.Object));
        Assert.True(PlayerLoseVictoryPanel.Instance.Victory);
        if (!wakesDuzuv)
            return;
        // If the wait ended because the run was closed, there is no button left and the panel
        // takes the click.
        while (!RunEndBot.IsRunClosed)
            battle
                .Until(static () => RunEndBot.Button is not null || RunEndBot.IsRunClosed)
                .Play(static gestures => gestures.Click(RunEndBot.Button?.Object ?? PlayerLoseVictoryPanel.Instance.Object));
        Assert.True(Staging.Hero("Duzuv").CharacterProgression.CharacterUnlocked);
    }

    private static void HearDuzuvOut(Arena battle, OndrelsGate gate)
    {
        List<string> heard = [];
        while (true)
        {
            battle.Until(static () => StoryTalkBot.Talk is not null || RunEndBot.Button is not null);
            // A button without a talk means that the panel of the unlocked hero is up, which is
            // where listening ends.
            if (StoryTalkBot.Talk is not { } talk)
                break;
            heard.Add(talk.CurrentDialogueData.Name);
            // The upper bar is gone, so its keys open nothing over or under the talk.
            battle.Play(static gestures => gestures.Tap(Key.P));
            Assert.Null(InputManager.Instance.OpenedUICloseItAction);
            battle.Play(gestures => gestures.Click(talk.Object));
        }
        var cutscene = gate.Object.GetBelow<DuzuvUnlockCutscene>()!;
        // A name is noted at every click, so one talk can appear several times in a row.
        Assert.Equal(["DuzuvWakes", "DuzuvJoins"], heard.Distinct());
        // The awakened figure is fully visible and the crystal fully transparent.
        Assert.Equal((1, 0), (cutscene.DuzuvSkeletonMeshRenderer.Color.A, cutscene.CrystallizedDuzuv.Color.A));
        Assert.StartsWith("Duzuv", cutscene.UnlockablesPanel.UnlockedCharacter.CharacterNameText.Text);
        Assert.Null(gate.CurrentButton);
        battle.Play(static gestures => gestures.Click(RunEndBot.Button!.Object));
    }
}
