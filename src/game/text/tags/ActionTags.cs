using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Marks faces that no forge changes. Its text serves as the start of their names too.</summary>
public sealed class UnforgeableTag : Tag
{
    protected override string NameKey => "Unforgeable";

    public override string GetTagName() => Texts.GetLocalizedUnforgeableTagName(tagName: true);
}

/// <summary>Says what value the dice get, with what the player's research adds to it.</summary>
public sealed class EnhanceCustomTag : Tag
{
    public EnhanceAction EnhanceAction { get; init; } = null!;

    /// <summary>The player's Research shows itself whenever the explanation is read.</summary>
    public bool PlayFeedback { get; init; }

    public override string GetTagDescription() =>
        SmartText.PlainFormat(
            base.GetTagDescription(),
            EnhanceAction.GetFinalValueWithoutLunarAnomalyOmen(PlayFeedback) + EnhanceAction.GetResearchModifierText()
        );
}

public sealed class SunBirthActionsTag : Tag
{
    public BattleAction ActionToUse { get; init; } = null!;

    public override string GetTagDescription() => SmartText.PlainFormat(base.GetTagDescription(), ActionToUse.GetActionName());
}
