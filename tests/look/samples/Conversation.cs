/*
 * Stages a dialogue of three steps in the running battle. Begin puts the speakers and their
 * handler on one new scene object, waits a few frames, then hands over the steps and starts the
 * first.
 */
namespace Ondrel.Look;

/// <summary>A talk in the running battle: the player, the first enemy in a mirrored bubble, and the player again.</summary>
internal static class Conversation
{
    private const int StepsToFindSpeakers = 8;

    public static void Begin()
    {
        var script = new SceneObject(nameof(Conversation));
        var player = script.Add<PlayerUnitDialogueGetter>();
        var enemy = script.Add<CorruptedAnimalUnitDialogueGetter>();
        var injected = script.Add<InjectedUnitDialogueGetter>();
        var handler = script.Add<DialogueHandler>();
        DialogueInputCanvas.Add(handler);
        InvokeAlternatives.InvokeAfterMultipleFrames(handler, StepsToFindSpeakers, () =>
        {
            // Both UnitDialogue values are used without a null check, so the getters must have
            // found their units within the frames waited.
            enemy.UnitDialogue!.InvertedDialogueBox = true;
            // The third speaker borrows the player's unit, which brings the talk back to the
            // player.
            injected.Initialize(player.UnitDialogue!);
            DialogueSequence[] steps =
            [
                new(player, Lines("ZavezExitHeartShop")),
                new(enemy, Lines("VeduzuExitShop")),
                new(injected, Lines("VeduzuExitHeartShop")),
            ];
            handler.SetDialoguesAndResetIndexes([new(steps, DialogueChannels.Current.OnHideDialogueInputCanvas.Raise)]);
            handler.UnlockAndPlayNextDialogue();
        });
    }

    private static DialogueData Lines(string name) => AssetsReference.Asset<DialogueData>(name);
}
