namespace Ondrel;

/// <summary>A held blessing, with the counter that it has when the bar is built.</summary>
public sealed record RuntimeOmenData(OmenData OmenData, int OmenCounter);

/// <summary>The blessings that the player holds in this run, in the order of gaining.</summary>
public sealed class PlayerCurrentOmens
{
    public static PlayerCurrentOmens Instance => World.Current.Get<PlayerCurrentOmens>();

    public List<RuntimeOmenData> RuntimeOmens { get; } = [];

    /// <summary>The icons in the bar.</summary>
    public List<OmenInstance> ActiveOmens { get; } = [];

    public IReadOnlyList<OmenData> DefaultOmens => CurrentCharacter.CharacterOmens.DefaultOmens;

    private static Character CurrentCharacter => PlayerData.Instance.CurrentCharacter;

    public void OnResetToStartRunState()
    {
        RuntimeOmens.Clear();
        ResetBlessingsToStartRunState();
    }

    /// <summary>Only the character's own are known from then on: those of a mod's set have yet to be found.</summary>
    public void ResetBlessingsToStartRunState()
    {
        if (!GameController.Instance.IsDailyRun && FindModSet() is { } set)
        {
            SetOmens(set.Omens);
            return;
        }
        SetOmens(DefaultOmens);
        OmensListsList.Instance.BlessingsDiscovered(DefaultOmens);
    }

    /// <summary>Adds them to those that are held, for the bar to find when it is built.</summary>
    public void SetOmens(IEnumerable<OmenData?> omenList)
    {
        foreach (var omen in omenList.OfType<OmenData>().ToList())
            Add(omen, counter: 0);
    }

    /// <summary>The counter is set at once: a save that comes before the bar must not store that of an earlier run.</summary>
    public void Add(OmenData omenData, int counter)
    {
        omenData.SetCounter(counter);
        RuntimeOmens.Add(new(omenData, counter));
    }

    public List<OmenData> GetOmenDataList() => RuntimeOmens.ConvertAll(static held => held.OmenData);

    public bool PlayerHasBlessing(OmenData omenData) => GetRuntimeOmenIndex(omenData) >= 0;

    public bool PlayerHasAnyOfThisBlessings(IEnumerable<OmenData> omenDatas) => omenDatas.Any(PlayerHasBlessing);

    public bool PlayerHasAllOfTheseBlessings(IReadOnlyCollection<OmenData> omenDatas) =>
        omenDatas.Sum(omen => RuntimeOmens.Count(held => held.OmenData == omen)) == omenDatas.Count;

    public int GetRuntimeOmenIndex(OmenData omenData) => RuntimeOmens.FindIndex(held => held.OmenData == omenData);

    public int GetStarBlessingsAmount() => RuntimeOmens.Count(static held => held.OmenData.OmenTier == OmenTier.Star);

    public int GetBlackHoleBlessingsAmount() => RuntimeOmens.Count(static held => held.OmenData.OmenTier == OmenTier.BlackHole);

    private static BlessingsSetInfo? FindModSet() =>
        CurrentCharacter.CharacterOmens.CustomOmenList.Find(
            SaveSystem.Instance.ModSetBattle(ModSetKind.Blessings, CurrentCharacter.CharacterName).Load()
        );
}
