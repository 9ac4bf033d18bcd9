namespace Ondrel.Tests;

/// <summary>The battle as it is played, without a window.</summary>
public sealed class BattleSceneTests : IDisposable
{
    private readonly World world = Game.NewWorld(3);
    private readonly World.Scope scope;

    public BattleSceneTests()
    {
        scope = world.Enter();
        world.Scenes.Load("BattleScene");
        UntilChoice();
    }

    private static GameStateManager States => GameStateManager.Instance;

    private static List<DiceInstance> Hand => PlayerDiceManager.Instance.GetAllDicesFromHand();

    public void Dispose()
    {
        scope.Dispose();
        world.Dispose();
    }

    [Fact]
    public void A_round_leads_back_to_the_player_with_a_new_hand()
    {
        var before = Hand;
        before[0].SetDisableDiscard(true);
        before[3].SetDisableDiscard(true);
        EndTurn();
        Assert.Equal((7, 2), (Hand.Count, PlayerRunData.Instance.CurrentBattle!.BattleTurnCounter));
        Assert.Equal([before[0], before[3]], Hand.Take(2));
        Assert.True(BattleHandler.Instance.PlayerSceneObject!.Get<PlayerCorruptionStats>()!.CurrentCorruption > 0);
    }

    [Fact]
    public void A_won_battle_leads_to_the_next_with_every_die_back_in_the_bag()
    {
        Hand[0].SetDisableDiscard(true);
        var pool = PlayerDiceHolder.Instance.DicePool.GetDicesAmount();
        foreach (var enemy in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.ToArray()) BattleActions.BattleActionsList.Instance.PurifyAction.CastTargetAmountPierce(enemy, 99, null);
        Until(static () => MapHandler.Instance.CurrentAreaLevelIndex == 1);
        UntilChoice();
        Assert.Equal((5, pool - 5), (Hand.Count, PlayerDiceHolder.Instance.DrawPool.GetDicesAmount()));
    }

    private void EndTurn()
    {
        States.SetState(States.EndPlayerTurnState);
        UntilChoice();
    }

    private void UntilChoice() => Until(static () => States?.IsOnChooseActionState == true);

    private void Until(Func<bool> condition)
    {
        for (var steps = 0; !condition(); steps++)
        {
            Assert.True(steps < 3000, $"Still in {States?.CurrentState?.Name}");
            world.Step();
        }
    }
}
