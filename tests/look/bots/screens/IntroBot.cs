/*
 * Goes on at the handler's place while the intro waits for the player; outside that cutscene, no
 * scene is searched.
 */
namespace Ondrel.Look;

/// <summary>Dismisses each caption of the intro.</summary>
internal sealed class IntroBot : ScreenBot
{
    public static IntroCutsceneHandler? Intro =>
        GameScenesUtils.IsIntroCutscene() ? World.Current.Scenes.FindFirst<IntroCutsceneHandler>() : null;

    public override bool IsUp => Intro is { IsWaitingForPlayer: true };

    public override void Play() => Gestures.GoOn(() => Gestures.PlaceOf(Intro!.Object));
}
