namespace Ondrel;

/// <summary>Enemies begin with less corruption, and are reinforced for it. The first action is cast on each of them.</summary>
public sealed class GrimExchangeRunModifier : StartOfBattleRunModifier
{
    /// <summary>The enemies of this battle, in the order of their arrival, and what each is to get.</summary>
    private readonly List<(SceneObject Enemy, int Amount)> reinforcedAmounts = [];

    private Action? voidsmithBattleStartOfTurnAction;

    /// <summary>Of the corruption that an enemy would begin with, like the <see cref="ApplyReinforcedPercentage"/>.</summary>
    [Range(0, 99)]
    public int LoseCorruptionPercentage { get; init; }

    public int ApplyReinforcedPercentage { get; init; }

    public int VoidsmithReinforcedAmount { get; init; }

    protected override string DescriptionKey => ID + "_D";

    public override void Initialize()
    {
        Hooks.GrimExchangeRunModifier = this;
        reinforcedAmounts.Clear();
        base.Initialize();
    }

    public override void EndOfBattleInitialize()
    {
        reinforcedAmounts.Clear();
        if (voidsmithBattleStartOfTurnAction is { } reinforce)
            Hooks.StartOfTurnRunModifierActions.Remove(reinforce);
    }

    /// <summary>Notes what the enemy will get, and gives back the corruption that is left. The loss is rounded down.</summary>
    public float Exchange(SceneObject enemy, float corruption)
    {
        reinforcedAmounts.Add((enemy, (int)MathF.Ceiling(corruption * (ApplyReinforcedPercentage / 100f))));
        return corruption + MathF.Ceiling(corruption * (LoseCorruptionPercentage / -100f));
    }

    /// <summary>A corruption without end has no share to take: the Voidsmith is reinforced every turn instead.</summary>
    public void VoidsmithBattle(SceneObject voidsmith)
    {
        voidsmithBattleStartOfTurnAction = () => CastSoon(() => Reinforce(voidsmith, VoidsmithReinforcedAmount));
        Hooks.StartOfTurnRunModifierActions.Add(voidsmithBattleStartOfTurnAction);
    }

    protected override Action GetStartOfBattleRunModifierAction() =>
        () => reinforcedAmounts.ForEach(entry => Reinforce(entry.Enemy, entry.Amount));

    protected override string GetAfterStartOfBattleDescription() =>
        SmartText.Format(LocalizedDescription, ApplyReinforcedPercentage, LoseCorruptionPercentage);

    /// <summary>A blessing may have purified the enemy in the meantime.</summary>
    private void Reinforce(SceneObject enemy, int amount)
    {
        var cast = OmenLogicActionFaces[0];
        if (!enemy.Corruption.IsDefeated())
            cast.OmenLogic.ActivateOmen(cast.ActionFace.BattleAction, amount, enemy);
    }
}
