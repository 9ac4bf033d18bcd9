using Ondrel.BattleActions;
using Ondrel.Scenes;

namespace Ondrel.Look;

/// <summary>Who meets whom. All of it is said before the first move, with which the battle begins.</summary>
internal sealed partial class Arena
{
    /// <summary>What every face shows of the dice that the player has unless a test gives others.</summary>
    public static readonly ShownFace PlainFace = new("PurifyAction", 2);

    private const int PlainDice = 10,
        MostCorruption = 99;

    private readonly List<(CorruptedAnimalData Data, int? Corruption, int Most)> opponents = [];
    private readonly List<InventoryItem> bag = [];
    private readonly List<Action> preparations = [];
    private List<SceneObject>? enemies;
    private bool isContinued;
    private (NodeEnum Kind, int Area) place = (NodeEnum.BATTLENORMAL, 0);

    private static Rune[] StartingVirtues => PlayerCurrentRunes.Instance.GetCurrentCharacterRunes();

    /// <summary>The character comes without virtues, unless a test gives some.</summary>
    public static Arena With(string character, int seed = 1)
    {
        var arena = new Arena(seed);
        PlayerData.Instance.CurrentCharacter = arena.Find<Character>(character);
        PlayerData.Instance.CurrentCharacter.CharacterOmens.DefaultOmens.Clear();
        Rune.EmptyRow().CopyTo(StartingVirtues, 0);

        CurrentCompanions.Instance.DebugCompanions = true;
        return arena;
    }

    /// <summary>An enemy as the game has it, with its effects and, unless it <paramref name="rolls"/> one face only, its die.</summary>
    /// <param name="corruption">In place of its own, and <paramref name="of"/> so much that it can take.</param>
    public Arena Against(string enemy, int? corruption = null, int of = MostCorruption, ShownFace? rolls = null)
    {
        var data = Find<CorruptedAnimalData>(enemy);
        if (rolls is not null)
        {
            data = data.Copy();
            foreach (var die in data.DiceList)
                die.DiceFaces = SixOf(rolls.Create);
        }
        return Against(data, corruption, of);
    }

    /// <summary>
    /// An enemy without effects but the one it <paramref name="brings"/>, which does nothing but what it <paramref name="rolls"/>
    /// and hardly ever strikes out of turn.
    /// </summary>
    public Arena AgainstDummy(int corruption = 20, int of = MostCorruption, ShownFace? rolls = null, StartingEffect? brings = null)
    {
        var model = Find<CorruptedAnimalData>("TideCrab");
        var die = model.DiceList[0].Copy();
        die.DiceFaces = SixOf(() => rolls?.Create() ?? new("", EffectsValues.NO_VALUE, new IdleAction { Name = nameof(IdleAction) }));
        var dummy = new CorruptedAnimalData
        {
            Name = "Dummy",
            CorruptedAnimalName = model.CorruptedAnimalName,
            AnimationData = model.AnimationData,
            StartingCorruptionList = model.StartingCorruptionList,
            MaxOverCorruptionList = [MostCorruption],
            OverCorruptionActionList = model.OverCorruptionActionList,
            StartingEffectsList = [new() { StartingEffects = brings is null ? [] : [brings] }],
            DiceList = [die],
        };
        return Against(dummy, corruption, of);
    }

    /// <summary>Nobody touches the mouse.</summary>
    public Arena WithPad() =>
        Preparing(() =>
        {
            gestures = new PadGestures(World);
            InputManager.Instance.ChangeToKeyboardOrJoystick();
        });

    /// <summary>The battle is that of an area's boss, whoever is met in it.</summary>
    public Arena AtBossOf(int area) => Setup(() => place = (NodeEnum.BATTLEBOSS, area));

    /// <summary>The run has these modifiers.</summary>
    public Arena Under(params string[] modifiers) =>
        Setup(() => SaveSystem.Instance.ChosenModifiers(PlayerData.Instance.CurrentCharacter.CharacterName).Save([.. modifiers]));

    /// <summary>The run is taken up from its save before the battle.</summary>
    public Arena Continued() => Setup(() => isContinued = true);

    /// <summary>Dice of the game, in place of the plain ones.</summary>
    public Arena Carrying(string die, int amount = 1) => Setup(() => bag.Add(new(Find<PlayerDice>(die), amount)));

    /// <summary>Blessings by their names, gained in this order. The player has no others, not even the character's own.</summary>
    public Arena Holding(params string[] blessings) =>
        Holding([.. blessings.Select(name => OmensListsList.Instance.GetOmenData(name) ?? Find<OmenData>(name))]);

    public Arena Holding(params OmenData[] blessings) =>
        Setup(() => PlayerData.Instance.CurrentCharacter.CharacterOmens.DefaultOmens.AddRange(blessings));

    public Arena WithVirtue(int slot, string action, int value = EffectsValues.NO_VALUE) =>
        Setup(() => StartingVirtues[slot].Set(new ShownFace(action, value).Create().BattleAction, value, slot));

    /// <summary>A sentinel in the next free place. The player has no others, not even those that the character starts with.</summary>
    /// <param name="level">Counted from 0.</param>
    /// <param name="rolls">What every face of its dice shows, in place of their own.</param>
    /// <param name="gained">Starting effects on top of those of its level.</param>
    public Arena WithSentinel(string name, int level = 0, ShownFace? rolls = null, params (string Effect, int Amount)[] gained) =>
        Setup(() =>
        {
            var sentinel = new RuntimeCompanion(Find<CompanionData>(name), level);
            if (rolls is not null)
                sentinel.LevelEntry.CompanionDice.DiceFaces = SixOf(rolls.Create);
            foreach (var (effect, amount) in gained)
                sentinel.AddStartingEffect(new(Find<Effect>(effect), amount));
            CurrentCompanions.Instance.DebugCompanionsList.Add(sentinel);
        });

    /// <summary>The player's meter, which can be made longer than its seven points.</summary>
    public Arena Corrupted(int corruption, int? of = null) =>
        Preparing(() =>
        {
            var meter = BattleHandler.Instance.PlayerSceneObject!.Get<PlayerCorruptionStats>()!;
            meter.SetCorruption(corruption, of ?? meter.MaxCorruption);
            meter.OnPlayerPurifiedCorrupted.Raise(corruption);
        });

    /// <summary>Done once the run has begun and before its battle does: the moment in which a player gains things.</summary>
    public Arena Preparing(Action preparation) => Setup(() => preparations.Add(preparation));

    private Arena Against(CorruptedAnimalData data, int? corruption, int of) => Setup(() => opponents.Add((data, corruption, of)));

    private Arena Setup(Action step)
    {
        if (enemies is not null)
            throw new ArenaException("The battle has begun already");
        step();
        return this;
    }

    /// <summary>Plays up to the player's first choice, unless that has been done.</summary>
    private Arena Begin()
    {
        if (enemies is not null)
            return this;
        if (opponents.Count == 0)
            AgainstDummy();
        enemies = [];
        World.Scenes.Register("BattleScene", static () => BattleScene.AddBattle());
        World.Scenes.Load("BattleScene");
        World.Step();
        StepUntil(static () => States.CurrentState == States.MapState);
        if (isContinued)
            Continue();
        FirstRunBattles.Instance.FirstBattleOverrideCorruptedAnimalPackageName = "";
        Whereabouts.StandOn(place.Kind, place.Area);
        PlayerDiceHolder.Instance.DicePool.SetInventoryItems(bag.Count > 0 ? bag : [new(NewPlainDie(), PlainDice)]);
        foreach (var prepare in preparations)
            prepare();

        var battle = BattleHandler.Instance;
        battle.OnSpecificDiceCastedBeforeActionCasted.EventListeners += _ => hasCast = true;
        battle.OnSpecificDiceCasted.EventListeners += _ => hasCast = true;
        battle.SetForcedCurrentBattleCorruptedAnimals(new() { CorruptedAnimals = [.. opponents.Select(static enemy => enemy.Data)] });
        battle.InitializeBattle(ambushBattle: false, resetDiceBagAndDiscard: true, dontPickCorruptedAnimalsToBattle: false);
        StepUntil(static () => States.CurrentState == States.InitializeBattleState);
        foreach (var (data, corruption, most) in opponents)
        {
            // The battle has shuffled their places.
            var stats = CurrentCorruptedAnimals
                .Instance.ActiveCorruptedAnimals.Except(enemies)
                .Select(static enemy => (CorruptedAnimalCorruptionStats)enemy.Corruption)
                .First(stats => stats.CorruptedAnimalData == data);
            if (corruption is { } amount)
                stats.ModifyMaxCorruption(amount, most, extraFillDuration: 0, changingToInfinityCorruption: false);
            enemies.Add(stats.Object);
        }
        return Settle();
    }

    private void Continue()
    {
        var before = States;
        RunModifiersHandler.Instance.ActiveRunModifiers.Clear();
        GameController.Instance.ContinueGame();
        StepUntil(() => GameStateManager.InstanceOrNull is { } states && states != before && states.CurrentState == states.MapState);
    }

    private static Dice NewPlainDie()
    {
        var die = PlayerData.Instance.CurrentCharacter.CharacterDice.DefaultInventoryItems[0].Dice.Copy();
        die.DiceFaces = SixOf(PlainFace.Create);
        return die;
    }

    private static DiceFace[] SixOf(Func<DiceFace> face) => [.. Enumerable.Range(0, 6).Select(_ => face())];

    private T Find<T>(string name)
        where T : DataAsset => World.Assets.Find<T>(name) ?? throw new ArenaException($"There is no {typeof(T).Name} {name}");

    private sealed class IdleAction : BattleAction;
}
