namespace Ondrel;

/// <summary>What the player's meter and its virtues are made of. Both measure in canvas pixels.</summary>
public static class VirtueTemplates
{
    private const float Radius = 208,
        SlotRadius = Radius + 54,
        VirtueSize = 114;

    /// <summary>Degrees: the foot lies that far clockwise from the top, and a point takes that much of the circle.</summary>
    private const float Foot = 218,
        PointAngle = 15.4f;

    /// <summary>How far the shadow and the lights reach beyond the points that are filled.</summary>
    private const float Lip = .9f;

    public static Template RuneInstance { get; } =
        new(nameof(RuneInstance), static thing => AddVirtue<RuneInstance>(thing)) { IsRect = true };

    /// <summary>For a picture of virtues that are only read about.</summary>
    public static Template MenuVirtue { get; } =
        new("MenuVirtue", static thing => AddMenuVirtue<RuneInstance>(thing).Object.Get<Button>()!.IsReadOnly = true) { IsRect = true };

    public static T AddVirtue<T>(SceneObject thing)
        where T : RuneInstance, new()
    {
        ((RectTransform)thing.Transform).SizeDelta = new(VirtueSize);
        var body = thing.NewRect("Body", 0, 0, 0, 0).Object;
        var virtue = thing.Add<T>();
        var outline = thing.Add<RuneInstanceOutlineHandler>();
        outline.ActionInstance = virtue;
        outline.TransformToShake = body.Transform;
        outline.ShakeAmount = 6;
        outline.OutlineImage = body.NewPicture("meter/virtue-glow");
        body.NewPicture("meter/virtue");
        virtue.LitDisc = body.NewPicture("meter/virtue-lit");
        virtue.ActionFaceInstance2D = ActionFaceInstance2D.Add(body, icon: new(-2, 2), iconSize: 48, numberEnd: new(33, -18), fontSize: 36);
        // The next virtue's glow would wash over it.
        virtue.ActionFaceInstance2D.ActionValue.Order = 1;
        virtue.MustUseMark = body.NewPicture("hand-icons/must", -28, 24);
        virtue.MustUseMark.Transform.LocalScale = new(.6f);
        virtue.UsedMark = body.NewPicture("meter/virtue-used");
        virtue.VFXHolder = new("Effects", thing);
        virtue.VFXHolder.Transform.LocalScale = new(Widgets.PixelsPerUnit);
        virtue.ActionFaceImage = thing.Add<HitRect>();
        virtue.ActionInstanceOutlineHandler = outline;
        virtue.ActionInstanceTrailHandler = thing.Add<ActionInstanceTrailHandler>(trail =>
        {
            trail.ActionInstanceOutlineHandler = outline;
            trail.Trailed = thing.Transform;
        });
        virtue.EnableActionDescriptionPanel = true;
        // They hang close to each other, and their numbers stay in sight beside the focus.
        virtue.ZoomScale = 1.08f;
        virtue.CustomPixelsPerUnitMultiplier = 1.25f;
        virtue.UiDeckVirtuePickSFX = AssetsReference.Asset<SoundEvent>("DiePickUp");
        virtue.UiDiceVirtueDropSFX = AssetsReference.Asset<SoundEvent>("DieDrop");
        virtue.CantUseActionSFX = AssetsReference.Asset<SoundEvent>("DieRefused");
        return virtue;
    }

    /// <summary>One that the pointer and the focus find by themselves, as no battle looks for it.</summary>
    public static T AddMenuVirtue<T>(SceneObject thing)
        where T : RuneInstance, new()
    {
        var virtue = AddVirtue<T>(thing);
        virtue.IsInMenu = true;
        thing.Get<RuneInstanceOutlineHandler>()!.OutlineImage.Enabled = false;
        thing.NewControl<Button>().UseSound = null;
        thing.Hovers(virtue);
        return virtue;
    }

    /// <summary>An empty meter, as an arc to the left of the place.</summary>
    public static RunesPanel AddMeter(SceneObject parent, float x, float y)
    {
        var thing = parent.NewRect("Meter", x, y, 0, 0).Object;
        RuneSlot[] stems = [.. Enumerable.Range(1, Rune.SlotCount - 1).Select(slot => AddStem(thing, slot))];
        var gauge = AddGauge(thing);
        var holder = thing.NewRect("Virtues", 0, 0, 0, 0).Object;
        var panel = thing.Add<RunesPanel>();
        panel.Gauge = gauge;
        panel.RuneSlots = stems;
        panel.RunesPanelInitializer = thing.Add<RunesPanelInitializer>(initializer =>
        {
            initializer.RunesPanel = panel;
            initializer.RunesHolder = holder;
            initializer.RunePositions = [.. Enumerable.Range(0, Rune.SlotCount).Select(slot => AddPlace(holder, slot, SlotRadius))];
        });
        return panel;
    }

    private static PlayerCorruptionGauge AddGauge(SceneObject meter)
    {
        var thing = meter.NewRect("Gauge", 0, 0, 0, 0).Object;
        thing.Add<HitArea>(static area => area.Rect = new(-232, -190, 110, 440));
        thing.Add<MouseOverButtons>(static hover =>
        {
            hover.ButtonDescriptionData = AssetsReference.Asset<ButtonDescriptionData>("PlayerMeter");
            hover.ZoomScale = 1;
            // The frame goes round the heart and the number, too.
            hover.CustomHighlightSize = new(150, 416);
            hover.OffsetHighlightPosition = new(.34f, 0, 0);
        });
        var gauge = thing.Add<PlayerCorruptionGauge>();
        AddPart(thing, "meter/dial");
        gauge.PurifyCorruptGaugeFrameAdditive = AddPart(thing, "meter/dial-light");
        var shadow = AddLayer(thing, "meter/band", Colors.Ink, Lip);
        var points = AddLayer(thing, "meter/points", Color.White, 0);
        var corrupting = AddLayer(thing, "meter/band", Colors.BlightLight, Lip);
        var purifying = AddLayer(thing, "meter/band", Colors.Pure, Lip);
        gauge.FilledLayers = [shadow, points, corrupting, purifying];
        gauge.CorruptionGaugeAdditive = corrupting.Image;
        gauge.PurifyGaugeAdditive = purifying.Image;
        var heart = thing.NewPicture("meter/heart", -103, 181);
        var plate = thing.NewPicture("meter/number", -103, 231);
        heart.IsPointerTarget = plate.IsPointerTarget = true;
        gauge.AmountText = plate.Object.NewLabel($"0 / {PlayerCorruptionGauge.Full}", 0, 0, 96, 36, 33).Bold();
        gauge.Initialize();
        return gauge;
    }

    /// <summary>A picture that is painted around the middle of the meter's circle.</summary>
    private static Image AddPart(SceneObject gauge, string picture) => gauge.NewPicture(picture).Pivoted();

    /// <summary>Pictures fill clockwise from the top, so these are painted from there and turned to the foot.</summary>
    private static PlayerCorruptionGauge.GaugeLayer AddLayer(SceneObject gauge, string picture, Color color, float lip)
    {
        var image = gauge.NewPicture(picture);
        image.Transform.LocalAngles = new(0, 0, -Foot);
        image.Color = color;
        image.Fill = FillMethod.Round;
        image.FillAmount = 0;
        return new(image, [0, .. Enumerable.Range(1, PlayerCorruptionGauge.Full).Select(points => (points * PointAngle + lip) / 360)]);
    }

    private static RuneSlot AddStem(SceneObject meter, int slot)
    {
        var thing = AddPlace(meter, slot, Radius + 30).Object;
        var stem = thing.Add<RuneSlot>();
        stem.RuneDisabledSprite = thing.NewPicture("meter/stem");
        stem.RuneEnabledSprite = thing.NewPicture("meter/stem-lit");
        stem.DisableRuneSlotSprite();
        return stem;
    }

    /// <summary>Where the slot's point ends, turned so that up is away from the meter.</summary>
    private static Transform AddPlace(SceneObject parent, int slot, float radius)
    {
        var degrees = Foot + slot * PointAngle;
        var (x, y) = MathF.SinCos(float.DegreesToRadians(degrees));
        var place = parent.NewRect($"Slot{slot}", x * radius, y * radius, 0, 0);
        place.LocalAngles = new(0, 0, -degrees);
        return place;
    }
}
