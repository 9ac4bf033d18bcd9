/*
 * Enters an ambush in the first area and steps until the bot may act, collecting the effect names
 * that rise on the way. Three announcements of hiding are expected, so a doubled one fails.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class AmbushTests
{
    /// <summary>One of them hides by itself as well.</summary>
    [Fact]
    public void Each_enemy_is_said_to_hide_once()
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        BattleSamples.Enter(area: 0, "TidePools", isAmbush: true);
        HashSet<OmenEffectFeedback> shown = [];
        List<string> said = [];
        BattleSamples.StepUntil(_ =>
        {
            var names = FeedbackCanvas.InstanceOrNull?.Object.AllBelow<OmenEffectFeedback>() ?? [];
            said.AddRange(names.Where(name => !shown.Contains(name)).Select(static name => name.ValueText.Text));
            // Remembers just the labels present now, so one that stays isn't counted again, while
            // a reused one is.
            shown = [.. names];
            return BattleBot.IsFree;
        });
        Assert.Equal(["∞ Hidden", "∞ Hidden", "∞ Hidden"], said.Where(static name => name.Contains("Hidden")));
    }
}
