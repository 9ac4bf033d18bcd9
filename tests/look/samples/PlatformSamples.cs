using Ondrel.Scenes;

namespace Ondrel.Look;

/// <summary>What the developers of the game use.</summary>
internal static class PlatformSamples
{
    /// <summary>The overlay with the timings, over a battle.</summary>
    [Sample(In = "BattleScene", After = 9)]
    public static void PerformanceStats() => ZRGamePerfStats.Add();

    /// <summary>A die that is thrown again and again, and how often each face has come up so far.</summary>
    [Sample]
    public static void DiceFairness()
    {
        DiceTable.Template.Create();
        var test = new SceneObject("Test").Add<TestDiceRolling>(static test => test.DiceSO = World.Current.Assets.All<PlayerDice>()[0]);
        var screen = Widgets.NewScreen("Tally", Layers.Hud);
        screen.Add<Tally>(tally =>
        {
            tally.Test = test;
            tally.Label = screen.NewLabel("", 0, 400, 1600, 200, TextSizes.Head);
        });
        test.InitializeTest();
    }

    private sealed class Tally : Component
    {
        public TestDiceRolling Test { get; set; } = null!;

        public Label Label { get; set; } = null!;

        protected override void Step() =>
            Label.Text = string.Join("   ", Test.RolledDiceCountersSum.Select(static counter => $"{counter.Index + 1}: {counter.Count}"));
    }
}
