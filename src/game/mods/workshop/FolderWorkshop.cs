namespace Ondrel;

/// <summary>
/// Mods are folders in the player's data folder: those from others in "Mods", the player's own beside it. Nothing is
/// published or downloaded. Mods are set up once the folder "Mods" is there.
/// </summary>
public sealed class FolderWorkshop : WorkshopBase
{
    private string modsPath = "";

    public override void Initialize(ModCanvas modCanvas, ModLoaderMod modLoader)
    {
        base.Initialize(modCanvas, modLoader);
        modsPath = Path.Combine(World.Current.Storage.Folder!, "Mods");
    }

    public override IReadOnlyList<ModFolderInfo> GetAllModsInstalledFolderInfo(IReadOnlyCollection<string> ignoreIdsList) =>
        [.. Installed.Where(mod => !ignoreIdsList.Contains(mod.ModInfo.PublishedId))];

    /// <summary>The folder of all mods stands for them.</summary>
    public override ModFolderInfo? GetModLoaderInstalledFolderInfo() =>
        IsModLoaderInstalled() ? new(GetManifest(modsPath)!, modsPath) : null;

    public override ModFolderInfo? GetModFolderInfo(string id) => Installed.FirstOrDefault(mod => mod.ModInfo.PublishedId == id);

    public override void InstallModLoader()
    {
        Directory.CreateDirectory(modsPath);
        CreateModProjectsFolder();
    }

    public override void OpenModLoader() => InstallModLoader();

    public override bool IsModLoaderInstalled() => Directory.Exists(modsPath);

    public override string GetPublishedIdByLocalPath(string path) => GetManifest(path)?.PublishedId ?? UndefinedPublishedID;

    public override void OpenMod(string id)
    {
        if (GetModFolderInfo(id) is { } mod)
            OpenModLocalFolder(mod.FolderPath);
    }

    public override void OpenModLocalFolder(string localModFolder) => SystemShell.Current.OpenFolder(localModFolder);

    public override IReadOnlyList<string> GetAllModsDirectoryPaths(IReadOnlyCollection<string> ignoreIdsList) =>
        [
            .. ModFiles
                .FoldersIn(modsPath)
                .Concat(GetAllModsProjectsDirectoryPaths())
                .Where(mod => ignoreIdsList.Count == 0 || !ignoreIdsList.Contains(GetPublishedIdByLocalPath(mod))),
        ];

    public override ModInfo? GetManifest(string modFolderPath) =>
        modFolderPath == modsPath ? new() { PublishedId = ModLoaderMod.Id } : base.GetManifest(modFolderPath);

    /// <summary>A mod counts as published under the name of its folder, by which it is switched off.</summary>
    private IEnumerable<ModFolderInfo> Installed
    {
        get
        {
            foreach (var folder in ModFiles.FoldersIn(modsPath))
                if (GetManifest(folder) is { } manifest)
                    yield return new(manifest with { PublishedId = Path.GetFileName(folder) }, folder);
        }
    }
}
