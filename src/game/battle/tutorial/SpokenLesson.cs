using Hollowlantern.Core;

namespace Ondrel;

/// <summary>A lesson in which somebody explains what the light shows, line by line.</summary>
public abstract class SpokenLesson : HighlightHandler
{
    /// <summary>The one that is being given.</summary>
    public static SpokenLesson? Current => BattleReferences.Instance.Lesson.Value?.Get<SpokenLesson>();

    /// <summary>Meanwhile no key opens a panel, and the battle's speed doesn't count.</summary>
    public static bool IsPlayerHeld => Current is { HoldsPlayer: true };

    public DialogueHandler DialogueHandler { get; private set; } = null!;

    /// <summary>While this object is active, a click does nothing but go on to the next line.</summary>
    public SceneObject DialogueInputCanvas { get; private set; } = null!;

    /// <summary>The player can do nothing but follow this lesson.</summary>
    protected virtual bool HoldsPlayer => DialogueInputCanvas.IsActive;

    /// <summary>What bubbles are drawn on, above the veil.</summary>
    protected SceneObject SpeechCanvas { get; private set; } = null!;

    /// <summary>Where the player reads that a click goes on, in canvas pixels from the middle.</summary>
    protected abstract Vector2 HintPlace { get; }

    protected static InputManager Input => InputManager.Instance;

    protected override void Wake()
    {
        base.Wake();
        BattleReferences.Instance.Lesson.Set(Object);
        DialogueHandler = Object.Add<DialogueHandler>(static talk => talk.IsAnyPressForNext = true);
        SpeechCanvas = Widgets.NewScreen("Speech", Layers.LessonSpeech, Object);
        DialogueInputCanvas = Ondrel.DialogueInputCanvas.Add(DialogueHandler, Layers.LessonSpeech, HintPlace).Object;
    }

    /// <summary>A map that the player has asked for just before the lesson would cover what the light points at.</summary>
    protected override void LateStep()
    {
        if (HoldsPlayer && MapManager.InstanceOrNull is { IsOpened: true })
            MapHandler.Instance.OnToggleMap.Raise(item: false);
    }

    protected void PlayNextDialogue() => DialogueHandler.UnlockAndPlayNextDialogue();

    /// <summary>Lies on top of the open panel, so that no key presses that panel's buttons while the lesson lasts.</summary>
    protected Screen TakeFocus()
    {
        var screen = Screen.Over("Lesson", Layers.Lesson, Object);
        screen.Open();
        return screen;
    }

    protected static Rect Union(IEnumerable<Rect> outlines) => outlines.Aggregate(static (all, one) => all.Union(one));
}
