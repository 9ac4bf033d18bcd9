namespace Ondrel;

/// <summary>Gives a thing that is grabbed or thrown away its trail, and takes it back.</summary>
public sealed class ActionInstanceTrailHandler : Component
{
    private DiceTrailDragging? diceTrailDragging;

    public ActionInstanceOutlineHandler ActionInstanceOutlineHandler { get; set; } = null!;

    /// <summary>What draws the trail.</summary>
    public Transform Trailed { get; set; } = null!;

    public void SpawnTrail()
    {
        StoreTrail();
        var template = ActionInstanceOutlineHandler.MustUse ? DiceTrailDragging.MustUseTemplate : DiceTrailDragging.Template;
        diceTrailDragging = PoolHandler.Instance.GetObject(template).Get<DiceTrailDragging>()!;
        diceTrailDragging.Initialize(Trailed);
        diceTrailDragging.SetActiveTrail(on: false);
    }

    public void OnGoBackToOriginalPositionAnimation()
    {
        if (diceTrailDragging is null)
            SpawnTrail();
        diceTrailDragging!.SetActiveGlow(false);
        diceTrailDragging.StopFollowingMouseParticlesEmissionRate();
    }

    /// <summary>Only what flies away draws a line: behind something carried it would cover the target.</summary>
    public void OnDisposeAction()
    {
        diceTrailDragging?.StopFollowingMouseParticlesEmissionRate();
        diceTrailDragging?.SetActiveTrail(on: true);
    }

    /// <summary>For a die that is thrown away without ever having been carried.</summary>
    public void TryDiscardDiceFromTraySetTrailEmissionRate()
    {
        if (diceTrailDragging is not null)
            return;
        SpawnTrail();
        OnDisposeAction();
    }

    /// <summary>Glow and line end at once.</summary>
    public void KillTrail()
    {
        SetActiveGlow(value: false);
        diceTrailDragging?.SetActiveTrail(on: false);
        StoreTrail();
    }

    public void SetActiveGlow(bool value) => diceTrailDragging?.SetActiveGlow(value);

    public void StoreTrail()
    {
        diceTrailDragging?.StoreParticles();
        diceTrailDragging = null;
    }
}
