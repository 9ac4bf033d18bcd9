namespace Ondrel;

/// <summary>A face of a die on a card: flat, and to be inspected.</summary>
public class DiceFaceInstance2D : ZoomableInstance
{
    public const float Size = 88;

    private Image glow = null!,
        outline = null!,
        tile = null!,
        doubleActionFrame = null!,
        mustUseMark = null!;
    private ActionFaceInstance2D single = null!,
        first = null!,
        second = null!;

    /// <summary>On a die's card they lie close to each other, and the frame of the focus leaves them in sight.</summary>
    public DiceFaceInstance2D() => CustomPixelsPerUnitMultiplier = 1.7f;

    public static Template Template { get; } = NewTemplate<DiceFaceInstance2D>(nameof(DiceFaceInstance2D));

    /// <summary>For cards that may show what the player hasn't discovered.</summary>
    public static Template VeiledTemplate { get; } = NewTemplate<DiceFaceInstance2D>("VeiledFace", static face => face.IsCompendium = true);

    /// <summary>A rim tells whether the face must be used.</summary>
    public bool EnableOutline { get; set; }

    /// <summary>A face that the player hasn't discovered glows, and can't be inspected.</summary>
    public bool IsCompendium { get; set; }

    /// <summary>Only on a face that is shown because it has just been unlocked.</summary>
    public UnlockableVFX? UnlockableVFX { get; set; }

    public ForgeDiceFace ForgeDiceFace { get; private set; } = null!;

    /// <summary>None for a face that is offered by itself.</summary>
    public Dice? Dice { get; private set; }

    public DiceFace DiceFace { get; protected set; } = null!;

    /// <summary>The tooltip speaks of a face that will be forged onto one of the player's dice.</summary>
    protected virtual bool IsForgeItem => false;

    protected override SceneObject? TooltipSurroundings => Surroundings ?? Object.GetAbove<DicePreview>()?.Object;

    /// <summary>For faces of another class, or with other options.</summary>
    public static Template NewTemplate<T>(string name, Action<T>? setUp = null)
        where T : DiceFaceInstance2D, new() => new(name, thing =>
        {
            var face = thing.Add<T>();
            ((DiceFaceInstance2D)face).Build();
            setUp?.Invoke(face);
        }) { IsRect = true };

    public void Initialize(Dice? dice, DiceFace face, CompendiumItemState state)
    {
        var isVeiled = IsCompendium && state != CompendiumItemState.Discovered;
        glow.Enabled = isVeiled;
        tile.IsPointerTarget = !isVeiled;
        Dice = dice;
        DiceFace = face;
        UpdateDiceFace(state);
        UnlockableVFX?.TryActivateUnlockableVFX();
    }

    public void UpdateDiceFace(CompendiumItemState state)
    {
        var face = DiceFace;
        var tier = Dice?.DiceTier ?? DiceTier.StarterDieTier;
        tile.Sprite = face.MustUse && !glow.Enabled ? tier.BadTile : tier.Tile;
        mustUseMark.Enabled = face.HoldsUpTurn && !glow.Enabled && !tier.IsEnemy;
        single.Object.SetActive(!face.EnableSecondAction);
        doubleActionFrame.Object.SetActive(face.EnableSecondAction);
        var main = face.EnableSecondAction ? first : single;
        main.Initialize(ShownAction.FirstOf(face, state));
        if (face.EnableSecondAction)
            second.Initialize(ShownAction.SecondOf(face, state));
        outline.Enabled = EnableOutline;
        outline.Color = face.MustUse ? Outlines.MustUse : Outlines.Usable;
        if (UnlockableVFX is null)
            ForgeDiceFace.ToggleForgeDiceFace(Dice, face);
    }

    public void ToggleActionValues(bool value)
    {
        single.ToggleActionValue(value);
        first.ToggleActionValue(value);
        second.ToggleActionValue(value);
    }

    protected override void InitializeActionDescriptionPanel() =>
        ActionDescriptionPanel!.Initialize(DiceFace, "", Dice, upAlignment: true, forgeDiceFace: IsForgeItem);

    private void Build()
    {
        EnableActionDescriptionPanel = true;
        ((RectTransform)Transform).SizeDelta = new(Size);
        glow = Object.NewPicture("particles/soft");
        glow.Rect.SizeDelta = new(2 * Size);
        glow.Color = Colors.Guard;
        outline = Object.NewPicture("rewards/tile-outline");
        tile = Object.NewPicture("rewards/tile-starter");
        single = ActionFaceInstance2D.Add(Object, icon: new(-7, 5), iconSize: 62, numberEnd: new(38, -21), fontSize: 40);
        doubleActionFrame = Object.NewPicture("rewards/tile-double");
        first = ActionFaceInstance2D.Add(doubleActionFrame.Object, icon: new(-17, 18), iconSize: 40, numberEnd: new(36, 17), fontSize: 38);
        second = ActionFaceInstance2D.Add(
            doubleActionFrame.Object,
            icon: new(-17, -18),
            iconSize: 40,
            numberEnd: new(36, -20),
            fontSize: 38
        );
        mustUseMark = Object.NewPicture("hand-icons/must", -34, 34);
        mustUseMark.Transform.LocalScale = new(.55f);
        var star = Object.NewPicture("icons/star", 34, 34).Object;
        star.Transform.LocalScale = new(.55f);
        star.SetActive(false);
        ForgeDiceFace = star.Add<ForgeDiceFace>();
    }
}
