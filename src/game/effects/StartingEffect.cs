namespace Ondrel;

/// <summary>An effect that a unit begins its battles with.</summary>
public sealed class StartingEffect
{
    public StartingEffect() { }

    public StartingEffect(Effect? effect, int effectAmount)
    {
        Effect = effect;
        EffectAmount = effectAmount;
    }

    public StartingEffect(StartingEffect from)
        : this(from.Effect, from.EffectAmount) { }

    public Effect? Effect { get; init; }

    [Stored]
    public int EffectAmount { get; private set; }

    public void ModifyEffectAmount(int amount) => EffectAmount = amount;

    public void IncreaseEffectAmount(int amount) => EffectAmount = Math.Min(EffectAmount + amount, EffectsValues.INFINITY);
}

/// <summary>The starting effects of one step of difficulty.</summary>
public sealed class StartingEffectsList
{
    public IReadOnlyList<StartingEffect> StartingEffects { get; init; } = [];
}
