namespace Ondrel.Look;

/// <summary>The game's world with scenes that no player sees, for whoever works on a part of it.</summary>
internal static class Workshop
{
    public static World NewWorld(int seed)
    {
        var world = Game.NewWorld(seed);
        using var _ = world.Enter();
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        world.Scenes.Register("DiceTable", DicePractice.Build);
        world.Scenes.Register("Units", UnitTrial.Build);

        world.Scenes.Register("Drawing", DrawingScene.Build);
        return world;
    }

    /// <summary>Prints what goes wrong, and with <c>--log</c> all that the game logs.</summary>
    public static void Listen(World world, Words words)
    {
        if (words.Has("--log"))
        {
            world.Log.Sink = Console.Error.WriteLine;
            return;
        }
        world.Log.Mistaken += Console.Error.WriteLine;
        world.Log.Sink = static line =>
        {
            if (Referee.IsFault(line))
                Console.Error.WriteLine(line);
        };
    }

    /// <summary>As if the player had chosen the language of that code in the settings.</summary>
    public static void Speak(World world, string code)
    {
        var language = GameContent.Languages.ToList().IndexOf(code);
        if (language < 0)
            throw new FormatException($"'{code}' is none of {string.Join(", ", GameContent.Languages)}");
        using var _ = world.Enter();
        SaveSystem.Instance.Language.Save(language);
        world.Speak(language);
    }
}
