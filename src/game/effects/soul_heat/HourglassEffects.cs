namespace Ondrel;

/// <summary>So many of the player's next dice are thrown again for certain, where the sands of time might fail.</summary>
public sealed class HourglassMasteryEffect : Effect
{
    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        PlayerEffectsList.Instance.SandsOfTimeEffect.PrecisionActionPlayed = false;
}

/// <summary>The enemies miss their next turn.</summary>
public sealed class HourglassMirageEffect : Effect
{
    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        TurnManager.Instance.JumpNextTurn();
        return 0;
    }
}
