using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Explains chanting where an action gives it without singing.</summary>
public sealed class ChantingNonDealChantingCustomTag : Tag
{
    protected override bool HasOwnText => false;

    public override string GetTagDescription() =>
        ChantingEffect.IncreasesChantingPurifyChanting + "\n" + ChantingAction.ChantingEffect.IfYouDealPurifyNotChantingLoseLocalized;
}
