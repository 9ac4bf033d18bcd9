using System.Collections;

namespace Ondrel;

/// <summary>The row of hearts: how many full meters the player survives in a run. The last one ends it.</summary>
public sealed class PlayerHearts : Component
{
    private const float ShakeDuration = .6f,
        ShakePower = 8,
        PopDuration = .45f,
        PopScale = 2,
        HeartSize = 66,
        HeartStep = 62;

    public const int MostHearts = 5;

    private HitArea area = null!;

    /// <summary>The run is lost, and the player has been told.</summary>
    public VoidEvent OnPlayerCompletelyCorrupted { get; } = new();

    /// <summary>Empties the player's meter.</summary>
    public VoidEvent OnResetPlayerCurrentCorruption { get; } = new();

    public VoidEvent OnPlayerCompletelyCorruptedAnimation { get; } = new();

    public VoidEvent OnPlayerLoseHeartAnimation { get; } = new();

    public VoidEvent OnLoseHeartPrevented { get; } = new();

    /// <summary>Nobody falls in a lesson: the hearts are full again.</summary>
    public VoidEvent OnPlayerLoseAllHeartsOnTutorial { get; } = new();

    public IntEvent OnUpdateCurrentHearts { get; } = new();

    /// <summary>One for every heart that a player could have.</summary>
    public IReadOnlyList<Image> Hearts { get; set; } = [];

    public Sprite? GoodHeart { get; set; }

    public Sprite? BadHeart { get; set; }

    /// <summary>The virtues around the meter shake with the hearts.</summary>
    public Transform? RunesPanel { get; set; }

    /// <summary>Comes up once the player has fallen.</summary>
    public Template? PlayerLosePanelTemplate { get; set; }

    private SoundEvent? BeforeLosingHeartSFX { get; } = World.Current.Assets.Find<SoundEvent>("HeartBreaking");

    private static PlayerData PlayerData => PlayerData.Instance;

    private static PlayerScoreXPData Score => PlayerScoreXPData.Instance;

    private static CharacterSFXData? Sounds => PlayerData.CurrentCharacter.CharacterSFXData;

    private static float MeterDelay => HeartFeel.Current.DelayToUpdateCorruptionMeter.Value;

    /// <summary>While the heart is seen to break.</summary>
    private static float VisualDelay => HeartFeel.Current.LoseHeartLoseGameVFXDelay.Value;

    /// <summary>However many hearts there are, the place is their middle.</summary>
    public static PlayerHearts AddRow(SceneObject parent, float x, float y)
    {
        var row = parent.NewRect("Hearts", x, y, 0, 0).Object;
        return row.Add<PlayerHearts>(hearts =>
        {
            hearts.area = row.Add<HitArea>();
            hearts.Hearts = [.. Enumerable.Range(0, MostHearts).Select(_ => AddHeart())];
            hearts.GoodHeart = Gallery.Shared.Find("icons/heal");
            hearts.BadHeart = Gallery.Shared.Find("icons/heart0");
        });

        Image AddHeart()
        {
            var heart = row.NewPicture("icons/heal");
            heart.Rect.SizeDelta = new(HeartSize);
            heart.Object.SetActive(false);
            return heart;
        }
    }

    /// <summary>For one row only: a second one would take or give every heart again.</summary>
    public void ListenToHeartChannels()
    {
        var channels = HeartChannels.Current;
        Object
            .When(channels.OnPlayerSacrificeHeart, OnPlayerSacrificeHeart)
            .When(channels.OnPlayerGainHeart, OnPlayerGainHeart)
            .When(channels.OnRecoverAllHearts, OnRecoverAllHearts)
            .When(channels.OnModifyMaxHearts, OnModifyMaxHearts);
    }

    public void InitializeHearts() => Run(Initialize());

    public void ShowMaxPlayerHeart()
    {
        SetupCurrentPlayerHeart();
        foreach (var heart in Hearts)
            heart.Sprite = GoodHeart;
    }

    /// <summary>Only draws: the hearts are looked at far more often than they change.</summary>
    public void UpdateCurrentHearts()
    {
        for (var i = 0; i < Hearts.Count; i++)
            Show(Hearts[i], i < PlayerData.CurrentPlayerHearts ? GoodHeart : BadHeart);
        OnUpdateCurrentHearts.Raise(PlayerData.CurrentPlayerHearts);
    }

    /// <summary>A full meter has cost it.</summary>
    public void OnPlayerLoseHeart() => PlayerLoseHeart(sacrifice: false);

    /// <summary>The player has given it away.</summary>
    public void OnPlayerSacrificeHeart() => PlayerLoseHeart(sacrifice: true);

    public void OnPlayerGainHeart() => SetHearts(PlayerData.CurrentPlayerHearts + 1);

    public void OnRecoverAllHearts() => SetHearts(PlayerData.CurrentPlayerMaxHearts);

    /// <summary>A lower maximum is filled up.</summary>
    public void OnModifyMaxHearts(int amount)
    {
        if (amount < PlayerData.CurrentPlayerMaxHearts)
        {
            PlayerData.CurrentPlayerHearts = amount;
            TellBlessings();
        }
        PlayerData.CurrentPlayerMaxHearts = amount;
        InitializeHearts();
    }

    protected override void Wake()
    {
        Object.Add<MouseOverButtons>(hover =>
        {
            hover.ButtonDescriptionData = World.Assets.Find<ButtonDescriptionData>("HealthBar");
            hover.ZoomScale = 1;
        });
    }

    protected override void Start() => InitializeHearts();

    /// <summary>Shows as many hearts as there can be.</summary>
    private void SetupCurrentPlayerHeart()
    {
        var shown = Math.Min(PlayerData.CurrentPlayerMaxHearts, Hearts.Count);
        for (var i = 0; i < Hearts.Count; i++)
        {
            Hearts[i].Object.SetActive(i < shown);
            Hearts[i].Rect.AnchoredPosition = new((i - (shown - 1) / 2f) * HeartStep, 0);
        }
        area.Rect = new(-shown * HeartStep / 2f, -HeartSize / 2, shown * HeartStep, HeartSize);
    }

    private IEnumerator Initialize()
    {
        yield return Wait.Frames(3);
        SetupCurrentPlayerHeart();
        yield return Wait.Frames(3);
        UpdateCurrentHearts();
    }

    /// <summary>One that changes is seen to.</summary>
    private void Show(Image heart, Sprite? sprite)
    {
        if (heart.Sprite == sprite)
            return;
        heart.Sprite = sprite;
        Run(
            RoutineUtility.CurveRoutine(PopDuration, (time, _) =>
                heart.Transform.LocalScale = new(float.Lerp(PopScale, 1, Ease.OutBack.Apply(time)))
            )
        );
    }

    private void SetHearts(int amount)
    {
        if (RunesPanel is { } panel)
            RoutineUtility.ShakeRoutine(this, panel);
        PlayerData.CurrentPlayerHearts = amount;
        ShowChange();
    }

    /// <summary>The number is another, and the player sees it now.</summary>
    private void ShowChange()
    {
        TellBlessings();
        UpdateCurrentHearts();
    }

    private static void TellBlessings()
    {
        PurifyOmensHandler.Instance.OnPlayerHeartModifiedCheckAzimuthRingOmenFeedback.Call();
        VadorezoOmensHandler.Instance.CarapaceVorpalPlateAction.Call();
    }

    private void PlayerLoseHeart(bool sacrifice)
    {
        if (BattleHandler.InstanceOrNull?.PlayerEffects?.IsPlayerIndigoSoul() == true)
        {
            InvokeAlternatives.Invoke(this, MeterDelay, () =>
            {
                PlayerCurrentRunes.Instance.OnResetUsedRunes.Raise();
                OnResetPlayerCurrentCorruption.Raise();
                OnLoseHeartPrevented.Raise();
            });
            return;
        }
        var isLast = PlayerData.CurrentPlayerHearts == 1;
        PlayerData.CurrentPlayerHearts--;
        if (sacrifice)
            Score.HeartsSacrificedCounter++;
        else
            Score.HeartsLostOnBattleCounter++;
        RunVictory.OnHeartLost();
        if (isLast && !MapHandler.Instance.IsTutorialSetup)
        {
            Die();
            return;
        }
        Run(LoseOne(sacrifice));
        if (isLast)
            InvokeAlternatives.Invoke(this, MeterDelay + VisualDelay, RefillForTutorial);
    }

    private void RefillForTutorial()
    {
        PlayerData.CurrentPlayerHearts = PlayerData.CurrentPlayerMaxHearts;
        ShowChange();
        OnPlayerLoseAllHeartsOnTutorial.Raise();
    }

    private IEnumerator LoseOne(bool sacrifice)
    {
        BeginToBreak(VisualEffect.HeartLost);
        if (VFXHandler.AreEffectsOn)
            yield return Wait.Seconds(VisualDelay);
        if (!sacrifice)
            AnalyticsManager.PlayerLostHeartOnBattleAnalytics();
        ShowChange();
        Sounds?.PlayerLosingHeartSFX();
        Shake(weaker: false);
        OnPlayerLoseHeartAnimation.Raise();
        yield return Wait.Seconds(MeterDelay);
        OnResetPlayerCurrentCorruption.Raise();
    }

    /// <summary>Nothing acts any more from this very moment on; what follows is only seen.</summary>
    private void Die()
    {
        GameStateManager.Instance.SetState(GameStateManager.Instance.DeathState);
        GameplayHandler.Instance.ResetTimeScale();
        RoutineHost.Instance.Run(ShowDefeat());
    }

    private IEnumerator ShowDefeat()
    {
        BeginToBreak(VisualEffect.LastHeartLost);
        yield return Wait.Seconds(VisualDelay);
        ShowChange();
        Sounds?.PlayerLosingGameSFX();
        Shake(weaker: false);
        OnPlayerCompletelyCorruptedAnimation.Raise();
        yield return Wait.Seconds(ShakeDuration + VisualDelay);
        PlayerLosePanelTemplate?.Create().Get<PlayerLoseVictoryPanel>()!.Initialize(victory: false);
        OnPlayerCompletelyCorrupted.Raise();
    }

    private void BeginToBreak(VisualEffect heart)
    {
        if (!VFXHandler.AreEffectsOn)
            return;
        if (BattleHandler.InstanceOrNull?.PlayerSceneObject is { } player)
            VFXHandler.Instance.SpawnVFX(heart.Template, player.Transform.Position, 4);
        SFXHandler.InstanceOrNull?.PlaySFX(BeforeLosingHeartSFX);
        Shake(weaker: true);
    }

    private void Shake(bool weaker)
    {
        var factor = weaker ? .5f : 1;
        if (RunesPanel is { } panel)
            RoutineUtility.ShakeRoutine(this, panel, ShakeDuration * factor, ShakePower * factor);
        RoutineUtility.ShakeRoutine(this, Transform, ShakeDuration * factor, ShakePower * factor);
        ScreenShake.Instance.OnScreenShake.Raise(.2f, (ShakeDuration - .4f) * factor);
    }
}
