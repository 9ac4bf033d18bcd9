namespace Ondrel;

/// <summary>Keeps the choices of the drop-down on its object in the player's language.</summary>
public sealed class DropdownLocalizer : Component
{
    /// <summary>The key of each choice.</summary>
    public IReadOnlyList<string> DropdownOptions { get; set; } = [];

    /// <summary>For whoever sets a choice before the drop-down is first seen.</summary>
    public void Initialize() => Object.Get<DropDown>()!.SetOptions(DropdownOptions.Select(LocalizationManager.Instance.GetLocalizedString));

    protected override void OnActivated()
    {
        LocalizationManager.Instance.OnLanguageChanged += Initialize;
        Initialize();
    }

    protected override void OnDeactivated() => LocalizationManager.InstanceOrNull?.OnLanguageChanged -= Initialize;
}
