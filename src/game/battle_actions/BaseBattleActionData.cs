namespace Ondrel;

/// <summary>How an action is called, looks and sounds, and what kinds it belongs to.</summary>
public partial class BaseBattleActionData : VFXSpawner
{
    /// <summary>The key of its name with "_N" at the end and, unless it has another, of its description with "_D".</summary>
    [TextKey("_N")]
    public string ActionID { get; init; } = "";

    /// <summary>Of its number on a face, of the flash when it is rolled, and of the numbers that it makes rise.</summary>
    public Color ActionColor { get; init; } = Color.White;

    /// <summary>Its icon is a white shape that takes this colour too.</summary>
    public bool ApplyColorToActionIcon { get; init; }

    /// <summary>Modifiers that name one of these change the action's value.</summary>
    public IReadOnlyList<BattleActionInteractionEnum> BattleActionInteractionEnums { get; init; } = [];

    /// <summary>An action of one of these kinds has to be used before the turn can end.</summary>
    public IReadOnlyList<BattleActionInteractionEnum> MandatoryBattleActionInteractionEnums { get; init; } =
    [BattleActionInteractionEnum.CORRUPT, BattleActionInteractionEnum.MANDATORY];

    public SoundEvent? ActionSFX { get; init; }

    public SoundEvent? ActionSecondSFX { get; init; }

    public void PlaySFX() => SFXHandler.InstanceOrNull?.PlaySFX(ActionSFX);

    public void PlaySecondSFX() => SFXHandler.InstanceOrNull?.PlaySFX(ActionSecondSFX);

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
