namespace Ondrel.Look;

/// <summary>The daily run, and the two tabs on which a run is customised.</summary>
internal static class CustomRunSamples
{
    /// <summary>Each seed shows another day.</summary>
    [Sample(In = "MainMenu")]
    public static void DailyRun()
    {
        Unlock();
        var day = new DateTimeOffset(2026, 12, 18, 18, 29, 48, TimeSpan.Zero).AddDays(RandomUtilities.RandomInt(365));
        DailyRunHandler.Instance.Clock = new SetClock(day);
        TitleSamples.Title();
        Press("Entries", "DailyRun");
    }

    [Sample(In = "MainMenu")]
    public static void DailyRunQuestion()
    {
        DailyRun();
        World.Current.Scenes.FindFirst<DailyRunNewGamePanel>()!.OnEnterDailyRunNewGamePanel();
    }

    [Sample(In = "MainMenu")]
    public static void CustomModifiers()
    {
        Unlock();
        TitleSamples.LoreOfZarove();
        Press("Characters", "Customize");
        Press("Customization", "RandomSelection");
    }

    [Sample(In = "MainMenu")]
    public static void CustomVirtues()
    {
        CustomModifiers();
        Press("Customization", "Virtues");
        Press("Customization", "RandomizeSet");
        World.Current.Scenes.FindFirst<VirtuesPanel>()!.Slots[5].OnClick();
    }

    /// <summary>So many that their strip needs a second line.</summary>
    [Sample(In = "MainMenu")]
    public static void AllModifiers()
    {
        CustomModifiers();
        foreach (var entry in ModifiersPanel.Instance.Entries.Where(static entry => !entry.IsOn))
            entry.Select();
    }

    private static void Unlock() => new Profile(OndrelLevel: 2).Save();

    /// <summary>The title has locked its buttons before the sample could earn them.</summary>
    private static void Press(string screen, string name)
    {
        var top = World.Current.Scenes.Active.Objects.Single(top => top.Name == screen);
        var button = top.AllBelow<Button>(withInactive: true).First(found => found.Object.Name == name);
        button.Enabled = true;
        button.Click();
    }
}
