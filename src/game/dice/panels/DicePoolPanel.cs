namespace Ondrel;

/// <summary>
/// Lays a bag of dice open, five cards to a page. While an action waits for the player's pick it can only be put aside,
/// to see the battle. Its options are read when it wakes.
/// </summary>
public class DicePoolPanel : OverlayPanel
{
    private const int DicePreviewAmount = 5;

    private const float CardScale = .85f,
        Spacing = DicePreview.Width * CardScale + 24,
        CardsY = -167,
        CardZoom = 1.03f,
        PagesX = 1610;

    private DiceTierAmountPanel diceTierAmountPanel = null!;
    private DicePoolPanelJoystickKeyboardGlyph pagePrompts = null!;
    private Label pageCounterText = null!;

    /// <summary>A die must be picked: the panel has a button that hides it in place of one that closes it.</summary>
    public bool DicePreviewSearchDiceAction { get; set; }

    /// <summary>A pad's Cancel closes the panel.</summary>
    public bool CheckForCancelButtonUp { get; set; } = true;

    public bool CanGoBack { get; set; } = true;

    /// <summary>A pad stays among the cards after it has picked one.</summary>
    public bool DontDisableAllDicePanelJoystickInputAfterConfirmButton { get; set; }

    public DicePanelShopRewardsJoystickKeyboardGlyphPanel DicePanelJoystickKeyboardGlyphPanel { get; private set; } = null!;

    /// <summary>For a while a pad can't close the panel.</summary>
    public bool DisableJoystickGoBackExternal { get; protected set; }

    public Template DicePreviewTemplate { get; set; } = DicePreview.Template;

    /// <summary>Asks whether the player means the pick.</summary>
    public Template? ConfirmCanvasTemplate { get; set; }

    /// <summary>Given where that question is about a whole die.</summary>
    public Sprite? ConfirmCanvasBackgroundSprite { get; set; }

    /// <summary>Only on panels that belong to a reward.</summary>
    public SkipRewardButton? SkipRewardButton { get; set; }

    /// <summary>Hidden for a look at the battle, with the pick still to be made.</summary>
    public bool IsPutAside { get; private set; }

    public Button HideButton { get; private set; } = null!;

    /// <summary>Stands outside of the panel and brings it back once it is hidden.</summary>
    public Button? UnhideButton { get; set; }

    public Button PreviousButton { get; private set; } = null!;

    public Button NextButton { get; private set; } = null!;

    /// <summary>The cards of a page, made when the first is shown. Those without a die are switched off.</summary>
    public IReadOnlyList<DicePreview> DicePreviews { get; private set; } = [];

    public IReadOnlyList<ZoomableDicePreview> ZoomableDicePreviews { get; private set; } = [];

    /// <summary>The place among <see cref="Dices"/> of the first card that is seen.</summary>
    public int FirstShown => PageCounter * DicePreviewAmount;

    public int MaxPages => Math.Max(1, FilledPages);

    /// <summary>The dice of all pages.</summary>
    public List<Dice> Dices { get; protected set; } = [];

    public SceneObject? ConfirmCanvas { get; private set; }

    protected int PageCounter { get; private set; }

    /// <summary>The middle of the prompts at the panel's foot.</summary>
    protected virtual float PromptsX => 960;

    private int FilledPages => (Dices.Count + DicePreviewAmount - 1) / DicePreviewAmount;

    public virtual void OnShowPoolCanvas(PlayerDiceInventoryData inventory)
    {
        IsOpened = true;
        IsPutAside = false;
        Fade(fadeIn: true);
        // Whoever was pointed at last, these dice are described as the player would cast them.
        BattleReferences.Instance.ActionDescriptionActionOwner.Set(BattleHandler.InstanceOrNull?.PlayerSceneObject);
        var name = GetDicePoolNameTitle(inventory);
        Title.Text = DicePreviewSearchDiceAction ? LocalizationManager.Instance.Format("ChooseOneDie", name) : name;
        Dices = GetDiceToShowOnPoolCanvas(inventory);
        diceTierAmountPanel.Show(Dices);
        ShowPage(0);
        InputManager.Instance.Lead<AllDicePanelJoystickInput>(lead =>
            lead.Initialize(
                this,
                CheckForCancelButtonUp,
                GetJoystickConfirmButtonAction(),
                DontDisableAllDicePanelJoystickInputAfterConfirmButton,
                GetJoystickConfirmButtonDicePreviewAction()
            )
        );
    }

    public virtual void OnHideAllDicePanel()
    {
        if (!IsOpened)
            return;
        IsOpened = false;
        FadeOut(AfterFadeAction());
    }

    public void OnHideAllDicePanelWithoutAfterFadeAction()
    {
        if (!IsOpened || IsPutAside)
            return;
        IsPutAside = true;
        FadeOut(afterFade: null);
    }

    public void GoToPreviousPage() => ShowPage(PageCounter - 1);

    public void GoToNextPage() => ShowPage(PageCounter + 1);

    /// <summary>Fills the page anew from <see cref="Dices"/>. A page that is not full stands in the middle.</summary>
    public void PopulateDicePreviews()
    {
        if (DicePreviews.Count == 0)
            AddCards();
        pageCounterText.Text = $"{Math.Min(PageCounter + 1, FilledPages)}/{FilledPages}";
        var shown = Dices.Skip(FirstShown).Take(DicePreviewAmount).ToArray();
        foreach (var (i, card) in DicePreviews.Index())
        {
            card.Object.SetActive(i < shown.Length);
            if (i >= shown.Length)
                continue;
            ((RectTransform)card.Transform).AnchoredPosition = new((i - (shown.Length - 1) / 2f) * Spacing, CardsY);
            card.Populate(shown[i], diceReward: false, CompendiumItemState.Discovered);
        }
    }

    protected virtual List<Dice> GetDiceToShowOnPoolCanvas(PlayerDiceInventoryData inventory) => inventory.GetAllDices();

    protected virtual string GetDicePoolNameTitle(PlayerDiceInventoryData inventory) =>
        LocalizationManager.Instance.GetLocalizedString(inventory.PoolNameID);

    /// <summary>What a pad's Select does with a card.</summary>
    protected virtual Action<DicePreview>? GetJoystickConfirmButtonAction() =>
        DicePreviewSearchDiceAction ? static card => ((DicePreviewSearchDice)card).DiceChosen() : null;

    /// <summary>What a pad's Select does with a face of an inspected card, and whether that face is accepted.</summary>
    protected virtual Func<DiceFaceInstance2D, bool>? GetJoystickConfirmButtonDicePreviewAction() => null;

    /// <summary>Runs once the closed panel has faded: one that came from the object pool goes back there.</summary>
    protected virtual Action? AfterFadeAction() => null;

    protected void ShowPage(int page)
    {
        PageCounter = Math.Clamp(page, 0, MaxPages - 1);
        PreviousButton.Object.SetActive(PageCounter > 0);
        NextButton.Object.SetActive(PageCounter + 1 < MaxPages);
        pagePrompts.Show(PreviousButton.Object.IsSwitchedOn, NextButton.Object.IsSwitchedOn);
        PopulateDicePreviews();
    }

    protected override void Wake()
    {
        base.Wake();
        diceTierAmountPanel = Screen.Around(960, 216, 1200, 48).Object.Add<DiceTierAmountPanel>();
        var pages = Screen.Around(PagesX, FootY, 400, 60).Row();
        PreviousButton = AddArrow(pages, degrees: -90, GoToPreviousPage);
        pageCounterText = pages.Area().Sized(width: 120, height: 56).Value(size: TextSizes.Button);
        NextButton = AddArrow(pages, degrees: 90, GoToNextPage);
        pagePrompts = DicePoolPanelJoystickKeyboardGlyph.Add(Screen.Around(PagesX, FootY, 620, 60));
        HideButton = AddButton("SeeBattle", DiceChannels.Current.OnHideSearchDiceOnPoolCanvasWithoutAfterFadeAction.Raise);
        HideButton.Object.SetActive(DicePreviewSearchDiceAction);
        BackButton.Object.SetActive(!DicePreviewSearchDiceAction);
        Screen.Back = DicePreviewSearchDiceAction ? HideButton : BackButton;
        var reading = new Box(Screen.Content).ReadsAt(Gaps.Margin, 178, 1920 - 2 * Gaps.Margin, 234);
        // The longest texts cover the title.
        reading.RoomAbove = 110;
        reading.Columns = 2;
        DicePanelJoystickKeyboardGlyphPanel = Screen.PanelPrompts(PromptsX);
        DicePanelJoystickKeyboardGlyphPanel.FollowDicePanel();
    }

    protected override void Start()
    {
        Screen.Fade.OnFadeInEnd.Add(static () => MenuManagerCanvasGroup.InstanceOrNull?.DisableLowerMenus(withDice: false));
        Screen.Fade.OnFadeOutStarted.Add(static () => MenuManagerCanvasGroup.InstanceOrNull?.EnableLowerMenus(withDice: false));
    }

    protected void StoreConfirmCanvas()
    {
        PoolHandler.Instance.StoreObject(ConfirmCanvas);
        ConfirmCanvas = null;
    }

    /// <summary>For each new showing. The one from the showing before may still be fading out.</summary>
    protected void TakeConfirmCanvas()
    {
        StoreConfirmCanvas();
        if (ConfirmCanvasTemplate is null)
            return;
        ConfirmCanvas = PoolHandler.Instance.GetObject(ConfirmCanvasTemplate);
        if (ConfirmCanvasBackgroundSprite is { } background)
            ConfirmCanvas.Get<ConfirmDiceCanvas>()!.Initialize(background);
        else
            ConfirmCanvas.Get<ConfirmDestroyDuplicateForgeCanvas>()!.Initialize();
    }

    private void FadeOut(Action? afterFade)
    {
        Fade(fadeIn: false, afterFade);
        foreach (var card in DicePreviews)
            card.StoreDice3DSpawned();
    }

    /// <summary>The arrow keeps its room while it is hidden, so that the number of the page stays in the middle.</summary>
    private static Button AddArrow(Box row, float degrees, Action pressed)
    {
        var button = row.Area().Sized(width: 72, height: 56).IconButton("controls/arrow", pressed);
        button.Object.Children[^1].Transform.LocalAngles = new(0, 0, degrees);
        return button;
    }

    private void AddCards()
    {
        DicePreviews =
        [
            .. Enumerable.Range(0, DicePreviewAmount).Select(_ => DicePreviewTemplate.Create(Screen.Content).Get<DicePreview>()!),
        ];
        foreach (var card in DicePreviews)
            card.Transform.LocalScale = new(CardScale);
        ZoomableDicePreviews =
        [
            .. DicePreviews.Select(static card => card.Object.Add<ZoomableDicePreview>(static zoom => zoom.ZoomScale = CardZoom)),
        ];
    }
}
