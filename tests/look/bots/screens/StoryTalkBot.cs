namespace Ondrel.Look;

/// <summary>Hears Duzuv out, and the six at the end. The ending's pictures run by themselves.</summary>
internal sealed class StoryTalkBot : ScreenBot
{
    public static DialogueHandler? Talk => Handler is { LockNextDialogue: false } talk ? talk : null;

    public override int Layer => 1;

    public override bool IsUp => Talk is not null;

    private static DialogueHandler? Handler =>
        RunEndBot.IsRunOver
            ? World.Current.Scenes.FindFirst<OndrelPurifiedCutsceneHandler>()?.DialogueHandler
            : GateBot.Gate?.Object.GetBelow<DuzuvUnlockCutscene>()?.DialogueHandler;

    public override void Play() => Gestures.GoOn(() => Gestures.PlaceOf(Talk!.Object));
}
