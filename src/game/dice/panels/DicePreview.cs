namespace Ondrel;

/// <summary>A card about one die: the die itself in a window, its name and tier, and its six faces.</summary>
public class DicePreview : Component
{
    public const float Width = 412,
        Height = 640;

    private const float WindowY = 202,
        WindowScale = .64f,
        NameSize = 40,
        TierSize = 35,
        FacesY = -182,
        FaceSize = 114,
        FaceStep = 94,
        TierIconSize = 26;

    private const int Levels = 5;

    /// <summary>
    /// Where the faces lie, in steps from their middle: in two rows of three, clockwise from the upper left. It is the same on every
    /// card, so that a die is known again, and a pad's moves from face to face rely on it.
    /// </summary>
    private static readonly Vector2[] Net = [new(-1, .5f), new(0, .5f), new(1, .5f), new(1, -.5f), new(0, -.5f), new(-1, -.5f)];

    private Image[] tierIcons = [];
    private Image background = null!,
        cardDetail = null!;
    private TurningDie dice3D = null!;

    /// <summary>Lies over the tier's line, to explain it.</summary>
    private TierHint? tierHint;

    public static Template Template { get; } = NewTemplate<DicePreview>(nameof(DicePreview));

    /// <summary>The card keeps back what the player hasn't discovered.</summary>
    public bool Compendium { get; set; }

    public Template DiceFaceInstance2DTemplate { get; set; } = DiceFaceInstance2D.Template;

    public Label NameText { get; protected set; } = null!;

    public Label TierText { get; protected set; } = null!;

    /// <summary>Empty until the card is first filled.</summary>
    public IReadOnlyList<DiceFaceInstance2D> DiceFaceInstance2Ds { get; private set; } = [];

    /// <summary>The middle of the window, where a reward puts a die of its own.</summary>
    public Transform Dice3DSpawnPosition => dice3D.Transform;

    public Dice? Dice { get; private set; }

    /// <summary>The middle of the six faces.</summary>
    public SceneObject Faces { get; private set; } = null!;

    protected static LocalizationManager Texts => LocalizationManager.Instance;

    /// <summary>For cards of another class, or with other options.</summary>
    public static Template NewTemplate<T>(string name, Action<T>? setUp = null)
        where T : DicePreview, new() => new(name, thing =>
        {
            var card = thing.Add<T>();
            ((DicePreview)card).AddParts();
            setUp?.Invoke(card);
        }) { IsRect = true };

    /// <summary>A reward shows the die's values as they are without any effect, and brings its own model of the die.</summary>
    public virtual void Populate(Dice die, bool diceReward, CompendiumItemState state)
    {
        Dice = die;
        tierHint?.Explain(die.DiceTier, withChapters: false);
        var tier = die.DiceTier;
        if (tier.DiceTierID == "")
            NameText.Text = TierText.Text = "Debug";
        else
        {
            SetDiceName(die);
            SetTierText(die);
        }
        ShowTier(tier);
        if (diceReward)
            die.ResetActionValueModifiers();
        else
            Spawn3DDice(die, state);
        SpawnDiceInstances2DPreviews(die, state);
    }

    public void SetDiceName(Dice die)
    {
        var isUnknown =
            die is PlayerDice { CompendiumItemState: not CompendiumItemState.Discovered } && !GameController.Instance.IsDailyRun;
        NameText.Text = Compendium && isUnknown ? Texts.GetLocalizedQuestionMarkSixTimes() : GetFullName(die);
    }

    public void SetTierText(Dice die)
    {
        var tier = die.DiceTier.GetLocalizedDiceTier();
        TierText.Text = tier;
        if (die.DiceTier.Name is DiceTier.Hex or DiceTier.Enemy || die.Owner is not { } owner)
            return;
        var home = GetOwnerName(owner, keepsSecrets: Compendium);
        if ((die as PlayerDice)?.GetChapterAppearanceText() is { Length: > 0 } chapters)
        {
            home = Joined(home, Texts.NameChapters(chapters).Color(Colors.GoldLight));
            tierHint?.Explain(die.DiceTier, withChapters: true);
        }
        TierText.Text = Joined(tier, home);
        // Two lines break between the words, not beside the dot that joins them.
        if (TierText.LineCount > 1 || TierText.RenderedWidth > TierText.Rect.Size.X - 2 * TierIconSize)
            TierText.Text = $"{tier}\n{home}";

        static string Joined(string first, string second) =>
            SmartText.PlainFormat(Texts.GetLocalizedString("DiceTypeCharacterOwnerFormatt"), first, second);
    }

    public void SpawnDiceInstances2DPreviews(Dice die, CompendiumItemState state)
    {
        if (DiceFaceInstance2Ds.Count == 0)
            DiceFaceInstance2Ds = [.. Net.Select(AddFace)];
        foreach (var (view, face) in DiceFaceInstance2Ds.Zip(die.GetDiceFaces()))
            view.Initialize(die, face, state);
    }

    public void Spawn3DDice(Dice die, CompendiumItemState state)
    {
        dice3D.Object.SetActive(true);
        dice3D.Show(die, state);
    }

    public void StoreDice3DSpawned() => dice3D.Object.SetActive(false);

    /// <summary>A frame shows that a click will pick the card.</summary>
    protected Button MakeChoosable(Action chosen)
    {
        var button = Object.NewControl<Button>();
        button.OnClick.Add(chosen);
        var frame = Object.NewPlate("interface/focus", new(-14, -14, -14, -14));
        frame.IsPointerTarget = false;
        frame.Object.Add<StateLook>(static look =>
        {
            look.Normal = new(Color.White.WithAlpha(0));
            look.Hovered = new(Color.White);
        });
        return button;
    }

    /// <summary>The dice of a sentinel share one name and differ by the level in their keys.</summary>
    private static string GetPlainName(Dice die)
    {
        if (die.Mod)
            return die.GetModdedName();
        var key = die.GetNameID();
        for (var level = 1; die.DiceTier.IsSentinel && level <= Levels; level++)
        {
            var mark = $"Level{level}";
            if (key.Contains(mark, StringComparison.Ordinal))
                return $"{Texts.GetLocalizedString(key.Replace(mark, ""))} {Texts.GetLocalizedString("Level")}{Texts.GetLocalizedString("Space")}{level}";
        }
        return Texts.GetLocalizedString(key);
    }

    private string GetFullName(Dice die)
    {
        var name = GetPlainName(die);
        name = die.DiceTier.AddDiceStringToTheEndOfName ? Texts.Format("DiceOf", name) : die.DiceTier.GetDiceNameWithStars(name);
        if (die.IsModdedDie())
            name += Texts.GetLocalizedString("Space") + Texts.GetLocalizedString("Custom");
        if (Compendium && die is PlayerDice { MuteForMod: true })
            name += Texts.GetLocalizedString("Space") + Texts.GetLocalizedString("Muted");
        return name;
    }

    protected static string GetOwnerName(Character owner, bool keepsSecrets) =>
        owner.IsSecret && !keepsSecrets ? owner.LocalizedCharacterName : owner.CompendiumName;

    protected virtual void ShowTier(DiceTier tier)
    {
        background.Sprite = tier.BackgroundSprite;
        cardDetail.Sprite = tier.CardDetail;
        cardDetail.Enabled = tier.CardDetail is not null;
        ShowTierMarks(tier);
    }

    /// <summary>The tier's mark stands at both ends of the line that names it, however long that is.</summary>
    protected void ShowTierMarks(DiceTier tier)
    {
        TierText.Color = tier.DiceColor;
        var line = TierText.FirstLine;
        var away = line.Width / 2 + TierIconSize * .8f;
        foreach (var (icon, side) in tierIcons.Zip([-1, 1]))
        {
            icon.Sprite = tier.TierIcon;
            icon.Enabled = tier.TierIcon is not null;
            icon.Rect.AnchoredPosition = TierText.Rect.AnchoredPosition + line.Center + new Vector2(side * away, 0);
        }
    }

    private DiceFaceInstance2D AddFace(Vector2 place)
    {
        var face = DiceFaceInstance2DTemplate.Create(Faces);
        ((RectTransform)face.Transform).AnchoredPosition = place * FaceStep;
        return face.Get<DiceFaceInstance2D>()!;
    }

    protected static Label AddLine(SceneObject parent, float y, float width, float size)
    {
        var line = parent.NewLabel("", 0, y, width, size + 12, size);
        line.Style = FontStyle.Bold;
        line.AutoSize = true;
        line.MinimumFontSize = TextSizes.Least;
        line.MaximumFontSize = size;
        return line;
    }

    /// <summary>It has room for two lines.</summary>
    protected void AddTierLine(Vector2 place, float width, float size = TextSizes.Button)
    {
        TierText = AddLine(Object, place.Y, width, size);
        TierText.Rect.AnchoredPosition = place;
        TierText.Rect.SizeDelta = new(width, 2.4f * size);
        tierHint = TierHint.Add(Object, place, TierText.Rect.SizeDelta);
        tierIcons = [Object.NewPicture("rewards/tier-starter"), Object.NewPicture("rewards/tier-starter")];
    }

    protected void AddDie(SceneObject parent, Vector2 place, float size)
    {
        dice3D = TurningDie.Add(parent, DiceTier.Starter, place, size);
        StoreDice3DSpawned();
    }

    /// <summary>Makes room for them. They come when the card is first filled.</summary>
    /// <param name="size">How wide each is.</param>
    protected void AddFaces(SceneObject parent, Vector2 middle, float size)
    {
        Faces = parent.NewRect("Faces", middle.X, middle.Y, 0, 0).Object;
        Faces.Transform.LocalScale = new(size / DiceFaceInstance2D.Size);
    }

    protected virtual void AddParts()
    {
        ((RectTransform)Transform).SizeDelta = new(Width, Height);
        Object.NewPlate("interface/panel", new(-8, -12, -8, -8));
        background = Object.NewPicture("rewards/window-starter", 0, WindowY);
        cardDetail = Object.NewPicture("rewards/detail-epic", 0, WindowY);
        background.Transform.LocalScale = cardDetail.Transform.LocalScale = new(WindowScale);
        AddDie(Object, new(0, WindowY - 11), 104);
        NameText = AddLine(Object, 76, Width - 40, NameSize);
        AddTierLine(new(0, -3), Width - 40, TierSize);
        Object.NewPicture("interface/line", 0, -52).Rect.SizeDelta = new(Width - 100, 4);
        AddFaces(Object, new(0, FacesY), FaceSize);
    }
}
