/*
 * Draws an event in two steps: a percentage picks a rarity band, then a seeded pick chooses among
 * those events of the band that no modifier mutes. The names of drawn events go into a shared
 * list, Repeated, which later draws consult. GetNodeData and Redraw both go through
 * GetCustomEventSetup, so each call draws anew and adds to that list.
 */
namespace Ondrel;

/// <summary>An event drawn by its rarity, if possible one that the run hasn't drawn yet.</summary>
public sealed class EventLocation : Location
{
    public required EventRarityDatas EventRarityDatas { get; init; }

    private static List<string> Repeated => RepeatedEventsList.Instance.Data.Value;

    private IReadOnlyList<EventRarityData> Bands => EventRarityDatas.EventRarityDataList;

    public override NodeData GetNodeData() => new() { NodeEnum = NodeEnum.EVENT, Event = GetCustomEventSetup(ignoreAmbush: false).Name };

    /// <summary>Draws an event, which counts as met from now on.</summary>
    public CustomEventSetup GetCustomEventSetup(bool ignoreAmbush)
    {
        // Without ambushes the roll starts above the first band: if that covers 10 percent, the
        // lowest roll is 11, which BandOf passes on to the next band.
        var lowest = ignoreAmbush && Bands[0].IsAmbush ? (int)Bands[0].AppearancePercentage + 1 : 1;
        var candidates = Candidates(BandOf(RandomUtilities.RandomIntWithSeed(lowest, 101)));
        var picked = RandomUtilities.RandomIntWithSeed(candidates.Count);
        // Events already met are struck out until a new one turns up. The last one left is taken
        // even if met before, so the list never runs empty here.
        while (AlreadySpawned(candidates, picked) && candidates.Count > 1)
        {
            candidates.RemoveAt(picked);
            picked = RandomUtilities.RandomIntWithSeed(candidates.Count);
        }
        Repeated.Add(candidates[picked].Name);
        return candidates[picked];
    }

    /// <summary>For a node whose own event is of no use to the player.</summary>
    public CustomEventSetup Redraw()
    {
        var setup = GetCustomEventSetup(ignoreAmbush: true);
        RepeatedEventsList.Instance.Redrawn.Value.Add(setup.Name);
        return setup;
    }

    public bool AlreadySpawned(List<CustomEventSetup> customEventSetups, int pickedIndex) =>
        Repeated.Contains(customEventSetups[pickedIndex].Name);

    private int BandOf(int percent)
    {
        // With bands of 10, 60 and 30 percent, a roll of 45 passes the sum 10 and stops at 70, in
        // the second band.
        var sum = 0f;
        for (var band = 0; band < Bands.Count; band++)
        {
            sum += Bands[band].AppearancePercentage;
            if (sum >= percent)
                return band;
        }
        Debug.LogMistake($"The events of {Name} don't add up to 100 percent.");
        return Bands.Count - 1;
    }

    /// <summary>Where the run's modifiers mute a whole band, the next one without ambushes serves.</summary>
    private List<CustomEventSetup> Candidates(int drawn)
    {
        var muted = RunModifiersHandler.Instance.ActiveRunModifiers.SelectMany(static modifier => modifier.EventsToMute);
        // With four bands and band 2 drawn, the order is 2, 3, 0, 1; an ambush band is tried only
        // if it was the one drawn.
        var others = Bands.Skip(drawn + 1).Concat(Bands.Take(drawn)).Where(static band => !band.IsAmbush);
        foreach (var band in others.Prepend(Bands[drawn]))
        {
            List<CustomEventSetup> candidates = [.. band.CustomEventSetups.Where(setup => !muted.Contains(setup))];
            if (candidates.Count > 0)
                return candidates;
            Debug.Log($"All {band.EventRarityEnum} events of {Name} are muted.");
        }
        // With no unmuted event left in these bands, the drawn band serves regardless of the
        // mutes.
        return [.. Bands[drawn].CustomEventSetups];
    }
}
