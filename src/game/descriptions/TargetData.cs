namespace Ondrel;

/// <summary>How texts speak of the ones that an action hits.</summary>
[Kind("targets")]
public sealed class TargetData : DataAsset
{
    /// <summary>Wraps the action's name.</summary>
    [TextKey]
    public string? TargetNameID { get; init; }

    /// <summary>The sentence for gaining an effect, with places for the amount and for the effect's name.</summary>
    [TextKey("", CustomBattleActionDescriptionSpecifics.FutureLatinLanguages)]
    public string TargetEffectID { get; init; } = "AnyEffect";

    /// <summary>Wraps the sentence that purifies or corrupts.</summary>
    [TextKey]
    public string TargetCorruptPurifyID { get; init; } = "AnyCP";

    /// <summary>The action hits nobody but the player, to whom its texts speak.</summary>
    public bool IsPlayer { get; init; }
}
