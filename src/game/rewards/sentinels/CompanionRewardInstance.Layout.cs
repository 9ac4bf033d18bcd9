using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel;

public sealed partial class CompanionRewardInstance
{
    public static readonly Vector2 Size = new(440, 714);

    private const float WindowMiddle = 230,
        WindowScale = .56f,
        DieSize = 200,
        FaceSize = 110,
        TextWidth = 412,
        TierSize = 35,
        TextSize = 32,
        ArrowsApart = 146,
        LevelsOverhang = 30;

    private static readonly Template Card = NewTemplate<CompanionRewardInstance>(nameof(CompanionRewardInstance));

    private SceneObject dieView = null!,
        companionView = null!;
    private Image window = null!;
    private LevelStars stars = null!;
    private Dice shownDie = null!;

    /// <summary>The sentinel in the window, with its gauge and its effects.</summary>
    public CompanionInitializer CompanionInitializer { get; private set; } = null!;

    /// <summary>All that is seen of the card.</summary>
    public SceneObject NoCompanionObjectsToHide { get; private set; } = null!;

    public SceneObject NoCurrentLevelShadow { get; private set; } = null!;

    public Label DescriptionText { get; private set; } = null!;

    public PageArrow LeftArrow { get; private set; } = null!;

    public PageArrow RightArrow { get; private set; } = null!;

    /// <summary>The plate by which the pointer hits the card.</summary>
    public Image Plate { get; private set; } = null!;

    public RewardZoomableInstance Zoom { get; private set; } = null!;

    /// <summary>
    /// A card with its middle at that place of the parent. Whoever lets the player choose it adds a <see cref="RewardButton"/>.
    /// </summary>
    public static CompanionRewardInstance Add(SceneObject parent, float x, float y)
    {
        var card = Card.Create(parent).Get<CompanionRewardInstance>()!;
        ((RectTransform)card.Transform).AnchoredPosition = new(x, y);
        return card;
    }

    protected override void AddParts()
    {
        ((RectTransform)Transform).SizeDelta = Size;
        var body = Object.NewRect("Body", 0, 0, Size.X, Size.Y).Object;
        NoCompanionObjectsToHide = body;
        // The frame of the focus goes round the levels too, which hang over the card's foot.
        body.NewRect("Outline", 0, -LevelsOverhang / 2, Size.X, Size.Y + LevelsOverhang).Object.Add<HitRect>();
        Plate = body.NewPlate("interface/panel", Widgets.Overhang);
        var room = body.NewRect("Window", 0, WindowMiddle);
        room.LocalScale = new(WindowScale);
        AddWindow(room.Object);
        NameText = AddLine(body, 92, TextWidth, 40);
        TierText = AddLine(body, 50, TextWidth, TierSize).Gold();
        TierText.Style = FontStyle.Regular;
        DescriptionText = body.NewLabel("", 0, -31, TextWidth, 118, TextSize).Soft().Shrinking();
        AddFaces(body, new(0, -208), FaceSize);

        var foot = body.NewRect("Levels", 0, -Size.Y / 2).Object;
        stars = new(foot);
        LeftArrow = PageArrow.Add(foot, -ArrowsApart, InputAction.LeftShoulder, PreviousLevelPreview);
        RightArrow = PageArrow.Add(foot, ArrowsApart, InputAction.RightShoulder, NextLevelPreview);
        // In a shop the card is smaller, and its keys must still be read.
        LeftArrow.Prompt.Transform.LocalScale = RightArrow.Prompt.Transform.LocalScale = new(1.25f);
        Zoom = Object.Add<RewardZoomableInstance>(zoom => zoom.IsSoldOut = () => IsSoldOut);
    }

    /// <summary>Gives the card's button its rim, behind the stars and the arrows.</summary>
    public void AddRim(RewardButton button)
    {
        button.AddRim();
        var rim = button.Frame!;
        rim.Object.SetParent(NoCompanionObjectsToHide);
        rim.Object.SiblingIndex = Plate.Object.SiblingIndex + 1;
    }

    /// <summary>The colour tells how rare the sentinel is.</summary>
    private static Sprite? WindowOf(CompanionTier tier) =>
        Gallery.Shared.Find(
            tier switch
            {
                CompanionTier.RARE => "sentinel-cards/window-coral",
                CompanionTier.CHARACTER => "sentinel-cards/window-dusk",
                _ => "sentinel-cards/window-sea",
            }
        );

    private void AddWindow(SceneObject place)
    {
        window = place.NewPicture("sentinel-cards/window-coral");
        NoCurrentLevelShadow = place.NewPicture("sentinel-cards/shade").Object;
        NoCurrentLevelShadow.SetActive(false);
        dieView = place.NewRect("Die", 0, 0).Object;
        AddDie(dieView, new(0, -20), DieSize);
        companionView = place.NewRect("Companion", 0, 0).Object;
        CompanionInitializer = UnitTemplates.AddCompanionToCard(companionView);
    }
}
