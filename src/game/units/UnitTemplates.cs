/*
 * Builds units and the signs that rise from them in code, each as a Template whose function fills
 * an empty object. The player and the enemy first add their own components, then Assemble links
 * these and adds the HUD, the effect tray, the name and the areas for aiming. The enemy goes on to
 * hang a gauge into the HUD that Assemble returns, and hands it to the components that need it.
 * The feedback templates share AddNumber and then change what it has set, so their order of calls
 * matters. Private helpers at the end make the single pictures and labels.
 */
namespace Ondrel;

/// <summary>What units are made of, and what rises from them.</summary>
public static partial class UnitTemplates
{
    /// <summary>
    /// World units for one unit of the HUD: the enemy's gauge, 220 wide, is 2.2 wide in the world.
    /// </summary>
    public const float PixelSize = .01f;

    /// <summary>A unit stands in the middle of its body, where blows hit; its feet are this far below.</summary>
    public static Vector3 Feet { get; } = new(0, -Ground.BelowMiddle, 0);

    public static Vector3 ShadowScale { get; } = new(1.25f);

    public static Vector3 LightScale { get; } = new(6.4f);

    public static Template Skeleton { get; } = new(nameof(Skeleton), static root =>
        {
            var body = root.Add<UnitSkeleton>();
            body.Light = AddSprite(root, "Light", "particles/soft");
            body.Shadow = AddSprite(root, "Shadow", "interface/shadow");
            // Behind everybody: nobody's light may wash out a neighbour who runs past.
            body.Light.Order = -3;
            // One step in front of the light, so that the light doesn't wash out the shadow on the
            // ground.
            body.Shadow.Order = -2;
            var figure = root.NewChild("Figure");
            body.Figure = figure.Add<FigureRenderer>();
            // Reads body.Figure, so the renderer has to be assigned on the line before.
            figure.Add<FigureLight>(light => light.Figure = body.Figure);
            body.Smoke = AddSprite(root, "Smoke", "particles/puff");
            body.Smoke.Color = Color.Hex("#5E5878");
            body.Smoke.Transform.LocalPosition = new(0, .75f, 0);
            body.Smoke.Transform.LocalScale = new(1.5f);
        });

    /// <summary>The icon of an effect with its number in the corner.</summary>
    public static Template EffectInstance { get; } = new(nameof(EffectInstance), static icon =>
        {
            var instance = icon.Add<EffectInstance>(static instance => instance.EnableActionDescriptionPanel = true);
            instance.EffectImage = AddGraphic<Image>(icon, "Icon", image =>
            {
                image.Rect.Stretch();
                image.PreservesAspect = true;
                // AddGraphic has already switched this off. Here it is switched on again, so the
                // picture catches the pointer and the number over it doesn't.
                image.IsPointerTarget = true;
            });
            instance.EffectAmountText = AddGraphic<Label>(icon, "Amount", text =>
            {
                // Partly beside the icon, which must still be told.
                text.Rect.Stretch();
                // Measured from the edges of the icon, over which the label is stretched: -10
                // lowers the bottom edge by 10, and the 5 on the next line moves the right edge
                // out by 5.
                text.Rect.OffsetMin = new(0, -10);
                text.Rect.OffsetMax = new(5, 0);
                text.Rect.Pivot = new(1, 0);
                text.Align = TextAlign.Right;
                text.VerticalAlign = VerticalAlign.Bottom;
                text.Wraps = false;
                text.Edged();
            });
        }) { IsRect = true };

    public static Template PurifyCorruptFeedback { get; } = new(nameof(PurifyCorruptFeedback), static thing =>
        {
            var feedback = thing.Add<PurifyCorruptTextFeedback>();
            AddNumber(feedback, 84, 50);
            feedback.MovementAmount = .7f;
            feedback.StartingPositionHeightAdjustment = .75f;
            // The same component serves both directions, so it is given the visual effects of
            // both.
            feedback.PurifyVFX = VisualEffect.PurifyHit.Template;
            feedback.CorruptVFX = VisualEffect.CorruptHit.Template;
        }) { IsRect = true };

    public static Template BlockedFeedback { get; } = new(nameof(BlockedFeedback), static thing =>
        {
            // The same component as in PurifyCorruptFeedback, but without visual effects of its
            // own: PurifyVFX and CorruptVFX are not assigned here.
            var feedback = thing.Add<PurifyCorruptTextFeedback>();
            AddNumber(feedback, 26, 78);
            // AddNumber creates ValueText, so the colour can only be set after it.
            feedback.ValueText.Color = Colors.Guard;
            // Small, low and at the unit's side: the large number that rises is what got through.
            feedback.MovementAmount = .15f;
            feedback.StartingPositionHeightAdjustment = -.5f;
            // A span of only .05, so that numbers of several blocks differ little in their place
            // to the side.
            feedback.LeftRightMovementRangedFloat = new(.8f, .85f);
            feedback.DelayToFade = 1.4f;
            feedback.DelayToStore = 1.8f;
            // A second label beside the one from AddNumber. It lies outside that helper, so size,
            // alignment and edge are set here in full.
            feedback.BlockAmountFeedbackText = AddGraphic<Label>(thing, "Blocked", text =>
            {
                text.Rect.AnchoredPosition = new(34, 38);
                text.Rect.SizeDelta = new(200, 100);
                text.FontSize = 44;
                text.Color = Colors.Guard;
                text.Align = TextAlign.Center;
                text.Edged();
            });
        }) { IsRect = true };

    public static Template EffectFeedback { get; } = new(nameof(EffectFeedback), static thing =>
        {
            var feedback = thing.Add<OmenEffectFeedback>();
            // Becomes a child before the icon and the words, which are meant to lie on top of it.
            feedback.Plate = thing.NewPicture("battle/plate");
            AddNumber(feedback, 30, 52);
            // Replaces the 360 by 90 that AddNumber has just set. This and the next two lines
            // would be lost if they came before that call.
            feedback.ValueText.Rect.SizeDelta = new(360, 40);
            feedback.ValueText.Outline = null;
            feedback.ValueText.Wraps = false;
            // Above the numbers, and nearly at rest: words are read more slowly.
            feedback.MovementAmount = .15f;
            feedback.StartingPositionHeightAdjustment = 2.2f;
            feedback.DelayToFade = 1.8f;
            feedback.MovementDuration = 2.2f;
            // Equal to SecondsOfPlate in UnitFeedbackHandler, which makes the unit's name give way
            // for 2.2 seconds as each plate is shown. Change the two together, or the name returns
            // too early or too late.
            feedback.DelayToStore = 2.2f;
        }) { IsRect = true };

    public static Template StandingEffectFeedback { get; } = new(nameof(StandingEffectFeedback), static thing =>
        {
            var feedback = thing.Add<EffectFeedback>();
            AddNumber(feedback, 32, 80);
            // No movement and no added height: it stays where it is put.
            feedback.MovementAmount = 0;
            feedback.StartingPositionHeightAdjustment = 0;
        }) { IsRect = true };

    public static Template OverCorruptedFeedback { get; } = new(nameof(OverCorruptedFeedback), static thing =>
        {
            var feedback = thing.Add<OverCorruptedFeedback>();
            // An icon size of 0 makes no icon at all, so IconImage is not assigned for this
            // feedback.
            AddNumber(feedback, 40, 0);
            feedback.ValueText.Color = Colors.BlightLight;
            feedback.OverCorruptedVFX = VisualEffect.OverCorrupted.Template;
            feedback.MovementAmount = .5f;
            feedback.StartingPositionHeightAdjustment = 1.1f;
        }) { IsRect = true };

    /// <summary>The player's character, without the hearts and the meter that stand elsewhere on the screen.</summary>
    public static Template Player { get; } = new(nameof(Player), static player =>
        {
            // The three components have to be on the object before Assemble, which links them and
            // finds the unit through the stats.
            var stats = player.Add<PlayerCorruptionStats>();
            var effects = player.Add<PlayerEffects>();
            var sprite = player.Add<PlayerSpriteControl>();
            // Takes the place of the tray that Assemble would add at (0, -200). In the world, -38
            // is .38 to the left of the unit's middle.
            Assemble(stats, effects, sprite, TargetEnum.PLAYER, static hud => EffectTray.Add(hud, new(-38, -201), 264, 1.5f));
            sprite.PlayerCorruptionStats = stats;
            sprite.PlayerEffects = effects;
            // A function and not a text, so the name is read from the current character whenever
            // it is asked for. The target and its name exist only once Assemble has run.
            player.Get<TargetInstance>()!.TooltipNameInstance!.UnitName = static () =>
                PlayerData.Instance.CurrentCharacter.LocalizedCharacterName;
            // Makes the player's object known through the shared reference. CurrentActiveUnits
            // must have its instance by the time this set-up runs.
            player.Add<Assign<SceneObject>>(assign =>
            {
                assign.Reference = CurrentActiveUnits.Instance.PlayerSceneObjectReference;
                assign.Value = player;
            });
        });

    /// <summary>Any enemy: which one it is, is told when it comes into the battle.</summary>
    public static Template CorruptedAnimal { get; } = new(nameof(CorruptedAnimal), static enemy =>
        {
            var stats = enemy.Add<CorruptedAnimalCorruptionStats>();
            var effects = enemy.Add<CorruptedAnimalEffects>();
            var sprite = enemy.Add<CorruptedAnimalSpriteControl>();
            var activation = enemy.Add<CorruptedAnimalActivation>();
            // Made before the rest is linked, because the activation, the sprite, the extra attack
            // and the initializer all get this same component.
            var dialogue = enemy.Add<UnitDialogue>(static speaker =>
            {
                speaker.DialogueSFX = AssetsReference.Asset<SoundEvent>("BeastVoice");
                speaker.DialogueBoxTemplate = DialogueBox.EnemyTemplate;
                // Clear of the tallest face, and of the names of the effects that the enemy brings.
                speaker.DialogueBoxPosition = new(-1.25f, 3.1f, 0);
            });
            // The tray stands lower than the usual -200 because the gauge needs the room. Its thin
            // tube has its middle at -204 - 38 = -242 and, being 32 high, reaches down to -258.
            var hud = Assemble(stats, effects, sprite, TargetEnum.ENEMY, static hud => EffectTray.Add(hud, new(0, -264), 264, .96f));
            var gauge = AddGauge(hud, stats, sprite);
            stats.CorruptedAnimalCorruptionGauge = gauge;
            // Assemble has added this component but knows nothing of the gauge, which is made only
            // afterwards in the HUD that it returns.
            enemy.Get<TargetUnitZoomableInstance>()!.CorruptedAnimalOverCorruption = gauge.CorruptedAnimalOverCorruption;
            effects.CorruptedAnimalActivation = activation;
            effects.CorruptedAnimalCorruptionGauge = gauge;
            activation.CorruptionStats = stats;
            activation.UnitEffects = effects;
            activation.SpriteControl = sprite;
            activation.DiceOwnerEnum = DiceOwnerEnum.ENEMY;
            sprite.CorruptedAnimalCorruptionStats = stats;
            sprite.CorruptedAnimalCorruptionGauge = gauge;
            sprite.CorruptedAnimalEffects = effects;
            sprite.CorruptedAnimalActivation = activation;
            activation.UnitDialogue = sprite.UnitDialogue = gauge.CorruptedAnimalOverCorruption.UnitDialogue = dialogue;
            // Comes last, since it takes references to all that was made above, including the name
            // from Assemble and the extra attack from the gauge.
            enemy.Add<CorruptedAnimalInitializer>(initializer =>
            {
                initializer.CorruptedAnimalCorruptionStats = stats;
                initializer.CorruptedAnimalSpriteControl = sprite;
                initializer.CorruptedAnimalEffects = effects;
                initializer.CorruptedAnimalActivation = activation;
                initializer.UnitDialogue = dialogue;
                initializer.CorruptedAnimalOverCorruption = gauge.CorruptedAnimalOverCorruption;
                initializer.TooltipNameInstance = enemy.Get<TargetInstance>()!.TooltipNameInstance!;
            });
        });

    /// <summary>Introduces the parts of a unit to each other and gives it what is shown around it.</summary>
    public static SceneObject Assemble(
        CorruptionStats stats,
        UnitEffects effects,
        SpriteControl sprite,
        TargetEnum kind,
        Func<SceneObject, EffectTray>? addTray = null
    )
    {
        // The effects and the sprite are expected on this same object; nothing here checks it.
        var unit = stats.Object;
        stats.SpriteControl = sprite;
        stats.UnitEffects = effects;
        // The link goes both ways: the effects send their feedback to the handler, and the handler
        // adds an enemy's starting effects to them as it shows each one.
        effects.UnitFeedbackHandler = unit.Add<UnitFeedbackHandler>(feedback => feedback.UnitEffects = effects);
        var hud = AddHud(unit);
        // Used as it is by a unit that passes no addTray; the player and the enemy each pass their
        // own.
        effects.Tray = addTray?.Invoke(hud) ?? EffectTray.Add(hud, new(0, -200), 264, 1);
        effects.IconGrid = effects.Tray.Grid;
        // The set-up calls AddTarget, which puts the TargetInstance with its name on the unit. The
        // templates rely on this when they fetch it right after Assemble without a check for null.
        unit.Add<TargetUnitZoomableInstance>(zoom => zoom.TargetInstance = AddTarget(hud, sprite, kind));
        sprite.AimMark = hud.NewPicture("battle/aim");
        // Hidden until something aims at the unit.
        sprite.AimMark.Object.SetActive(false);
        return hud;
    }

    private static SceneObject AddHud(SceneObject unit)
    {
        var hud = SceneObject.NewRect("Hud", unit);
        // From here down, positions and sizes count in hundredths: the name at 205 stands 2.05
        // above the unit's middle.
        hud.Transform.LocalScale = new(PixelSize);
        hud.Add<Canvas>(Layers.UnitSigns.ApplyTo);
        return hud;
    }

    /// <summary>Lets the owner of the HUD be pointed at and aimed at.</summary>
    private static TargetInstance AddTarget(SceneObject hud, SpriteControl sprite, TargetEnum kind)
    {
        // Never null for a HUD from AddHud, which makes it a child of the unit.
        var unit = hud.Parent!;
        var instance = unit.Add<TargetInstance>(target =>
        {
            target.TargetEnum = kind;
            target.SpriteControl = sprite;
            target.TooltipNameInstance = AddName(hud, sprite);
        });
        hud.Add<DicePlacement>(placement =>
        {
            var question = hud.NewLabel("?", 0, 250, 80, 80, 64);
            placement.QuestionMark = question.Object;
            question.Color = Colors.GoldLight;
            question.Edged();
            question.Object.SetActive(false);
            // A child of the unit and not of the HUD, so it escapes the HUD's small scale and its
            // position is in world units.
            placement.DicePlacementImage = AddSprite(unit, "DicePlacement", "interface/target");
            // About two thirds of the way from the middle of the body down to the feet.
            placement.DicePlacementImage.Transform.LocalPosition = Feet * .67f;
            // Hidden by its renderer alone, while the question mark is hidden as a whole object.
            // Whoever shows them has to undo each in its own way.
            placement.DicePlacementImage.Enabled = false;
        });
        // Begins at the feet and reaches 2.9 up, with 1.25 to either side of the middle. It
        // follows Feet if the ground is moved.
        unit.Add<HitArea>(area => area.Rect = new(-1.25f, Feet.Y, 2.5f, 2.9f));
        return instance;
    }

    private static CorruptedAnimalCorruptionGauge AddGauge(
        SceneObject hud,
        CorruptedAnimalCorruptionStats stats,
        CorruptedAnimalSpriteControl sprite
    )
    {
        var thing = hud.NewRect("Gauge", 0, -204, 220, 60).Object;
        var gauge = thing.Add<CorruptedAnimalCorruptionGauge>(gauge => gauge.CorruptionStats = stats);
        (gauge.OverCorruptedGaugeFill, gauge.OverCorruptedAmountText) = AddTube(
            thing.NewRect("Over", -14, -38, 184, 32),
            "battle/tube-thin",
            35
        );
        (gauge.GaugeFill, gauge.CorruptionAmountText) = AddTube(thing.NewRect("Corruption", -22, 0, 216, 36), "battle/tube", 37);
        // AddTube keeps the bars' pictures from catching the pointer, so this one area answers for
        // both of them.
        thing.Add<HitArea>(static area => area.Rect = CorruptedAnimalCorruptionGauge.BothBars);
        thing.Add<MouseOverButtons>(static hover =>
        {
            hover.ZoomScale = 1;
            // Whatever number it shows, its frame is fine and as large as what the pointer hits.
            hover.IgnoreChangeIconTinyObject = true;
            hover.CustomPixelsPerUnitMultiplier = 1.4f;
        });
        // Covers the right end of the bars: it begins at 104 - 29 = 75, while the thick one ends
        // at -22 + 108 = 86 and the thin one at -14 + 92 = 78.
        var widget = thing.NewRect("OverCorruption", 104, -20, 58, 58).Object;
        // The medal catches the pointer for the whole widget, since the action and its value are
        // made by AddGraphic, which leaves them out.
        widget.NewPicture("interface/gauge-medal").IsPointerTarget = true;
        gauge.CorruptedAnimalOverCorruption = widget.Add<CorruptedAnimalOverCorruption>(extra =>
        {
            extra.CorruptionStats = stats;
            extra.CorruptedAnimalSpriteControl = sprite;
            extra.EnableActionDescriptionPanel = true;
            // Needs the fill of the thin tube, so both tubes must be made before this widget.
            extra.OverCorruptionGauge = gauge.OverCorruptedGaugeFill.Transform;
            extra.ActionImage = AddGraphic<Image>(widget, "Action", image =>
            {
                image.Rect.SizeDelta = new(40);
                image.PreservesAspect = true;
            });
            extra.ActionValueText = AddGraphic<Label>(widget, "Value", text =>
            {
                text.Rect.AnchoredPosition = new(20, -18);
                text.Rect.SizeDelta = new(60, 36);
                text.FontSize = 36;
                text.Align = TextAlign.Center;
                text.Edged();
            });
        });
        return gauge;
    }

    /// <summary>
    /// Makes a frame, a level inside it and a number over both. The caller keeps the level and the
    /// number, for these change with the stats.
    /// </summary>
    private static (Image Fill, Label Amount) AddTube(RectTransform tube, string picture, float fontSize)
    {
        tube.Object.NewPlate(picture, new(-6)).IsPointerTarget = false;
        // Each frame needs a second picture with the same name and "-fill" at its end, such as
        // "battle/tube-thin-fill" for "battle/tube-thin".
        var level = tube.Object.NewPlate(picture + "-fill", new(2));
        level.Fill = FillMethod.Horizontal;
        level.IsPointerTarget = false;
        // As wide as the tube and as high as its letters: at 35 it is a little higher than the
        // thin tube of 32. The number is empty until the gauge is told one.
        var amount = tube.Object.NewLabel("", 0, 0, tube.SizeDelta.X, fontSize, fontSize).Edged();
        amount.Color = Color.White;
        amount.Wraps = false;
        return (level, amount);
    }

    private static TooltipNameInstance AddName(SceneObject hud, SpriteControl sprite)
    {
        var thing = hud.NewRect("Name", 0, 205, 300, 44).Object;
        var group = thing.Add<CanvasGroup>(group =>
        {
            // Starts unseen but stays active. It must not block the pointer either, or an
            // invisible name would lie in the way of what is behind it.
            group.Alpha = 0;
            group.BlocksPointer = false;
        });
        var label = thing.NewLabel("", 0, 0, 300, 44, 30);
        label.Edged();
        // Added after the group and the label, because it takes both.
        return thing.Add<TooltipNameInstance>(name =>
        {
            name.CanvasGroup = group;
            name.SpriteControl = sprite;
            name.NameTooltipText = label;
        });
    }

    /// <summary>
    /// Gives a feedback its number and, for an icon size above 0, an icon over it. What a template
    /// wants otherwise, it changes after this call.
    /// </summary>
    private static void AddNumber(FeedbackInstance feedback, float size, float iconSize)
    {
        if (iconSize > 0)
            feedback.IconImage = AddGraphic<Image>(feedback.Object, "Icon", image =>
            {
                // Puts the icon's lower edge half a letter's height above the middle of the
                // number. For size 84 and icon 50 its middle is at 42 + 25 = 67, and its lower
                // edge at 42.
                image.Rect.AnchoredPosition = new(0, size * .5f + iconSize * .5f);
                image.Rect.SizeDelta = new(iconSize);
                image.PreservesAspect = true;
            });
        feedback.ValueText = AddGraphic<Label>(feedback.Object, "Value", text =>
        {
            text.Rect.SizeDelta = new(360, 90);
            text.FontSize = size;
            text.Align = TextAlign.Center;
            text.Edged();
        });
    }

    /// <summary>
    /// The picture is looked up in the gallery when the sprite is made, so the gallery has to be
    /// ready before a unit is built.
    /// </summary>
    private static SpriteRenderer AddSprite(SceneObject parent, string name, string picture) =>
        parent.NewChild(name).Add<SpriteRenderer>(renderer => renderer.Sprite = Gallery.Shared.Find(picture));

    private static T AddGraphic<T>(SceneObject parent, string name, Action<T> setUp)
        where T : Graphic, new()
    {
        var graphic = parent.NewChild(name).Add<T>();
        // Set before setUp runs, so that graphics ignore the pointer unless their set-up asks for
        // it, as the icon of an effect does.
        graphic.IsPointerTarget = false;
        setUp(graphic);
        return graphic;
    }
}
