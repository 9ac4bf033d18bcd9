/*
 * Checks the run timer's text and the fading of the turn banner, the latter in a loaded battle
 * scene stepped by hand.
 */
namespace Ondrel.Tests;

public sealed class BattleHudTests : IDisposable
{
    private readonly World world = Game.NewWorld(1);

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The last case is 25 hours, 3 minutes and 4.9 seconds: a whole day and the fraction go,
    /// leaving 01:03:04.
    /// </summary>
    [Theory]
    [InlineData(0, "00:00:00")]
    [InlineData(59.9, "00:00:59")]
    [InlineData(25 * 3600 + 3 * 60 + 4.9, "01:03:04")]
    public void The_timer_drops_parts_of_seconds_and_whole_days(double seconds, string shown) => Assert.Equal("\t" + shown, RunTimer.Format(seconds));

    /// <summary>Whoever still reads the old text must not see it change.</summary>
    [Fact]
    public void A_banner_that_is_seen_fades_before_it_says_something_else()
    {
        using var _ = world.Enter();
        world.Scenes.Load("BattleScene");
        world.Step();
        var banner = world.Scenes.FindFirst<TurnPanel>()!;
        while (banner.CanvasGroup.Alpha < 1) world.Step();
        var begun = banner.TurnText.Text;
        TurnManager.Instance.SetTurnWithNoActivations(TurnManager.Instance.EnemyTurn);
        var steps = 0;
        for (; banner.TurnText.Text == begun; steps++)
        {
            // Ends the loop with a failure if the text never changes.
            Assert.True(steps < 20);
            world.Step();
        }
        Assert.InRange(steps, 17, 19);
        // The text has to change while the banner is almost invisible, before it fades in again.
        Assert.InRange(banner.CanvasGroup.Alpha, 0, .05f);
        Assert.Equal(LocalizationManager.Instance.GetLocalizedString("EnemyTurn"), banner.TurnText.Text);
        while (banner.CanvasGroup.Alpha > 0) world.Step();
    }
}
