namespace Ondrel;

/// <summary>The log of a run: its seed, its time, and the turns of every battle.</summary>
public sealed class PlayerRunData : DataAsset
{
    private const int Areas = 4,
        Seeds = 99_999_999;

    public static PlayerRunData Instance => World.Current.Get<PlayerRunData>();

    public IntReference RunSeedIntReference { get; } = new();

    /// <summary>Whoever sets a seed keeps it.</summary>
    public bool ForcedSeed { get; set; }

    public StringEvent OnUpdateTurnCounter { get; } = new();

    /// <summary>In seconds.</summary>
    public double RunTotalTime { get; set; }

    public int TurnCounterTotal { get; private set; }

    public TurnsArea[] TurnsAreas { get; private set; } = NewAreas();

    public int CurrentAreaIndex => MapHandler.Instance.CurrentAreaIndex;

    public TurnsArea CurrentTurnArea => TurnsAreas[CurrentAreaIndex];

    /// <summary>None before the first battle of an area.</summary>
    public TurnsBattle? CurrentBattle => CurrentTurnArea.TurnsBattles is [.., var last] ? last : null;

    /// <summary>From a battle's opening until it is won, wherever it is fought.</summary>
    public bool IsInBattle => CurrentBattle is { IsBattleEnded: false };

    public void OnResetToStartRunState()
    {
        RunTotalTime = 0;
        OnContinueRun();
    }

    /// <summary>The turns of the battles before are not saved; the time is.</summary>
    public void OnContinueRun()
    {
        TurnCounterTotal = 0;
        TurnsAreas = NewAreas();
    }

    public void GenerateSeed()
    {
        if (!ForcedSeed)
            RunSeedIntReference.SetValue(RandomUtilities.RandomInt(Seeds));
    }

    public int GetSeed() => RunSeedIntReference.Value;

    /// <summary>What the battle of the current node is called.</summary>
    public static string GetBattlePackage()
    {
        var map = MapHandler.Instance;
        // The map remembers its last event on other nodes too.
        var currentEvent = map.CurrentBattleSceneSetup == map.EventSetup ? map.CurrentCustomEventSetup : null;
        return currentEvent switch
        {
            _ when PlayerData.Instance.OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhase => "OndrelSecondPhase",
            VeduzuBattleCustomEventSetup => "VeduzuBattle",
            CorruptedChestBattleCustomEventSetup => "CorruptedChest",
            _ => map.CurrentNodeData.BattlePackage,
        };
    }

    public void InitializeTurnsBattle()
    {
        var map = MapHandler.Instance;
        CurrentTurnArea.TurnsBattles.Add(new(map.CurrentAreaLevelIndex, map.CurrentNodeData.NodeEnum, GetBattlePackage()));
    }

    public void EndTurnsBattle() => CurrentBattle?.IsBattleEnded = true;

    public void IncreaseBattleTurn()
    {
        TurnCounterTotal++;
        if (CurrentBattle is not { } battle)
            return;
        battle.BattleTurnCounter++;
        if (LocalizationManager.InstanceOrNull is { } texts)
            OnUpdateTurnCounter.Raise(texts.Format("TurnCounter", battle.BattleTurnCounter));
    }

    /// <summary>Once a step, as long as the run is played.</summary>
    public void Execute()
    {
        if (GameStateManager.Instance.IsOnDeathState)
            return;
        RunTotalTime += World.Current.Clock.UnscaledDelta;
        if (CurrentBattle is { IsBattleEnded: false } battle)
            battle.Execute();
        CurrentTurnArea.Execute();
    }

    private static TurnsArea[] NewAreas() => [.. Enumerable.Range(0, Areas).Select(static index => new TurnsArea(index))];
}

/// <summary>What happened in one area.</summary>
public sealed class TurnsArea(int areaIndex)
{
    public int AreaIndex => areaIndex;

    /// <summary>In the order in which they were fought.</summary>
    public List<TurnsBattle> TurnsBattles { get; } = [];

    public double AreaTimer { get; set; }

    public void Execute() => AreaTimer += World.Current.Clock.UnscaledDelta;
}

/// <summary>One battle of the run.</summary>
public sealed class TurnsBattle(int areaLevelIndex, NodeEnum nodeEnum, string battlePackage)
{
    public int AreaLevelIndex => areaLevelIndex;

    public NodeEnum NodeEnum => nodeEnum;

    public string BattlePackage => battlePackage;

    public int BattleTurnCounter { get; set; }

    public double BattleTimer { get; set; }

    public bool IsBattleEnded { get; set; }

    public void Execute() => BattleTimer += World.Current.Clock.UnscaledDelta;
}
