using System.Numerics;

namespace Ondrel.Look;

/// <summary>Hears every lesson out, and does what the tutorial insists on: opens a die, and casts the lit virtues.</summary>
internal sealed class LessonBot : ScreenBot
{
    private const int StepsBetweenClicks = 6;

    /// <summary>A lesson's canvas lies over all that other bots would click.</summary>
    public override int Layer => 20;

    public override bool IsUp =>
        SpokenLesson.Current is { DialogueInputCanvas.IsActive: true } or TutorialHandler { IsAskingForDicePreview: true }
        || (SpokenLesson.Current is TutorialHandler { IsAskingForVirtues: true } && BattleBot.IsFree);

    public override void Play()
    {
        var lesson = SpokenLesson.Current!;
        if (lesson.DialogueInputCanvas.IsActive)
            // High above the middle, where a die's preview has no face that would keep it open.
            Gestures.GoOn(static () => new Vector2(0, 4.4f));
        else if (lesson is TutorialHandler { IsAskingForDicePreview: true })
            Gestures.Preview(static () => Gestures.PlaceOf(PlayerDiceHolder.Instance.HandDices[0].Object));
        else
            Gestures.Cast(Skill.Any(Move.FindAll().FindAll(static move => move.Thing is RuneInstance)));
        Gestures.Leave();
        Gestures.Wait(StepsBetweenClicks);
    }
}
