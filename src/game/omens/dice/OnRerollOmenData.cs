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

/// <summary>Fires on an enemy for each of its dice.</summary>
public sealed class TricksterCrossStaffOmenData : OnRerollOmenData
{
    public override string OmenConvertedDescription() => Join(GetOmenRawLocalizedDescription(), GetBaseDescription());

    protected override void OnRerolled(IReadOnlyList<DiceInstance> dice)
    {
        foreach (var die in dice.Where(static die => die.DiceOwnerEnum == DiceOwnerEnum.ENEMY))
        {
            PopUpAndFire(die.ActionOwner);
        }
    }
}
