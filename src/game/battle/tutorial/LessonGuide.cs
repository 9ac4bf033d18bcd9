namespace Ondrel;

/// <summary>Somebody who stands in the scene only to give a lesson.</summary>
public sealed class LessonGuide : UnitDialogueGetter
{
    private Transform body = null!;

    public Canvas Canvas { get; private set; } = null!;

    /// <summary>Makes a guide who stands with the feet at that place, and looks to the left.</summary>
    /// <param name="bubblePlace">The tip of what the guide says, from the feet.</param>
    public static LessonGuide Add(SceneObject speechCanvas, string figure, string voice, Vector3 place, float scale, Vector3 bubblePlace)
    {
        var thing = speechCanvas.Parent!.NewChild(figure);
        thing.Transform.Position = place;
        var guide = thing.Add<LessonGuide>();
        guide.Canvas = thing.Add<Canvas>(Layers.Props.ApplyTo);
        guide.UnitDialogue = thing.Add<UnitDialogue>(speaker =>
        {
            speaker.DialogueBoxCanvas = speechCanvas;
            speaker.DialogueBoxPosition = bubblePlace;
            speaker.DialogueSFX = AssetsReference.Asset<SoundEvent>(voice);
        });
        guide.body = thing.NewChild("Figure").Transform;
        guide.body.LocalScale = new(-scale, scale, scale);
        var renderer = guide.body.Object.Add<FigureRenderer>(static renderer => renderer.LooksRight = true);
        renderer.FigureName = figure;
        renderer.Play(AssetsReference.Asset<Clip>("HeroIdle"), isLooping: true);
        return guide;
    }

    public static LessonGuide AddZavez(SceneObject speechCanvas, Vector3 place, Vector3 bubblePlace) =>
        Add(speechCanvas, "people/zavez", "ZavezVoice", place, scale: .42f, bubblePlace);

    public void TurnRound() => body.LocalScale *= new Vector3(-1, 1, 1);

    public Tween WalkTo(float x, float seconds) =>
        World.Tweens.To(this, () => Transform.Position.X, value => Transform.Position = Transform.Position with { X = value }, x, seconds);
}
