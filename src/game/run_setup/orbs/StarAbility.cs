namespace Ondrel;

/// <summary>What one of Duzuv's orbs does. It keeps nothing: its effects and counters are the player's.</summary>
[Kind("star_abilities")]
public class StarAbility : DataAsset
{
    /// <summary>The stem of its text keys, and the name of its picture within a text.</summary>
    [TextKey("_N")]
    public string StarAbilityID { get; init; } = "";

    public Sprite? StarAbilitySprite { get; init; }

    /// <summary>Explained beside the description.</summary>
    public IReadOnlyList<Effect> Effects { get; init; } = [];

    /// <inheritdoc cref="Effects"/>
    public IReadOnlyList<Tag> Tags { get; init; } = [];

    public SoundEvent? ActionSFX { get; init; }

    /// <summary>The orb is the corrupted Duzuv's.</summary>
    public bool EvilConstellation { get; init; }

    protected static LocalizationManager Texts => LocalizationManager.Instance;

    public string GetLocalizedNameWithoutModifiers() => Texts.GetLocalizedString(StarAbilityID + "_N");

    public string GetLocalizedName(bool addActiveOrb) =>
        addActiveOrb && Constellation.Of(EvilConstellation).IsInStar(this)
            ? GetLocalizedNameWithoutModifiers() + Texts.GetLocalizedString("ActiveOrb")
            : GetLocalizedNameWithoutModifiers();

    public string GetLocalizedNameWithSprite() => StarAbilityID.GetSpriteText() + GetLocalizedNameWithoutModifiers();

    /// <summary>"Activate this orb so many times."</summary>
    public string GetLocalizedActivation(int times) =>
        Texts.GetLocalizedXTimesFormatted(Texts.Format("ActivateNamedOrb", GetLocalizedNameWithSprite()), times);

    public string GetCastOrbLocalizedDescription() => Texts.GetLocalizedString("CastOrbFormmat");

    public virtual string GetLocalizedDescription() => "";

    /// <summary>The line above the sentence of an action that needs this orb in the star.</summary>
    public virtual string GetLocalizedRequirement() => Texts.Format("OrbRequirement", GetLocalizedNameWithoutModifiers(), StarAbilityID);

    public virtual void OnEnteringStar() { }

    public virtual void OnExitingStar() { }

    public virtual void OnEndTurnStarAbility() { }

    public virtual void OnStartTurnStarAbility() { }

    public virtual void OnActivateStarAbility() { }

    public void PlaySFX() => SFXHandler.InstanceOrNull?.PlaySFX(ActionSFX);
}
