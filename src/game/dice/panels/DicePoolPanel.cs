using System.Globalization;

namespace Ondrel;

/// <summary>
/// Lays a bag of dice open, five to a page. While an action waits for the player's pick it can only be put aside, to see
/// the battle.
/// </summary>
public sealed class DicePoolPanel : Component
{
    private const int DicePreviewAmount = 5;

    private const float Spacing = DicePreview.Width + 16,
        FadeSeconds = .2f;

    private static readonly Color Veil = Colors.Night.WithAlpha(.9f);

    private readonly DicePreview[] dicePreviews = new DicePreview[DicePreviewAmount];
    private List<Dice> dices = [];
    private FadeCanvasGroup fadeCanvasGroup = null!;
    private DiceTierAmountPanel diceTierAmountPanel = null!;
    private Label poolNameText = null!,
        pageCounterText = null!;
    private Button previousButton = null!,
        nextButton = null!,
        unhideButton = null!;
    private int pageCounter;

    /// <summary>It belongs to the actions that search a bag: a click on a die picks it for them.</summary>
    public bool DicePreviewSearchDiceAction { get; set; }

    public bool IsOpened { get; private set; }

    /// <summary>The cards of a page. Those without a die are switched off.</summary>
    public IReadOnlyList<DicePreview> DicePreviews => dicePreviews;

    private int MaxPages => (dices.Count + DicePreviewAmount - 1) / DicePreviewAmount;

    public void OnShowPoolCanvas(PlayerDiceInventoryData inventory)
    {
        // Whoever was pointed at last, these dice are described as the player would cast them.
        BattleReferences.Instance.ActionDescriptionActionOwner.Set(BattleHandler.InstanceOrNull?.PlayerSceneObject);
        poolNameText.Text = LocalizationManager.Instance.GetLocalizedString(inventory.PoolNameID);
        dices = inventory.GetAllDices();
        diceTierAmountPanel.Show(dices);
        ShowPage(0);
        Open();
    }

    public void OnHideAllDicePanel()
    {
        PutAside();
        unhideButton.Object.SetActive(false);
    }

    protected override void Wake()
    {
        var content = Object.NewRect("Content", 0, 0, 1920, 1080).Object;
        content.Add<Canvas>();
        fadeCanvasGroup = content.Add<FadeCanvasGroup>(fade =>
        {
            fade.OverrideFadeDefaultDuration = true;
            fade.FadeDefaultDurationOverride = FadeSeconds;
        });
        content.NewRect("Veil", 0, 0, 2200, 1300).Object.Add<Plain>(veil => veil.Color = Veil);
        poolNameText = content.NewLabel("", 0, 466, 1200, 72, TextSizes.Title);
        poolNameText.Style = FontStyle.Bold;
        poolNameText.Color = Colors.GoldLight;
        diceTierAmountPanel = content.NewRect("Tiers", 0, 396, 1200, 48).Object.Add<DiceTierAmountPanel>();
        for (var i = 0; i < DicePreviewAmount; i++)
            dicePreviews[i] = AddCard(content);
        previousButton = AddButton(content, "", -140, -360, 96, GoToPreviousPage);
        nextButton = AddButton(content, "", 140, -360, 96, GoToNextPage);
        foreach (var (button, turn) in (ReadOnlySpan<(Button, float)>)[(previousButton, -90), (nextButton, 90)])
            button.Object.NewPicture("controls/arrow").Transform.LocalAngles = new(0, 0, turn);
        pageCounterText = content.NewLabel("", 0, -360, 160, 48, TextSizes.Button);
        AddButton(content, DicePreviewSearchDiceAction ? "SeeBattle" : "Close", 0, -460, 320, PutAside);
        unhideButton = AddButton(Object, "BackToDice", 0, 400, 360, Open);
        unhideButton.Object.SetActive(false);
        var channels = DiceChannels.Current;
        if (DicePreviewSearchDiceAction)
            Object
                .When(channels.OnShowChooseDiceOnPoolCanvas, OnShowPoolCanvas)
                .When(channels.OnHideSearchDiceOnPoolCanvas, OnHideAllDicePanel);
        else
            Object.When(channels.OnShowPoolCanvas, OnShowPoolCanvas);
    }

    private void GoToPreviousPage() => ShowPage(pageCounter - 1);

    private void GoToNextPage() => ShowPage(pageCounter + 1);

    private static Button AddButton(SceneObject parent, string text, float x, float y, float width, Action pressed)
    {
        var button = parent.NewButton(text, x, y, width);
        button.Object.When(button.OnClick, pressed);
        if (text != "")
            button.Object.Localize();
        return button;
    }

    private DicePreview AddCard(SceneObject content)
    {
        var card = content.NewRect("Card", 0, 0, DicePreview.Width, DicePreview.Height).Object.Add<DicePreview>();
        if (DicePreviewSearchDiceAction)
            card.MakeChoosable(() => BattleReferences.Instance.SearchDiceOnPoolAction?.DiceChosen(card.Dice!));
        return card;
    }

    private void Open()
    {
        IsOpened = true;
        unhideButton.Object.SetActive(false);
        fadeCanvasGroup.Fade(toggle: true);
        World.Sounds.Play(World.Assets.Find<SoundEvent>("PanelOpen"));
        OwnInput(PutAside);
    }

    private void PutAside()
    {
        if (!IsOpened)
            return;
        IsOpened = false;
        fadeCanvasGroup.Fade(toggle: false);
        World.Sounds.Play(World.Assets.Find<SoundEvent>("PanelClose"));
        unhideButton.Object.SetActive(DicePreviewSearchDiceAction);
        OwnInput(null);
    }

    /// <summary>Until it is closed again, no key does anything in the battle behind it.</summary>
    private static void OwnInput(Action? close)
    {
        InputManager.Instance.OpenedUICloseItAction = close;
        GameStateManager.Instance.DisableCurrentStateInput = close is not null;
    }

    private void ShowPage(int page)
    {
        pageCounter = page;
        pageCounterText.Text = string.Create(CultureInfo.InvariantCulture, $"{Math.Min(page + 1, MaxPages)}/{MaxPages}");
        previousButton.Object.SetActive(page > 0);
        nextButton.Object.SetActive(page + 1 < MaxPages);
        var shown = dices.Skip(page * DicePreviewAmount).Take(DicePreviewAmount).ToArray();
        foreach (var (i, card) in dicePreviews.Index())
        {
            card.Object.SetActive(i < shown.Length);
            if (i >= shown.Length)
                continue;
            ((RectTransform)card.Transform).AnchoredPosition = new((i - (shown.Length - 1) / 2f) * Spacing, 20);
            card.Populate(shown[i], CompendiumItemState.Discovered);
        }
    }
}
