namespace Ondrel;

/// <summary>Has the mods of all kinds read what the player has installed, when the title comes up for the first time.</summary>
public sealed partial class ModCanvas
{
    /// <summary>Dice come first, for sentinels and sets to have them.</summary>
    public IReadOnlyList<ModBase> ModsList { get; private set; } = [];

    public ModLoaderMod ModLoader => ModLoaderMod.Instance;

    public WorkshopBase CurrentWorkshop { get; set; } = null!;

    public bool IsModLoaderInstalled { get; private set; }

    /// <summary>The player's own, newest first. A folder that says nothing of itself is no mod.</summary>
    private List<WorkshopBase.ModFolderInfo> ModProjects
    {
        get
        {
            List<WorkshopBase.ModFolderInfo> projects = [];
            foreach (var folder in CurrentWorkshop.GetAllModsProjectsDirectoryPathsOrByLastWriteTime())
                if (CurrentWorkshop.GetManifest(folder) is { } manifest)
                    projects.Add(new(manifest, folder));
            return projects;
        }
    }

    private bool IsFirstTime => !World.Get<Progress>().HasLoaded;

    protected override void Wake()
    {
        ModsList =
        [
            World.Get<DiceModificationMod>(),
            World.Get<SentinelModificationAndNewSentinelMod>(),
            World.Get<DiceAndBlessingsMuteMod>(),
            World.Get<StarterDiceSetsMod>(),
            World.Get<SentinelsSetsMod>(),
            World.Get<VirtuesSetsMod>(),
            World.Get<BlessingsSetsMod>(),
        ];
        CurrentWorkshop = Platform.Instance.IsPhone || World.Storage.Folder is null ? new NoneWorkshop() : new FolderWorkshop();
        CurrentWorkshop.Initialize(this, ModLoader);
        if (IsFirstTime)
            foreach (var mod in ModsList)
                mod.InitializeAwake();
        if (!Platform.Instance.IsPhone)
            return;
        // The component would come to its start before it is gone.
        Enabled = false;
        Object.Destroy();
    }

    protected override void Start()
    {
        ModLoader.Initialize(this, IsFirstTime);
        IsModLoaderInstalled = CurrentWorkshop.IsModLoaderInstalled();
        if (IsFirstTime)
            ModHelper.Instance.Initialize();
        if (IsModLoaderInstalled)
            DisablePublishedCopies(ModProjects);
        if (IsFirstTime)
            DecideOnMods();
        LoadOtherMods();
        ModsList = [.. ModsList, ModLoader];
        World.Get<Progress>().HasLoaded = true;
    }

    /// <summary>The title is left, or the game.</summary>
    protected override void OnDestroyed()
    {
        ModLoader.ApplyEnableDisableMod();
        CurrentWorkshop.InitializeModLoader();
    }

    /// <summary>What the player still works on takes the place of the copy that was published of it.</summary>
    /// <returns>The ids of those copies.</returns>
    private List<string> DisablePublishedCopies(List<WorkshopBase.ModFolderInfo> projects)
    {
        var ids = projects
            .Where(static project => project.ModInfo.IsPublished)
            .Select(static project => project.ModInfo.PublishedId!)
            .ToList();
        ids.ForEach(CurrentWorkshop.DownloadItem);
        ModLoader.PublishedMods.Add(ids);
        return ids;
    }

    /// <summary>What was read stays in the game until it ends, whatever the player switches meanwhile.</summary>
    private void DecideOnMods()
    {
        GameController.Instance.IsModEnabled = IsModLoaderInstalled && !ModLoader.IsDisabledMod(ModLoaderMod.Id, verifyToggleOnOff: false);
        ModLoader.RememberStart();
    }

    private void LoadOtherMods()
    {
        if (!GameController.Instance.IsModEnabled)
            return;
        if (IsFirstTime)
            ReportUnknownFolders();
        foreach (var mod in ModsList)
            mod.Initialize(this, IsFirstTime);
    }

    /// <summary>A letter too many in its name, and nothing of a folder is read.</summary>
    private void ReportUnknownFolders()
    {
        var known = ModsList.Append(ModLoader).Select(static mod => mod.GetPartModFolder()).ToHashSet(StringComparer.OrdinalIgnoreCase);
        foreach (var folder in CurrentWorkshop.GetAllModsDirectoryPaths([]).SelectMany(ModFiles.FoldersIn))
            if (!known.Contains(Path.GetFileName(folder)))
                World.Log.Write($"{folder}: nothing reads this folder. Those that mods can have are {string.Join(", ", known)}.");
    }

    private sealed class Progress
    {
        public bool HasLoaded { get; set; }
    }
}
