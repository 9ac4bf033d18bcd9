/*
 * Replaces the online store of saved games in tests. Opening and committing are answered within
 * the call, while a read only leaves its callback behind until Answer is called, so that a test
 * can look at the state in between.
 */
using System.Text;

namespace Ondrel.Tests;

/// <summary>A games service that lets the player in, and hands the saved game over only when the test says so.</summary>
internal sealed class SlowCloud : GamesService
{
    private Action<SavedGameRequestStatus, byte[]?>? reader;

    public bool IsSignedIn { get; set; }

    public SavedGameRequestStatus OpenStatus { get; init; } = SavedGameRequestStatus.Success;

    /// <summary>Without one, a commit is never answered.</summary>
    public SavedGameRequestStatus? CommitStatus { get; init; } = SavedGameRequestStatus.Success;

    public string? Committed { get; private set; }

    public override bool IsLocalUserAuthenticated => IsSignedIn;

    /// <summary>
    /// Throws unless a read was asked for before. Null passes on success without any bytes, whereas
    /// an empty text passes an empty array.
    /// </summary>
    public void Answer(string? text) => reader!(SavedGameRequestStatus.Success, text is null ? null : Encoding.UTF8.GetBytes(text));

    public override void SignIn(Action<SignInStatus> answer) => answer(SignInStatus.Success);

    public override void AuthenticateLocalUser(Action<bool> answer)
    {
        IsSignedIn = true;
        answer(IsSignedIn);
    }

    public override void OpenSavedGame(string name, Action<SavedGameRequestStatus> answer) => answer(OpenStatus);

    public override void ReadSavedGame(string name, Action<SavedGameRequestStatus, byte[]?> answer) => reader = answer;

    public override void CommitSavedGame(string name, string description, byte[] payload, Action<SavedGameRequestStatus> answer)
    {
        // Kept before the status is looked at, so a test sees the payload even of a commit that
        // fails or gets no answer.
        Committed = Encoding.UTF8.GetString(payload);
        if (CommitStatus is { } status)
            answer(status);
    }
}
