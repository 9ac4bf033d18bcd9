namespace Ondrel;

/// <summary>
/// A mod in the list, with what can be done with it. As a whole, an <see cref="OptionRow"/> lets keys and pads come to it.
/// </summary>
public sealed class ModContent : Component
{
    private const int LongestTitle = 80;

    private ModCanvas canvas = null!;
    private bool isPublished;

    public Label TitleText { get; set; } = null!;

    /// <summary>Stands in place of the title in the row of all mods.</summary>
    public Label AllModsText { get; set; } = null!;

    public Toggle ToggleOnOff { get; set; } = null!;

    public Button PublishButton { get; set; } = null!;

    public Button UpdateButton { get; set; } = null!;

    public Button OpenFolderButton { get; set; } = null!;

    public string ModFolderPath { get; private set; } = "";

    /// <summary>One of the player's own.</summary>
    public bool IsModProject { get; private set; }

    /// <summary>By which it is switched off: a project goes by the name of its folder.</summary>
    public string Id { get; private set; } = "";

    /// <summary>From the left.</summary>
    public IReadOnlyList<Control> Options =>
        [.. ((Control[])[ToggleOnOff, OpenFolderButton, PublishButton, UpdateButton]).Where(static option => option.IsActive)];

    public void Populate(ModCanvas canvas, WorkshopBase.ModFolderInfo mod, bool isModProject)
    {
        this.canvas = canvas;
        ModFolderPath = mod.FolderPath;
        IsModProject = isModProject;
        isPublished = mod.ModInfo.IsPublished;
        Id = isModProject ? Path.GetFileName(mod.FolderPath) : mod.ModInfo.PublishedId!;
        AllModsText.Object.SetActive(Id == ModLoaderMod.Id);
        TitleText.Object.SetActive(Id != ModLoaderMod.Id);
        TitleText.Text = (string.IsNullOrWhiteSpace(mod.ModInfo.Title) ? Id : mod.ModInfo.Title).InOneLine(LongestTitle);
    }

    /// <summary>
    /// The folder can always be opened. Only the player's own mods can be shared, and only where there is somebody to share them.
    /// </summary>
    public void ShowOptions(bool canSwitch)
    {
        var canShare = canSwitch && IsModProject && canvas.CurrentWorkshop.CanShare;
        ToggleOnOff.Object.SetActive(canSwitch);
        PublishButton.Object.SetActive(canShare && !isPublished);
        UpdateButton.Object.SetActive(canShare && isPublished);
    }

    public void SetToggleOnOff(bool value) => ToggleOnOff.SetValueWithoutNotify(value);

    protected override void Wake()
    {
        ToggleOnOff.OnValueChanged.Add(_ => canvas.OnEnableDisableMod(this));
        PublishButton.OnClick.Add(() => canvas.OnPublishMod(this));
        UpdateButton.OnClick.Add(() => canvas.OnUpdateMod(this));
        OpenFolderButton.OnClick.Add(() => canvas.OnOpenModFolder(this));
    }
}
