namespace Ondrel;

/// <summary>The sentinels share the player's luck with criticals, and better it.</summary>
public sealed class HiveModuleOmenData : OmenData
{
    public int AdditionalCriticalChance { get; init; }

    public int AdditionalCriticalMultiplier { get; init; }

    private static ZaroveOmensHandler Hub => ZaroveOmensHandler.Instance;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Occupy(static isHeld => Hub.HiveModuleOmenActive = isHeld, value: true);
        Occupy<Func<int>>(static chance => Hub.HiveModuleOmenChanceAction = chance, () => AdditionalCriticalChance);
        Occupy<Func<int>>(
            static multiplier => Hub.HiveModuleOmenCriticalMultiplierAction = multiplier,
            () =>
            {
                PopUp();
                return AdditionalCriticalMultiplier;
            }
        );
    }

    public override string OmenConvertedDescription() =>
        SmartText.Format(GetBaseDescription(), AdditionalCriticalChance, AdditionalCriticalMultiplier);
}
