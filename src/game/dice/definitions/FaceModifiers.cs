using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>What is added to one value of a face, and which kinds it came from.</summary>
internal sealed class FaceModifiers
{
    private readonly List<ActionValueModifier> modifiers = [];
    private int total;

    /// <summary>Holds the total as it is; the kinds are still kept up to date.</summary>
    public bool IsLocked { get; set; }

    public int Total
    {
        get => total;
        set
        {
            if (!IsLocked)
                total = value;
        }
    }

    /// <summary>Sets what a kind adds, never adds to it. A kind that the action lacks stands here with nothing.</summary>
    public void Toggle(int amount, BattleActionInteractionEnum kind, BattleAction? action)
    {
        if (action?.BaseBattleActionData?.HasBattleActionInteractionEnum(kind) != true)
            amount = 0;
        var sum = 0;
        var isKnown = false;
        foreach (var modifier in modifiers)
        {
            if (modifier.BattleActionInteractionEnum == kind)
            {
                modifier.ActionValueModifierAmount = amount;
                isKnown = true;
            }
            sum += modifier.ActionValueModifierAmount;
        }
        if (!isKnown)
        {
            modifiers.Add(new(amount, kind));
            sum += amount;
        }
        Total = sum;
    }

    /// <summary>For an action that has just changed: kinds that the new one lacks fall to nothing.</summary>
    public void Update(BattleAction? action)
    {
        for (var i = 0; i < modifiers.Count; i++)
            Toggle(modifiers[i].ActionValueModifierAmount, modifiers[i].BattleActionInteractionEnum, action);
    }

    /// <summary>The total, for the base value to take over.</summary>
    public int Fold()
    {
        var folded = total;
        Total = 0;
        modifiers.Clear();
        return folded;
    }

    public void Reset()
    {
        IsLocked = false;
        Fold();
    }
}
