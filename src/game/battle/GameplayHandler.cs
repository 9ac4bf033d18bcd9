using System.Collections;
using Ondrel.GameStates;

namespace Ondrel;

/// <summary>The player's settings for battles: their speed, whether dice really roll, and whether rewards are shown off.</summary>
public sealed class GameplayHandler : ReferenceSingleton<GameplayHandler>
{
    /// <summary>Whatever plays without the player is made to be read at the first of these.</summary>
    private static readonly (float SpeedFactor, float TimeScale)[] Speeds = [(1, 1.9f), (.66f, 2.5f), (.33f, 3.5f), (.05f, 5)];

    /// <summary>About three words a second. A Chinese, Japanese or Korean character says as much as two letters.</summary>
    private const double LettersReadInASecond = 16,
        SecondsToNotice = 1;

    /// <summary>A second click on what has just led on is not meant for what follows.</summary>
    private const double SecondsOfDoubleClick = .3;

    private const char FirstEastAsianCharacter = '\u2e80';

    private int battleSpeedIndex;
    private double? watchingSince;
    private bool isHurried;

    public static int FastestSpeed => Speeds.Length - 1;

    public bool DisableRewardsAnimation { get; private set; }

    /// <summary>Dice show their face without a throw.</summary>
    public bool NoDiceRolling { get; private set; }

    private (float SpeedFactor, float TimeScale) Speed => Speeds[battleSpeedIndex];

    /// <summary>Something is on its way, and nothing on the screen waits for an answer. The ending takes its time.</summary>
    private static bool IsPlayerOnlyWatching =>
        ScreenStack.Current.Top is { } screen
            ? screen.IsOnlyWatched()
            : GameStateManager.InstanceOrNull is { IsEndingShown: false } states
                && states.Allows(Allow.Haste)
                && MapManager.InstanceOrNull is not { IsWaitingForChoice: true }
                && !DialogueInputCanvas.IsAnyOpen;

    /// <summary>Game time that the faster battle speeds don't shorten, for whatever has to be read.</summary>
    /// <param name="words">Who reads at an easy pace gets to their end, however fast the game goes.</param>
    public static IEnumerator TimeToRead(double seconds, string words = "")
    {
        var clock = World.Current.Clock;
        var passed = 0.0;
        var realSeconds = words == "" ? 0 : SecondsToNotice + CountLetters(words) / LettersReadInASecond;
        while (seconds > passed / 2 || realSeconds > 0)
        {
            yield return null;
            passed = Math.Min(clock.Delta, Speeds[0].TimeScale * clock.UnscaledDelta);
            seconds -= passed;
            if (clock.Delta > 0)
                realSeconds -= clock.UnscaledDelta;
        }
    }

    public float GetBattleSpeedFactor() => Speed.SpeedFactor;

    public float GetTimeScaleSpeed() => Speed.TimeScale;

    public void SetTimeScaleSpeedBasedOnBattleSpeed() => SetTimeScale(Speed.TimeScale);

    public void ResetTimeScale() => SetTimeScale(1);

    public void OnBattleSpeedChanged(int index) => battleSpeedIndex = index;

    public void OnDisableRewardAnimationsToggle(bool value) => DisableRewardsAnimation = value;

    public void OnNoDiceRollingToggle(bool value) => NoDiceRolling = value;

    protected override void Start()
    {
        var settings = SaveSystem.Instance;
        battleSpeedIndex = settings.BattleSpeedSetting.Load();
        DisableRewardsAnimation = settings.DisableRewardAnimationsSetting.Load();
        NoDiceRolling = settings.NoDiceRollingSetting.Load();
    }

    /// <summary>What the player can only watch goes by fast once they press anything.</summary>
    protected override void Step()
    {
        if (InputManager.InstanceOrNull is not { IsPaused: false } input)
            return;
        if (!IsPlayerOnlyWatching)
        {
            EndHaste(input);
            return;
        }
        watchingSince ??= World.Clock.RealSeconds;
        var isPressed = World.Devices.WasPressed(MouseButton.Left) || input.GetSelectButtonDown();
        isHurried |= isPressed && World.Clock.RealSeconds - watchingSince >= SecondsOfDoubleClick;
        // Again and again, for the states on the way begin at the usual speed.
        if (isHurried)
            SetTimeScale(Speeds[FastestSpeed].TimeScale);
    }

    private static int CountLetters(string words) => words.Length + words.Count(static letter => letter >= FirstEastAsianCharacter);

    private void EndHaste(InputManager input)
    {
        // Who has hurried on doesn't know yet what there is to choose. A talk can be skipped through at once.
        if (isHurried && !DialogueInputCanvas.IsAnyOpen)
            input.IgnoreHastyPresses();
        // A battle that has begun meanwhile has its own speed already.
        if (isHurried && !GameStateManager.Instance.Allows(Allow.BattleSpeed))
            ResetTimeScale();
        isHurried = false;
        watchingSince = null;
    }

    private void SetTimeScale(float scale)
    {
        if (!InputManager.Instance.IsPaused)
            World.Clock.TimeScale = scale;
    }
}
