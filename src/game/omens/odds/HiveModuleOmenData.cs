/*
 * Works through three subscriptions to the hub: the blessing itself as the mark that it is active,
 * a flat extra chance, and a function that raises the multiplier.
 */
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
        Subscribe(Hub.HiveModuleOmenActive, this);
        Subscribe(Hub.HiveModuleOmenChanceAction, AdditionalCriticalChance);
        // This hook is called when a sentinel's critical happens, so the popup belongs here. A
        // multiplier of 2 with an addition of 1 leaves as 3.
        Subscribe(Hub.HiveModuleOmenCriticalMultiplierAction, multiplier =>
        {
            PopUp();
            return multiplier + AdditionalCriticalMultiplier;
        });
    }

    public override string OmenConvertedDescription() =>
        SmartText.Format(GetBaseDescription(), AdditionalCriticalChance, AdditionalCriticalMultiplier);
}
