namespace Ondrel;

/// <summary>Finds the speaker of a step in a conversation.</summary>
public abstract class UnitDialogueGetter : Component
{
    public UnitDialogue? UnitDialogue { get; protected set; }

    /// <summary>The step in which this speaker says the dialogue of that name.</summary>
    public DialogueSequence Says(string dialogue) => new(this, AssetsReference.Asset<DialogueData>(dialogue));
}

public sealed class SelfTransformUnitDialogueGetter : UnitDialogueGetter
{
    /// <summary>A voice that belongs to the scene, and outlasts whoever seems to speak.</summary>
    public static SelfTransformUnitDialogueGetter Add(SceneObject parent, Vector3 bubblePlace, string voice)
    {
        var speaker = parent.NewChild(voice);
        speaker.Add<UnitDialogue>(dialogue =>
        {
            dialogue.DialogueBoxPosition = bubblePlace;
            dialogue.DialogueSFX = AssetsReference.Asset<SoundEvent>(voice);
        });
        return speaker.Add<SelfTransformUnitDialogueGetter>();
    }

    protected override void Wake() => UnitDialogue = Object.Get<UnitDialogue>();
}

public sealed class PlayerUnitDialogueGetter : UnitDialogueGetter
{
    protected override void Start() => UnitDialogue = BattleHandler.Instance.PlayerSceneObject?.Get<UnitDialogue>();
}

public sealed class CorruptedAnimalUnitDialogueGetter : UnitDialogueGetter
{
    /// <summary>The enemies are not there yet when the scene starts.</summary>
    private const int FramesUntilEnemiesStand = 6;

    public int CorruptedAnimalsIndex { get; set; }

    protected override void Start() =>
        this.InvokeAfterMultipleFrames(FramesUntilEnemiesStand, () =>
            UnitDialogue = CurrentCorruptedAnimals
                .Instance.ActiveCorruptedAnimals.ElementAtOrDefault(CorruptedAnimalsIndex)
                ?.Get<UnitDialogue>()
        );
}

public sealed class InjectedUnitDialogueGetter : UnitDialogueGetter
{
    public void Initialize(UnitDialogue unitDialogue) => UnitDialogue = unitDialogue;
}
