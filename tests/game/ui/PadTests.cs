using Ondrel.Look;
using Tallbrook;

namespace Ondrel.Tests;

/// <summary>The menus without a mouse.</summary>
public sealed class PadTests
{
    private static readonly string[] PauseSamples = ["Pause", "PauseSettings", "LeaveQuestion"];

    /// <summary>Dice, sentinels and past runs have leads of their own, and developers have a mouse.</summary>
    private static readonly string[] LedByOthers = ["Compendium", "Past", "Statistics", "Developer"];

    public static TheoryData<string> Menus =>
        [
            .. Sample
                .All.Where(static sample => sample.Setting.In == GameScenesUtils.MAIN_MENU_NAME || PauseSamples.Contains(sample.Name))
                .Where(static sample => !Array.Exists(LedByOthers, sample.Name.StartsWith))
                .Select(static sample => sample.Name),
        ];

    [Theory]
    [MemberData(nameof(Menus))]
    public void Keys_reach_all_that_the_mouse_can_press_or_read_and_lead_out_again(string name)
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        Sample.All.Single(sample => sample.Name == name).Open(world, seconds => world.Step((int)(seconds * Clock.StepsPerSecond)));
        world.Step(90);
        InputManager.Instance.ChangeToKeyboardOrJoystick();
        world.Step(10);
        var walk = new FocusWalk(world);
        if (ScreenStack.Current.Top is null)
            walk.Press(Key.Space);
        Expect.None(walk.Explore(IsLedOtherwise));
        Assert.True(walk.LeadsOut());
        Assert.Null(world.Log.FirstFailure);

        // The shoulder buttons turn tabs and pages, a modifier's line says what its icon does, and hearts lead nowhere.
        static bool IsLedOtherwise(SceneObject thing) =>
            thing.Get<Control>() == ScreenStack.Current.Top!.Back
            || thing.Get<SettingsTabItem>() is not null
            || thing.Get<PageArrow>() is not null
            || thing.Name == "Hearts"
            || thing.GetAbove<ModifierLevelIconModifiersPanel>() is not null;
    }
}
