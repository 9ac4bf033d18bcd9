namespace Ondrel;

/// <summary>The bar of the blessings that the player holds. A blessing is subscribed to the hubs for as long as it stands here.</summary>
public sealed class OmensPanel : Component
{
    private const float GainingVFXLifetime = 4,
        LargestPicture = 60;

    public GridLayout FlexibleGridLayout { get; set; } = null!;

    /// <summary>Seconds for which a gained blessing is shown off before it comes into the bar.</summary>
    public float VfxDelay { get; set; } = 1.4f;

    /// <summary>The bar has another number of icons.</summary>
    public event Action<int>? OnAmountChanged;

    private static PlayerCurrentOmens Held => PlayerCurrentOmens.Instance;

    private static OmenChannels Channels => OmenChannels.Current;

    private static bool ShowsOffGains => VFXHandler.AreEffectsOn && !GameplayHandler.Instance.DisableRewardsAnimation;

    public void OnInitializeOmensPanel()
    {
        ResetSOs();
        InitializeOmens();
    }

    public void ResetSOs()
    {
        OmenHubs.Renew();
        StartBattleStartEndTurnOmensHandler.Instance.SubscribeDifficultyLevelEveryXTurnsEffect();
        Channels.ShuffleOmenActiveBoolReference.SetValue(value: false);
    }

    public void InitializeOmens()
    {
        foreach (var icon in Held.ActiveOmens.Where(static icon => icon.IsAlive()))
            PoolHandler.Instance.StoreObject(icon.Object);
        Held.ActiveOmens.Clear();
        for (var i = 0; i < Held.RuntimeOmens.Count; i++)
            SpawnOmen(Held.RuntimeOmens[i]);
        CheckOmenInstancesAmountAdjustSizes();
    }

    public void SpawnOmen(RuntimeOmenData runtimeOmenData)
    {
        var (omen, counter) = runtimeOmenData;
        omen.Restart();
        omen.SetCounter(counter);
        var icon = PoolHandler.Instance.GetObject(OmenInstance.Template, FlexibleGridLayout.Object).Get<OmenInstance>()!;
        icon.Initialize(omen, counter);
        omen.Initialize(icon);
        Held.ActiveOmens.Add(icon);
        CheckOmenInstancesAmountAdjustSizes();
    }

    /// <summary>Puts a blessing into the player's hands at once, without any show.</summary>
    public void Gain(OmenData omenData)
    {
        RuntimeOmenData gained = new(omenData, OmenCounter: 0);
        SpawnOmen(gained);
        Held.RuntimeOmens.Add(gained);
    }

    public void OnOmenRewardChosen(OmenData omenData)
    {
        if (!ShowsOffGains)
        {
            Gain(omenData);
            return;
        }
        var show = VFXHandler.Instance.GetVFX(GainingBlessingVFX.Template, GainingVFXLifetime).Get<GainingBlessingVFX>()!;
        show.Initialize(omenData);
        this.Invoke(VfxDelay, () =>
        {
            Gain(omenData);
            show.RiseTo(Held.ActiveOmens[^1]);
        });
    }

    public void OnOmenRewardChosenShop(OmenData omenData)
    {
        if (ShowsOffGains)
        {
            Channels.OnFadeEpicShopCanvas.Raise(item: false);
            this.Invoke(VfxDelay, static () => Channels.OnFadeEpicShopCanvas.Raise(item: true));
        }
        OnOmenRewardChosen(omenData);
    }

    public void OnOmenRewardChosenEvent(OmenData omenData)
    {
        OnOmenRewardChosen(omenData);
        var goOn = MapChannels.Current.OnAfterRewardFadeInCanvasAndUpdateEventsPanel;
        if (ShowsOffGains)
            this.Invoke(VfxDelay + 1, goOn.Raise);
        else
            this.InvokeAfterFrame(goOn.Raise);
    }

    public void OnDestroyRandomOmen()
    {
        if (Held.RuntimeOmens.Count > 0)
            OnDestroyOmen(Held.GetOmenDataList().PickRandom(seeded: true));
    }

    /// <summary>The blessing is gone at once, so that no save brings it back. Only its icon stays for a last shake.</summary>
    public void OnDestroyOmen(OmenData omenData)
    {
        Held.RuntimeOmens.RemoveAll(held => held.OmenData == omenData);
        foreach (var icon in Held.ActiveOmens.FindAll(icon => icon.OmenData == omenData))
        {
            omenData.OmenRemoved();
            Held.ActiveOmens.Remove(icon);
            icon.DestroyOmen(() =>
            {
                PoolHandler.Instance.StoreObject(icon.Object);
                CheckOmenInstancesAmountAdjustSizes();
            });
        }
    }

    public void OnEndOfBattleInitialize()
    {
        Held.ActiveOmens.ForEach(static icon => icon.StopBlinkingFeedback());
        // What hangs on the hearts goes on.
        PurifyOmensHandler.Instance.OnPlayerHeartModifiedCheckAzimuthRingOmenFeedback.Call();
    }

    /// <summary>Up to twelve icons move closer together to stay in one line.</summary>
    public void CheckOmenInstancesAmountAdjustSizes()
    {
        var amount = Held.ActiveOmens.Count;
        FlexibleGridLayout.CellSize = new(
            amount switch
            {
                <= 9 => 70,
                10 => 63,
                11 => 58,
                _ => 55,
            }
        );
        foreach (var icon in Held.ActiveOmens)
            icon.OmenImage.Rect.Stretch(Math.Max(0, FlexibleGridLayout.CellSize.X - LargestPicture) / 2);
        if (amount > 9)
            CheckOmenInstancesOmenCounterTextAdjustSizes(35, new(.1375f, -14.2f));
        else
            CheckOmenInstancesOmenCounterTextAdjustSizes(45, new(2.58f, -13.2f));
        OnAmountChanged?.Invoke(amount);
    }

    public void CheckOmenInstancesOmenCounterTextAdjustSizes(float fontSize, Vector2 anchoredPosition)
    {
        foreach (var icon in Held.ActiveOmens)
        {
            icon.OmenCounterText.FontSize = fontSize;
            icon.OmenCounterText.Rect.AnchoredPosition = anchoredPosition;
        }
    }

    /// <summary>The title tells rules as they are without the blessings of the last run.</summary>
    protected override void OnDestroyed() => OmenHubs.Renew();
}
