/*
 * Turns the size of the player's dice pool into a purify bonus and keeps it in the omen's counter.
 * UpdateAdditionalPurify recomputes the counter at initialization, when dice join the pool and
 * when the description panel opens in battle. The purify modifier and the preview text read only
 * that counter, so a change to the pool has no effect until the next update.
 */
namespace Ondrel;

/// <summary>The larger the dice pool, the more purification enemies receive. The counter shows the bonus.</summary>
public sealed class DicesmithHelmetOmenData : OmenData
{
    /// <summary>The bonus begins at so many dice, and grows with every <see cref="OmenData.TriggerAmount"/> more.</summary>
    public int DiceAmountToStartIncreasingPurify { get; init; }

    private int AdditionalPurify
    {
        // With a start of 10, TriggerAmount 5 and ActionValue 2, 9 dice count as 0 and give 0, 10
        // to 14 give 2, and 15 give 4. The + 1 makes the starting amount itself count, the float
        // cast keeps the fraction for the ceiling, and Max stops a small pool from giving a
        // negative bonus.
        get
        {
            var counted = PlayerDiceHolder.Instance.GetTotalDiceAmount() - DiceAmountToStartIncreasingPurify + 1;
            return Math.Max(0, ActionValue * (int)MathF.Ceiling((float)counted / TriggerAmount));
        }
    }

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        UpdateAdditionalPurify();
        Subscribe(PurifyOmensHandler.Instance.OnEnemiesReceivePurifyModifiers, amount => amount + Counter);
        Subscribe(PurifyOmensHandler.Instance.DiceAddedToDicePoolCheckDicesmithHelmetAction, UpdateAdditionalPurify);
    }

    public override void InitializeActionDescriptionPanel()
    {
        if (BattleHandler.InstanceOrNull is not null)
            UpdateAdditionalPurify();
    }

    public void UpdateAdditionalPurify()
    {
        SetCounter(AdditionalPurify);
        Icon?.UpdateOmenCounter();
    }

    public override string OmenConvertedDescription()
    {
        var description = Texts.Format(
            OmenIDDescription,
            DiceAmountToStartIncreasingPurify,
            Clause(ActionValue).LowercaseFirst(),
            TriggerAmount
        );
        return BattleHandler.InstanceOrNull is null ? description : Lines(description, Texts.Format("PreviewDescription", Clause(Counter)));

        static string Clause(int amount) =>
            IncreasePurifyReceivedByEnemiesOmenData.GetIncreasePurifyReceivedByEnemiesLocalizedString(amount).RemoveLast();
    }
}
