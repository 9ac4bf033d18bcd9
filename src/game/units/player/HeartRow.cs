using System.Collections;

namespace Ondrel;

/// <summary>Draws the player's hearts, full and broken, as many as there can be.</summary>
public sealed class HeartRow : Component
{
    private const float PopDuration = .45f,
        PopScale = 2,
        HeartSize = 66,
        HeartStep = 62;

    private HitArea area = null!;

    /// <summary>How many are full, whenever the row is drawn anew.</summary>
    public IntEvent OnUpdateCurrentHearts { get; } = new();

    /// <summary>One for every heart that a player could have.</summary>
    public IReadOnlyList<Image> Hearts { get; private set; } = [];

    public Sprite? GoodHeart { get; } = Gallery.Shared.Find("icons/heal");

    public Sprite? BadHeart { get; } = Gallery.Shared.Find("icons/heart0");

    private static PlayerData PlayerData => PlayerData.Instance;

    /// <summary>However many hearts there are, the place is their middle.</summary>
    public static HeartRow Add(SceneObject parent, float x, float y) =>
        parent.NewRect("Hearts", x, y, 0, 0).Object.Add<HeartRow>(static row => row.Build());

    public void InitializeHearts() => Run(Initialize());

    /// <summary>As a menu shows them before a run: at once, and no change is seen to.</summary>
    public void ShowMaxPlayerHeart()
    {
        SetupCurrentPlayerHeart();
        for (var i = 0; i < Hearts.Count; i++)
            Hearts[i].Sprite = SpriteOf(i);
    }

    public void UpdateCurrentHearts()
    {
        for (var i = 0; i < Hearts.Count; i++)
            Show(Hearts[i], SpriteOf(i));
        OnUpdateCurrentHearts.Raise(PlayerData.CurrentPlayerHearts);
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

    private void Build()
    {
        area = Object.Add<HitArea>();
        Hearts = [.. Enumerable.Range(0, PlayerHearts.MostHearts).Select(_ => AddHeart())];
    }

    private Image AddHeart()
    {
        var heart = Object.NewPicture("icons/heal");
        heart.Rect.SizeDelta = new(HeartSize);
        heart.Object.SetActive(false);
        return heart;
    }

    private Sprite? SpriteOf(int heart) => heart < PlayerData.CurrentPlayerHearts ? GoodHeart : BadHeart;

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
}
