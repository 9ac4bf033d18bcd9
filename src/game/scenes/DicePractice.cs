/*
 * Builds a table with two bowls, the player and the animals, and keeps the turns going round
 * without an enemy turn. Build lays out the scene and ties the bowls to the draw and discard
 * pools; Dealer then fills the bag in its Start and opens the first turn. From there, a click on
 * the bag or the end of a player turn leads to TurnManager.InitializeTurn.
 */
namespace Ondrel.Scenes;

/// <summary>
/// Dice to play with, without the worries of a battle: the animals never strike back, and a click on the bag brings the
/// next dice.
/// </summary>
public static class DicePractice
{
    /// <summary>One more than the hand can hold; six of them are thrown at once.</summary>
    private const int Bag = 9, Thrown = 6;

    public static void Build()
    {
        BattleManagers.Add();
        Reef.Add();

        var (references, holder) = (BattleReferences.Instance, PlayerDiceHolder.Instance);
        var bag = Pile("Bag", -830, holder.DrawPool, references.DiceBagButton);
        Pile("Discard", 830, holder.Discard, references.DiscardPoolButton);
        // The area is centred on the bowl and has its size: from -90 to 90 across and from -85 to
        // 85 upwards.
        bag.NewRect("Button", 0, 0, 180, 170).Object.Add<HitArea>(area => area.Rect = new(-90, -85, 180, 170));
        bag.Add<Button>().Object.When(bag.Get<Button>()!.OnClick, Draw);

        PlayerData.Instance.CurrentCharacter = bag.World.Assets.Find<Character>("Ravavi")!;
        UnitTemplates.Player.Create().Transform.Position = new(-6.3f, .3f, 0);
        new SceneObject("Enemies").Add<CorruptedAnimalsPanel>().Object.Add<Dealer>();
    }

    private static SceneObject Pile(string name, float x, PlayerDiceInventoryData dice, TransformReference reference)
    {
        var pile = Widgets.NewScreen(name, SortingLayer.Table, -900).NewRect(name, x, -440, 180, 170).Object;
        pile.NewPicture("interface/bowl-back");
        pile.NewPicture("interface/bowl-front");
        var count = pile.NewLabel("0", 0, -8, 120, 60, 40);
        count.Style = FontStyle.Bold;
        // The pool reports its count through two events, and the label must follow both or it
        // would show an old number.
        pile.When(dice.OnDicePoolChange, text => count.Text = text).When(dice.OnDicePoolChangeNoShake, text => count.Text = text);
        reference.Set(pile.Transform);
        return pile;
    }

    private static void Draw()
    {
        // Clicks in any other state are dropped, so a new turn can't cut into a draw or a throw.
        if (GameStateManager.Instance.IsOnChooseActionState) TurnManager.Instance.InitializeTurn();
    }

    private sealed class Dealer : Component
    {
        protected override void Start()
        {
            var (draw, bag) = (GameStateManager.Instance.DrawDiceState, PlayerDiceHolder.Instance.DrawPool);
            PlayerDiceHolder.Instance.SetDefaultDrawDicesAmount();
            AssetsReference.Instance.CurrentBattleCorruptedAnimals.CorruptedAnimals = [.. World.Assets.Find<BattleCorruptedAnimals>("ReefShallows")!.CorruptedAnimals];
            var panel = Object.Get<CorruptedAnimalsPanel>()!;
            panel.OnPopulateEnemies();
            var all = World.Assets.All<PlayerDice>();
            // One die of each tier comes first, then the others in their own order; Union leaves
            // out those already taken. With five tiers, the nine are those five and four more.
            PlayerDice[] dice = [.. all.DistinctBy(static die => die.DiceTier).Union(all).Take(Bag)];
            bag.SetInventoryItems([.. dice.Select(static die => new InventoryItem(die, 1))]);
            // Takes the front of the same list, so up to six tiers are sure to be seen in the
            // throw.
            draw.OverrideDiceDraw(dice.Take(Thrown));
            // The start of a turn goes straight on to the draw, and its end brings the animals
            // back and opens the next turn.
            Object.When(GameStateManager.Instance.StartPlayerTurnState.OnStateChangeVoid, () => GameStateManager.Instance.SetState(draw))
                .When(GameStateManager.Instance.EndPlayerTurnState.OnStateChangeVoid, () =>
                {
                    panel.OnPopulateEnemies();
                    TurnManager.Instance.InitializeTurn();
                });
            // Comes last, as the listeners above must be in place before the first turn starts.
            TurnManager.Instance.InitializeTurn();
        }
    }
}
