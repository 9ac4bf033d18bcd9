namespace Ondrel;

/// <summary>What units are made of, and what rises from them.</summary>
public static class UnitTemplates
{
    private static readonly Color Ink = Color.Hex("#2A1526");

    /// <summary>The icon of an effect with its number in the corner.</summary>
    public static Template EffectInstance { get; } = new(nameof(EffectInstance), static icon =>
    {
        var instance = icon.Add<EffectInstance>();
        instance.EffectImage = Add<Image>(icon, "Icon", image => image.Rect.Stretch());
        instance.EffectAmountText = Add<Label>(icon, "Amount", text =>
        {
            text.Rect.Stretch(-8);
            (text.Align, text.VerticalAlign, text.Wraps, text.Style) = (TextAlign.Right, VerticalAlign.Bottom, false, FontStyle.Bold);
            text.Outline = new(Ink, .2f);
        });
    })
    { IsRect = true };

    public static Template PurifyCorruptFeedback { get; } = new(nameof(PurifyCorruptFeedback), static thing => AddNumber(thing.Add<PurifyCorruptTextFeedback>(), 64)) { IsRect = true };

    public static Template BlockedFeedback { get; } = new(nameof(BlockedFeedback), static thing =>
    {
        var feedback = thing.Add<PurifyCorruptTextFeedback>();
        AddNumber(feedback, 34);
        feedback.BlockAmountFeedbackText = Add<Label>(thing, "Blocked", text =>
        {
            (text.Rect.AnchoredPosition, text.Rect.SizeDelta) = (new(0, -38), new(200, 40));
            (text.FontSize, text.Align, text.Style, text.Outline) = (34, TextAlign.Center, FontStyle.Bold, new(Ink, .2f));
        });
    })
    { IsRect = true };

    public static Template EffectFeedback { get; } = new(nameof(EffectFeedback), static thing =>
    {
        var feedback = thing.Add<OmenEffectFeedback>();
        AddNumber(feedback, 30);
        (feedback.MovementAmount, feedback.StartingPositionHeightAdjustment) = (.7f, 1.5f);
    })
    { IsRect = true };

    /// <summary>The player's character, without the hearts and the meter that stand elsewhere on the screen.</summary>
    public static Template Player { get; } = new(nameof(Player), static player =>
    {
        var (stats, effects, sprite) = (player.Add<PlayerCorruptionStats>(), player.Add<PlayerEffects>(), player.Add<PlayerSpriteControl>());
        Assemble(stats, effects, sprite, TargetEnum.PLAYER);
        (sprite.PlayerCorruptionStats, sprite.PlayerEffects) = (stats, effects);
        player.Add<Assign<SceneObject>>(assign => (assign.Reference, assign.Value) = (CurrentActiveUnits.Instance.PlayerSceneObjectReference, player));
    });

    /// <summary>Introduces the parts of a unit to each other and gives it a row for its effects.</summary>
    public static void Assemble(CorruptionStats stats, UnitEffects effects, SpriteControl sprite, TargetEnum kind)
    {
        var unit = stats.Object;
        (stats.SpriteControl, stats.UnitEffects) = (sprite, effects);
        effects.UnitFeedbackHandler = unit.Add<UnitFeedbackHandler>(feedback => feedback.UnitEffects = effects);
        unit.Add<TargetInstance>(target => target.TargetEnum = kind);
        sprite.AnimationSkeletonTransform = unit.NewChild("Body").Transform;
        var row = SceneObject.NewRect("Effects", unit);
        row.Transform.LocalScale = new(.01f);
        row.Transform.LocalPosition = new(0, -.6f, 0);
        ((RectTransform)row.Transform).SizeDelta = new(300, 130);
        effects.IconGrid = row.Add<GridLayout>(grid => grid.ChildAlignment = new(.5f, 1));
    }

    private static void AddNumber(FeedbackInstance feedback, float size)
    {
        feedback.IconImage = Add<Image>(feedback.Object, "Icon", image =>
        {
            (image.Rect.AnchoredPosition, image.Rect.SizeDelta) = (new(0, size * .9f), new(56));
            image.PreservesAspect = true;
        });
        feedback.ValueText = Add<Label>(feedback.Object, "Value", text =>
        {
            text.Rect.SizeDelta = new(260, 90);
            (text.FontSize, text.Align, text.Style, text.Outline) = (size, TextAlign.Center, FontStyle.Bold, new(Ink, .2f));
        });
    }

    private static T Add<T>(SceneObject parent, string name, Action<T> setUp) where T : Graphic, new()
    {
        var graphic = parent.NewChild(name).Add<T>();
        graphic.IsPointerTarget = false;
        setUp(graphic);
        return graphic;
    }
}
