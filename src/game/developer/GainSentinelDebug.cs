namespace Ondrel;

/// <summary>Gives the player any sentinel, at any level.</summary>
public sealed class GainSentinelDebug : Component
{
    private int companionLevel;

    public DropDown Dropdown { get; set; } = null!;

    /// <summary>On which the sentinel is given to the player.</summary>
    public RuntimeCompanionEvent OnRuntimeCompanionRewardChosen { get; } = new();

    private static CompanionsListsList Lists => CompanionsListsList.Instance;

    public void SentinelLevelDropdownValueChanged(int value) => companionLevel = value;

    /// <summary>The first option is only the name of the list.</summary>
    public void SentinelDropdownValueChanged(int value)
    {
        if (value == 0)
            return;
        var sentinel = Lists.GetCompanionData(Dropdown.Options[value])!;
        OnRuntimeCompanionRewardChosen.Raise(new(sentinel, companionLevel));
        // So that the same one can be chosen again.
        Dropdown.SetValueWithoutNotify(0);
    }

    protected override void Start()
    {
        Character[] owners = [CharactersList.Instance.GetCharacter(Character.Any)!, PlayerData.Instance.CurrentCharacter];
        var sentinels = owners.SelectMany(static owner => Lists.GetCompanionsList(owner)?.Companions ?? []);
        Dropdown.SetOptions(["Sentinels", .. sentinels.Select(static sentinel => sentinel.Name)]);
        Dropdown.OnValueChanged.Add(SentinelDropdownValueChanged);
    }
}
