namespace Ondrel;

/// <summary>Keeps a visual effect on something that moves over the table, until that leaves it.</summary>
public sealed class ParticleFollower : Component
{
    private SceneObject? thing;
    private Func<bool> isLeaving = null!;
    private Canvas? followed;
    private (Canvas Canvas, SortingLayer? Layer, int Order)[] layers = [];

    public void Initialize(SceneObject thing, Func<bool> isLeaving)
    {
        this.thing = thing;
        this.isLeaving = isLeaving;
        followed = thing.Get<Canvas>();
        if (layers.Length == 0)
            layers = [.. Object.AllBelow<Canvas>(withInactive: true).Select(static canvas => (canvas, canvas.SortingLayer, canvas.Order))];
    }

    protected override void OnDeactivated()
    {
        thing = null;
        followed = null;
        Draw();
    }

    protected override void LateStep()
    {
        if (thing is null)
            return;
        if (isLeaving() || !thing.IsActive)
        {
            PoolHandler.Instance.StoreObject(Object);
            return;
        }
        Transform.Position = thing.Transform.Position;
        Draw();
    }

    /// <summary>Round what is held up above a panel, the effect is seen there too.</summary>
    private void Draw()
    {
        var above = followed is { SortingLayer: > SortingLayer.Table } ? followed : null;
        foreach (var (canvas, layer, order) in layers)
        {
            canvas.SortingLayer = above?.SortingLayer ?? layer;
            canvas.Order = above is null ? order : above.Order + Math.Sign(order);
        }
    }
}
