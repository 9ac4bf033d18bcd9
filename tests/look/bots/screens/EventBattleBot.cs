namespace Ondrel.Look;

/// <summary>Hears the keepers out, and opens the golden chest or helps Veduzu unless it wants no rewards.</summary>
internal sealed class EventBattleBot : ScreenBot
{
    public static EventBattleHandler? Handler => RewardReferences.Instance.EventBattleHandler.Value?.Get<EventBattleHandler>();

    public static bool IsAsking => Handler is { EventButtons: [{ Button.IsUsable: true }, _] };

    public static bool IsTalking => Handler is VeduzuBattleHandler { DialogueHandler.LockNextDialogue: false };

    public override bool IsUp => (IsAsking || IsTalking) && MapManager.InstanceOrNull is not { IsOpened: true };

    /// <summary>Completes the line, or goes on to the next.</summary>
    public static void Listen(Gestures gestures) =>
        gestures.GoOn(() => Gestures.PlaceOf(Handler!.Object.GetBelow<DialogueInputCanvas>(withInactive: true)!.Object));

    public override void Play()
    {
        if (IsTalking)
            Listen(Gestures);
        else
            Gestures.Click(Handler!.EventButtons[Skill.SkipsRewards ? 1 : 0].Object);
        Gestures.Leave();
    }
}
