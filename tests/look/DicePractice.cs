using Tallbrook.Events;

namespace Ondrel.Look;

/// <summary>A battle with a die of every tier in the bag, for whoever works on dice.</summary>
internal static class DicePractice
{
    /// <summary>One more than the hand can hold; six of them are thrown at once.</summary>
    private const int Bag = 9,
        Thrown = 6;

    public static void Build()
    {
        Gauntlet.Build();
        new SceneObject("Dealer").Add<Dealer>();
    }

    private sealed class Dealer : Component
    {
        protected override void Start()
        {
            var map = MapHandler.Instance;
            map.Map.MapLevels[map.BattleIndexes[0]].NodeDatas[0].BattlePackage = "SandyCove";
            Object.When(GameStateManager.Instance.InitializeBattleState.OnStateChangeVoid, Deal);
        }

        private void Deal()
        {
            var all = World.Assets.All<PlayerDice>();
            PlayerDice[] dice = [.. all.DistinctBy(static die => die.DiceTier).Union(all).Take(Bag)];
            PlayerDiceHolder.Instance.DrawPool.SetInventoryItems([.. dice.Select(static die => new InventoryItem(die, 1))]);
            GameStateManager.Instance.DrawDiceState.OverrideDiceDraw(dice.Take(Thrown));
        }
    }
}
