namespace Ondrel;

/// <summary>An event that turns out to be a battle.</summary>
public sealed class AmbushCustomEventSetup : CustomEventSetup
{
    public required ClearingReward AmbushBattleReward { get; init; }

    /// <summary>The kind of battle that the score counts it as.</summary>
    public NodeEnum NodeEnum { get; init; }

    public override void SetupScene()
    {
        var map = MapHandler.Instance;
        map.SetClearingReward(AmbushBattleReward, goToEndOfBattleState: false);
        map.SetBattleSceneSetupToBattle();
        map.BattleSetup.InstantiateAmbushBattleScene();
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(Name.Contains("Ambush"), "The map gives enemies only to an event with Ambush in its name");
        check.That(Name.Contains("Hard") == (NodeEnum == NodeEnum.BATTLEHARD), "The map knows a hard ambush by the Hard in its name");
    }
}
