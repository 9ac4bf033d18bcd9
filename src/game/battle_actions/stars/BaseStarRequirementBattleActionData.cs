namespace Ondrel;

/// <summary>Names the star that the action needs, then says the action's sentence, and nothing more.</summary>
public sealed class BaseStarRequirementBattleActionData : BaseBattleActionData
{
    public StarAbility StarAbility { get; init; } = null!;

    /// <summary>For an action inside another, which has named the star already.</summary>
    public bool MuteStarRequirement { get; init; }

    public override string GetActionDescription(DescribedAction described)
    {
        var sentence = GetSentence(described.Amount.Base, described.BattleAction);
        return MuteStarRequirement ? sentence : StarAbility.GetLocalizedRequirement() + "\n" + sentence;
    }
}
