using Ondrel;
using Ondrel.Engine;

var seed = Environment.TickCount;
using var world = Game.NewWorld(seed);
world.Log.Sink = Console.WriteLine;

// A player's terminal is no place for every step of a battle.
ZRCore.LogDebug = false;
world.Log.Write($"Seed {seed}");

// For authors: in a world of its own, so that no player waits for it.
_ = Task.Run(() =>
{
    using var checkedWorld = Game.NewWorld(seed);
    foreach (var problem in GameContent.Check(checkedWorld))
        Console.WriteLine(problem);
});
world.Storage.Folder = Storage.PlayerFolder(Game.Title);
world.Scenes.Load("MainMenu");
using var window = Game.OpenWindow(world);
GraphicsSettings.ApplySaved();
using var speaker = Game.OpenSpeaker(world);
window.Run();
