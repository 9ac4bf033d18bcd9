namespace Ondrel.Scenes;

/// <summary>Throws a die again and again while it is shown, and counts how often each face has come up.</summary>
public sealed class DiceFairness : Component
{
    private TestDiceRolling test = null!;
    private Label label = null!;

    public static SceneObject Add()
    {
        var screen = Widgets.NewScreen("Dice fairness", Layers.Notices);
        screen.Add<DiceFairness>(fairness =>
        {
            fairness.test = screen.Add<TestDiceRolling>(static test => test.DiceSO = World.Current.Assets.All<PlayerDice>()[0]);
            fairness.label = screen.NewLabel("", 0, 400, 1600, 200, TextSizes.Head).Inked();
        });
        return screen;
    }

    protected override void OnActivated() => test.InitializeTest();

    /// <summary>The test itself leaves its die on the table, and the game at its speed.</summary>
    protected override void OnDeactivated()
    {
        test.Die.OrNull()?.Object.Destroy();
        World.Clock.TimeScale = 1;
    }

    protected override void Step() =>
        label.Text = string.Join("   ", test.RolledDiceCountersSum.Select(static counter => $"{counter.Index + 1}: {counter.Count}"));
}
