namespace Ondrel;

/// <summary>Tells a platform when the player is expected to do nothing for a while. No desktop wants to know.</summary>
public sealed class ZRPlayerActivity : ZRSingletonComponent<ZRPlayerActivity>
{
    private static readonly ZRLog<ZRPlayerActivity> Log = new();

    public void Init() => Log.Debug("Init");

    public void StartExpectedPlayerIdleState(long microseconds) { }

    public void StopExpectedPlayerIdleState() { }
}
