/*
 * Loads each recorded save into a fresh world, saves it again into an emptied file and compares
 * the two, key by key. Because the file is emptied between loading and saving, the played values
 * found there afterwards have come through the game's memory. Changes walks both JSON trees and
 * describes the differences, while a separate check looks for lost keys, apart from those in
 * AskedForLater and those of run customization.
 */
using System.Text.Json.Nodes;

namespace Ondrel.Tests;

/// <summary>Games that were played and saved with version 1.0 stay whole, whatever becomes of the code that saves them.</summary>
public sealed class PlayedSaveTests
{
    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "game", "save", "played");

    /// <summary>
    /// A file put into the folder becomes a test case of its own, named without its extension. The
    /// test adds .json again, so the files need that ending.
    /// </summary>
    public static TheoryData<string> Games =>
        [.. Directory.EnumerateFiles(Folder).Select(static file => Path.GetFileNameWithoutExtension(file))];

    /// <summary>Read at the moment when they matter, so that they are never saved with the rest.</summary>
    private static readonly string[] AskedForLater =
    [
        .. """
            PassedTroughSentinelShopFirstTime PlayedTutorial SentinelShopTutorialShowed ChapterMuteTutorialShowed IntroductionCutsceneSave
            BattleSpeedSave NoDiceRollingSave DisableRewardAnimationsSave ScreenshakeSave DisableVFXSettingSave DiceDraftedStartOfTunRun
            OnBattleSave OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhaseSave HiddenAnomalyLevelSecondBossPackageName
            HiddenAnomalyLevelFirstBossDefeatedStartBattleOnSecondBoss
            """.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries),
    ];

    /// <summary>All of it is loaded, and saved once more into an empty file.</summary>
    [Theory, MemberData(nameof(Games))]
    public void What_an_earlier_version_has_saved_is_loaded_and_saved_again(string game)
    {
        var played = KeyStore.Parse(File.ReadAllText(Path.Combine(Folder, game + ".json")));
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        // The played save has to be in storage before the menu, the run and its statistics are
        // loaded.
        world.Storage.Save(SaveSystem.SaveFileName, played);
        world.Scenes.Load("MainMenu");
        world.Step(Clock.StepsPerSecond / 2);
        var hasRun = GameController.Instance.LoadRun();
        SaveSystem.Instance.LoadRunStats();

        // This must come after all loading, which still needs the played file, and before
        // CreateCache, so that the cache is made with the empty file in place.
        world.Storage.Save(SaveSystem.SaveFileName, new());
        SaveSystem.Instance.CreateCache();
        SaveProgress();
        if (hasRun)
            SaveRun();
        SaveSystem.Instance.PerformSave();

        // Only keys found in both files go to Changes. Fields that are new are ignored: {"x":1}
        // against {"x":1,"y":2} gives nothing. The other way round, y is reported as "was 2 and is
        // nothing". Arrays of different length are reported whole and not entry by entry.
        var before = Keys(played);
        var after = Keys(world.Storage.Load(SaveSystem.SaveFileName));
        Assert.Null(world.Log.FirstFailure);
        // Veteran is the one game expected to have no run to load, so its lost keys are not looked
        // for below.
        Assert.Equal(game != "Veteran", hasRun);
        Expect.None(
            from key in before
            where after.ContainsKey(key.Key)
            from change in Changes(key.Key, key.Value, after[key.Key])
            select change
        );
        // The veteran's file also holds what is left of a run that has ended.
        if (hasRun)
            Expect.None(before.Keys.Except(after.Keys).Except(AskedForLater).Where(static key => !key.Contains("RunCustomization")));
    }

    private static void SaveRun()
    {
        var saves = SaveSystem.Instance;
        saves.SaveRunData();
        saves.SaveMapPlayerTrackerRepeatedEvents();
        saves.SaveRedrawnEvents();
    }

    /// <summary>
    /// Passing false for saveAndStoreCache leaves the writing to the PerformSave that follows in
    /// the test.
    /// </summary>
    private static void SaveProgress()
    {
        var saves = SaveSystem.Instance;
        foreach (var character in CharactersList.Instance.Playable)
            saves.SaveCharacterProgression(character);
        saves.SaveUnlockedAchievements(saveAndStoreCache: false);
        saves.SaveDiscoveredDice(saveAndStoreCache: false);
        saves.SaveDiscoveredBlessings(saveAndStoreCache: false);
        saves.SaveDiscoveredSentinels(saveAndStoreCache: false);
        saves.SaveRunStats();
    }

    /// <summary>
    /// The way through text turns both files into plain JSON nodes, so they are compared as they
    /// would be written.
    /// </summary>
    private static Dictionary<string, JsonNode?> Keys(KeyStore file) =>
        JsonNode.Parse(file.ToString())!.AsObject().ToDictionary(static key => key.Key, static key => key.Value);

    /// <summary>Where something is no longer as it was. A record may have got further fields since.</summary>
    private static IEnumerable<string> Changes(string place, JsonNode? before, JsonNode? after) =>
        (before, after) switch
        {
            (JsonObject was, JsonObject now) => was.SelectMany(field => Changes($"{place}.{field.Key}", field.Value, now[field.Key])),
            (JsonArray was, JsonArray now) when was.Count == now.Count => was.Index()
                .SelectMany(entry => Changes($"{place}[{entry.Index}]", entry.Item, now[entry.Index])),
            _ => JsonNode.DeepEquals(before, after)
                ? []
                : [$"{place} was {before?.ToJsonString() ?? "nothing"} and is {after?.ToJsonString() ?? "nothing"}"],
        };
}
