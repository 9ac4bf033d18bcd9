namespace Ondrel;

/// <summary>
/// The list of the player's mods, where they are switched on and off and new ones are begun. It counts from the next start on.
/// </summary>
public sealed partial class ModCanvas : PlatformSpecificUtility
{
    private readonly List<ModContent> contents = [];

    private enum FilterInfo
    {
        All,
        ModsInstalled,
        ModProjects,
    }

    /// <summary>Few players ever come here, so the screen is filled when it is first opened.</summary>
    public Action<ModCanvas> Build { get; set; } = static _ => { };

    public Template ModContentTemplate { get; set; } = null!;

    /// <summary>Has the mods below each other.</summary>
    public ScrollView ScrollView { get; set; } = null!;

    public DropDown DropdownFilter { get; set; } = null!;

    public SceneObject InstallModLoaderPanel { get; set; } = null!;

    /// <summary>What being on or off means for all mods.</summary>
    public LocalizedLabel WarningText { get; set; } = null!;

    /// <summary>Seen once something is switched: it would be a riddle why nothing changes in the game.</summary>
    public SceneObject ChangesNote { get; set; } = null!;

    public VoidEvent OnEnterApplyChangesPanelEvent { get; } = new();

    public VoidEvent OnEnterCompleteModInstallationPanelEvent { get; } = new();

    public VoidEvent OnEnterWarningPanelManifestEvent { get; } = new();

    public VoidEvent OnEnterWarningPanelModFoldersEvent { get; } = new();

    /// <summary>From the top: what stands for all mods, the player's own, and those from others.</summary>
    public IReadOnlyList<ModContent> Contents => contents;

    private FilterInfo Filter => (FilterInfo)DropdownFilter.Value;

    /// <summary>All mods are off, or will be from the next start on.</summary>
    private bool IsModLoaderDisabled => ModLoader.IsDisabledMod(ModLoaderMod.Id, verifyToggleOnOff: true);

    /// <param name="replaces">Makes room for the list, and comes back after it.</param>
    public void OnEnterModCanvas(Screen replaces)
    {
        if (DropdownFilter is null)
        {
            Build(this);
            Populate();
        }
        ScrollView.Position = 1;
        replaces.GoTo(Screen);
    }

    public void OnExitModCanvas() => Screen.Close();

    public void OnEnableDisableMod(ModContent mod)
    {
        if (CurrentWorkshop.GetManifest(mod.ModFolderPath) is null)
        {
            mod.SetToggleOnOff(false);
            ShowWarningPanelManifest();
            return;
        }
        ModLoader.EnableDisableMod(mod.ModFolderPath);
        VerifyModContents();
    }

    public void OnPublishMod(ModContent mod) => CurrentWorkshop.CreateItem(mod.ModFolderPath);

    public void OnUpdateMod(ModContent mod)
    {
        CurrentWorkshop.UpdateMod(mod.ModFolderPath);
        DropdownFilterGoToAll();
        Populate();
    }

    /// <summary>A mod from others is shown where they offer it, if they do.</summary>
    public void OnOpenModFolder(ModContent mod)
    {
        var id = CurrentWorkshop.GetPublishedIdByLocalPath(mod.ModFolderPath);
        if (!Directory.Exists(mod.ModFolderPath))
            ShowWarningPanelModFolders();
        else if (Path.GetFileName(mod.ModFolderPath) == id)
            CurrentWorkshop.OpenMod(id);
        else
            CurrentWorkshop.OpenModLocalFolder(mod.ModFolderPath);
    }

    public void OnHowToMod() => CurrentWorkshop.OpenHowToMod();

    public void OnOpenModBrowser() => CurrentWorkshop.OpenModBrowser();

    /// <summary>Looks at the folders again. What was switched and not applied is forgotten.</summary>
    public void OnRefreshMods()
    {
        if (!IsModLoaderInstalled)
            return;
        ModLoader.Reset();
        Populate();
        GoToMod(0);
    }

    /// <summary>The newest project stands below what stands for all mods.</summary>
    public void OnCreateNewMod()
    {
        if (!IsModLoaderInstalled)
            return;
        World.Storage.TryWrite(CurrentWorkshop.CreateNewLocalModFolder);
        DropdownFilterGoToAll();
        Populate();
        GoToMod(1);
    }

    public void OnInstallOndrelModLoader()
    {
        World.Storage.TryWrite(CurrentWorkshop.InstallModLoader);
        IsModLoaderInstalled = CurrentWorkshop.IsModLoaderInstalled();
        if (!IsModLoaderInstalled)
            return;
        Populate();
        OnEnterCompleteModInstallationPanelEvent.Raise();
    }

    public void OnApplyChanges() => OnEnterApplyChangesPanelEvent.Raise();

    public void ShowWarningPanelManifest() => OnEnterWarningPanelManifestEvent.Raise();

    public void ShowWarningPanelModFolders() => OnEnterWarningPanelModFoldersEvent.Raise();

    public void DropdownFilterGoToAll() => DropdownFilter.SetValueWithoutNotify((int)FilterInfo.All);

    public void Populate()
    {
        foreach (var mod in contents)
            PoolHandler.Instance.StoreObject(mod.Object);
        contents.Clear();
        if (IsModLoaderInstalled)
            PopulateAllMods();
        InstallModLoaderPanel.SetActive(!IsModLoaderInstalled);
        foreach (var button in LowerButtons)
            button.Interactable = IsModLoaderInstalled;
        ScrollView.Position = 1;
        VerifyModContents();
    }

    private void PopulateAllMods()
    {
        if (CurrentWorkshop.GetModLoaderInstalledFolderInfo() is not { } loader)
        {
            IsModLoaderInstalled = false;
            return;
        }
        if (Filter != FilterInfo.ModProjects)
            Add(loader, isModProject: false);
        HashSet<string> known = [ModLoaderMod.Id];
        if (Filter != FilterInfo.ModsInstalled)
            known.UnionWith(PopulateModProjects());
        if (Filter == FilterInfo.ModProjects)
            return;
        foreach (var mod in CurrentWorkshop.GetAllModsInstalledFolderInfo(known))
            Add(mod, isModProject: false);
    }

    /// <summary>Those that were never published come first.</summary>
    private IEnumerable<string> PopulateModProjects()
    {
        World.Storage.TryWrite(CurrentWorkshop.CreateModProjectsFolder);
        var projects = ModProjects;
        foreach (var project in projects.OrderBy(static project => project.ModInfo.IsPublished))
            Add(project, isModProject: true);
        return DisablePublishedCopies(projects);
    }

    private void Add(WorkshopBase.ModFolderInfo mod, bool isModProject)
    {
        var content = PoolHandler.Instance.GetObject(ModContentTemplate, ScrollView.Content!.Object).Get<ModContent>()!;
        content.Populate(this, mod, isModProject);
        content.SetToggleOnOff(!ModLoader.IsDisabledMod(content.Id, verifyToggleOnOff: true));
        contents.Add(content);
    }

    /// <summary>While all mods are off, none can be switched by itself.</summary>
    private void VerifyModContents()
    {
        var areModsOn = IsModLoaderInstalled && !IsModLoaderDisabled;
        foreach (var mod in contents)
            mod.ShowOptions(areModsOn || mod.Id == ModLoaderMod.Id);
        WarningText.Key =
            areModsOn ? "ModsEarnNothing"
            : IsModLoaderInstalled ? "ModsAreOff"
            : "ModsNotSetUp";
        ChangesNote.SetActive(ModLoader.HasSwitched);
    }
}
