namespace Ondrel;

/// <summary>Keeps a visual effect on a die until that leaves the table.</summary>
public sealed class ParticleFollower : Component
{
    private DiceInstance? diceInstance;

    public void Initialize(DiceInstance die) => diceInstance = die;

    protected override void OnDeactivated() => diceInstance = null;

    protected override void LateStep()
    {
        if (diceInstance is not { } die)
            return;
        if (die.Discarding || !die.Object.IsActive)
            PoolHandler.Instance.StoreObject(Object);
        else
            Transform.Position = die.Transform.Position;
    }
}
