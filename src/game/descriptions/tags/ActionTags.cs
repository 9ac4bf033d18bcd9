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

/// <summary>Its text has places for a last action, that one’s value, and the harmful action that leads to it.</summary>
public sealed class UltranovaTag : Tag
{
    public BattleAction NegativeAction { get; init; } = null!;

    public BattleAction FinalAction { get; init; } = null!;

    public int FinalActionValue { get; init; }

    public override string GetTagDescription() =>
        SmartText.PlainFormat(base.GetTagDescription(), FinalAction.GetActionName(), FinalActionValue, NegativeAction.GetActionName());
}
