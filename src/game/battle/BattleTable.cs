namespace Ondrel;

/// <summary>The table with its bowls and its button. Where nobody fights, it makes room for the area's own ground.</summary>
public sealed class BattleTable : Component
{
    private Routine? returning;

    public EnviromentInitializer Scenery { get; set; } = null!;

    /// <summary>What panels hide while they cover the scene. The scenery lies in it.</summary>
    public SceneObject Scenario { get; set; } = null!;

    public void PutAway() => Show(isThere: false);

    /// <summary>A shop's panel covers only half of the picture, so the scenery stays behind the keepers.</summary>
    public void PutAwayForShop()
    {
        PutAway();
        Scenery.Object.SetParent(null);
    }

    public void PutUp()
    {
        Show(isThere: true);
        Scenery.Object.SetParent(Scenario);
    }

    /// <summary>The table returns once the map has covered the scene.</summary>
    public void OnGoToMap() => returning = this.Invoke(RewardsProp.DelayToStoreObject, PutUp);

    private void Show(bool isThere)
    {
        returning?.Stop();
        Object.IsHidden = !isThere;
        Scenery.Object.GetBelow<Ground>()?.Extend(toFootOfPicture: !isThere);
    }
}
