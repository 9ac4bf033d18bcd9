using System.Collections;

namespace Ondrel;

/// <summary>The scene of an event node. Where an event has no pages yet, the character finds nothing, says so and walks on.</summary>
public sealed class EventSetup : BattleSceneSetup
{
    private const float SecondsToLookAround = .9f,
        SecondsToRead = 2.6f;

    /// <summary>In the order of the areas.</summary>
    private static readonly string[] Remarks = ["NothingInReef", "NothingInRuins", "NothingInGroundZero", "NothingInHeart"];

    public VoidEvent OnDisableTurnCounterText { get; } = new();

    /// <summary>An event begins that is neither an ambush nor a gift.</summary>
    public VoidEvent OnEventBegun { get; } = new();

    public override void SetupScene()
    {
        base.SetupScene();
        OnDisableTurnCounterText.Raise();
        GameStateManager.Instance.SetPlayerRewardStateState();
        var setup = MapHandler.Instance.CurrentCustomEventSetup;
        if (setup is AmbushCustomEventSetup or RewardCustomEventSetup)
            setup.SetupScene();
        else
            SetupEvent(setup);
        if (setup is not AmbushCustomEventSetup)
            base.PlayBGM();
    }

    public void SetupEvent(CustomEventSetup? customEventSetup)
    {
        if (customEventSetup is null)
            Debug.Log($"There is no event {MapHandler.Instance.CurrentNodeData.Event}.");
        OnEventBegun.Raise();
        RoutineHost.Instance.Run(PassThrough());
    }

    /// <summary>The event decides on its music once it is set up.</summary>
    protected override void PlayBGM() { }

    private static IEnumerator PassThrough()
    {
        var map = MapHandler.Instance;
        yield return Wait.Seconds(SecondsToLookAround);
        var speaker = BattleHandler.Instance.PlayerSceneObject!.Get<UnitDialogue>()!;
        speaker.ShowDialogueBox(UnitDialogue.GetLocalizedDialogue(Remarks[map.CurrentAreaIndex]));
        yield return Wait.Seconds(SecondsToRead);
        yield return Wait.Until(static () => MapManager.InstanceOrNull is not { IsOpened: true });
        speaker.HideDialogueBox();
        map.SetClearingReward(null, goToEndOfBattleState: true);
    }
}
