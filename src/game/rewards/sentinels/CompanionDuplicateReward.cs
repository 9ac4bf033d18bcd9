/*
 * Copies a chosen sentinel into the other place. OnDuplicateCompanionChosen first clears that
 * place if it is taken, and CreateCopy then adds the copy to the run's list, spawns it, and
 * returns to the event once it has moved into position.
 */
namespace Ondrel;

/// <summary>An event's gift: a copy of one sentinel takes the other place, even from a sentinel that stands there.</summary>
public sealed class CompanionDuplicateReward : OwnCompanionReward
{
    public static CompanionDuplicateReward Instance => AssetsReference.Asset<CompanionDuplicateReward>(nameof(CompanionDuplicateReward));

    public void OnDuplicateCompanionChosen(SceneObject chosen)
    {
        GameStateManager.Instance.SetPlayerRewardStateState();
        var original = chosen.Sentinel;
        if (Current.GetOtherCompanion(chosen) is not { } other)
        {
            // Nobody has to leave, so the copy goes to the end of the list.
            CreateCopy(original, Current.RuntimeCompanions.Count);
            return;
        }
        // The index of the removed sentinel is kept for the copy, which joins only when the
        // leaving animation is over.
        var index = Current.RemoveCompanion(other.Sentinel.RuntimeCompanion);
        Current.ActiveCompanions.Remove(other);
        CompanionPanel.Instance.RemoveCompanionAnimation(other, () => CreateCopy(original, index));
        Debug.Log($"COMPANION DUPLICATOR COMPANION LEVEL: {original.CompanionLevel}");
    }

    protected override void GiveTo(CompanionInitializer sentinel) => OnDuplicateCompanionChosen(sentinel.Object);

    protected override void LetPlayerChoose() => Channels.OnChooseCompanionToDuplicate.Raise();

    private void CreateCopy(CompanionInitializer original, int index)
    {
        var panel = CompanionPanel.Instance;
        var copy = new RuntimeCompanion(original.RuntimeCompanion);
        Current.InsertCompanion(copy, index);
        // There are two places, 0 and 1, and the copy takes the one where the original doesn't
        // stand.
        var place = original.PositioningIndex == 0 ? 1 : 0;
        panel.PositioningAnimation(
            sentinel => panel.Run(panel.AfterPositioningActionRoutine(sentinel, BackToEvent, alwaysCelebrates: true)),
            panel.SpawnCompanion(copy, place, spawnWithPositioningAnimation: true)
        );
    }
}
