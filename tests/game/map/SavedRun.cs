using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>What a player would find who closed the game now.</summary>
internal static class SavedRun
{
    public static string Now
    {
        get
        {
            SaveSystem.Instance.PerformSave();
            return World.Current.Storage.Load(SaveSystem.SaveFileName).ToString();
        }
    }

    /// <summary>Continues the run in a fresh world.</summary>
    public static Dictionary<string, string> Belongings(string file, bool isOnMap)
    {
        using var world = Game.NewWorld(2);
        using var _ = world.Enter();
        world.Get<View>().IsWatched = false;
        world.Storage.Save(SaveSystem.SaveFileName, KeyStore.Parse(file));
        world.Scenes.Load("MainMenu");
        world.Step(Clock.StepsPerSecond / 2);
        Assert.Equal(isOnMap, !SaveSystem.Instance.OnBattle.Load());
        // The node that a test makes up is not on the map that is built again.
        SaveSystem.Instance.OnBattle.Save(value: false);
        GameController.Instance.ContinueGame();
        world.Step(2 * Clock.StepsPerSecond);
        Assert.True(world.Log.FirstFailure is null, world.Log.FirstFailure);
        Assert.Equal("BattleScene", world.Scenes.Active.Name);
        return RunMemory.Belongings();
    }
}
