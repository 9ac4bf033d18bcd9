using System.Collections;

namespace Ondrel;

/// <summary>A speech bubble: it pops open above its tip and types its line.</summary>
public sealed class DialogueBox : Component
{
    private const float ZoomInDuration = .24f,
        ZoomOutDuration = .14f,
        SlideDistance = 42.1f,
        SlideDuration = 1;

    private static readonly Vector2 Margin = new(56, 40);

    private Typewriter typewriter = null!;
    private float widestLine = 330;
    private Routine? zoomRoutine;
    private bool invertedDialogueBox,
        fitsText;

    public static Template Template { get; } = new(nameof(DialogueBox), BuildPooled) { IsRect = true };

    /// <summary>Enemies speak while the battle plays by itself, at nearly twice the speed and among banners and rising names.</summary>
    public static Template EnemyTemplate { get; } = new("EnemyDialogueBox", BuildForEnemy) { IsRect = true };

    /// <summary>The character's crown, flame or fin would lie under a bubble above the head, so it stands beside and leans over.</summary>
    public static Template CharacterTemplate { get; } = new("CharacterDialogueBox", BuildForCharacter) { IsRect = true };

    /// <summary>What a lesson says is all that there is to read at that moment.</summary>
    public static Template LessonTemplate { get; } = new("LessonDialogueBox", BuildForLesson) { IsRect = true };

    /// <summary>Stands between somebody tall and the edge of the picture.</summary>
    public static Template NarrowTemplate { get; } = new("NarrowDialogueBox", BuildNarrow) { IsRect = true };

    public Label DialogueText { get; private set; } = null!;

    /// <summary>The least time for which a line stays that hides by itself. Faster battles leave as much time to read it.</summary>
    public float TimeToHideDialogueBox { get; set; } = 3.4f;

    /// <summary>The bubble's full size.</summary>
    public float ZoomMultiplier { get; } = 1;

    public bool EnableSkipTypewriting { get; } = true;

    /// <summary>What it says, or has said last.</summary>
    public string Line { get; private set; } = "";

    /// <summary>The whole line has been typed.</summary>
    public bool TextShowed { get; private set; }

    /// <summary>Lasts as long as a line that is said in passing.</summary>
    public Routine? HideRoutine { get; private set; }

    /// <summary>The line is said in passing.</summary>
    public bool HidesByItself => HideRoutine is { HasEnded: false };

    /// <summary>Makes a bubble of something that is laid out already, and keeps its size whatever is said.</summary>
    public static DialogueBox AddTo(SceneObject bubble, Label text) =>
        bubble.Add<DialogueBox>(box =>
        {
            box.DialogueText = text;
            box.typewriter = text.Object.Add<Typewriter>();
            box.typewriter.Finished += box.OnTextShowed;
        });

    /// <summary>A warning is typed fast and evenly.</summary>
    public void Initialize(bool invertedDialogueBox, bool warningDialogueBox)
    {
        this.invertedDialogueBox = invertedDialogueBox;
        typewriter.Pacing = warningDialogueBox ? TypingPace.Hurried : TypingPace.Spoken;
    }

    public void PopulateDialogueBox(string text)
    {
        Line = text;
        TextShowed = false;
        DialogueText.Transform.LocalScale = new(invertedDialogueBox ? -1 : 1, 1, 1);
        DialogueText.Text = TintWordHandler.ForParchment(TintWordHandler.GetTintedDescriptionPurifyCorrupt(text));
        typewriter.Play();
        if (fitsText)
            FitText();
    }

    /// <summary>The line stays until it is hidden.</summary>
    public void PopulateShowDialogueBox(string text)
    {
        HideRoutine?.Stop();
        PopulateDialogueBoxAndToggleIt(text);
    }

    /// <summary>If the line before was going to hide, this one hides in its place.</summary>
    public void PopulateDialogueBoxAndToggleIt(string text)
    {
        PopulateDialogueBox(text);
        ToggleDialogueBox(enable: true);
    }

    /// <param name="overrideTimeToHideDialogueBox">A time that is set for the speaker holds. At 0, a long line stays longer.</param>
    public void PopulateShowDialogueBoxThenHide(string text, bool storeObject, float overrideTimeToHideDialogueBox)
    {
        PopulateShowDialogueBox(text);
        HideRoutine = Run(HideOnceRead());

        IEnumerator HideOnceRead()
        {
            yield return overrideTimeToHideDialogueBox > 0
                ? GameplayHandler.TimeToRead(overrideTimeToHideDialogueBox)
                : GameplayHandler.TimeToRead(TimeToHideDialogueBox, text);
            // A unit's own bubble that stayed active would flash up to full size when it is told to hide once more.
            if (storeObject)
                HideDialogueBox(storeObject: true);
            else
                HideAndDeactivate();
        }
    }

    /// <summary>Always the whole way, from nothing to full size or back.</summary>
    public void ToggleDialogueBox(bool enable, Action? endAction = null)
    {
        zoomRoutine?.Stop();
        var full = new Vector3(invertedDialogueBox ? -1 : 1, 1, 1) * ZoomMultiplier;
        zoomRoutine = Run(
            RoutineUtility.CurveRoutine(
                enable ? ZoomInDuration : ZoomOutDuration,
                (time, _) => Transform.LocalScale = full * (enable ? Ease.OutBack.Apply(time) : 1 - time),
                endAction
            )
        );
    }

    public void HideDialogueBox(bool storeObject) => HideDialogueBox(storeObject ? () => PoolHandler.Instance.StoreObject(Object) : null);

    public void HideDialogueBox(Action? endAction) => ToggleDialogueBox(enable: false, endAction);

    public void HideAndDeactivate() => HideDialogueBox(() => Object.SetActive(false));

    public void SkipTypewritting()
    {
        if (EnableSkipTypewriting)
            typewriter.Skip();
    }

    public void OnTextShowed() => TextShowed = true;

    /// <summary>Only lines that would hide by themselves go; a conversation stays.</summary>
    public void OnHideAllDialogueBoxes()
    {
        if (!HidesByItself)
            return;
        HideRoutine?.Stop();
        HideDialogueBox(storeObject: true);
    }

    public void OnStartEnemyTurn() =>
        World
            .Tweens.To(
                this,
                () => Transform.LocalPosition.X,
                x => Transform.LocalPosition = Transform.LocalPosition with { X = x },
                Transform.LocalPosition.X - SlideDistance,
                SlideDuration
            )
            .Eased(Ease.OutQuart);

    /// <summary>A slide must not drag the bubble away from its next speaker.</summary>
    protected override void OnDeactivated() => World.Tweens.Kill(this);

    private static void BuildPooled(SceneObject bubble)
    {
        Build(bubble, pivot: .5f);
        bubble.NewPicture("battle/bubble-tip").Pinned(new(.5f, 0), y: -14);
        var box = bubble.Get<DialogueBox>()!;
        box.DialogueText.FontSize = 32;
        box.widestLine = 370;
        bubble.Add<TooltipObstacle>();
    }

    private static void BuildForCharacter(SceneObject bubble)
    {
        Build(bubble, pivot: 0);
        bubble.NewPicture("battle/bubble-tip-aside").Pinned(default, x: 44, y: -14);
    }

    private static void Build(SceneObject bubble, float pivot)
    {
        ((RectTransform)bubble.Transform).Pivot = new(pivot, 0);
        bubble.NewPlate("battle/bubble", new(-7)).IsPointerTarget = false;
        var text = bubble.NewLabel("", 0, 0, 0, 40, 26);
        text.Color = Colors.Ink;
        var box = AddTo(bubble, text);
        box.fitsText = true;
        bubble.When(DialogueChannels.Current.OnHideAllDialogueBoxes, box.OnHideAllDialogueBoxes);
        if (TurnManager.InstanceOrNull is { } turns)
            bubble.When(turns.EnemyTurn.OnStartTurnEvent, box.OnStartEnemyTurn);
    }

    /// <summary>It grows away from the speaker, over whom the names of effects rise.</summary>
    private static void BuildForEnemy(SceneObject bubble)
    {
        bubble.Add<Canvas>(Layers.EnemySpeech.ApplyTo);
        Build(bubble, pivot: 1);
        var tip = bubble.NewPicture("battle/bubble-tip-aside").Pinned(new(1, 0), x: -44, y: -14);
        tip.Transform.LocalScale = new(-1, 1, 1);
        var box = bubble.Get<DialogueBox>()!;
        box.TimeToHideDialogueBox = 6.2f;
        // Two lines fit between a boss's head and the upper bar.
        box.widestLine = 540;
    }

    private static void BuildForLesson(SceneObject bubble)
    {
        BuildPooled(bubble);
        bubble.Get<DialogueBox>()!.widestLine = 520;
    }

    private static void BuildNarrow(SceneObject bubble)
    {
        BuildPooled(bubble);
        bubble.Get<DialogueBox>()!.widestLine = 250;
    }

    private void FitText()
    {
        var size = DialogueText.PreferredSize(widestLine);
        DialogueText.Rect.SizeDelta = size + Vector2.One;
        ((RectTransform)Transform).SizeDelta = size + Margin;
    }
}
