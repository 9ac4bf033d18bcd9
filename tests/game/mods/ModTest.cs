using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>A game whose data folder has mods. They are read when the title comes up.</summary>
public abstract class ModTest : WholeGameTest
{
    private protected readonly ModFolder folder = new();

    /// <summary>What the game has to say about the mods.</summary>
    private protected readonly List<string> mistakes = [];

    protected ModTest() => world.Log.Sink = KeepMistake;

    private protected static ModCanvas Mods => World.Current.Scenes.FindFirst<ModCanvas>()!;

    private protected static SaveSystem Saves => SaveSystem.Instance;

    public override void Dispose()
    {
        base.Dispose();
        folder.Dispose();
    }

    private protected static string Faces(string action, string number, int count = 6) =>
        string.Join(", ", Enumerable.Repeat($$"""{ "ActionName": ["{{action}}"], "ActionNumber": ["{{number}}"] }""", count));

    private void KeepMistake(string line)
    {
        if (line.StartsWith(folder.Path, StringComparison.Ordinal))
            mistakes.Add(line[(folder.Path.Length + 1)..]);
    }
}
