namespace Ondrel;

/// <summary>Shows the player's hearts and the meter with its virtues while no battle does.</summary>
public sealed class HeartPreviewPanel : OverlayPanel
{
    private const int MostHearts = 5;

    private const float HeartStep = 100;

    private readonly RunesPanelInitializer runes = new();
    private SceneObject meter = null!,
        row = null!;

    private PlayerHearts playerHearts = null!;

    public void OnShowHeartsPreview()
    {
        IsOpened = true;
        Title.Text = LocalizationManager.Instance.GetLocalizedString("HealthBar_N");
        ((RectTransform)row.Transform).AnchoredPosition = new(-HeartStep * (PlayerData.Instance.CurrentPlayerMaxHearts - 1) / 2, 0);
        meter.SetActive(true);
        playerHearts.InitializeHearts();
        runes.InitializeAsPreviewOf(RunesPanelInitializer.Instance);
        InputManager.Instance.InitializeHeartPreviewJoystickInput(runes.RuneInstances);
        Fade(fadeIn: true);
    }

    public void OnHideHeartsPreview()
    {
        if (!IsOpened)
            return;
        Fade(fadeIn: false);
        HideVirtues();
    }

    public void HideVirtues()
    {
        runes.StoreRuneInstances();
        meter.SetActive(false);
        IsOpened = false;
    }

    protected override void Wake()
    {
        base.Wake();
        meter = Content.NewRect("Meter", 0, 0, 0, 0).Object;
        meter.SetActive(false);
        var dial = meter.NewChild("Dial");
        dial.Transform.LocalScale = new(135);
        dial.Add<SpriteRenderer>(static picture => picture.Sprite = Gallery.Shared.Find("battle/dial"));

        row = meter.NewRect("Hearts", 0, 0, 0, 0).Object;
        playerHearts = row.Add<PlayerHearts>(hearts =>
        {
            hearts.Hearts = [.. Enumerable.Range(0, MostHearts).Select(AddHeart)];
            hearts.GoodHeart = Gallery.Shared.Find("icons/heal");
            hearts.BadHeart = Gallery.Shared.Find("icons/heart0");
        });
    }

    private Image AddHeart(int index)
    {
        var heart = row.NewPicture("icons/heal", index * HeartStep);
        heart.Rect.SizeDelta = new(HeartStep);
        heart.Object.SetActive(false);
        return heart;
    }
}
