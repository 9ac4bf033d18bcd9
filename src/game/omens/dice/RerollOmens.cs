namespace Ondrel;

/// <summary>Hears of dice that are about to be rolled again.</summary>
public abstract class OnRerollOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(MiscOmensHandler.Instance.OnPlayerRerollOmenActions, OnRerolled);
    }

    protected abstract void OnRerolled(IReadOnlyList<DiceInstance> dice);
}

/// <summary>Counts the dice, and fires whenever the count is full.</summary>
public sealed class RerollCounterOmenData : OnRerollOmenData
{
    [TextKey]
    public string EveryXDiceRerolledTextID { get; init; } = "EveryXDiceRerolled";

    /// <summary>The action draws, and the rerolled dice are thrown together with the drawn ones.</summary>
    public bool Orrery { get; init; }

    public override string OmenConvertedDescription() => Join(Format(EveryXDiceRerolledTextID, TriggerAmount), GetBaseDescription());

    protected override void OnRerolled(IReadOnlyList<DiceInstance> dice)
    {
        var fillsCounter = Counter + dice.Count >= TriggerAmount;
        if (Orrery && fillsCounter && BattleAction!.CheckConditionToBeCasted(playerHand: false, DiceOwnerEnum.PLAYER))
            GameStateManager.Instance.DrawDiceState.OrreryBlessingTriggered = true;
        for (var i = 0; i < dice.Count; i++)
        {
            ActivateOmen(null);
            if (Counter == 0)
                Icon?.EnqueueOmenFeedbackAndPlay();
        }
        Icon?.UpdateOmenCounter();
    }
}

/// <summary>Fires on an enemy for each of its dice.</summary>
public sealed class TricksterCrossStaffOmenData : OnRerollOmenData
{
    public override string OmenConvertedDescription() => Join(GetOmenRawLocalizedDescription(), GetBaseDescription());

    protected override void OnRerolled(IReadOnlyList<DiceInstance> dice)
    {
        foreach (var die in dice.Where(static die => die.DiceOwnerEnum == DiceOwnerEnum.ENEMY))
        {
            Icon?.EnqueueOmenFeedbackAndPlay();
            ActivateOmen(die.ActionOwner);
        }
    }
}
