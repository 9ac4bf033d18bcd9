namespace Ondrel;

/// <summary>What the player has seen in all runs, as the compendium shows it.</summary>
public sealed partial class SaveSystem
{
    private const string DiscoveredDiceKey = "DiscoveredDiceSave";

    /// <summary>Names that dice no longer have are replaced, in the file as well.</summary>
    public void LoadDiscoveredDice()
    {
        var names = LoadKey<List<string>>(DiscoveredDiceKey, []);
        var hasChanged = DicesList.CheckDiscoveredDiceWithDiceNameTransformed(names);
        DicesRewardsListsList.Instance.DiscoveredDice = names;
        if (hasChanged)
            SaveDiscoveredDice(saveAndStoreCache: true);
    }

    public void SaveDiscoveredDice(bool saveAndStoreCache) =>
        SaveKey(DiscoveredDiceKey, DicesRewardsListsList.Instance.DiscoveredDice, saveAndStoreCache);
}
