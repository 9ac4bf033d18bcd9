namespace Ondrel;

/// <summary>The chance, in percent, that a blow of its owner is worth a multiple.</summary>
public sealed class CorruptedCriticalEffect : EnemyEffect
{
    [Range(1)]
    public int CriticalMultiplierAmount { get; init; } = 2;

    /// <summary>An oracle's text speaks of the oracle; menus and bosses need one that fits anybody.</summary>
    public override string GetLocalizedDescription() =>
        GameScenesUtils.IsMainMenu() || MapHandler.Instance.BossBattle
            ? Texts.GetLocalizedString("CorruptedCriticalOndrel_D")
            : base.GetLocalizedDescription();

    public int GetCorruptionAmount(int chanceAmount, int corruptionAmount, UnitEffects unitEffects)
    {
        var owner = unitEffects.Object;
        if (owner.Corruption.IsDefeated())
            return 0;
        if (!RandomUtilities.RandomChance(chanceAmount))
            return corruptionAmount;
        PopUp(owner);
        ShowActivation(owner);
        return GetCriticalCorruption(corruptionAmount);
    }

    public int GetCriticalCorruption(int amount) => amount * CriticalMultiplierAmount;

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(InText(amount), CriticalMultiplierAmount);
}
