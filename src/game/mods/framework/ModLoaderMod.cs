namespace Ondrel;

/// <summary>
/// Mods as a whole: it counts as a mod itself, which switches all others on and off, and knows which of them the player has
/// switched off.
/// </summary>
public sealed class ModLoaderMod : ModBase
{
    /// <summary>Stands for all mods among those that are switched off.</summary>
    public const string Id = "ModLoader";

    public static ModLoaderMod Instance => World.Current.Get<ModLoaderMod>();

    public DisabledMods PublishedMods { get; } = new("mods-disabled.txt");

    /// <summary>The player's own, by the names of their folders.</summary>
    public DisabledMods ModProjects { get; } = new("mod-projects-disabled.txt");

    /// <summary>The next start will read other mods than this one did.</summary>
    public bool HasSwitched => PublishedMods.HasSwitched || ModProjects.HasSwitched;

    public override void Initialize(bool isFirstTime)
    {
        Reset();
        if (!isFirstTime)
            return;
        IsInitialized = true;
        VerifyIfNeedsToCreateAnyFile();
    }

    public override string GetPartModFolder() => "plugins";

    public override string GenerateReadmeContent() =>
        "### if you will not use a code-mod loader to mod, you can delete this folder.\r\n\r\n"
        + "Step-by-Step:\r\nPut here Mods created for a code-mod loader.\r\n";

    public IReadOnlyList<string> GetAllDisabledIdMods() => [.. PublishedMods.Ids, .. ModProjects.Ids];

    /// <param name="verifyToggleOnOff">As it will be after the next start.</param>
    public bool IsDisabledMod(string disabledId, bool verifyToggleOnOff)
    {
        if (verifyToggleOnOff)
            foreach (var list in (ReadOnlySpan<DisabledMods>)[PublishedMods, ModProjects])
                if (list.IsSwitched(disabledId))
                    return !list.Ids.Contains(disabledId);
        return GetAllDisabledIdMods().Contains(disabledId);
    }

    /// <summary>The player switches the mod in that folder. Without a manifest there is none.</summary>
    public void EnableDisableMod(string modFolderPath)
    {
        if (ModCanvas.CurrentWorkshop.GetManifest(modFolderPath) is not { } manifest)
            return;
        var folderName = Path.GetFileName(modFolderPath);
        if (manifest.PublishedId == Id || manifest.PublishedId == folderName)
            PublishedMods.Switch(manifest.PublishedId);
        else
            EnableDisableLocalProject(folderName);
    }

    public void EnableDisableLocalProject(string folderName) => ModProjects.Switch(folderName);

    /// <summary>Writes what the player has switched, for the next start.</summary>
    public void ApplyEnableDisableMod()
    {
        VerifyIfNeedsToCreateAnyFile();
        PublishedMods.Apply();
        ModProjects.Apply();
    }

    /// <summary>Now the mods are read.</summary>
    public void RememberStart()
    {
        PublishedMods.RememberStart();
        ModProjects.RememberStart();
    }

    /// <summary>Forgets what was switched and not written.</summary>
    public void Reset()
    {
        PublishedMods.Reset();
        ModProjects.Reset();
    }

    private void VerifyIfNeedsToCreateAnyFile()
    {
        PublishedMods.CreateIfMissing();
        ModProjects.CreateIfMissing();
    }
}
