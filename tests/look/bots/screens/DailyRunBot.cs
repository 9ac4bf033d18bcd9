namespace Ondrel.Look;

/// <summary>Starts the day's run, or leaves the screen when the bot has come for another run.</summary>
internal sealed class DailyRunBot : ScreenBot
{
    private const int StepsBetweenClicks = 15;

    public override int Layer => 1;

    public override bool IsUp => GameScenesUtils.IsMainMenu() && ScreenStack.Current.Top is { Object.Name: "Daily" };

    public override void Play()
    {
        var wanted = Bot.Profile.Day is null || SaveSystem.Instance.HasRunSeedKey() ? "Back" : "Start";
        Gestures.Click(ScreenStack.Current.Top!.Content.AllBelow<Button>().First(button => button.Object.Name == wanted).Object);
        Gestures.Leave();
        Gestures.Wait(StepsBetweenClicks);
    }
}
