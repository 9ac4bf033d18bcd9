namespace Ondrel;

/// <summary>Something that stands in a node's scene until the map covers it.</summary>
public class RewardsProp : Component
{
    public const float DelayToStoreObject = .25f;

    /// <summary>Panels that hide the scenery hide the prop with it.</summary>
    protected virtual bool IsPartOfScenery => true;

    public virtual void OnGoToMap() => this.Invoke(DelayToStoreObject, () => PoolHandler.Instance.StoreObject(Object));

    protected override void Wake()
    {
        if (IsPartOfScenery)
            MenuManagerCanvasGroup.InstanceOrNull?.RewardsObjects.Add(Object);
        Object.When(GameStateManager.Instance.MapState.OnGoToMap, OnGoToMap);
    }
}
