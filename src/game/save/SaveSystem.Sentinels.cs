/*
 * Turns the sentinels of a run into plain records of names and numbers, and back. Saving first
 * reads the last saved list, so that sentinels the game lacks now are carried on from save to
 * save; loading leaves out those that can't be restored. SaveRunData removes the key before a new
 * run is saved, so nothing is carried over from the run before. Discovered sentinels are kept as a
 * separate list of names.
 */
namespace Ondrel;

public sealed class RuntimeCompanionSaveList
{
    /// <summary>
    /// Empty by default, so a missing key gives the merge nothing to carry on.
    /// </summary>
    public List<RuntimeCompanionSave> RuntimeCompanions { get; init; } = [];
}

/// <summary>
/// The effect is looked up by name on restoring. An ordinary amount of 5,000 comes back as 999,
/// while the endless amount is recognised before the limit is applied and stays as it is.
/// </summary>
public sealed record StartingEffectSave(string EffectName, int EffectAmount)
{
    /// <summary>Nothing for an effect that no longer exists. Some are endless, and no other has such a number.</summary>
    public StartingEffect? Restore() =>
        EffectsList.Instance.GetEffect(EffectName) is not { } effect ? null
        : EffectAmount == EffectsValues.INFINITY ? new(effect, EffectAmount)
        : new(effect, Math.Clamp(EffectAmount, EffectsValues.NO_VALUE, SaveSystem.MostRepeated));
}

/// <summary>The sentinels of the run, and those that the player has ever seen.</summary>
public sealed partial class SaveSystem
{
    private const string CompanionsKey = "CompanionsSave",
        DiscoveredSentinelsKey = "DiscoveredSentinelsSave";

    /// <summary>
    /// Sets the key without making a write due; callers such as SaveRunData do that with
    /// StoreCachedFile.
    /// </summary>
    public void SaveCompanion() => SaveKey(CompanionsKey, GetRuntimeCompanionSaveList());

    /// <summary>Whoever has joined while a sentinel was missing has taken its place.</summary>
    public RuntimeCompanionSaveList GetRuntimeCompanionSaveList() =>
        new()
        {
            RuntimeCompanions = WithMissing(
                LoadKey(CompanionsKey, new RuntimeCompanionSaveList()).RuntimeCompanions,
                CurrentCompanions.Instance.RuntimeCompanions.ConvertAll(static companion => new RuntimeCompanionSave
                {
                    CompanionDataName = companion.CompanionData.Name,
                    CompanionLevel = companion.CompanionLevel,
                    CurrentCorruption = companion.CurrentCorruption,
                    StartingEffectSaves = companion.StartingEffectsAdded.ConvertAll(static added => new StartingEffectSave(
                        added.Effect!.Name,
                        added.EffectAmount
                    )),
                }),
                static save => CompanionsListsList.Instance.GetCompanionData(save.CompanionDataName) is null,
                CurrentCompanions.MaxCompanions
            ),
        };

    public void LoadCompanion()
    {
        var current = CurrentCompanions.Instance;
        // The team is rebuilt in saved order, from a key that LoadRunData has checked. A sentinel
        // skipped here is still in the save, where the next SaveCompanion finds it and keeps it if
        // the team has room.
        current.RuntimeCompanions.Clear();
        foreach (var save in LoadKey<RuntimeCompanionSaveList>(CompanionsKey).RuntimeCompanions)
            if (save.Restore() is { } companion)
                current.AddCompanion(companion);
    }

    /// <summary>
    /// A save without this key gives an empty list, and the names are taken without checking that
    /// the game still has them.
    /// </summary>
    public void LoadDiscoveredSentinels() =>
        CompanionsListsList.Instance.DiscoveredSentinels = LoadKey<List<string>>(DiscoveredSentinelsKey, []);

    public void SaveDiscoveredSentinels(bool saveAndStoreCache) =>
        SaveKey(DiscoveredSentinelsKey, CompanionsListsList.Instance.DiscoveredSentinels, saveAndStoreCache);
}
