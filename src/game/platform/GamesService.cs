namespace Ondrel;

public enum SignInStatus
{
    Success,
    InternalError,
    Canceled,
}

public enum SavedGameRequestStatus
{
    BadInputError = -4,
    AuthenticationError = -3,
    InternalError = -2,
    TimeoutError = -1,
    Success = 1,
}

/// <summary>
/// The way to a service that keeps a player's saved game and achievements. This one is the desktop's: nobody signs in and
/// nothing is sent. Another may answer later, but always on the game's thread.
/// </summary>
public class GamesService
{
    public static GamesService Instance => World.Current.Get<GamesService>();

    public virtual string Name => "no service";

    public virtual bool IsLocalUserAuthenticated => false;

    public virtual void SignIn(Action<SignInStatus> answer) => answer(SignInStatus.Canceled);

    public virtual void AuthenticateLocalUser(Action<bool> answer) => answer(false);

    public virtual void LoadAchievements(Action<IReadOnlyList<(string Id, double PercentCompleted)>> answer) => answer([]);

    public virtual void UnlockAchievement(string id, Action<bool> answer) => answer(false);

    public virtual void ReportProgress(string id, double percent, Action<bool> answer) => answer(false);

    /// <summary>From the service's cache or the network. Of copies that differ, the one played longest is kept.</summary>
    public virtual void OpenSavedGame(string name, Action<SavedGameRequestStatus> answer) =>
        answer(SavedGameRequestStatus.AuthenticationError);

    public virtual void ReadSavedGame(string name, Action<SavedGameRequestStatus, byte[]?> answer) =>
        answer(SavedGameRequestStatus.AuthenticationError, null);

    public virtual void CommitSavedGame(string name, string description, byte[] payload, Action<SavedGameRequestStatus> answer) =>
        answer(SavedGameRequestStatus.AuthenticationError);
}
