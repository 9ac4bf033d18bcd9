namespace Ondrel.Scenes;

/// <summary>
/// A table to play with dice without a battle: they are thrown, picked up and cast on a star, and a click on the bag
/// brings the next ones.
/// </summary>
public static class DicePractice
{
    /// <summary>One more than the hand can hold; six of them are thrown at once.</summary>
    private const int Bag = 9, Thrown = 6;

    public static void Build()
    {
        BattleManagers.Add();
        Layer("Sky", SortingLayer.Background, "reef/sky", 0);
        Layer("Far", SortingLayer.Background, "reef/far", 1);
        Layer("Middle", SortingLayer.Background, "reef/middle", 2);
        Layer("Floor", SortingLayer.Background, "reef/floor", 3);
        Layer("Table", SortingLayer.Background, "battle/table", 4);

        var (references, holder) = (BattleReferences.Instance, PlayerDiceHolder.Instance);
        var bag = Pile("Bag", -830, holder.DrawPool, references.DiceBagButton);
        Pile("Discard", 830, holder.Discard, references.DiscardPoolButton);
        bag.NewRect("Button", 0, 0, 180, 170).Object.Add<HitArea>(area => area.Rect = new(-90, -85, 180, 170));
        bag.Add<Button>().Object.When(bag.Get<Button>()!.OnClick, Draw);

        UnitTemplates.Player.Create().Transform.Position = new(-30, 0, 0);
        Star();
        new SceneObject("Dealer").Add<Dealer>();
    }

    private static void Layer(string name, SortingLayer layer, string picture, int order)
    {
        var thing = new SceneObject(name);
        thing.Add<Canvas>(canvas => (canvas.SortingLayer, canvas.Order) = (layer, order));
        thing.Add<SpriteRenderer>(renderer => renderer.Sprite = Gallery.Shared.Find(picture));
    }

    private static SceneObject Pile(string name, float x, PlayerDiceInventoryData dice, TransformReference reference)
    {
        var pile = Widgets.NewScreen(name, SortingLayer.Table, -900).NewRect(name, x, -440, 180, 170).Object;
        pile.NewPicture("interface/bowl-back");
        pile.NewPicture("interface/bowl-front");
        var count = pile.NewLabel("0", 0, -8, 120, 60, 40);
        count.Style = FontStyle.Bold;
        pile.When(dice.OnDicePoolChange, text => count.Text = text).When(dice.OnDicePoolChangeNoShake, text => count.Text = text);
        reference.Set(pile.Transform);
        return pile;
    }

    /// <summary>Takes every die, and never has enough.</summary>
    private static void Star()
    {
        var star = new SceneObject("Star");
        star.Transform.Position = new(3.5f, 1, 0);
        star.Add<Canvas>(canvas => canvas.SortingLayer = SortingLayer.Stage);
        star.Add<SpriteRenderer>(renderer => renderer.Sprite = Gallery.Shared.Find("interface/target"));
        star.Add<HitArea>(area => area.Rect = new(-1.5f, -1.5f, 3, 3));
        UnitTemplates.Assemble(star.Add<Stats>(), star.Add<UnitEffects>(), star.Add<Looks>(), TargetEnum.ENEMY);
        CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Add(star);
    }

    private static void Draw()
    {
        if (GameStateManager.Instance.IsOnChooseActionState) TurnManager.Instance.InitializeTurn();
    }

    private sealed class Dealer : Component
    {
        protected override void Start()
        {
            var (draw, bag) = (GameStateManager.Instance.DrawDiceState, PlayerDiceHolder.Instance.DrawPool);
            PlayerData.Instance.CurrentCharacter = new() { CharacterName = "Vevuvu", DefaultDrawDiceAmount = Thrown };
            PlayerDiceHolder.Instance.SetDefaultDrawDicesAmount();
            var all = World.Assets.All<PlayerDice>();
            PlayerDice[] dice = [.. all.DistinctBy(static die => die.DiceTier).Union(all).Take(Bag)];
            bag.SetInventoryItems([.. dice.Select(static die => new InventoryItem(die, 1))]);
            draw.OverrideDiceDraw(dice.Take(Thrown));
            Object.When(GameStateManager.Instance.StartPlayerTurnState.OnStateChangeVoid, () => GameStateManager.Instance.SetState(draw));
            TurnManager.Instance.InitializeTurn();
        }
    }

    private sealed class Stats : CorruptionStats;

    private sealed class Looks : SpriteControl;
}
