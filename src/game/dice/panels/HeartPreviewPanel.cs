namespace Ondrel;

/// <summary>Shows the player's hearts and the meter with its virtues while no battle does.</summary>
public sealed class HeartPreviewPanel : OverlayPanel
{
    private const int MostHearts = 5;

    private const float HeartStep = 110,
        HeartsY = -290;

    private readonly RunesPanelInitializer runes = new();
    private SceneObject meter = null!,
        row = null!;
    private Image portrait = null!;
    private PlayerHearts playerHearts = null!;

    public void OnShowHeartsPreview()
    {
        IsOpened = true;
        var player = PlayerData.Instance;
        Title.Text = player.CurrentCharacter.LocalizedCharacterName;
        portrait.Sprite = player.CurrentCharacter.ClanIconSprite;
        ((RectTransform)row.Transform).AnchoredPosition = new(-HeartStep * (player.CurrentPlayerMaxHearts - 1) / 2, HeartsY);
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
        dial.Transform.LocalPosition = new(0, 70, 0);
        dial.Transform.LocalScale = new(115);
        dial.Add<SpriteRenderer>(static picture => picture.Sprite = Gallery.Shared.Find("battle/dial"));
        meter.NewPicture("interface/medallion", 0, 70).Transform.LocalScale = new(3.6f);
        portrait = meter.NewPicture("portraits/vevuvu", 0, 70);
        portrait.Transform.LocalScale = new(3.6f);
        row = meter.NewRect("Hearts", 0, HeartsY, 0, 0).Object;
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
