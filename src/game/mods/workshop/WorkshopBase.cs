using System.Text.Json.Serialization;

namespace Ondrel;

/// <summary>
/// Says which mods there are, and would share them. Whatever a back-end doesn't offer does nothing. The player's own mods,
/// the projects, lie in a folder that every back-end has.
/// </summary>
public abstract class WorkshopBase
{
    /// <summary>The id of a mod that was never published.</summary>
    public const string UndefinedPublishedID = "0";

    protected const string FolderPathYourMods = "YourModProjects",
        PreviewName = "modPreviewImage.png";

    /// <summary>The game's public wiki. While there is none, the page beside the game takes its place.</summary>
    public static string WikiAddress => "";

    public static string ModsPage => Path.Combine(AppContext.BaseDirectory, "mods.txt");

    /// <summary>Empty for a game that keeps nothing on the disk, which has no mods.</summary>
    public string YourModProjectsPath { get; private set; } = "";

    /// <summary>Mods can be published, and those of others looked through.</summary>
    public virtual bool CanShare => SteamManager.Initialized;

    protected ModLoaderMod ModLoader { get; private set; } = null!;

    protected ModCanvas ModCanvas { get; private set; } = null!;

    public virtual void Initialize(ModCanvas modCanvas, ModLoaderMod modLoader)
    {
        ModCanvas = modCanvas;
        ModLoader = modLoader;
        if (World.Current.Storage.Folder is { } folder)
            YourModProjectsPath = Path.Combine(folder, FolderPathYourMods);
    }

    public virtual void DownloadItem(string id) { }

    /// <summary>The mods that are installed, but for those with these ids.</summary>
    public virtual IReadOnlyList<ModFolderInfo> GetAllModsInstalledFolderInfo(IReadOnlyCollection<string> ignoreIdsList) => [];

    /// <summary>What stands for all mods in their list; nothing while mods aren't set up.</summary>
    public virtual ModFolderInfo? GetModLoaderInstalledFolderInfo() => null;

    public virtual ModFolderInfo? GetModFolderInfo(string id) => null;

    /// <summary>Publishes the project in that folder.</summary>
    public virtual void CreateItem(string modFolderPath) { }

    public virtual void InstallModLoader() { }

    /// <summary>Without it there are no mods until the next start.</summary>
    public virtual bool IsModLoaderInstalled() => false;

    /// <summary>The game ends, and the list of mods that are switched off is written.</summary>
    public virtual void InitializeModLoader() { }

    /// <summary>Where the player can get what <see cref="InstallModLoader"/> can't install.</summary>
    public virtual void OpenModLoader() { }

    public virtual void OpenModBrowser() { }

    public virtual string GetPublishedIdByLocalPath(string path) => UndefinedPublishedID;

    /// <summary>Publishes a project again. False if that can't be done.</summary>
    public virtual bool UpdateMod(string localModFolder) => false;

    public virtual void OpenMod(string id) { }

    public virtual void OpenModLocalFolder(string localModFolder) { }

    /// <summary>The folders of all mods that may be loaded, but for those with these ids.</summary>
    public virtual IReadOnlyList<string> GetAllModsDirectoryPaths(IReadOnlyCollection<string> ignoreIdsList) => [];

    /// <summary>What the mod in that folder says of itself; nothing if it doesn't, or not in a readable way.</summary>
    public virtual ModInfo? GetManifest(string modFolderPath)
    {
        try
        {
            return ModFiles.ReadManifest(modFolderPath);
        }
        catch (Exception exception) when (ModFiles.IsOfFile(exception))
        {
            World.Current.Log.WriteOnce($"{modFolderPath}: {exception.Message}");
            return null;
        }
    }

    /// <summary>A project with everything that a mod can have, switched on. Its number is the lowest that is free.</summary>
    public virtual void CreateNewLocalModFolder()
    {
        CreateModProjectsFolder();
        var number = 1;
        while (Path.Exists(ProjectPath(number)))
            number++;
        var project = ProjectPath(number);
        Directory.CreateDirectory(project);
        var manifest = new ModInfo
        {
            Title = $"new mod title {number}",
            Description = $"new mod description {number}",
            PatchNotes = $"new mod patch notes {number}",
        };
        File.WriteAllText(Path.Combine(project, ModBase.ManifestName), ModFiles.ToJson(manifest));
        File.WriteAllBytes(Path.Combine(project, PreviewName), PictureFile.Plain(512, 512, Colors.Night));
        File.WriteAllText(Path.Combine(project, ModBase.ReadmeName), GenerateReadmeContent());
        foreach (var mod in ModCanvas.ModsList.Append(ModLoader).Distinct())
        {
            var folder = Directory.CreateDirectory(Path.Combine(project, mod.GetPartModFolder())).FullName;
            File.WriteAllText(Path.Combine(folder, ModBase.ReadmeName), mod.GenerateReadmeContent());
        }
        ModLoader.ModProjects.Remove(Path.GetFileName(project));
    }

    public void CreateModProjectsFolder() => Directory.CreateDirectory(YourModProjectsPath);

    public IReadOnlyList<string> GetAllModsProjectsDirectoryPaths() => ModFiles.FoldersIn(YourModProjectsPath);

    /// <summary>The one that was changed last comes first.</summary>
    public IReadOnlyList<string> GetAllModsProjectsDirectoryPathsOrByLastWriteTime() =>
        [.. GetAllModsProjectsDirectoryPaths().OrderByDescending(Directory.GetLastWriteTimeUtc)];

    public void OpenHowToMod() => SystemShell.Current.Open(WikiPage("Mods"));

    public string GenerateReadmeContent() =>
        string.Join(
            "\r\n",
            "",
            "How Mods works:",
            $"You can check out each mod in Ondrel Wiki Page: {WikiPage("Mods")}",
            "",
            "How to Publish/Upload your mods:",
            $"You can check Creating mod page: {WikiPage("Creating_a_Mod")}",
            $"You can check Publishing mod page: {WikiPage("Publishing_Mod")}",
            ""
        );

    private static string WikiPage(string name) => WikiAddress.Length > 0 ? $"{WikiAddress}/wiki/{name}" : ModsPage;

    private string ProjectPath(int number) => Path.Combine(YourModProjectsPath, $"Mod {number}");

    /// <summary>What a mod says of itself in its <see cref="ModBase.ManifestName"/>.</summary>
    public sealed record ModInfo
    {
        [JsonPropertyName("publishedId")]
        public string? PublishedId { get; init; } = UndefinedPublishedID;

        [JsonPropertyName("title")]
        public string? Title { get; init; }

        [JsonPropertyName("description")]
        public string? Description { get; init; }

        [JsonPropertyName("patchNotes")]
        public string? PatchNotes { get; init; }

        [JsonIgnore]
        public bool IsPublished => PublishedId is not (null or "" or UndefinedPublishedID);
    }

    public sealed record ModFolderInfo(ModInfo ModInfo, string FolderPath);
}
