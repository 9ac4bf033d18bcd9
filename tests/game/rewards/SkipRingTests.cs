using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Select and Cancel lie side by side, on a pad as on a keyboard. Whoever touches both has not held Cancel for a second.</summary>
public sealed class SkipRingTests
{
    /// <param name="selects">Before the slip, to get to the press that opens a question.</param>
    [Theory]
    [InlineData("DestroyDice", 0)]
    [InlineData("DuplicateDie", 0)]
    [InlineData("Sentinel", 1)]
    [InlineData("SentinelShop", 1)]
    public void A_touch_of_Cancel_beside_Select_skips_nothing(string reward, int selects)
    {
        using var node = Visit(reward);
        for (; selects > 0; selects--)
        {
            node.Play(static gestures => gestures.Tap(Key.Return));
            node.Play(static gestures => gestures.Wait(100));
        }
        LetGoAfter(node, Key.Return);
        Assert.Equal(0, node.ReturnsToMap);
    }

    [Fact]
    public void Cancel_that_is_let_go_during_a_closer_look_skips_nothing()
    {
        using var node = Visit("DestroyDice");
        LetGoAfter(node, Key.Tab);
        Assert.Equal(0, node.ReturnsToMap);
    }

    private static NodeTest Visit(string reward)
    {
        var node = new NodeTest(
            reward,
            prepare: static () =>
            {
                NodeVisit.AddSentinels("CogAnt", "VaneHare");
                PlayerData.Instance.ModifyGold(600);
            },
            withPad: true
        );
        node.Play(static gestures => gestures.Wait(200));
        return node;
    }

    /// <summary>Cancel is down for a tenth of a second in all, and then nothing is touched for three.</summary>
    private static void LetGoAfter(NodeTest node, Key other)
    {
        var devices = World.Current.Devices;
        devices.Press(Key.Backspace);
        node.Play(static gestures => gestures.Wait(2));
        devices.Press(other);
        node.Play(static gestures => gestures.Wait(2));
        devices.Release(other);
        node.Play(static gestures => gestures.Wait(2));
        devices.Release(Key.Backspace);
        node.Play(static gestures => gestures.Wait(180));
    }
}
