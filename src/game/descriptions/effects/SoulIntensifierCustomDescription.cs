using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Says nothing, for a tier action whose sentence stands elsewhere.</summary>
public sealed class SoulIntensifierCustomDescription : CustomBattleActionDescription<MultipleSoulHeatTierAction>
{
    public override bool HasOwnText => false;

    protected override string Describe(Amount amount, MultipleSoulHeatTierAction action) => "";
}
