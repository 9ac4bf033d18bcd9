namespace Ondrel;

/// <summary>How an action is called, looks and sounds, and what kinds it belongs to.</summary>
public partial class BaseBattleActionData : VFXSpawner
{
    private SoundInstance? loopableEventInstance;
    private SoundInstance? sfxWithParameterEventInstance;

    /// <summary>The icon of an action that has none of its own.</summary>
    public Sprite? ActionSprite { get; init; }

    /// <summary>The key of its name with "_N" at the end and, unless it has another, of its description with "_D".</summary>
    [TextKey("_N")]
    public string ActionID { get; init; } = "";

    /// <summary>Of its number on a face, of the flash when it is rolled, and of the numbers that it makes rise.</summary>
    public Color ActionColor
    {
        get => ColorReference?.Value ?? field;
        init;
    } = Color.White;

    /// <summary>A colour shared with others, in place of <see cref="ActionColor"/>.</summary>
    public ColorReference? ColorReference { get; init; }

    /// <summary>The action's icon is a white shape that takes this colour too.</summary>
    public bool ApplyColorToActionIcon { get; init; }

    /// <summary>Modifiers that name one of these change the action's value.</summary>
    [Stored]
    public IReadOnlyList<BattleActionInteractionEnum> BattleActionInteractionEnums { get; set; } = [];

    /// <summary>An action of one of these kinds has to be used before the turn can end.</summary>
    public IReadOnlyList<BattleActionInteractionEnum> MandatoryBattleActionInteractionEnums { get; init; } =
    [BattleActionInteractionEnum.CORRUPT, BattleActionInteractionEnum.MANDATORY];

    public SoundEvent? ActionSFX { get; init; }

    public SoundEvent? ActionSecondSFX { get; init; }

    /// <summary>Plays until it is stopped.</summary>
    public SoundEvent? ActionLoopableSFX { get; init; }

    /// <summary>Follows a parameter while it plays.</summary>
    public SoundEvent? SFXWithParameter { get; init; }

    public bool DontShowOnDebugList { get; init; }

    public void PlaySFX() => SFXHandler.InstanceOrNull?.PlaySFX(ActionSFX);

    public void PlaySecondSFX() => SFXHandler.InstanceOrNull?.PlaySFX(ActionSecondSFX);

    public void PlayLoopableSFX() => SFXHandler.InstanceOrNull?.PlayLoopableSFX(ref loopableEventInstance, ActionLoopableSFX);

    public void StopLoopableSFX() => SFXHandler.InstanceOrNull?.StopSFX(loopableEventInstance);

    /// <summary>The one before fades out: nobody could release it any more.</summary>
    public void PlaySFXWithParameter(string parameter, int value)
    {
        SFXHandler.InstanceOrNull?.PlayOneInstanceOnlySFX(ref sfxWithParameterEventInstance, SFXWithParameter);
        SetSFXWithParameter(parameter, value, release: false);
    }

    /// <summary>A released sound plays to its end and takes no more parameters.</summary>
    public void SetSFXWithParameter(string parameter, int value, bool release)
    {
        sfxWithParameterEventInstance?.SetParameter(parameter, value);
        if (release)
            sfxWithParameterEventInstance = null;
    }

    /// <summary>The action is then called by its asset's name and described by the mod's text, in every language.</summary>
    public void SetupModdedBaseBattleActionData(string moddedDescription, BattleActionInteractionEnum kind)
    {
        ModdedDescription = moddedDescription;
        BattleActionInteractionEnums = [.. BattleActionInteractionEnums, kind];
    }

    public bool HasBattleActionInteractionEnum(BattleActionInteractionEnum kind)
    {
        for (var i = 0; i < BattleActionInteractionEnums.Count; i++)
            if (BattleActionInteractionEnums[i] == kind)
                return true;
        return false;
    }

    public bool HasMandatoryBattleActionInteractionEnum()
    {
        for (var i = 0; i < MandatoryBattleActionInteractionEnums.Count; i++)
            if (HasBattleActionInteractionEnum(MandatoryBattleActionInteractionEnums[i]))
                return true;
        return false;
    }
}
