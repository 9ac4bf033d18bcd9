/*
 * Overrides the text and animation hooks of ButtonCustomEventSetup for three events. The altar and
 * the assembler set the option's usual outcome into a sentence that all their options share. The
 * ruins give one shared text instead, and offer the option's own text and the matching animations
 * through separate methods.
 */
namespace Ondrel;

// Events that tell the outcome of their options in a way of their own.

/// <summary>The altar mirrors whoever stands before it.</summary>
public sealed class AltarOfFractalsButtonCustomEventSetup : ButtonCustomEventSetup
{
    /// <summary>
    /// The animation name is put together here, so the figure needs one for each playable
    /// character: "Idle" followed by the CharacterName.
    /// </summary>
    public override void InitializeSkeletonAnimation(EventSpritesSkeleton eventSpritesSkeleton) =>
        eventSpritesSkeleton.Loop("Idle" + PlayerData.Instance.CurrentCharacter.CharacterName);

    public override string GetButtonPressedEventDescription(int buttonIndex) =>
        SmartText.Format(Localized("AltarOfFractalsDiceDuplicatedDescription"), base.GetButtonPressedEventDescription(buttonIndex));
}

public sealed class OldAssemblerButtonCustomEventSetup : ButtonCustomEventSetup
{
    public override string GetButtonPressedEventDescription(int buttonIndex) =>
        SmartText.Format(Localized("OldAssemblerButtonPressedDescription"), base.GetButtonPressedEventDescription(buttonIndex));
}

/// <summary>Whichever of three things the player reaches for, the other two sink.</summary>
public sealed class ReefRuinsButtonCustomEventSetup : ButtonCustomEventSetup
{
    public string VesselAnimationName { get; init; } = "";

    public string VesselIdleAnimationName { get; init; } = "";

    public string StarShardsAnimationName { get; init; } = "";

    public string StarShardsIdleAnimationName { get; init; } = "";

    public string CrimsonVaultAnimationName { get; init; } = "";

    public string CrimsonVaultIdleAnimationName { get; init; } = "";

    /// <summary>
    /// The base call steps around the override below: index 1 gives the text of EventID +
    /// "Option2EventDescription", while GetButtonPressedEventDescription gives the shared one.
    /// </summary>
    public string GetBaseButtonPressedEventDescription(int buttonIndex) => Localized(base.GetButtonPressedEventDescriptionID(buttonIndex));

    protected override string GetButtonPressedEventDescriptionID(int buttonIndex) => "ReefRuinsButtonPressedEventDescription";

    /// <summary>
    /// The panel is reached through the button passed in, since this asset holds no reference to
    /// one.
    /// </summary>
    public void ChangeSkeletonAnimationVessel(EventButton eventButton) =>
        eventButton.EventsPanel.ChangeSkeletonAnimation(VesselAnimationName, VesselIdleAnimationName);

    public void ChangeSkeletonAnimationStarShards(EventButton eventButton) =>
        eventButton.EventsPanel.ChangeSkeletonAnimation(StarShardsAnimationName, StarShardsIdleAnimationName);

    public void ChangeSkeletonAnimationCrimsonVault(EventButton eventButton) =>
        eventButton.EventsPanel.ChangeSkeletonAnimation(CrimsonVaultAnimationName, CrimsonVaultIdleAnimationName);
}
