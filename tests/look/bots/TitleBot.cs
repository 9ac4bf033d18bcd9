/*
 * Clicks ContinueGame if the save has a run seed key and Start if not, then waits 30 steps before
 * it returns.
 */
namespace Ondrel.Look;

/// <summary>Continues the saved run, or begins one.</summary>
internal sealed class TitleBot : ScreenBot
{
    private const int StepsBetweenClicks = 30;

    public override bool IsUp => GameScenesUtils.IsMainMenu();

    public override void Play()
    {
        Gestures.Click(World.Current.Scenes.Find(SaveSystem.Instance.HasRunSeedKey() ? "ContinueGame" : "Start")!);
        Gestures.Leave();
        Gestures.Wait(StepsBetweenClicks);
    }
}
