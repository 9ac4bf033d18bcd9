namespace Ondrel.Scenes;

/// <summary>What the story's conversations share: who walks through the lines, the layer that takes the click, and large bubbles.</summary>
public sealed class Talk
{
    private const float BubbleZoom = 1.3f;

    private readonly SceneObject bubbles;

    public Talk(SceneObject parent)
    {
        Handler = parent.NewChild(nameof(Talk)).Add<DialogueHandler>();
        ClickLayer = DialogueInputCanvas.Add(Handler).Object;
        Layers.StoryWords.ApplyTo(ClickLayer.Get<Canvas>()!);
        bubbles = Widgets.NewScreen("Bubbles", Layers.StoryWords, Handler.Object);
        bubbles.Transform.LocalScale *= BubbleZoom;
    }

    public DialogueHandler Handler { get; }

    public SceneObject ClickLayer { get; }

    public static DialogueSequence Lines(UnitDialogue speaker, string name) => speaker.Object.Get<UnitDialogueGetter>()!.Says(name);

    /// <param name="tip">Where the bubble points, from the speaker's own place.</param>
    public UnitDialogue AddSpeaker(SceneObject thing, FigureRenderer body, Vector3 tip)
    {
        var speaker = thing.Add<UnitDialogue>(speaker =>
        {
            speaker.Character = true;
            speaker.CustomCharacter = true;
            speaker.DialogueBoxCanvas = bubbles;
            speaker.DialogueBoxPosition = tip;
        });
        thing.Add<SelfTransformUnitDialogueGetter>();
        thing.Add<Gesturing>(gesturing =>
        {
            gesturing.Speaker = speaker;
            gesturing.Body = body;
        });
        return speaker;
    }
}
