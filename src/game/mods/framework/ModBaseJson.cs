using System.Globalization;

namespace Ondrel;

/// <summary>What one file of a mod says.</summary>
/// <param name="SetId">The file's name without its ending.</param>
public sealed record ModRecord<TMod>(string SetId, TMod Content);

/// <summary>Content that mods describe in JSON files, one record each, with pictures beside them.</summary>
public abstract class ModBaseJson<TMod> : ModBase
    where TMod : class
{
    /// <summary>Some actions make as many dice as their number says: millions would fill the memory.</summary>
    private const int LargestNumber = 999;

    private readonly List<Sprite> loadedSprites = [];

    /// <summary>The folder whose records are being applied.</summary>
    private string currentFolder = "";

    public override void Initialize(bool isFirstTime)
    {
        loadedSprites.Clear();
        if (isFirstTime)
            LoadMod(GetPartModFolder());
        else if (IsInitialized)
            ModIsLoaded();
    }

    /// <summary>What the record lacks to be of any use, if it does.</summary>
    protected abstract string? FindGap(TMod record);

    /// <summary>Changes the game by the records of one mod. A record with a mistake is reported and changes nothing.</summary>
    /// <returns>Whether <see cref="ModIsLoaded"/> has something to tell.</returns>
    protected abstract bool LoadModInfoFromMod(IReadOnlyList<ModRecord<TMod>> records, string publishedId);

    /// <summary>All mods have been read, and at least one has changed something.</summary>
    protected abstract void ModIsLoaded();

    /// <summary>The picture whose file has that name. Blanks and case don't count.</summary>
    protected Sprite? GetSprite(string spriteName) => loadedSprites.Find(sprite => Plain(sprite.Name) == Plain(spriteName));

    /// <summary>Blanks don't count, so " 1 2 " is 12. What is no whole number is no value.</summary>
    public static int GetActionValueParsed(string? actionValueString) =>
        int.TryParse(actionValueString?.Replace(" ", ""), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value)
            ? value
            : EffectsValues.NO_VALUE;

    /// <summary>What is wrong with a number that has to be there, if anything is.</summary>
    protected static string? FindNumberMistake(string? text, int least) =>
        GetActionValueParsed(text) is var value && value >= least && value <= LargestNumber
            ? null
            : $"\"{text}\" is no number from {least} to {LargestNumber}";

    /// <summary>The same where a thing may go without a number, as any text says that is none.</summary>
    protected static string? FindOptionalNumberMistake(string? text, int least) =>
        GetActionValueParsed(text) == EffectsValues.NO_VALUE ? null : FindNumberMistake(text, least);

    /// <summary>For the name of a new thing, as players read it.</summary>
    protected static void CheckName(string name)
    {
        if (name.Length == 0 || name.Any(char.IsControl))
            throw new ModMistakeException("A name is one line with at least one letter.");
    }

    /// <summary>Refuses the record if there is a mistake in that place of it.</summary>
    protected static void Refuse(string? mistake, string place)
    {
        if (mistake is not null)
            throw new ModMistakeException($"{place}: {mistake}.");
    }

    /// <summary>Whose a new thing is. It is nobody's if the record doesn't say.</summary>
    protected static Character? FindCharacter(string? name) =>
        string.IsNullOrWhiteSpace(name) ? null
        : name.Trim().Equals(CharacterSetRecord.Neutral, StringComparison.OrdinalIgnoreCase)
            ? CharactersList.Instance.GetCharacter(Character.Any)
        : CharactersList.Instance.Characters.Named(name) ?? throw new ModMistakeException($"There is no character {name}.");

    /// <summary>Some lists hold "null" where nothing is wanted.</summary>
    protected static bool IsNone(string? name) =>
        string.IsNullOrWhiteSpace(name) || name.Equals("null", StringComparison.OrdinalIgnoreCase);

    protected void ReportRecord(string setId, string mistake) => Report(Path.Combine(currentFolder, setId + ".json"), mistake);

    /// <summary>Applies a record as a whole: <paramref name="apply"/> refuses it before it changes anything.</summary>
    protected void TryApply(ModRecord<TMod> record, Action<TMod> apply)
    {
        try
        {
            apply(record.Content);
        }
        catch (ModMistakeException mistake)
        {
            ReportRecord(record.SetId, mistake.Message);
        }
    }

    private static string Plain(string name) => name.Replace(" ", "").ToLowerInvariant();

    private void LoadMod(string partModFolder)
    {
        var disabled = ModCanvas.ModLoader.GetAllDisabledIdMods();
        var hasLoaded = false;
        foreach (var mod in ModCanvas.CurrentWorkshop.GetAllModsDirectoryPaths([]))
        {
            var folderName = Path.GetFileName(mod);
            if (disabled.Contains(folderName) || ModFiles.FindFolder(mod, partModFolder) is not { } folder)
                continue;
            if (GetPublishedId(mod) is not { } publishedId)
                continue;
            currentFolder = folder;
            var records = GetAllModInfoFromMod(folder);
            var isNamedByFolder = publishedId is "" or WorkshopBase.UndefinedPublishedID;
            if (records.Count > 0)
                hasLoaded |= LoadModInfoFromMod(records, isNamedByFolder ? folderName : publishedId);
        }
        if (!hasLoaded)
            return;
        IsInitialized = true;
        ModIsLoaded();
    }

    /// <summary>Nothing for a folder without a manifest, which is no mod. A manifest with a mistake only costs the mod its id.</summary>
    private static string? GetPublishedId(string mod)
    {
        try
        {
            return ModFiles.ReadManifest(mod)?.PublishedId ?? "";
        }
        catch (FileNotFoundException missing)
        {
            Report(mod, missing.Message);
            return null;
        }
        catch (Exception exception) when (ModFiles.IsOfFile(exception))
        {
            Report(Path.Combine(mod, ManifestName), exception.Message);
            return "";
        }
    }

    /// <summary>Reads the pictures and the records of one folder. Files with a mistake are reported and left out.</summary>
    private List<ModRecord<TMod>> GetAllModInfoFromMod(string folder)
    {
        List<ModRecord<TMod>> records = [];
        foreach (var file in ModFiles.FilesIn(folder))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            if (Path.GetFileName(file).Equals(ReadmeName, StringComparison.OrdinalIgnoreCase))
                continue;
            try
            {
                var bytes = WholeFile.Read(file);
                if (PictureFile.TryRead(name, bytes) is { } sprite)
                    loadedSprites.Add(sprite);
                else if (ModFiles.Parse<TMod>(bytes) is not { } record)
                    Report(file, "The file says nothing.");
                else if (FindGap(record) is { } gap)
                    Report(file, gap);
                else
                    records.Add(new(name, record));
            }
            catch (Exception exception) when (ModFiles.IsOfFile(exception))
            {
                Report(file, $"Path doesnt exists or file has wrong format. {exception.Message}");
            }
        }
        return records;
    }
}

/// <summary>Why a record of a mod can't be used, told to its author.</summary>
public sealed class ModMistakeException(string message) : Exception(message);
