/*
 * Describes one face to forge and starts the forging. GetReward hands the reward to ForgeDicePanel
 * through PoolEditReferences, and the names are built from the face's action and value.
 */
namespace Ondrel;

/// <summary>A face that the player puts on a die of the pool, in place of one that it has.</summary>
public sealed class ForgeDiceReward : ConfirmReward
{
    private const string ForgeEventButtonID = "ForgeEventButton";

    public required DiceFace DiceFace { get; init; }

    /// <summary>Only this character is offered the face.</summary>
    public Character? Character { get; init; }

    public bool EnableCharacter => Character is not null;

    /// <summary>
    /// Without a character the face is for everyone.
    /// </summary>
    public bool IsForCurrentCharacter => !EnableCharacter || Character == PlayerData.Instance.CurrentCharacter;

    public string FaceName
    {
        get
        {
            var name = DiceFace.BattleAction!.GetActionName();
            return DiceFace.ActionValue == EffectsValues.NO_VALUE
                ? name
                : $"{name}{LocalizationManager.Instance.GetLocalizedString("Space")}{DiceFace.ActionValue}";
        }
    }

    /// <summary>
    /// A face without a value must not leave a gap in the text, so the placeholder goes together
    /// with what leads up to it: "{0} {1}" becomes "{0}". The last Replace catches a "{1}" with no
    /// space before it.
    /// </summary>
    public override string GetRewardName()
    {
        var format = LocalizationManager.Instance.GetLocalizedString(ForgeEventButtonID);
        if (DiceFace.ActionValue == EffectsValues.NO_VALUE)
            format = LanguagesIndexes.IsCurrentLanguageRussian
                ? format.Replace(" ×{1}", "")
                : format.Replace(" {1}", "").Replace("{1}", "");
        return SmartText.Format(format, DiceFace.BattleAction!.GetActionName(), DiceFace.ActionValue);
    }

    /// <summary>
    /// The order matters: the panel reads the reference when the channel is raised, and it hears
    /// the channel only once its canvas has been taken.
    /// </summary>
    public override void GetReward(Action? onAfterConfirmingAction)
    {
        PoolEditReferences.Instance.ForgeDiceReward = this;
        ForgeDicePoolCanvas.Take().SetOnAfterConfirmingAction(onAfterConfirmingAction);
        PoolEditChannels.Current.OnForgeDiceReward.Raise();
    }

    protected override void Check(AssetCheck check) =>
        check.That(DiceFace is { BattleAction: not null, EnableSecondAction: false }, "A forged face has one action", nameof(DiceFace));
}
