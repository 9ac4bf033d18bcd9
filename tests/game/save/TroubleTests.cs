/*
 * Puts damaged files, refused writes and failing code before the real scenes, and checks that the
 * game goes on and which notice it shows. Each test has a world and a folder of its own, tied
 * together in the constructor. Files go there through Write before Enter loads the scene that
 * reads them, and Enter lets a second pass so that the start of the scene has taken effect.
 */
using Ondrel.Look;
using Ondrel.Scenes;

namespace Ondrel.Tests;

/// <summary>What a player sees of bad files and of errors, in the real scenes.</summary>
public sealed class TroubleTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("trouble").FullName;
    private readonly World world = Game.NewWorld(1);

    public TroubleTests() => world.Storage.Folder = folder;

    /// <summary>
    /// A missing and an inactive plate both give an empty text, which the tests take for no notice.
    /// </summary>
    private string ShownNotice => world.Scenes.Find("Notice") is { IsActive: true } plate ? plate.GetBelow<Label>()!.Text : "";

    public void Dispose()
    {
        // The world ends before its folder goes, since ending may still write a save.
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Settings_of_the_wrong_type_cost_no_others()
    {
        // Usable values stand between the broken ones, such as 0.25 for the music and 2 for the
        // screen mode, and have to get through although their neighbours cannot be read.
        Write(
            "Preferences.sav",
            """
            {"QualitySave":"high","VSyncSave":null,"MasterVolumeSave":"loud","MasterMuteSave":3,"BGMVolumeSave":0.25,
             "ResolutionWidthSave":1280,"ResolutionHeightSave":[],"ScreenModeSave":2,"FpsSave":1.5}
            """
        );
        Write(
            "SaveFile.sav",
            """
            {"LanguageSave":"de","ScreenshakeSave":{},"BattleSpeedSave":true,"RunTimerSettingSave":1,"ControlsSave":"",
             "DisableVFXSettingSave":0,"NoDiceRollingSave":true}
            """
        );
        GraphicsSettings.ApplySaved();
        Enter("MainMenu");
        Enter("BattleScene");
        Assert.Null(world.Log.FirstFailure);
        // "loud" is no number and the 3 for muting no truth value, so the master fader stays at 1,
        // while the music takes its 0.25.
        Assert.Equal((1, .25f), (world.Sounds.Fader("vca:/master_fader").Volume, world.Sounds.Fader("vca:/music_fader").Volume));
        Assert.Equal(WindowMode.Windowed, world.Get<WindowSettings>().Mode);
        Assert.True(GameplayHandler.Instance.NoDiceRolling);
    }

    [Fact]
    public void A_damaged_save_is_told_on_the_screen_for_a_while()
    {
        // The text breaks off within a key, so nothing in the file can be read.
        Write("SaveFile.sav", "{\"Se");
        Enter("MainMenu");
        Assert.Equal(Text("NoticeSaveLost"), ShownNotice);
        world.Step(12 * Clock.StepsPerSecond);
        Assert.Equal("", ShownNotice);
    }

    [Fact]
    public void A_failed_save_is_not_shown_as_saved_nor_a_later_one_as_failed()
    {
        Enter("MainMenu");
        // A folder of this name is in the way of the file that a save writes first.
        var obstacle = Directory.CreateDirectory(Path.Combine(folder, "SaveFile.sav.new"));
        SaveSystem.Instance.SaveSettings(savingFeedback: true);
        world.Step(30);
        Assert.Equal(0, AutoSave.Instance.FadeCanvasGroup.CanvasGroupAlpha);
        Assert.Equal(Text("NoticeNotSaved"), ShownNotice);
        obstacle.Delete();
        SaveSystem.Instance.SaveSettings(savingFeedback: true);
        world.Step(60);
        // The notice of the first failure must be gone as well, not only a new one be missing.
        Assert.Equal("", ShownNotice);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_scene_that_fails_to_come_up_leads_back_to_the_title_and_says_so(bool failsAtOnce)
    {
        world.Scenes.Refuge = "MainMenu";
        world.Scenes.Register("Broken", () =>
        {
            var host = Managers.Add().Get<RoutineHost>()!;
            // The first case throws while the scene is still being built. In the second the scene
            // is complete, and the error comes from its start event, behind a curtain that never
            // reports itself set.
            if (failsAtOnce)
                Fail();
            Curtain.Add(isSet: static () => false);
            host.Object.Add<BindableEventInstance>(static start => start.InvokeOnStart = true).Event.Add(Fail);
        });
        Enter("Broken");
        world.Step(4 * Clock.StepsPerSecond);
        Assert.Equal(("MainMenu", Text("NoticeFailure")), (world.Scenes.Active.Name, ShownNotice));

        static void Fail() => throw new InvalidOperationException();
    }

    /// <summary>With five faces the die can still be read; with seven it fails while it is drawn.</summary>
    [Theory]
    [InlineData(5, "BattleScene")]
    [InlineData(7, "MainMenu")]
    public void A_faulty_die_never_leaves_the_battle_waiting(int faces, string scene)
    {
        world.Scenes.Refuge = "MainMenu";
        // The dice are changed before the battle is loaded. Every face is the first one repeated,
        // so only their number is at fault.
        foreach (var die in AllPlayerDicesList.Instance.Dice)
            die.DiceFaces = [.. Enumerable.Repeat(die.DiceFaces[0], faces)];
        Gauntlet.Load(world);
        for (var turn = 0; turn < 3; turn++)
        {
            world.Step(15 * Clock.StepsPerSecond);
            Assert.Equal(scene, world.Scenes.Active.Name);
            // With seven faces the title is reached within the first wait and no battle states are
            // left, which ends the test. With five, each of the three turns has to come back to
            // the choice of an action.
            if (GameStateManager.InstanceOrNull is not { } states)
                return;
            Assert.True(states.IsOnChooseActionState);
            states.SetState(states.EndPlayerTurnState);
        }
    }

    [Fact]
    public void No_effect_sounds_on_after_its_battle()
    {
        Enter("BattleScene");
        // A loop does not run out by itself, so it can only be stopped here because the battle was
        // left.
        var loop = world.Sounds.Play(new SoundEvent { LoopBeats = 4 });
        GameController.Instance.GoToMainMenu();
        world.Step(Clock.StepsPerSecond);
        Assert.Equal(SoundState.Stopped, loop.State);
    }

    private static string Text(string key) => LocalizationManager.Instance.GetLocalizedString(key);

    private void Write(string name, string text) => File.WriteAllText(Path.Combine(folder, name), text);

    private void Enter(string scene)
    {
        world.Scenes.Load(scene);
        world.Step(Clock.StepsPerSecond);
    }
}
