/*
 * Builds the objects of a sentinel in two shapes: a holder for battle, with a standing and a
 * broken body, and a display for a card. Both start with AddCompanionParts, which creates the
 * shared components, and both get their gauge and level from AddCompanionGauge. The battle shape
 * adds a HUD, an effect tray, dice and the broken body; the card adds a figure and a grid of
 * icons. Later steps fill in properties of components that earlier ones created, so the order of
 * the calls matters.
 */
namespace Ondrel;

public static partial class UnitTemplates
{
    /// <summary>The object in a sentinel's holder that is there while the sentinel is broken.</summary>
    public const string CompanionBroken = "CompanionBroken";

    /// <summary>
    /// Centred on the unit: it starts at -.9 and is 1.8 wide, so it reaches .9 on each side. The
    /// standing and the broken body share it.
    /// </summary>
    private static readonly Rect CompanionBody = new(-.9f, -.9f, 1.8f, 1.8f);

    /// <summary>A holder with the standing sentinel as its first child, and beside that what is left of it when broken.</summary>
    public static Template Companion { get; } = new(nameof(Companion), static holder =>
        {
            // Created before AddBrokenCompanion adds its object to the holder, which is what makes
            // the standing sentinel the first child.
            var unit = holder.NewChild("Sentinel");
            var sentinel = AddCompanionParts(unit, isForBattle: true);
            var stats = sentinel.CompanionCorruptionStats;
            var hud = Assemble(stats, sentinel.CompanionEffects, sentinel.CompanionSpriteControl, TargetEnum.COMPANION, static hud =>
                EffectTray.Add(hud, new(0, -193), 204, .86f)
            );
            var row = SceneObject.NewRect("GaugeLevelAndEffects", hud);
            // The tray moves into the row that AddCompanionGauge stores as
            // CorruptionGaugeLevelAndEffects. Break switches that row off, so gauge, level and
            // effects vanish together.
            sentinel.CompanionEffects.Tray!.Object.SetParent(row);
            AddCompanionGauge(sentinel, row, 126);
            // Dice and gauge are looked up by functions, when the input asks for them, because the
            // dice can change after the template is built.
            sentinel.CompanionEffects.UnitEffectsJoystickInput.InitializeUnitDetailJoystickInput(
                new RowUnitDetailJoystickInput(() => InputManager.FindDiceOf(unit)),
                new RowUnitDetailJoystickInput(() => [stats.CompanionCorruptionGauge!.Object.Get<MouseOverButtons>()])
            );
            unit.Get<HitArea>()!.Rect = CompanionBody;
            // A function, since the sentinel's data is not assigned while the template is being
            // built.
            unit.Get<TargetInstance>()!.TooltipNameInstance!.UnitName = () => sentinel.CompanionData.GetLocalizedCompanionName();
            unit.When(CompanionChannels.Current.OnChooseCompanionToAddStartingEffect, sentinel.OnChooseCompanionToAddStartingEffect);
            sentinel.CompanionAbility = unit.Add<CompanionAbility>(ability =>
            {
                ability.UnitEffects = sentinel.CompanionEffects;
                ability.SpriteControl = sentinel.CompanionSpriteControl;
                ability.DiceOwnerEnum = DiceOwnerEnum.COMPANION;
            });
            // Comes after the parts exist, because the broken body uses the sprite control of the
            // standing one and stores its own target and repair counter on the same initializer.
            stats.FaintedCompanion = AddBrokenCompanion(holder, sentinel);
        });

    /// <summary>
    /// A sentinel for the window of a card, about 400 by 400 pixels round the parent's middle: gauge, figure and the effects that
    /// it starts with.
    /// </summary>
    public static CompanionInitializer AddCompanionToCard(SceneObject parent)
    {
        var unit = SceneObject.NewRect("Sentinel", parent);
        var sentinel = AddCompanionParts(unit, isForBattle: false);
        var sprite = sentinel.CompanionSpriteControl;
        // This assignment is what sends CompanionSpriteControl.Initialize down the card path, so
        // it must precede that call.
        sprite.SkeletonGraphicForReward = unit.NewChild("Figure").Add<FigureRenderer>();
        // InitializeCompanionForReward keeps the size of this scale and decides only the sign of
        // X, to mirror the figure.
        sprite.SkeletonGraphicForReward.Transform.LocalScale = new(.8f / PixelSize);
        // Used only for a sentinel whose UnitsMiscData names no position of its own.
        sprite.DefaultCompanionRewardSkeletonAnimationPosition = new(0, -138, 0);
        var row = SceneObject.NewRect("GaugeLevelAndEffects", unit);
        AddCompanionGauge(sentinel, row, 146);
        // AddCompanionGauge must have run, as it assigns the gauge. The doubled scale turns its
        // 124 by 34 pixels into 248 by 68.
        sentinel.CompanionCorruptionStats.CompanionCorruptionGauge!.Transform.LocalScale = new(2);
        sentinel.CompanionEffects.IconGrid = row.NewRect("Effects", 0, -166, 380, 70)
            .Object.Add<GridLayout>(static grid => grid.ChildAlignment = new(.5f, 1));
        sentinel.CompanionEffects.IconGrid.Transform.LocalScale = new(1.7f);
        return sentinel;
    }

    /// <summary>
    /// The same flag goes to the initializer and to the effects, so the two agree on whether this
    /// sentinel fights or is only displayed.
    /// </summary>
    private static CompanionInitializer AddCompanionParts(SceneObject unit, bool isForBattle) =>
        unit.Add<CompanionInitializer>(sentinel =>
        {
            sentinel.CompanionForBattle = isForBattle;
            sentinel.CompanionCorruptionStats = unit.Add<CompanionCorruptionStats>();
            sentinel.CompanionEffects = unit.Add<CompanionEffects>(effects => effects.CompanionForBattle = isForBattle);
            sentinel.CompanionSpriteControl = unit.Add<CompanionSpriteControl>();
        });

    /// <summary>
    /// The row comes from the caller, who can put more into it; whatever is in there is shown and
    /// hidden with the gauge.
    /// </summary>
    private static void AddCompanionGauge(CompanionInitializer sentinel, SceneObject row, float y)
    {
        var thing = row.NewRect("Gauge", 8, y, 124, 34).Object;
        // Only this plate takes the pointer. Both fills decline it, so hovering anywhere on the
        // gauge counts for the one plate beneath them.
        thing.NewPlate("interface/gauge", new(-5, -5, -5, -5)).IsPointerTarget = true;
        thing.NewPlate("interface/gauge-fill-sentinel", new(3, 3, 3, 3)).IsPointerTarget = false;
        thing.Add<MouseOverButtons>(static hover =>
        {
            hover.ButtonDescriptionData = hover.World.Assets.Find<ButtonDescriptionData>("SentinelGauge");
            hover.ZoomScale = 1;
        });
        sentinel.CompanionCorruptionStats.CompanionCorruptionGauge = thing.Add<CompanionCorruptionGauge>(gauge =>
        {
            gauge.GaugeFill = thing.NewPlate("interface/gauge-fill-spent", new(2, 2, 2, 2));
            gauge.GaugeFill.Fill = FillMethod.Horizontal;
            gauge.GaugeFill.IsPointerTarget = false;
            gauge.CorruptionAmountText = AddNumberLabel(thing, 5, 32);
        });
        thing.NewPicture("interface/sentinel-level", -68);
        // Shares the x of -68 with the picture above, which puts the number on the level badge.
        sentinel.CompanionLevelText = AddNumberLabel(thing, -68, 32);
        sentinel.CorruptionGaugeLevelAndEffects = row;
    }

    private static SceneObject AddBrokenCompanion(SceneObject holder, CompanionInitializer sentinel)
    {
        var broken = holder.NewChild(CompanionBroken);
        broken.Add<AssignSceneObjectList>();
        var remains = broken.NewChild("Remains");
        var hud = AddHud(remains);
        // The remains have a target of their own, of the kind COMPANIONFAINTED, so that a choice
        // of target can tell a broken sentinel from a standing one.
        sentinel.CompanionFaintedTargetInstance = AddTarget(hud, sentinel.CompanionSpriteControl, TargetEnum.COMPANIONFAINTED);
        sentinel.CompanionFaintedTargetInstance.TooltipNameInstance!.UnitName = () => sentinel.CompanionData.GetLocalizedCompanionName();
        remains.Get<HitArea>()!.Rect = CompanionBody;
        var counter = hud.NewRect("AutoRepair", 0, -135, 64, 64).Object;
        counter.NewPicture("interface/repair-counter").IsPointerTarget = true;
        sentinel.SentinelAutoRepairHUD = counter.Add<SentinelAutoRepairHUD>(repair =>
        {
            repair.ButtonDescriptionData = repair.World.Assets.Find<ButtonDescriptionData>("SentinelAutoRepair");
            repair.FadeCanvasGroup = counter.Add<FadeCanvasGroup>();
            repair.SentinelAutoRepairFilling = counter.NewPicture("interface/repair-counter-fill");
            // SentinelAutoRepairHUD drives this fill from 0 to 1, a third of the circle for each
            // turn when the repair takes 3.
            repair.SentinelAutoRepairFilling.Fill = FillMethod.Round;
            repair.AutoRepairCounter = AddNumberLabel(counter, 0, 40);
        });
        // Starts inactive because a new sentinel stands. It is switched off only after all its
        // parts have been added and handed to the initializer.
        broken.SetActive(false);
        return broken;
    }

    /// <summary>
    /// Starts empty, as the component that receives the label writes the number. Without wrapping,
    /// the number stays on one line whatever its length.
    /// </summary>
    private static Label AddNumberLabel(SceneObject parent, float x, float size)
    {
        var number = parent.NewLabel("", x, 1, 120, size, size).Edged();
        number.Wraps = false;
        return number;
    }
}
