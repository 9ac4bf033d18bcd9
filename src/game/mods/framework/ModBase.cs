namespace Ondrel;

/// <summary>One kind of content that mods can bring. Each has a folder of its own in every mod.</summary>
public abstract class ModBase
{
    public const string ManifestName = "modmanifest.json",
        ReadmeName = "README.txt";

    /// <summary>At least one mod has brought such content.</summary>
    public bool IsInitialized { get; protected set; }

    protected ModCanvas ModCanvas { get; private set; } = null!;

    /// <summary>Forgets what was loaded before.</summary>
    public virtual void InitializeAwake() { }

    public void Initialize(ModCanvas modCanvas, bool isFirstTime)
    {
        ModCanvas = modCanvas;
        Initialize(isFirstTime);
    }

    /// <summary>Only the first time reads anything.</summary>
    public abstract void Initialize(bool isFirstTime);

    /// <summary>The name of its folder in a mod.</summary>
    public abstract string GetPartModFolder();

    public virtual string GenerateReadmeContent() => "### if you will not use this mod, you can delete this folder.";

    /// <summary>For the author of a mod: on the screen, and in the log with all others.</summary>
    protected static void Report(string file, string mistake)
    {
        var line = $"{file}: {mistake}";
        World.Current.Log.WriteOnce(line);
        World.Current.Get<Notices>().Add(new("NoticeMod", Path.GetFileName(file) + ": " + mistake));
    }
}
