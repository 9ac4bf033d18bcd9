/*
 * Plays a battle scene to the end of its run and stops at a chosen moment of what follows. Most
 * samples go through Count, which sets the character, its experience and the score items, and then
 * Press, which calls End, continues to the score and clicks through a number of buttons. End
 * brings about the victory or the defeat itself, after waiting for the player's turn. StepUntil
 * drives the waiting, so when a step returns, the state that the next one needs has been reached.
 * Whatever should count for the run has to be set before End.
 */
using Ondrel.Scenes;

namespace Ondrel.Look;

/// <summary>Both ends of a run, its score, and each kind of thing that it can unlock.</summary>
internal static class RunEndSamples
{
    /// <summary>
    /// A small score that the samples share. LevelUp relies on it to carry a character over the
    /// edge of a level.
    /// </summary>
    private static readonly (string Item, int Amount)[] ShortRun =
    [
        ("ReefBattlesScore", 4),
        ("ReefHardBattlesScore", 2),
        ("ReefBossScore", 1),
        ("RuinsBattlesScore", 3),
        ("StarShardsScore", 142),
        ("HeartsLostScore", 2),
    ];

    private static PlayerData Player => PlayerData.Instance;

    /// <summary>
    /// Found again at each read, so the waiting condition in End asks the scene as it is at that
    /// moment.
    /// </summary>
    private static TurnPanel Banner => World.Current.Scenes.FindFirst<TurnPanel>()!;

    private static VictoryDefeatScorePanel Score => PlayerLoseVictoryPanel.Instance.VictoryDefeatScorePanel;

    [Sample(In = "BattleScene")]
    public static void RunWon() => End(victory: true);

    [Sample(In = "BattleScene")]
    public static void RunLost() => End(victory: false);

    [Sample(In = "BattleScene")]
    public static void ScoreCounted()
    {
        Count("Vadorezo", xp: 2200, ShortRun);
        // Zero presses: the score is reached, but no button on it is clicked.
        Press(0, victory: false);
        StepUntil(static () => RunEndBot.IsRunClosed);
    }

    [Sample(In = "BattleScene")]
    public static void ScoreWithModifiers()
    {
        // Has to be added first, since ScoreCounted plays the run through to its close.
        RunModifiersHandler.Instance.ActiveRunModifiers.Add(RunModifiersHandler.Instance.AllRunModifiersList[0]);
        ScoreCounted();
    }

    [Sample(In = "BattleScene")]
    public static void ScoreOfLongestRun()
    {
        // The blessings are gained during the battle, so the player's turn must have come. End
        // waits again later, for the banner too.
        StepUntil(static () => GameStateManager.Instance.IsOnChooseActionState);
        BlessingSamples.Gain(19);
        // Every kind of score item there is, twice, which gives the longest list.
        Count("Zarove", xp: 5200, [.. World.Current.Assets.All<ScoreXPItemData>().Select(static item => (item.Name, 2))]);
        Press(0, victory: true);
        StepUntil(static () => RunEndBot.Button is not null);
    }

    [Sample(In = "BattleScene")]
    public static void LevelOpensNodes() => LevelUp("Vadorezo", level: 1);

    [Sample(In = "BattleScene")]
    public static void LevelOpensDice() => LevelUp("Vevuvu", level: 2);

    [Sample(In = "BattleScene")]
    public static void LevelOpensManyBlessings() => LevelUp("Ravavi", level: 3);

    [Sample(In = "BattleScene")]
    public static void LevelOpensBlessings() => LevelUp("Vizuvodad", level: 5);

    [Sample(In = "BattleScene")]
    public static void LastLevel() => LevelUp("Duzuv", level: 6);

    /// <summary>
    /// Clicks two buttons and stops when a button is offered after them, where the other level
    /// samples click one.
    /// </summary>
    [Sample(In = "BattleScene")]
    public static void LevelOpensCharacter() => LevelUp("Vizuvodad", level: 2, presses: 2);

    [Sample(In = "BattleScene", After = 2)]
    public static void LaddersUnlocked()
    {
        // The levels are set while the run still lasts, and End follows.
        Player.CurrentRunAnomalyLevel = 2;
        Player.CurrentRunOndrelLevel = 1;
        End(victory: true);
        // Opened directly after the end, without the continue button or a counted score, so what
        // it shows depends on these flags alone.
        Score.UnlockablesPanel.InitializeDifficultyUnlockedOnly(
            anomalyLevelUnlocked: true,
            ondrelLevelUnlocked: true,
            hiddenDifficultyLevelUnlocked: false
        );
    }

    [Sample(In = "BattleScene", After = 2)]
    public static void CharacterUnlocked()
    {
        End(victory: false);
        Score.UnlockablesPanel.InitializeCharacterUnlockedOnly(AssetsReference.Asset<Character>("Vizuvodad"));
    }

    /// <summary>A defeat is the loss of the last heart, and a victory is told before the gate.</summary>
    private static void End(bool victory)
    {
        // No run ends while the banner of a turn is still to be seen.
        StepUntil(static () => GameStateManager.Instance.IsOnChooseActionState && Banner.CanvasGroup.Alpha == 0);
        if (victory)
        {
            // The battle takes no more input while the gate is up. The gate offers its button some
            // time after it is created, hence the wait before it is pressed.
            GameStateManager.Instance.SetNoInteractionState();
            var gate = GateScene.Template.Create().Get<OndrelsGate>()!;
            StepUntil(() => gate.CurrentButton is not null);
            gate.ContinueButtonPressed();
            return;
        }
        // With one heart left, a single loss is the last one, whatever the player had before.
        Player.CurrentPlayerHearts = 1;
        World.Current.Scenes.FindFirst<PlayerHearts>()!.OnPlayerLoseHeart();
        StepUntil(static () => RunEndBot.IsRunOver);
    }

    private static void LevelUp(string character, int level, int presses = 1)
    {
        var steps = AssetsReference.Asset<Character>(character).CharacterProgression.CharacterLevelTable.LevelXP;
        // Starts 100 short of the sum of the first steps. With steps of 500 and 800, level 2 would
        // start at 1200, and the score has to bring the missing 100.
        Count(character, xp: steps.Take(level).Sum() - 100, ShortRun);
        Press(presses, victory: false);
        StepUntil(static () => RunEndBot.Button is not null);
    }

    private static void Count(string character, int xp, (string Item, int Amount)[] items)
    {
        Player.CurrentCharacter = AssetsReference.Asset<Character>(character);
        Player.CurrentCharacterProgression.CharacterXP = xp;
        foreach (var (item, amount) in items)
            PlayerScoreXPData.Instance.IncreaseScoreXPItemData(AssetsReference.Asset<ScoreXPItemData>(item), amount);
    }

    /// <summary>Goes on to the score, and there presses so many buttons.</summary>
    private static void Press(int times, bool victory)
    {
        End(victory);
        PlayerLoseVictoryPanel.Instance.ContinueButtonPressed();
        // Waits before each click, because a button may not be offered yet. With zero the loop is
        // skipped and the caller does its own waiting.
        for (var i = 0; i < times; i++)
        {
            StepUntil(static () => RunEndBot.Button is not null);
            RunEndBot.Button!.Button.Click();
        }
    }

    /// <summary>
    /// Drops the argument that BattleSamples passes to the condition, as no condition here needs
    /// it.
    /// </summary>
    private static void StepUntil(Func<bool> isDone) => BattleSamples.StepUntil(_ => isDone());
}
