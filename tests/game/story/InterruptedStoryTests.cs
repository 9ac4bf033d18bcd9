/*
 * Lets a bot win a run while a list of conditions decides when the game is closed and loaded
 * again. SaveOf prepares the starting save in a world of its own, and Play starts the bot from it,
 * checks how often it was reloaded and returns what the run has saved. A test can load that save
 * into a fresh world to see what has lasted.
 */
using Ondrel.Look;
using Ondrel.Scenes;

namespace Ondrel.Tests;

/// <summary>
/// Whole runs against weakened enemies, whose window is closed in the middle of a scene. What follows the last battle begins anew,
/// and the battle doesn't.
/// </summary>
public sealed class InterruptedStoryTests
{
    [Fact]
    public void Duzuv_wakes_anew_until_the_run_is_closed_and_has_joined_then()
    {
        // Closed once in the middle of the talk and once with the unlocking panel open, the scene
        // must still come again and leave Duzuv unlocked in the save.
        var saved = Play(
            new(),
            reachedGate: ["Vizuvodad", "Vadorezo", "Zarove", "Ravavi"],
            expectedClosings: 2,
            static () => Find<DuzuvUnlockCutscene>() is { DialogueHandler.LockNextDialogue: false },
            static () => Find<DuzuvUnlockCutscene>() is { UnlockablesPanel.Screen.IsOpen: true }
        );
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        world.Storage.Save(SaveSystem.SaveFileName, saved);
        world.Scenes.Load(GameScenesUtils.MAIN_MENU_NAME);
        world.Step(Clock.StepsPerSecond);
        Assert.True(PlayerProgressionData.Instance.IsDuzuvUnlocked);
    }

    /// <summary>
    /// Four conditions but three closings: after the game was closed during the credits they are
    /// not shown again, so the last condition never comes true.
    /// </summary>
    [Fact]
    public void The_credits_are_due_until_they_have_begun_once() =>
        Play(
            new(OndrelLevel: 1),
            reachedGate: [],
            expectedClosings: 3,
            static () => Find<OndrelPurifiedCutsceneHandler>() is { DialogueHandler.LockNextDialogue: false },
            static () => Find<OndrelPurifiedCutsceneHandler>() is { Scene8.IsActive: true },
            AreCreditsRolling,
            AreCreditsRolling
        );

    private static bool AreCreditsRolling() =>
        GameStateManager.InstanceOrNull is { IsEndingShown: true } && Find<CreditsCanvas>() is not null;

    /// <summary>
    /// Looks only at the gate or after the run is over and otherwise gives null, so no condition
    /// that uses it holds in the middle of a battle.
    /// </summary>
    private static T? Find<T>()
        where T : Component => RunEndBot.IsRunOver || GateBot.Gate is not null ? World.Current.Scenes.FindFirst<T>() : null;

    private static KeyStore Play(Profile profile, string[] reachedGate, int expectedClosings, params Func<bool>[] closesWhen)
    {
        var run = new BotRun(1, "careful", "Vevuvu")
        {
            Profile = profile,
            SavedGame = SaveOf(profile, reachedGate),
            EnemyWeakness = .95f,
            ClosesWhen = closesWhen,
        }.Play();
        Assert.Equal((null, true, expectedClosings), (run.Failure, run.IsWon, run.TimesReloaded));
        // A last battle that was fought again after a reload would be in the list twice.
        Assert.Single(run.Battles, battle => battle.Package == run.Battles[^1].Package);
        return run.SavedGame!;
    }

    private static KeyStore SaveOf(Profile profile, string[] reachedGate)
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        profile.Save();
        foreach (var hero in reachedGate.Select(Staging.Hero))
        {
            hero.CharacterProgression.OndrelHeartReached = true;
            SaveSystem.Instance.SaveCharacterProgression(hero);
        }
        var duzuv = Staging.Hero("Duzuv");
        // At level 1, as in the test of the credits, Duzuv is unlocked from the start; at level 0
        // he is still to be woken.
        duzuv.CharacterProgression.CharacterUnlocked = profile.OndrelLevel > 0;
        SaveSystem.Instance.SaveCharacterProgression(duzuv);
        // Ended by hand before loading, because a pending save is written at the latest as the
        // world ends. The using disposes the world once more on return.
        world.Dispose();
        return world.Storage.Load(SaveSystem.SaveFileName);
    }
}
