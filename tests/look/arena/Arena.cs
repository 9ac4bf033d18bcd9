namespace Ondrel.Look;

/// <summary>
/// One battle on the real scene, played with the mouse and without a window, so that a test of a rule reads like a game.
/// Every move waits for the player's next free choice, and throws if the <see cref="Referee"/> has seen anything wrong.
/// <code>
/// using var battle = Arena.With("Vevuvu").Against("TideCrab", corruption: 20);
/// battle.Cast("Affliction", 3, on: battle.Enemy).EndTurn();
/// </code>
/// </summary>
internal sealed partial class Arena : IDisposable
{
    private const int LongestWait = 120 * Clock.StepsPerSecond;

    /// <summary>Blows are judged some steps after they land, and may then take the choice away again.</summary>
    private const int StepsOfQuiet = BattleHandler.FramesToWaitToUpdateCorruption + 2;

    private readonly World.Scope scope;
    private Gestures gestures;
    private readonly Referee referee;
    private bool hasCast;

    private Arena(int seed)
    {
        World = Game.NewWorld(seed);
        scope = World.Enter();
        World.Get<View>().IsWatched = false;
        gestures = new(new Mouse(World));
        referee = new(World);
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        Bot.Hurry();
    }

    /// <summary>The thread's world for as long as the arena stands.</summary>
    public World World { get; }

    public SceneObject Player
    {
        get
        {
            Begin();
            return BattleHandler.Instance.PlayerSceneObject!;
        }
    }

    /// <summary>In the order in which they were named, whether they still stand or not.</summary>
    public IReadOnlyList<SceneObject> Enemies => Begin().enemies!;

    public SceneObject Enemy => Enemies[0];

    /// <summary>From left to right, whether they stand or are broken.</summary>
    public IReadOnlyList<SceneObject> Sentinels
    {
        get
        {
            Begin();
            return CompanionPanel.Instance.FindCompanions();
        }
    }

    public IReadOnlyList<DiceInstance> Hand
    {
        get
        {
            Begin();
            return PlayerDiceManager.Instance.GetAllDicesFromHand();
        }
    }

    public bool IsWon => States.EndOfBattleStateAlreadyCalled;

    public bool IsLost => States.IsOnDeathState;

    /// <summary>A pile lies open, and the battle waits for <see cref="Pick"/>.</summary>
    public bool IsSearching => SearchBot.IsSearching;

    /// <summary>A die is held up, and the battle waits for <see cref="Pick"/>.</summary>
    public bool IsPickingFace => PrecisionBot.IsPicking;

    private static GameStateManager States => GameStateManager.Instance;

    public void Dispose()
    {
        scope.Dispose();
        World.Dispose();
    }

    /// <summary>The die that an enemy or a sentinel has rolled.</summary>
    public DiceInstance DieOf(SceneObject unit) => unit.DiceActivation.BasicDiceInstance!;

    public RuneInstance Virtue(int slot)
    {
        Begin();
        return RunesPanelInitializer.Instance.RuneInstances[slot] ?? throw new ArenaException($"The slot {slot} is empty");
    }

    /// <summary>What a repair is aimed at.</summary>
    public SceneObject RemainsOf(SceneObject sentinel) => sentinel.Sentinel.CompanionFaintedTargetInstance.Object;

    /// <summary>All that is explained of it, a line for each text.</summary>
    public string ReadTooltip(ActionInstance thing)
    {
        Begin();
        thing.BeginHover();
        World.Step(Clock.StepsPerSecond);
        var texts = thing.ActionDescriptionPanel!.Object.AllBelow<Label>().Select(static label => label.PlainText).ToList();
        thing.EndHover();
        return string.Join("\n", texts);
    }

    /// <summary>As if the die had rolled this.</summary>
    public DiceInstance Show(DiceInstance die, ShownFace face)
    {
        face.PutOn(die);
        return die;
    }

    /// <summary>The first die of the hand that is not chosen shows this, and is cast.</summary>
    public Arena Cast(string action, int value = EffectsValues.NO_VALUE, SceneObject? on = null, params DiceInstance[] choosing) =>
        Cast(new ShownFace(action, value), on, choosing);

    /// <inheritdoc cref="Cast(string, int, SceneObject?, DiceInstance[])"/>
    public Arena Cast(ShownFace face, SceneObject? on = null, params DiceInstance[] choosing) =>
        Cast(Show(Hand.Except(choosing).First(), face), on, choosing);

    public Arena Cast(ActionInstance thing, SceneObject? on = null, params DiceInstance[] choosing) => Cast(new Move(thing, on, choosing));

    public Arena Cast(Move move)
    {
        var face = ShownFace.Of(move.Face);
        return TryCast(move) ? this : throw new ArenaException($"The game did not let the player cast {face}");
    }

    /// <summary>False if the game has refused the move.</summary>
    public bool TryCast(Move move)
    {
        Begin();
        var virtuesUsed = PlayerData.Instance.VirtuesUsedAmount;
        hasCast = false;
        gestures.Cast(move);
        Settle();
        return hasCast || PlayerData.Instance.VirtuesUsedAmount > virtuesUsed;
    }

    /// <summary>Takes a die from the first page of the open pile, or a face of the die that is held up.</summary>
    public Arena Pick(int place = 0)
    {
        if (IsPickingFace)
            PrecisionBot.Pick(gestures, place);
        else
            SearchBot.Pick(gestures, place);
        return Settle();
    }

    /// <summary>The enemies act, and the player draws anew.</summary>
    public Arena EndTurn()
    {
        Begin();
        if (!States.ChooseActionState.EndTurnAvailable)
            throw new ArenaException("The game does not let the player end the turn");
        return Do(static () => States.SetState(States.EndPlayerTurnState));
    }

    /// <summary>The unit gains an effect from nobody.</summary>
    public Arena Give(SceneObject unit, string effect, int amount) => Do(() => unit.Effects.AddEffect(Find<Effect>(effect), amount));

    public int Amount(SceneObject unit, string effect) => unit.Effects.IsEffectActiveGetAmount(Find<Effect>(effect));

    /// <summary>Whatever no move of the player brings about.</summary>
    public Arena Do(Action change)
    {
        Begin();
        change();
        return Settle();
    }

    /// <summary>Gestures on a screen that lies over the battle.</summary>
    public Arena Play(Action<Gestures> plan)
    {
        plan(gestures);
        return Until(() => gestures.IsIdle);
    }

    /// <summary>Lets time pass while the player has no choice, as between battles.</summary>
    public Arena Until(Func<bool> isDone)
    {
        StepUntil(isDone);
        return this;
    }

    private Arena Settle()
    {
        StepUntil(() => gestures.IsIdle);
        var quiet = 0;
        StepUntil(() =>
        {
            quiet = BattleBot.IsFree ? quiet + 1 : 0;
            return quiet > StepsOfQuiet || IsSearching || IsPickingFace || BottledAuroraBot.IsAsking || IsWon || IsLost;
        });
        return this;
    }

    private void StepUntil(Func<bool> isDone)
    {
        for (var steps = 0; !isDone(); steps++)
        {
            if (steps > LongestWait)
                throw new ArenaException($"The battle stands still in {States.CurrentState}");
            gestures.Step();
            World.Step();
            referee.Step();
            if (referee.Failure is { } failure)
                throw new ArenaException(failure);
        }
    }
}

internal sealed class ArenaException(string message) : Exception(message);
