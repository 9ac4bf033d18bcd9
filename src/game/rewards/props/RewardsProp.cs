namespace Ondrel;

/// <summary>Something that stands in a node's scene until the map covers it.</summary>
public class RewardsProp : Component
{
    public const float DelayToStoreObject = .25f;

    public virtual void OnGoToMap() => InvokeAlternatives.Invoke(this, DelayToStoreObject, () => PoolHandler.Instance.StoreObject(Object));

    protected override void Wake() => Object.When(GameStateManager.Instance.MapState.OnGoToMap, OnGoToMap);
}
