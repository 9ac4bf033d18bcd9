/*
 * Sits on a card of the preview panel and carries out the choice made there. The panel passes the
 * type at each opening, which also clears the selection, and on the confirm Take looks up the
 * run's sentinel behind the card and does what the type asks for.
 */
namespace Ondrel;

/// <summary>Selects one of the run's own sentinels, and on the confirm does to it what the panel was opened for.</summary>
public sealed class CompanionPreviewRewardButton : RewardButton
{
    private CompanionPreviewType companionPreviewType;

    public CompanionRewardInstance CompanionRewardInstance { get; private set; } = null!;

    /// <summary>
    /// Nothing can be selected during a look.
    /// </summary>
    protected override bool CanBeSelected => companionPreviewType != CompanionPreviewType.PREVIEW;

    public static CompanionPreviewRewardButton AddTo(CompanionRewardInstance card)
    {
        var button = card.Object.Add<CompanionPreviewRewardButton>(button => button.CompanionRewardInstance = card);
        card.AddRim(button);
        card.Object.When(CompanionChannels.Current.OnCompanionPreviewBackButtonPressed, button.Deselect);
        return button;
    }

    public void Initialize(CompanionPreviewType type)
    {
        companionPreviewType = type;
        Deselect();
    }

    /// <summary>
    /// The card must hold a sentinel; an empty one has none to look up.
    /// </summary>
    public SceneObject GetCompanionChosen() => CurrentCompanions.Instance.GetActiveCompanion(CompanionRewardInstance.RuntimeCompanion!);

    protected override void Take()
    {
        var chosen = GetCompanionChosen();
        // PREVIEW has no case because nothing can be selected then. UPGRADE raises the sentinel by
        // one level; a reward of several upgrades comes back here through the panel, once for
        // each.
        switch (companionPreviewType)
        {
            case CompanionPreviewType.CHANGESENTINEL:
                CompanionChannels.Current.OnChangeCompanionChosen.Raise(chosen);
                break;
            case CompanionPreviewType.DUPLICATESENTINEL:
                CompanionDuplicateReward.Instance.OnDuplicateCompanionChosen(chosen);
                break;
            case CompanionPreviewType.ADDSTARTINGEFFECT:
                chosen.Sentinel.CompanionChosenToAddStartingEffect();
                break;
            case CompanionPreviewType.MAXUPGRADE:
                CompanionRewardInstance.MaxUpgradeCompanion();
                break;
            case CompanionPreviewType.UPGRADE:
                chosen.Sentinel.UpgradeCompanionXTimes(1);
                break;
        }
    }
}
