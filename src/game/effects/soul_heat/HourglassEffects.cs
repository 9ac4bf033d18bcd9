namespace Ondrel;

/// <summary>So many dice come back for certain.</summary>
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
