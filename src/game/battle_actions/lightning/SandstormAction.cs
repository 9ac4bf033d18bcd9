/*
 * Passes the soul heat to RandomEnemyLightningAction as the number of strikes, and the given
 * amount as the strength of each. Rise and Settle run inside the queued routine, before the delay
 * and after the strikes, and share the storm effect through a local.
 */
namespace Ondrel.BattleActions;

/// <summary>Strikes a random enemy for each point of soul heat.</summary>
public sealed class SandstormAction : CountedLightningAction
{
    /// <summary>The storm uses the heat up.</summary>
    public bool ResetSoulHeat { get; init; }

    public RandomEnemyLightningAction RandomEnemyLightningAction { get; init; } = null!;

    public int SoulHeatCounter => SoulHeat.SoulHeatCounter;

    protected override CustomBattleActionDescription DefaultDescription => new SandstormCustomDescription();

    private static SoulHeat SoulHeat => SoulHeat.Instance;

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) => SoulHeatCounter > 0;

    public override void CastAmount(int amount, SceneObject? source)
    {
        SceneObject? storm = null;
        // The heat is read now: with a counter of 4, four strikes are queued, whatever happens to
        // the heat before they run.
        RandomEnemyLightningAction.CastRavaviSandstorm(SoulHeatCounter, amount, source, IsVFXEnabled() ? .2f : 0, Rise, Settle);

        void Rise()
        {
            HoldSound();
            if (IsVFXEnabled())
                storm = GetVFX(0).StartEmitting();
        }

        void Settle()
        {
            ReleaseSound();
            storm?.StopEmittingAndStore();
            // Spent only after the strikes, so the heat is still there while they land.
            if (ResetSoulHeat)
                SoulHeat.Spend();
        }
    }
}
