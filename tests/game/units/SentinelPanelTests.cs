/*
 * Covers the panel in which sentinels are bought, upgraded, replaced or only looked at. Most tests
 * start from BetweenBattles, which puts a wren on the left and a turtle on the right and goes to
 * the reward state. They then raise a companion channel, pick cards with Choose, and compare
 * Owned, which gives name and level in order of place. AssertEndsOnce wraps the rewards and counts
 * how often the state at the end of a battle changes. One test stays inside a battle to compare
 * the cards with the living sentinels.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Sentinels that join, leave and rise between battles.</summary>
public sealed class SentinelPanelTests
{
    private static CompanionChannels Channels => CompanionChannels.Current;

    private static CompanionPreviewPanel Preview => CompanionPreviewPanel.Instance;

    /// <summary>
    /// An entry reads like "DartWren 0", so one comparison covers name, level and place.
    /// </summary>
    private static IEnumerable<string> Owned =>
        CurrentCompanions.Instance.RuntimeCompanions.Select(static owned => $"{owned.CompanionData.Name} {owned.CompanionLevel}");

    [Fact]
    public void ASentinelIsPaidForOnlyOnceAnotherHasMadeRoom()
    {
        using var scene = BetweenBattles(0, 0);
        var paid = 0;
        var shopShown = 0;
        Channels.OnShowShopPanel.EventListeners += _ => shopShown++;
        Buy();
        scene.Play(CompanionPreviewBot.GoBack);
        // Going back returns to the shop and takes no payment.
        Assert.Equal((0, 1), (paid, shopShown));
        Assert.Equal(["DartWren 0", "BastionTurtle 0"], Owned);

        Buy();
        Choose(scene, 0);
        scene.Until(() => shopShown == 2);
        Assert.Equal(1, paid);
        // Card 0 was the wren, so the beetle takes the left place and the turtle keeps the right
        // one.
        Assert.Equal(["TinBeetle 0", "BastionTurtle 0"], Owned);
        Assert.Equal(scene.Sentinels, CurrentCompanions.Instance.ActiveCompanions);
        var beetle = scene.Sentinels[0];
        // A newcomer has to be complete at once: its starting effect is active and its skeleton
        // stands where the unit does.
        Assert.Equal(1, scene.Amount(beetle, "AutoTurretEffect"));
        Assert.Equal(beetle.Transform.Position, beetle.Sentinel.CompanionSpriteControl.SkeletonTransform!.Position);

        void Buy()
        {
            // The payment is handed over before the purchase is announced. It is a callback, so
            // the moment at which the count goes up shows when the shop was really paid.
            Channels.OnSetBuyingSentinel.Raise(() => paid++);
            Channels.OnCompanionBought.Raise(new(CompanionsListsList.Instance.GetCompanionData("TinBeetle")!, 0));
        }
    }

    /// <summary>
    /// In the first row both upgrades go to the left one: 0, 1, 2. In the second, three are offered
    /// but two picks bring both from 3 to 4, where nobody can rise any more, so the third is not
    /// asked for.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 2, 2, 2, 0)]
    [InlineData(3, 3, 3, 2, 4, 4)]
    public void ChosenUpgradesAskForAsLongAsSomebodyCanRiseAndEndTheRewardOnce(
        int left,
        int right,
        int amount,
        int asked,
        int leftAfter,
        int rightAfter
    )
    {
        using var scene = BetweenBattles(left, right);
        AssertEndsOnce(scene, () =>
        {
            Channels.OnChooseCompanionUpgrade.Raise(amount);
            for (var i = 0; i < asked; i++)
                Choose(scene, 0);
            // After the last possible pick the panel has to close by itself.
            Assert.False(Preview.IsOpened);
        });
        Assert.Equal([$"DartWren {leftAfter}", $"BastionTurtle {rightAfter}"], Owned);
    }

    /// <summary>
    /// Level 4 is the top: with two upgrades 3 becomes 4 and not 5. When both are there already
    /// nothing rises, and the reward still has to end.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 2, 4)]
    [InlineData(4, 4, 4, 4)]
    public void AnUpgradeOfAllEndsTheRewardOnce(int left, int right, int leftAfter, int rightAfter)
    {
        using var scene = BetweenBattles(left, right);
        AssertEndsOnce(scene, static () => Channels.OnGainAllCompanionUpgradeReward.Raise(2));
        Assert.Equal([$"DartWren {leftAfter}", $"BastionTurtle {rightAfter}"], Owned);
    }

    [Theory]
    [InlineData(CompanionPreviewType.PREVIEW, false, false)]
    [InlineData(CompanionPreviewType.CHANGESENTINEL, false, false)]
    [InlineData(CompanionPreviewType.MAXUPGRADE, true, true)]
    public void EscapeLeavesThePanelWhereItHasAWayBackAndPausesWhereItHasNone(CompanionPreviewType type, bool staysOpen, bool isPaused)
    {
        using var scene = BetweenBattles(0, 0);
        Preview.Initialize(type);
        // The panel gets 30 steps to open before the key is tapped, and as many to react.
        scene.Play(static gestures =>
        {
            gestures.Wait(30);
            gestures.Tap(Key.Escape);
            gestures.Wait(30);
        });
        Assert.Equal((staysOpen, isPaused), (Preview.IsOpened, InputManager.Instance.IsPaused));
    }

    [Fact]
    public void LookingAtTheSentinelsSelectsNothing()
    {
        using var scene = BetweenBattles(0, 0);
        Channels.OnInitializeCompanionPreviewPanel.Raise();
        Choose(scene, 0);
        Assert.True(Preview.IsOpened);
        Assert.False(Preview.CompanionRewardInstances.First().Object.Get<RewardButton>()!.Selected);
        scene.Play(CompanionPreviewBot.GoBack);
        Assert.False(Preview.IsOpened);
    }

    /// <summary>Also one that is broken, and after a look at another level.</summary>
    [Fact]
    public void DuringABattleTheCardsShowWhatTheSentinelsCanStillTake()
    {
        using var battle = Arena.With("Vevuvu").WithSentinel("DartWren").WithSentinel("BastionTurtle").AgainstDummy();
        // 99 is far more than the wren can take and breaks it, while 3 leaves the turtle standing
        // with a part of its bar.
        battle.Do(() => battle.Sentinels[0].Sentinel.CompanionCorruptionStats.Corrupt(99));
        battle.Do(() => battle.Sentinels[1].Sentinel.CompanionCorruptionStats.Corrupt(3));
        Channels.OnInitializeCompanionPreviewPanel.Raise();
        var cards = Preview.CompanionRewardInstances.ToArray();
        cards[1].NextLevelPreview();
        // The back reference asks for the same number twice: another level is previewed with a
        // full bar. Going back has to bring the current one again.
        Assert.Matches(@"^(\d+) / \1$", Gauge(cards[1].CompanionInitializer));
        cards[1].PreviousLevelPreview();
        var left = battle.Sentinels.Select(static unit => Gauge(unit.Sentinel)).ToArray();
        Assert.StartsWith("0 ", left[0]);
        Assert.Equal(left, cards.Select(static card => Gauge(card.CompanionInitializer)));

        static string Gauge(CompanionInitializer sentinel) =>
            sentinel.CompanionCorruptionStats.CompanionCorruptionGauge.CorruptionAmountText.Text;
    }

    private static Arena BetweenBattles(int leftLevel, int rightLevel) =>
        Arena
            .With("Vevuvu")
            .WithSentinel("DartWren", leftLevel)
            .WithSentinel("BastionTurtle", rightLevel)
            .Do(static () => { })
            .Play(static _ => GameStateManager.Instance.SetPlayerRewardStateState());

    /// <summary>
    /// The card is looked up when the gesture runs, so a second pick sees the cards as the first
    /// has left them.
    /// </summary>
    private static void Choose(Arena scene, int card) =>
        scene.Play(gestures => CompanionPreviewBot.Choose(gestures, Preview.CompanionRewardInstances.ElementAt(card)));

    private static void AssertEndsOnce(Arena scene, Action giveReward)
    {
        var ends = 0;
        // Listens before the reward is given, since a reward that changes nothing may end at once.
        GameStateManager.Instance.EndOfBattleState.OnStateChangeVoid.EventListeners += _ => ends++;
        giveReward();
        scene.Until(() => ends > 0);
        Assert.DoesNotContain(scene.Sentinels, static unit => unit.Sentinel.IsUpgrading);
        // The first end stops the wait above. Another 60 steps give a second one the time to show
        // itself.
        scene.Play(static gestures => gestures.Wait(60));
        Assert.Equal(1, ends);
    }
}
