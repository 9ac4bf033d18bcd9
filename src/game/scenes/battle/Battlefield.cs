/*
 * Builds the battle's backdrop as two separate objects: the table with its canvas and lower menu,
 * and the scenario with the scenery raised inside it. BattleTable sits on the table, is given the
 * other two and is returned. From then on the channels wired here drive it, so the managers must
 * already carry a BattleHandler and a GameStateManager.
 */
namespace Ondrel.Scenes;

/// <summary>The area behind the units, and the table before them.</summary>
public static class Battlefield
{
    /// <summary>Together they leave room between the units' feet and the table for dice, gauges and effects.</summary>
    private const float SceneryRaised = .4f,
        TableLowered = .54f;

    public static BattleTable Add(SceneObject managers)
    {
        var table = new SceneObject("Table");
        table.Add<Canvas>(Layers.Table.ApplyTo);
        table.NewSprite("battle/table", 0, -TableLowered);
        table.Add<LowerMenu>();
        var scenario = new SceneObject("Scenario");
        var scenery = scenario.NewChild("Scenery");
        scenery.Transform.Position = new(0, SceneryRaised, 0);
        var furniture = table.Add<BattleTable>(furniture =>
        {
            furniture.Scenario = scenario;
            furniture.Scenery = scenery.Add<EnviromentInitializer>();
        });
        // Rewards and events share one way of clearing the table, the shop has its own, and the
        // battle's turn counter puts it up.
        table
            .When(MapHandler.Instance.RewardSetup.OnDisableTurnCounterText, furniture.PutAway)
            .When(MapHandler.Instance.EventSetup.OnEventBegun, furniture.PutAway)
            .When(MapHandler.Instance.ShopSetup.OnDisableTurnCounterText, furniture.PutAwayForShop)
            .When(managers.Get<BattleHandler>()!.OnEnableTurnCounterText, furniture.PutUp)
            .When(managers.Get<GameStateManager>()!.MapState.OnGoToMap, furniture.OnGoToMap);
        return furniture;
    }
}
