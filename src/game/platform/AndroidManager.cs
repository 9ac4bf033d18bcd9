namespace Ondrel;

/// <summary>The games service with its saved game in the cloud. Nobody is signed in, so everything goes on with the local file.</summary>
public class AndroidManager
{
    public static AndroidManager Instance => World.Current.Get<AndroidManager>();

    /// <summary>The saved game has been loaded once, from wherever. Nothing is saved before.</summary>
    public bool IsLoaded { get; set; }

    public virtual void LoadGameData(Action<bool, string?> callback) => callback(false, null);

    public virtual void SaveGameData(string dataToSave, Action<bool, string>? callback) => callback?.Invoke(false, "Not authenticated");
}
