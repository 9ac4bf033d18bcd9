using Ondrel.BattleActions;

namespace Ondrel.Look;

/// <summary>
/// Watches a world for what must never happen. It listens to no channel, for then a channel that the game itself doesn't
/// hear would pass for heard.
/// </summary>
internal sealed class Referee
{
    private const int LongestStandstill = 300 * Clock.StepsPerSecond,
        MostTurns = 200;

    /// <summary>In pixels: a little more than a virtue rises.</summary>
    private const float FarthestFromSlot = 13;

    private readonly World world;
    private (int Area, int Level, int Turns, GameStates.GameState? Screen) progress;
    private TurnsBattle? battle;
    private string? finding;
    private int stepsWithoutProgress,
        diceAtStart;
    private bool wasFree,
        wasEnemyTurn;

    public Referee(World world)
    {
        this.world = world;
        world.Log.Sink = Read;
        world.Log.Mistaken += mistake => finding ??= mistake;
    }

    /// <summary>All that the player holds was come by in play, and none of it was put there for a trial.</summary>
    public bool IsWholeRun { get; init; }

    /// <summary>The first thing that went wrong.</summary>
    public string? Failure => world.Log.FirstFailure ?? finding;

    /// <summary>The game warns of what it had to do without, which never happens in a run without a fault.</summary>
    public static bool IsFault(string line) => !line.Contains("[DEBUG]") && !line.Contains("[INFO]");

    /// <summary>After each step of the world.</summary>
    public void Step()
    {
        var states = GameStateManager.InstanceOrNull;
        finding ??= FindStandstill(states);
        if (states is null)
            return;
        var isFree = BattleBot.IsFree;
        var isEnemyTurn = TurnManager.Instance.CurrentTurn == TurnManager.Instance.EnemyTurn;
        if (isFree && !wasFree)
            finding ??= FindMiscount()
                ?? FindWrongFace(PlayerDiceHolder.Instance.HandDices)
                ?? FindWrongFace(UnitsDice())
                ?? FindWrongVirtue()
                ?? (IsWholeRun ? FindUndiscovered() : null);
        else if (isEnemyTurn && !wasEnemyTurn)
            finding ??= FindWrongFace(UnitsDice());
        wasFree = isFree;
        wasEnemyTurn = isEnemyTurn;
    }

    private static IEnumerable<DiceInstance> UnitsDice() => CurrentActiveUnits.Instance.GetCurrentActiveUnits().SelectMany(Move.DiceOf);

    /// <summary>Hexes and guests come and go in a battle; all other dice belong to the run.</summary>
    private static bool BelongsToRun(Dice die) => !die.RemoveAfterBattle && die.DiceTier.Name != DiceTier.Hex;

    private static int Count(PlayerDiceInventoryData pile) =>
        pile.InventoryItems.Sum(static item => BelongsToRun(item.Dice) ? item.Amount : 0);

    private static string? FindWrongFace(IEnumerable<DiceInstance> dice)
    {
        // A die that was changed on a slot shows it once it is home.
        foreach (var die in dice.Where(static die => !die.HideDiceFace && die.DiceState == DiceState.OnHand))
        {
            var face = die.ActionFace;
            var view = die.DiceVisuals.DiceModel.DiceFaceInstances[die.RolledDiceFaceIndex];
            var first = face.EnableSecondAction ? view.FirstActionFaceInstance : view.ActionFaceInstance;
            var wrong = FindWrongAction(first, face.BattleAction, face.ModifiedActionValue);
            if (face.EnableSecondAction)
                wrong ??= FindWrongAction(view.SecondActionFaceInstance, face.SecondBattleAction, face.SecondModifiedActionValue);
            if (wrong is not null)
                return $"The die {die.Dice} casts {ShownFace.Of(face)} and shows {wrong}";
        }
        return null;
    }

    /// <summary>In a free moment every virtue stands in its slot and shows what it would cast.</summary>
    private static string? FindWrongVirtue()
    {
        foreach (var virtue in RunesPanelInitializer.InstanceOrNull?.Virtues ?? [])
        {
            var shown = virtue.ActionFaceInstance2D.ActionValue.Text;
            if (shown != ActionFace.ValueText(virtue.Rune.ModifiedActionValue))
                return $"The virtue {ShownFace.Of(virtue.Rune)} shows {shown}";
            if ((virtue.Transform.LocalPosition - virtue.Slot!.LocalPosition).Length() > FarthestFromSlot)
                return $"The virtue {ShownFace.Of(virtue.Rune)} has not come home";
        }
        return null;
    }

    /// <summary>Whatever the player holds has a name in the compendium. A daily run lends things that may still be locked.</summary>
    private static string? FindUndiscovered()
    {
        if (GameController.Instance.IsDailyRun)
            return null;
        var holder = PlayerDiceHolder.Instance;
        var dice = holder.DicePool.InventoryItems.Select(static item => item.Dice).Concat(holder.HandDices.Select(static die => die.Dice));
        IEnumerable<DataAsset> unknown =
        [
            .. dice.Where(static die => die is PlayerDice { Tutorial: false } && !IsDiscovered(die)),
            .. PlayerCurrentOmens
                .Instance.GetOmenDataList()
                .Where(static omen => omen.CompendiumItemState == CompendiumItemState.Undiscovered),
            .. CurrentCompanions
                .Instance.RuntimeCompanions.Select(static companion => companion.CompanionData)
                .Where(static data => data.CompendiumItemState == CompendiumItemState.Undiscovered),
        ];
        return unknown.FirstOrDefault() is { } thing ? $"The player holds {thing}, which the compendium doesn't know" : null;

        static bool IsDiscovered(Dice die) =>
            DicesRewardsListsList.Instance.DiscoveredDice.Contains(DicesRewardsListsList.GetDieNameWithoutPlusAndSpaces(die));
    }

    private static string? FindWrongAction(ActionFaceInstance3D view, BattleAction? action, int value) =>
        view.ActionValue.Text != ActionFace.ValueText(value) ? view.ActionValue.Text
        : view.ActionImage.Sprite != action?.BattleActionSprite ? "another action's icon"
        : null;

    private void Read(string line)
    {
        if (IsFault(line))
            finding ??= line;
    }

    /// <summary>A run goes on as long as new turns begin, or new screens between its battles.</summary>
    private string? FindStandstill(GameStateManager? states)
    {
        var run = PlayerRunData.Instance;
        var map = MapHandler.Instance;
        var screen = states?.CurrentGameStateIsNonBattleStateAndUnlockablesState() == true ? states.CurrentState : null;
        var now = (map.CurrentAreaIndex, map.CurrentAreaLevelIndex, run.TurnCounterTotal, screen);
        stepsWithoutProgress = now == progress ? stepsWithoutProgress + 1 : 0;
        progress = now;
        return stepsWithoutProgress > LongestStandstill
                ? $"The run stands still in {states?.CurrentState?.Name ?? world.Scenes.Active.Name}, under {Screens()}"
            : run.CurrentBattle?.BattleTurnCounter > MostTurns ? $"The battle {run.CurrentBattle.BattlePackage} never ends: {Units()}"
            : null;
    }

    /// <summary>What lies over the scene, topmost last, and whether a pause holds it.</summary>
    private static string Screens()
    {
        var names = ScreenStack.Current.Open.Select(static screen => screen.Object.Name);
        return string.Join(", ", [InputManager.Instance.IsPaused ? "a pause" : "no pause", .. names]);
    }

    private static string Units()
    {
        var enemies = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;
        return string.Join("; ", enemies.Prepend(CurrentActiveUnits.Instance.PlayerSceneObject!).Select(Describe));

        static string Describe(SceneObject unit) =>
            $"{unit.Name} at {unit.Corruption.CurrentCorruption}"
            + string.Concat(unit.Effects.ActiveEffectsList.Select(static held => $", {held.Effect.Name} {held.EffectAmount}"));
    }

    /// <summary>A die that the pool has gained or lost during the battle may or may not be in play.</summary>
    private string? FindMiscount()
    {
        var dice = PlayerDiceHolder.Instance;
        var owned = Count(dice.DicePool);
        if (battle != PlayerRunData.Instance.CurrentBattle)
        {
            battle = PlayerRunData.Instance.CurrentBattle;
            diceAtStart = owned;
        }
        var inPlay =
            Count(dice.DrawPool)
            + Count(dice.Discard)
            + Count(dice.OncePerBattleDice)
            + dice.HandDices.Count(die => BelongsToRun(die.Dice));
        return inPlay > Math.Max(owned, diceAtStart) ? $"A die was doubled: {inPlay} of {owned} are in play"
            : inPlay + dice.VanishedDiceAmount < Math.Min(owned, diceAtStart) ? $"A die was lost: {inPlay} of {owned} are in play"
            : null;
    }
}
