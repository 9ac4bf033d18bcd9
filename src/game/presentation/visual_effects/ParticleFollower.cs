namespace Ondrel;

/// <summary>Keeps a visual effect on a die until that leaves the table.</summary>
public sealed class ParticleFollower : Component
{
    private DiceInstance? diceInstance;
    private Canvas? followed;
    private (Canvas Canvas, SortingLayer? Layer, int Order)[] layers = [];

    public void Initialize(DiceInstance die)
    {
        diceInstance = die;
        followed = die.Object.Get<Canvas>();
        if (layers.Length == 0)
            layers = [.. Object.AllBelow<Canvas>(withInactive: true).Select(static canvas => (canvas, canvas.SortingLayer, canvas.Order))];
    }

    protected override void OnDeactivated()
    {
        diceInstance = null;
        followed = null;
        Draw();
    }

    protected override void LateStep()
    {
        if (diceInstance is not { } die)
            return;
        if (die.Discarding || !die.Object.IsActive)
        {
            PoolHandler.Instance.StoreObject(Object);
            return;
        }
        Transform.Position = die.Transform.Position;
        Draw();
    }

    /// <summary>Round a die that is held up above a panel, the effect is seen there too.</summary>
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
