namespace Ondrel;

/// <summary>A die as a plate of the star atlas: it turns on a disc in its tier's colours, and its faces stand round it.</summary>
public sealed class DiceLeaf : DicePreview
{
    public static readonly Vector2 Size = new(1084, 784);

    /// <summary>What a leaf shows stands to the left. The rest of it is for reading.</summary>
    public const float Middle = -254;

    private const float PlateY = 312,
        DiscY = 86,
        DiscScale = .62f,
        FacesY = -226,
        FaceSize = 130,
        TextWidth = 480;

    /// <summary>The tiers that have a plate of their own.</summary>
    private static readonly string[] Tiers =
    [
        DiceTier.Balanced,
        DiceTier.Epic,
        DiceTier.Risky,
        DiceTier.Starter,
        DiceTier.Safe,
        DiceTier.Hex,
    ];

    private Image plate = null!,
        disc = null!,
        padlock = null!;

    public static new Template Template { get; } = NewTemplate<DiceLeaf>(nameof(DiceLeaf));

    /// <summary>The engraved ground of a leaf, behind whatever is added to the place later.</summary>
    public static void AddParchment(SceneObject place)
    {
        place.NewPlate("interface/parchment", Widgets.Overhang);
        place.NewPicture("compendium/atlas");
    }

    /// <summary>Whatever the page explains stands on its leaf.</summary>
    /// <param name="x">The middle of the leaf.</param>
    public static void AddReadingPlace(Box page, float x, float y) => page.ReadsAt(x + 36, y - 360, 480, 720).RoomAbove = 100;

    public override void Populate(Dice die, bool diceReward, CompendiumItemState state)
    {
        base.Populate(die, diceReward, state);
        Spawn3DDice(die, state);
        padlock.Enabled = state == CompendiumItemState.Locked;
    }

    protected override void ShowTier(DiceTier tier)
    {
        var hasPlate = Tiers.Contains(tier.Name);
        if (!hasPlate)
            Debug.Log("Clearing value.DiceTier:" + tier.Name);
        var look = (hasPlate ? tier.Name : DiceTier.Balanced).ToLowerInvariant();
        plate.Sprite = Gallery.Shared.Find("compendium/plate-" + look);
        disc.Sprite = Gallery.Shared.Find("compendium/disc-" + look);
        ShowTierMarks(tier);
    }

    protected override void AddParts()
    {
        ((RectTransform)Transform).SizeDelta = Size;
        Object.Add<InspectableCard>();
        AddParchment(Object);
        plate = Object.NewPicture("compendium/plate-starter", Middle, PlateY);
        NameText = AddLine(Object, PlateY + 16, TextWidth, 44);
        AddTierLine(new(Middle, PlateY - 28), TextWidth);
        NameText.Rect.SetAnchoredPositionX(Middle);
        disc = Object.NewPicture("compendium/disc-starter", Middle, DiscY);
        disc.Transform.LocalScale = new(DiscScale);
        AddDie(Object, new(Middle, DiscY), 118);
        padlock = Object.NewPicture("controls/lock", Middle + 300, PlateY);
        padlock.Transform.LocalScale = new(1.3f);
        AddFaces(Object, new(Middle, FacesY), FaceSize);
        DiceFaceInstance2DTemplate = DiceFaceInstance2D.VeiledTemplate;
    }
}
