using System.Collections;

namespace Ondrel;

/// <summary>What one of the snail's four stars can do.</summary>
public sealed class StarAbility : DataAsset
{
    [TextKey("_N")]
    public string StarAbilityID { get; init; } = "";

    public Sprite? StarAbilitySprite { get; init; }

    /// <summary>Explained beside the description.</summary>
    public IReadOnlyList<Effect> Effects { get; init; } = [];

    /// <inheritdoc cref="Effects"/>
    public IReadOnlyList<Tag> Tags { get; init; } = [];

    public string GetLocalizedName(bool addActiveOrb) =>
        addActiveOrb && DuzuvZizadudav.InstanceOrNull?.StarAbility == this
            ? GetLocalizedNameWithoutModifiers() + LocalizationManager.Instance.GetLocalizedString("ActiveOrb")
            : GetLocalizedNameWithoutModifiers();

    public string GetLocalizedDescription() => LocalizationManager.Instance.GetLocalizedString(StarAbilityID + "_D");

    public string GetLocalizedNameWithoutModifiers() => LocalizationManager.Instance.GetLocalizedString(StarAbilityID + "_N");

    /// <summary>The line above the sentence of an action that needs this star.</summary>
    public string GetLocalizedRequirement() =>
        SmartText.Format(
            LocalizationManager.Instance.GetLocalizedString("OrbRequirement"),
            GetLocalizedNameWithoutModifiers(),
            StarAbilityID
        );
}
