/*
 * Builds the sky and the scrolling tower of the map, with the looks of four areas laid over one
 * shared frame. Add makes the sky, the scroll, the walls and the places for rows and paths, then
 * gathers for each area the list of objects that belong to it and hands the lists to MapManager as
 * AreaLooks. The tower's content stacks three storeys, and whatever Hang makes is left out of that
 * stack and placed by its own offset. The last steps depend on the earlier ones: the heart's
 * jewels are children of the veins, and the lit foot is looked up among the finished covers.
 */
namespace Ondrel.Scenes;

/// <summary>What is seen of the map but for its rows: for each area a sky, and a tower of that area's stone.</summary>
public static class MapTower
{
    private const float Width = 1200,
        SkyAboveRows = 150,
        CrownHeight = 470,
        FootHeight = 230,
        SignSize = 280,
        OrnamentPitch = 200,
        VeinPitch = 125;

    /// <summary>
    /// At a pitch of 200 this many reach 3200 down, at 125 they reach 2000. The longest vein look,
    /// 11 × 125 = 1375, stays within that.
    /// </summary>
    private const int MostOrnaments = 16;

    /// <summary>In the order of a run. The first word names the area's pictures in the map's art.</summary>
    private static readonly (string Name, string LeftSign, string RightSign)[] Areas =
    [
        ("reef", "animals/jelly", "animals/crab"),
        ("ruins", "animals/bat", "animals/chameleon"),
        ("zero", "animals/moth", "animals/scorpion"),
        ("heart", "people/vevuvu", "people/zarove"),
    ];

    /// <summary>
    /// MapObject must already be set. OndrelsHeartIndex is used as an index into the looks, so it
    /// has to agree with the order of Areas.
    /// </summary>
    public static void Add(MapManager map)
    {
        var sky = map.MapObject.NewRect("Sky", 0, 0, 1920, 1080).Object;
        var content = AddScroll(map);
        var walls = Hang(content, "Walls", width: Width).Object;
        walls.Add<VerticalLayout>(static layout => layout.ChildControlHeight = true);
        walls.Add<SizeFitter>(static fitter => fitter.FitsHeight = true);
        var crown = AddStorey(walls, "Crown", CrownHeight).Object;
        // The shaft starts without height and is handed to the manager to be stretched. The
        // content is 150 + rows + 230 high and the walls 470 + shaft + 230, so the two are equal
        // when the shaft is 320 less than the rows. That 320 is the CrownHeightOffset set below.
        map.HorizontalExpansibleArea = AddStorey(walls, "Shaft", 0);
        var foot = AddStorey(walls, "Foot", FootHeight).Object;
        map.CrownHeightOffset = CrownHeight - SkyAboveRows;
        map.SideDetails = [AddMask(content, -530, 200), AddMask(content, 530, 200)];
        var veins = Hang(content, "Veins").Object;
        map.PathsParent = Hang(content, "Paths").Object;
        AddRows(map, content);

        // The spread runs the Select here and now, so the pictures exist once this statement is
        // done. The lists follow the order of Areas, and so do the covers within a storey.
        List<SceneObject>[] looks =
        [
            .. Areas.Select(area => new List<SceneObject>
            {
                AddSky(sky, area),
                Cover(map.HorizontalExpansibleArea.Object, $"map/{area.Name}-shaft"),
                Cover(crown, $"map/{area.Name}-crown"),
                Cover(foot, $"map/{area.Name}-foot"),
                AddOrnaments(map.SideDetails[0], $"map/{area.Name}-ornament", OrnamentPitch, side: 1),
                AddOrnaments(map.SideDetails[1], $"map/{area.Name}-ornament", OrnamentPitch, side: -1),
            }),
        ];
        // The veins, with their masks and jewels, join the heart's list and so come and go with
        // that area's look.
        looks[MapHandler.OndrelsHeartIndex].Add(veins);
        map.OndrelsHeart = AddHeart(map.Object, veins);
        // Takes an image from the foot's covers, where the reef's was added first. It has to come
        // after the looks, as the foot has no picture before them.
        map.LevelOneBottomImage = foot.GetBelow<Image>(withInactive: true)!;
        map.LevelOneNoStartingBlessingAndDiceBottomSprite = Gallery.Shared.Find("map/reef-foot-unlit");
        map.AreaLooks = looks;
    }

    private static SceneObject AddScroll(MapManager map)
    {
        var view = map.MapObject.NewRect("Scroll view", 0, 0, 1920, 1080).Object;
        view.Add<HitRect>();
        var content = view.NewRect("Tower", 0, 540, Width, 0);
        // The pivot is at the top and 540 is the upper edge of the 1080 high view, so the tower
        // grows downward from there as rows are added.
        content.Pivot = new(.5f, 1);
        content.Object.Add<VerticalLayout>(static layout =>
        {
            layout.ChildAlignment = new(.5f, 1);
            layout.ChildControlHeight = true;
        });
        content.Object.Add<SizeFitter>(static fitter => fitter.FitsHeight = true);
        // Half the view's height less the margin. A view centred on a limit that lies this far
        // inside the tower's end reaches past that end by just MapScroll.Margin.
        const float Limit = 540 - MapScroll.Margin;
        map.MapScroll = view.Add<MapScroll>(scroll =>
        {
            scroll.ScrollRect = view.Add<ScrollView>(scroller => scroller.Content = content);
            scroll.TopLimit = Hang(content.Object, "Top limit", depth: Limit);
            scroll.BottomLimit = Hang(content.Object, "Bottom limit", depth: -Limit, anchorY: 0);
            scroll.MapScrolSFX = scroll.World.Assets.Find<SoundEvent>("MapUnrolls");
        });
        return content.Object;
    }

    private static void AddRows(MapManager map, SceneObject content)
    {
        // This empty storey lets the rows begin 150 below the top, in front of the crown. The one
        // under the rows is as high as the foot.
        AddStorey(content, "Above", SkyAboveRows);
        map.NodeTower = content.NewRect("Rows", 0, 0, NodeTemplates.RowWidth, 0);
        map.NodeTower.Object.Add<VerticalLayout>();
        map.LayoutBottom = (RectTransform)AddStorey(content, "Below", FootHeight).Transform;
    }

    private static SceneObject AddSky(SceneObject parent, (string Name, string LeftSign, string RightSign) area)
    {
        var sky = parent.NewRect(area.Name, 0, 0).Object;
        sky.NewPicture($"map/{area.Name}-sky");
        sky.NewSign(area.LeftSign, -770, 84, SignSize).Sways(0, 10, seconds: 9);
        sky.NewSign(area.RightSign, 770, 220, SignSize).Sways(0, 10, seconds: 11);
        return sky;
    }

    /// <summary>The Heart wears a jewel on either side for each oracle to be fought, and veins along the oracles' rows.</summary>
    private static MapLevel4Initializer AddHeart(SceneObject map, SceneObject veins)
    {
        // The masks hang on the veins and not on the tower, so they are hidden together with them.
        MapSideDetail[] masks = [AddMask(veins, -400, 100), AddMask(veins, 400, 100)];
        foreach (var (index, mask) in masks.Index())
            AddOrnaments(mask, "map/vein", VeinPitch, side: index == 0 ? 1 : -1);
        return map.Add<MapLevel4Initializer>(heart =>
        {
            heart.RapportMasks = masks;
            // The vein lengths come to 250, 500 and 1375. The jewels of all three looks are made
            // at once, 2 + 4 + 12 pictures, for the initializer to choose from.
            heart.Looks = [AddLook(oracles: 1, veins: 2), AddLook(oracles: 2, veins: 4), AddLook(oracles: 6, veins: 11)];
        });

        MapLevel4Initializer.Look AddLook(int oracles, int veins) => new(oracles, AddJewels(oracles), veins * VeinPitch);

        SceneObject[] AddJewels(int oracles) =>
            [.. Enumerable.Range(0, oracles).SelectMany(index => new[] { AddJewel(-1, index, oracles), AddJewel(1, index, oracles) })];

        // Spreads the jewels 50 apart around 330 from the middle, mirrored by side. With two
        // oracles they lie at 305 and 355, with six from 205 to 455. Dividing by 2f keeps the half
        // step that whole numbers would drop.
        SceneObject AddJewel(int side, int index, int oracles) =>
            veins.NewPicture("map/jewel", side * (330 + (index - (oracles - 1) / 2f) * 50), 60 - CrownHeight).Object;
    }

    /// <summary>
    /// Hang gives the mask no height, so its ornaments stay cut off until it is given some. It
    /// begins at the crown's lower edge.
    /// </summary>
    private static MapSideDetail AddMask(SceneObject parent, float x, float width)
    {
        var mask = Hang(parent, "Side", x, CrownHeight, width).Object;
        mask.Add<Mask>();
        return mask.Add<MapSideDetail>();
    }

    private static SceneObject AddOrnaments(MapSideDetail mask, string picture, float pitch, int side)
    {
        var ornaments = Hang(mask.Object, picture);
        // A side of -1 mirrors the pictures, so one drawing serves both edges of the tower.
        ornaments.LocalScale = new(side, 1, 1);
        // The half step puts each picture in the middle of its stretch: at a pitch of 200 they lie
        // at -100, -300 and so on down to -3100.
        for (var i = 0; i < MostOrnaments; i++)
            ornaments.Object.NewPicture(picture, 0, -(i + .5f) * pitch);
        return ornaments.Object;
    }

    /// <summary>
    /// The layouts around the storeys control their children's height, so the rectangle's own
    /// height would not hold. MinHeight is what keeps it.
    /// </summary>
    private static LayoutElement AddStorey(SceneObject parent, string name, float height) =>
        parent.NewRect(name, 0, 0, Width, height).Object.Add<LayoutElement>(element => element.MinHeight = height);

    private static SceneObject Cover(SceneObject storey, string picture)
    {
        var image = storey.NewPlate(picture);
        image.IsPointerTarget = false;
        return image.Object;
    }

    /// <summary>A rectangle that no layout moves, with its upper edge that far below the parent's.</summary>
    private static RectTransform Hang(SceneObject parent, string name, float x = 0, float depth = 0, float width = 0, float anchorY = 1)
    {
        var rect = parent.NewRect(name, 0, 0, width, 0);
        // Both anchors share one point, so the width is taken as given and doesn't follow the
        // parent. With anchorY at 0 the offset counts from the parent's lower edge, and a negative
        // depth goes up from it.
        rect.AnchorMin = new(.5f, anchorY);
        rect.AnchorMax = rect.AnchorMin;
        rect.Pivot = new(.5f, 1);
        rect.AnchoredPosition = new(x, -depth);
        rect.Object.Add<LayoutElement>(static element => element.IsIgnored = true);
        return rect;
    }
}
