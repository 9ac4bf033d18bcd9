namespace Ondrel;

/// <summary>Half of what purifies this minion also purifies the source of all corruption.</summary>
public sealed class EldritchConnectionEffect : EnemyEffect
{
    public int DealPurificationToBoss(int amount)
    {
        var boss = Enemies.GetCorruptionSource()?.Corruption;
        if (amount == EffectsValues.INFINITY_PURIFY)
            boss?.Purify(amount, modifier: CorruptionPurifyModifierEnum.ELDRITCHCONNECTIONINFINITY, playSFX: true);
        else
            boss?.Purify((amount + 1) / 2, playSFX: true);
        return amount;
    }
}
