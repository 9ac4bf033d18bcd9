namespace Ondrel.Look;

/// <summary>Begins a run.</summary>
internal sealed class TitleBot : ScreenBot
{
    private const int StepsBetweenClicks = 30;

    public override bool IsUp => World.Current.Scenes.Active.Name == "MainMenu";

    public override void Play()
    {
        Gestures.Click(World.Current.Scenes.Find("Start")!);
        Gestures.Leave();
        Gestures.Wait(StepsBetweenClicks);
    }
}
