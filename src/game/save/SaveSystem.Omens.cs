/*
 * Blessings are stored by name and counter, and looked up again in OmensListsList on load. Saving
 * merges the blessings now held with those of the last save that the game lacks, so it reads its
 * own key before overwriting it. SaveRunData therefore removes that key first, or a new run would
 * inherit them. The names of discovered blessings have a separate key.
 */
namespace Ondrel;

/// <summary>The blessings of the run, and those that the player has ever seen.</summary>
public sealed partial class SaveSystem
{
    private const string OmensKey = "OmensSave",
        DiscoveredBlessingsKey = "DiscoveredBlessingsSave";

    public void SaveOmen() => SaveKey(OmensKey, new RuntimeOmenDataSaves { RuntimeOmenDataSaveList = GetOmenSaves() });

    /// <summary>
    /// With A, X, B saved and X unknown to the game, holding A, B, C gives A, X, B, C.
    /// </summary>
    public List<RuntimeOmenDataSave> GetOmenSaves() =>
        WithMissing(
            LoadKey(OmensKey, new RuntimeOmenDataSaves()).RuntimeOmenDataSaveList,
            PlayerCurrentOmens
                .Instance.GetOmenDataList()
                .ConvertAll(static omen => new RuntimeOmenDataSave { OmenDataName = omen.Name, OmenCounter = omen.Counter }),
            static save => OmensListsList.Instance.GetOmenData(save.OmenDataName) is null
        );

    /// <summary>Blessings that the game lacks are left out.</summary>
    public void LoadOmen()
    {
        var held = PlayerCurrentOmens.Instance;
        // Loading replaces what is held. The key must exist, which LoadRunData checks beforehand.
        held.RuntimeOmens.Clear();
        foreach (var save in LoadKey<RuntimeOmenDataSaves>(OmensKey).RuntimeOmenDataSaveList)
            if (OmensListsList.Instance.GetOmenData(save.OmenDataName) is { } omen)
                held.Add(omen, save.OmenCounter);
    }

    public void LoadDiscoveredBlessings() =>
        OmensListsList.Instance.DiscoveredBlessings = LoadKey<List<string>>(DiscoveredBlessingsKey, []);

    public void SaveDiscoveredBlessings(bool saveAndStoreCache) =>
        SaveKey(DiscoveredBlessingsKey, OmensListsList.Instance.DiscoveredBlessings, saveAndStoreCache);
}

public sealed class RuntimeOmenDataSaves
{
    public List<RuntimeOmenDataSave> RuntimeOmenDataSaveList { get; init; } = [];
}

public sealed class RuntimeOmenDataSave
{
    public string OmenDataName { get; init; } = "";

    [Range(0, SaveSystem.MostRepeated)]
    public int OmenCounter { get; init; }
}
