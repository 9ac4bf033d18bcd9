using System.Collections;

namespace Ondrel;

/// <summary>A blessing that can be had: its large picture in a glow, with a golden ring while it is selected.</summary>
public sealed class OmenRewardInstance : RewardButton
{
    private const float SecondsOfReveal = .6f,
        GlowAlpha = .5f;

    /// <summary>The size of picture for which the ring is painted.</summary>
    private const float RingedSize = 212;

    private Image omenImage = null!,
        glowImage = null!;
    private HitRect omenClicker = null!;
    private Routine? reveal;

    /// <summary>Seconds until the picture comes out of the dark.</summary>
    public float RevealDelay { get; set; }

    /// <summary>Points at the card from the telescope's ring.</summary>
    public OmenSlotArrow? OmenSlotArrow { get; set; }

    /// <summary>Only on a card that lies in a shop.</summary>
    public ShopItemInstance? ShopItemInstance { get; set; }

    /// <summary>The picture is among them; a shop adds its price tag.</summary>
    public List<SceneObject> SceneObjectsToHideWhenBought { get; } = [];

    /// <summary>Only in the telescope's view: elsewhere there is no room for it, or it stands on the card already.</summary>
    public Label? NameText { get; set; }

    /// <summary>Only on a card that shows what the player has just unlocked.</summary>
    public Label? BlessingUnlockedText { get; set; }

    public UnlockableVFX? UnlockableVFX { get; set; }

    public OmenRewardZoomableInstance Zoomable { get; private set; } = null!;

    public OmenData OmenData { get; private set; } = null!;

    public bool WasBought { get; private set; }

    protected override bool CanBeSelected => !WasBought && omenClicker.IsPointerTarget;

    private bool IsInShop => ShopItemInstance is not null;

    public static Template NewTemplate(string name, float size, Action<OmenRewardInstance>? setUp = null) => new(name, thing =>
        {
            var card = thing.Add<OmenRewardInstance>();
            card.Build(size);
            setUp?.Invoke(card);
        }) { IsRect = true };

    public void Initialize(OmenData omenData)
    {
        WasBought = false;
        Deselect();
        ToggleSceneObjectToHideWhenBought(value: true);
        if (BlessingUnlockedText is { } text)
        {
            var key = omenData.OmenTier == OmenTier.Star ? "StarBlessingUnlockables" : "BlackHoleBlessingUnlockables";
            text.Text = LocalizationManager.Instance.GetLocalizedString(key);
            UnlockableVFX?.TryActivateUnlockableVFX();
        }
        OmenData = omenData;
        NameText?.Text = omenData.GetOmenName();
        omenImage.Sprite = omenData.OmenLargeSprite ?? omenData.OmenSprite;
        glowImage.Color = omenData.OmenTier.OmenGlowColor.WithAlpha(glowImage.Color.A);
    }

    public override void SetOutlineBrightness(float value)
    {
        base.SetOutlineBrightness(value);
        OmenSlotArrow?.IsLit = value > 0;
    }

    public override void OnShuffleRewardButtonPressed()
    {
        WasBought = false;
        base.OnShuffleRewardButtonPressed();
    }

    public void ToggleSceneObjectToHideWhenBought(bool value)
    {
        foreach (var thing in SceneObjectsToHideWhenBought)
            thing.SetActive(value);
    }

    /// <summary>Brings the picture out, slowly for a player who likes to watch.</summary>
    public void Reveal()
    {
        if (BlessingUnlockedText is not null || WasBought)
            return;
        reveal?.Stop();
        var isAtOnce = !IsInShop && GameplayHandler.Instance.DisableRewardsAnimation;
        Show(isAtOnce ? 1 : 0);
        if (!isAtOnce)
            reveal = Run(RevealSlowly());
    }

    protected override void Take()
    {
        if (ShopItemInstance is not { } shopItem)
        {
            OmenChannels.Current.OnOmenRewardChosen.Raise(OmenData);
            return;
        }
        WasBought = true;
        ToggleSceneObjectToHideWhenBought(value: false);
        shopItem.ConfirmShopItemButtonPressed();
        OmenChannels.Current.OnOmenRewardChosenShop.Raise(OmenData);
    }

    protected override void OnActivated() => Reveal();

    private IEnumerator RevealSlowly()
    {
        yield return Wait.Seconds(RevealDelay);
        yield return RoutineUtility.CurveRoutine(SecondsOfReveal, (time, _) => Show(time));
        Show(1);
    }

    private void Show(float share)
    {
        omenImage.SetAlpha(share);
        omenImage.Transform.LocalScale = new(float.Lerp(.4f, 1, Ease.OutBack.Apply(share)));
        glowImage.SetAlpha(share * GlowAlpha);
        NameText?.SetAlpha(share);
        omenClicker.IsPointerTarget = share == 1;
        OmenSlotArrow?.Turn(share);
    }

    private void Build(float size)
    {
        ((RectTransform)Transform).SizeDelta = new(size);
        var picture = Object.NewRect("Picture", 0, 0, size, size).Object;
        omenClicker = picture.Add<HitRect>();
        glowImage = picture.NewPicture("particles/soft");
        glowImage.Rect.SizeDelta = new(size * 1.9f);
        Frame = picture.NewPicture("lens/chosen");
        Frame.Transform.LocalScale = new(size / RingedSize);
        Frame.SetAlpha(0);
        omenImage = picture.NewPicture("icons/star");
        omenImage.Rect.SizeDelta = new(size);
        omenImage.PreservesAspect = true;
        SceneObjectsToHideWhenBought.Add(picture);
        Zoomable = Object.Add<OmenRewardZoomableInstance>(zoomable => zoomable.OmenRewardInstance = this);
    }
}
