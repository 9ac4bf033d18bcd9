/*
 * Offers two bargains with an old assembler that share one skill animation. The duplicate action
 * owns the clip names and shows the animation when the panel returns from its fade; the gold
 * action borrows that method and shows it at the click, before the base class goes on with the
 * reward.
 */
namespace Ondrel;

/// <summary>The assembler builds a copy of one sentinel.</summary>
public sealed class OldAssemblerDuplicateCompanionRewardEventAction : RewardEventAction
{
    public string SkillAnimationName { get; init; } = "";

    public string SkillIdleAnimationName { get; init; } = "";

    public override void ExecuteAction(EventButton eventButton)
    {
        var panel = eventButton.EventsPanel;
        // Set before MakeWay and the base call, so that the animation and the new page are waiting
        // when the panel comes back.
        panel.SetComingBackFromFadeAction(() =>
        {
            ChangeOldAssemblerSkeletonAnimation(eventButton);
            panel.EventButtonPressedUpdateEventDescriptionAndButtons(buttonIndex: 0, CustomEventButtonOnUpdate);
        });
        MakeWay(panel);
        base.ExecuteAction(eventButton);
    }

    public override string? Obstacle => NoSentinels;

    public void ChangeOldAssemblerSkeletonAnimation(EventButton eventButton) =>
        eventButton.EventsPanel.ChangeSkeletonAnimation(SkillAnimationName, SkillIdleAnimationName);
}

public sealed class OldAssemblerGoldRewardEventAction : RewardEventAction
{
    public required OldAssemblerDuplicateCompanionRewardEventAction OldAssemblerDuplicateCompanionRewardEventAction { get; init; }

    public override void ExecuteAction(EventButton eventButton)
    {
        OldAssemblerDuplicateCompanionRewardEventAction.ChangeOldAssemblerSkeletonAnimation(eventButton);
        base.ExecuteAction(eventButton);
    }
}
