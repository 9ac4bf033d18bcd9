using System.Collections;

namespace Ondrel;

/// <summary>
/// A service that does its work on the pool. What comes of it is told on the game's thread, in a later frame. Of every result
/// the first value is the failure.
/// </summary>
public abstract class ZRPoolService<T> : ZRSingletonComponent<T>
    where T : ZRPoolService<T>, new()
{
    protected static readonly ZRLog<T> Log = new();

    protected ZRThreadLog<T> ThreadLog { get; } = new();

    /// <summary>A thread that runs no game can't be told of anything later.</summary>
    protected bool IsOnGameThread => World.CurrentOrNull == World;

    protected void RunThen<TResult>(Task<TResult> work, Action<TResult> finished)
    {
        Run(Finish());

        IEnumerator Finish()
        {
            yield return Wait.Until(() => work.IsCompleted);
            finished(work.Result);
        }
    }

    /// <summary>Brings up what does the work.</summary>
    protected void Begin<TResult>(string name, Func<Task<TResult>> init)
        where TResult : struct, Enum
    {
        Log.Debug($"{name} START");
        ThreadLog.Debug($"{name}Async call");
        RunThen(Attempt(name, init), _ => Log.Debug($"{name} END"));
    }

    protected void Ask<TState, TResult>(
        string name,
        string what,
        TState state,
        Func<Task<TResult>> ask,
        Action<TState, TResult>? onComplete
    )
        where TResult : struct, Enum
    {
        if (!IsOnGameThread)
        {
            onComplete?.Invoke(state, default);
            return;
        }
        Log.Debug($"{name} {what}");
        Log.Debug($"{name}Async call {what}");
        RunThen(Attempt(name, ask), result =>
        {
            if (!IsFailure(result))
                Log.Debug($"{name}Continuation SUCCESS! {what}");
            onComplete?.Invoke(state, result);
        });
    }

    private static bool IsFailure<TResult>(TResult result)
        where TResult : struct, Enum => result.Equals(default(TResult));

    private Task<TResult> Attempt<TResult>(string name, Func<Task<TResult>> ask)
        where TResult : struct, Enum =>
        Task.Run(async () =>
        {
            try
            {
                var result = await ask();
                if (!IsFailure(result))
                    ThreadLog.Debug($"{name}Async Success");
                return result;
            }
            catch (Exception error)
            {
                ThreadLog.Error($"{name}Async Exception - e:{error}");
                return default;
            }
        });
}
