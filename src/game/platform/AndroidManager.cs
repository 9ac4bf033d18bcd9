/*
 * Passes saved games and achievements between the game and the current games service, and answers
 * through callbacks. Saving and erasing both end in Commit, while loading goes through
 * LoadFromCloud and Decode. Either way the saved game is opened under one fixed name before it is
 * read or written. Failures reach the caller as a false flag or a null text, not as an exception
 * from decoding.
 */
using System.Text;

namespace Ondrel;

/// <summary>
/// Speaks for the platform: it keeps the cloud's copy of the saved game and unlocks achievements. Nothing is queued or
/// tried again; while nobody is signed in, the game goes on with the local file.
/// </summary>
public sealed class AndroidManager
{
    /// <summary>
    /// Reading, opening and committing must use the same name, and changing it would leave existing
    /// cloud saves unfound.
    /// </summary>
    private const string SavedGameName = "Ondrel_SaveData",
        NotAuthenticated = "Not authenticated";

    private const int PhonePicturesPerSecond = 30;

    /// <summary>
    /// Strict decoding makes damaged bytes throw, so Decode can report a failure instead of handing
    /// on text with replacement characters. No byte order mark is expected or written.
    /// </summary>
    private static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    public static AndroidManager Instance => World.Current.Get<AndroidManager>();

    public bool Authenticated => Service.IsLocalUserAuthenticated;

    private static GamesService Service => GamesService.Instance;

    public void Start()
    {
        // Only phones get the fixed picture rate; elsewhere the window settings stay untouched.
        if (!Platform.Instance.IsPhone)
            return;
        var window = World.Current.Get<WindowSettings>();
        window.PicturesPerSecond = PhonePicturesPerSecond;
        window.WaitsForScreen = false;
    }

    public void SaveGameData(string dataToSave, Action<bool, string>? callback) => SaveToCloud(Utf8.GetBytes(dataToSave), callback);

    public void SaveToCloud(byte[] saveData, Action<bool, string>? callback)
    {
        // This only logs. Commit makes the same test and gives the caller the refusal.
        if (!Authenticated)
            Debug.Log("[AndroidManager] User not authenticated, cannot save to cloud");
        Commit(saveData, callback);
    }

    /// <summary>The saved game stays in the cloud, empty: that is how an erase reaches the player's other devices.</summary>
    public void DeleteGameData(Action<bool, string>? callback) => Commit([], callback);

    /// <summary>
    /// Success means that a text arrived, even an empty one, so an erased game answers true with ""
    /// and a failure answers false with null.
    /// </summary>
    public void LoadGameData(Action<bool, string?> callback) => LoadFromCloud(data => callback(data is not null, data));

    /// <summary>Answers with no text whatever has failed. An empty text is an erased game.</summary>
    public void LoadFromCloud(Action<string?> callback)
    {
        if (!Authenticated)
        {
            Debug.Log("[AndroidManager] User not authenticated, cannot load from cloud");
            callback(null);
            return;
        }
        // The read starts only once the open has succeeded. A failed open and a failed read both
        // end in null, so the caller can't tell them apart.
        Open(
            opened: () => Service.ReadSavedGame(SavedGameName, (status, bytes) => callback(Decode(status, bytes))),
            failed: _ => callback(null)
        );
    }

    public void UnlockAchievement(string id, Action<bool> callback) => Service.UnlockAchievement(id, isUnlocked =>
        {
            Debug.Log($"[AndroidManager] UnlockAchievement: {isUnlocked}");
            callback(isUnlocked);
        });

    /// <summary>Reports the achievement as fully met. False unless the service agrees at once.</summary>
    public bool GetAchievementResult(string id)
    {
        // The result is returned as soon as ReportProgress returns. An answer that comes later is
        // still logged but can't change what the caller got.
        var result = false;
        Service.ReportProgress(id, percent: 100, isReported =>
        {
            Debug.Log($"[AndroidManager] ShowAchievements: {isReported}");
            result = isReported;
        });
        return result;
    }

    /// <summary>
    /// Runs exactly one of the two continuations for each answer of the service, and hands the
    /// status on only when opening failed.
    /// </summary>
    private static void Open(Action opened, Action<SavedGameRequestStatus> failed) => Service.OpenSavedGame(SavedGameName, status =>
        {
            if (status == SavedGameRequestStatus.Success)
            {
                opened();
                return;
            }
            Debug.Log($"[AndroidManager] Failed to open cloud save: {status}");
            failed(status);
        });

    private static string? Decode(SavedGameRequestStatus status, byte[]? bytes)
    {
        // A successful status without bytes counts as a failure too. An empty array passes and
        // decodes to an empty text.
        if (status != SavedGameRequestStatus.Success || bytes is null)
        {
            Debug.Log($"[AndroidManager] Failed to read cloud data: {status}");
            return null;
        }
        try
        {
            var text = Utf8.GetString(bytes);
            Debug.Log("[AndroidManager] Successfully loaded data from cloud");
            return text;
        }
        catch (DecoderFallbackException error)
        {
            Debug.Log($"[AndroidManager] Error decoding save data: {error}");
            return null;
        }
    }

    private void Commit(byte[] payload, Action<bool, string>? callback)
    {
        // A commit needs the saved game opened first. Without a signed-in user the service isn't
        // called, and the callback gets its refusal before this method returns.
        if (Authenticated)
            Open(opened: () => Service.CommitSavedGame(SavedGameName, $"Saved at: {DateTime.Now}", payload, Committed), Fail);
        else
            callback?.Invoke(false, NotAuthenticated);

        void Committed(SavedGameRequestStatus status)
        {
            if (status == SavedGameRequestStatus.Success)
            {
                callback?.Invoke(true, "success");
                return;
            }
            Debug.Log($"[AndroidManager] Failed to save to cloud: {status}");
            Fail(status);
        }

        // Shared by a failed open and a failed commit, so the caller gets the status name, such as
        // "TimeoutError", from either step. A null callback is simply skipped.
        void Fail(SavedGameRequestStatus status) => callback?.Invoke(false, status.ToString());
    }
}
