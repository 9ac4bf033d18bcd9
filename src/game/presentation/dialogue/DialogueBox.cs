/*
 * Builds a speech bubble whose label carries a Typewriter, fits it to its text and scales it in
 * and out. Both public Populate methods stop the running zoom, set text and size, then start a
 * routine; the bubble either waits for HideDialogueBox or closes after TimeToHideDialogueBox and
 * returns to the pool. The zoom field holds the routine that may change the scale, so a new one
 * replaces the last.
 */
using System.Collections;

namespace Ondrel;

/// <summary>A speech bubble: it pops open above its tip, types its line, and closes by itself.</summary>
public sealed class DialogueBox : Component
{
    private const float WidestLine = 330,
        ZoomInDuration = .24f,
        ZoomOutDuration = .14f;

    private static readonly Vector2 Margin = new(56, 40);

    private Routine? zoom;

    public static Template Template { get; } = new(nameof(DialogueBox), static bubble =>
        {
            ((RectTransform)bubble.Transform).Pivot = new(.5f, 0);
            bubble.NewPlate("battle/bubble", new(-7, -7, -7, -7)).IsPointerTarget = false;
            var tip = bubble.NewPicture("battle/bubble-tip", 0, -14);
            tip.Rect.AnchorMin = new(.5f, 0);
            tip.Rect.AnchorMax = new(.5f, 0);
            var text = bubble.NewLabel("", 0, 0, WidestLine, 40, 26);
            text.Color = Colors.Ink;
            text.Object.Add<Typewriter>();
            bubble.Add<DialogueBox>(box => box.DialogueText = text);
        }) { IsRect = true };

    public Label DialogueText { get; set; } = null!;

    /// <summary>How long a line stays.</summary>
    public float TimeToHideDialogueBox { get; set; } = 3.4f;

    /// <summary>The line stays until it is hidden.</summary>
    public void PopulateShowDialogueBox(string text)
    {
        Populate(text);
        zoom = Run(ZoomIn());
    }

    public void PopulateShowDialogueBoxThenHide(string text)
    {
        Populate(text);
        zoom = Run(ShowThenHide());
    }

    public void HideDialogueBox(Action? afterAction)
    {
        // Without the stop, an opening still under way would go on writing the scale against the
        // closing.
        zoom?.Stop();
        zoom = Run(ZoomOut(afterAction));
    }

    private void Populate(string text)
    {
        zoom?.Stop();
        DialogueText.Text = text;
        // Starts from the size at the widest line; each pass then asks for one unit less and
        // accepts only an answer that is narrower and no taller.
        var size = DialogueText.PreferredSize(WidestLine);
        // As narrow as can be without another line, so that no word stands alone on the last.
        while (DialogueText.PreferredSize(size.X - 1) is var narrower && narrower.X < size.X && narrower.Y <= size.Y)
            size = narrower;
        // A text of 300 by 60 gets a label of 301 by 61 and a bubble of 356 by 100.
        DialogueText.Rect.SizeDelta = size + Vector2.One;
        ((RectTransform)Transform).SizeDelta = size + Margin;
    }

    /// <summary>
    /// OutBack overshoots the full size before it settles at 1, which gives the pop.
    /// </summary>
    private IEnumerator ZoomIn() =>
        RoutineUtility.CurveRoutine(ZoomInDuration, (time, _) => Transform.LocalScale = new(Ease.OutBack.Apply(time)));

    private IEnumerator ZoomOut(Action? afterAction)
    {
        yield return RoutineUtility.CurveRoutine(ZoomOutDuration, (time, _) => Transform.LocalScale = new(1 - time));
        // Runs only when the bubble has shrunk to nothing; a routine stopped before that never
        // gets here.
        afterAction?.Invoke();
    }

    private IEnumerator ShowThenHide()
    {
        yield return ZoomIn();
        yield return Wait.Seconds(TimeToHideDialogueBox);
        yield return ZoomOut(() => PoolHandler.Instance.StoreObject(Object));
    }
}
