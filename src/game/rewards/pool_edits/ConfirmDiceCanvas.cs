/*
 * Turns a picked die into a yes or no for the panels that destroy or duplicate. OnDiceChosen opens
 * the question and fills the large preview, and the answer goes out on the channels, where the
 * panel that is open acts on it. The die shown in the preview is the one that is confirmed.
 */
namespace Ondrel;

/// <summary>Shows the picked die large, and asks whether to go on with it.</summary>
public sealed class ConfirmDiceCanvas : ConfirmDestroyDuplicateForgeCanvas
{
    private DicePreviewConfirmDice dicePreviewConfirmDice = null!;
    private Image backgroundImage = null!;

    public static Template NewTemplate(string question) => new(question, thing => thing.Add<ConfirmDiceCanvas>().Build(question));

    public void Initialize(Sprite background)
    {
        backgroundImage.Sprite = background;
        Initialize();
    }

    public void OnDiceChosen(Dice die)
    {
        Ask();
        dicePreviewConfirmDice.Populate(die, diceReward: false, CompendiumItemState.Discovered);
    }

    public override void ConfirmButton()
    {
        InputManager.Instance.Lead<AllDicePanelJoystickInput>(static lead => lead.DisableAllDicePanelJoystickInput());
        dicePreviewConfirmDice.StoreDice3DSpawned();
        // Must come before the base call: destroying one of several dice raises
        // OnDontStoreConfirmCanvas from within this event, and the base reads that flag to decide
        // whether the canvas stays.
        Channels.OnDiceConfirm.Raise(dicePreviewConfirmDice.Dice!);
        base.ConfirmButton();
    }

    public override void CancelButton()
    {
        base.CancelButton();
        dicePreviewConfirmDice.StoreDice3DSpawned();
        // Tells the panel below that the question is gone, so that it heeds Escape again a frame
        // later.
        Channels.OnCancelDestroyAndDuplicateButtonPressed.Raise();
    }

    private void Build(string question)
    {
        AddScreen();
        ChartSky.Add(Screen);
        backgroundImage = Screen.Content.NewPicture("shops/glow-destroy");
        backgroundImage.Rect.SizeDelta = new(1200);
        Screen.Heading(question);
        dicePreviewConfirmDice = DicePreviewConfirmDice.Template.Create(Screen.Content).Get<DicePreviewConfirmDice>()!;
        AddAnswers(Screen.Around(960, 970, 720, 72).Row(Gaps.Padding));
        Object.When(Channels.OnDiceChosen, OnDiceChosen);
    }
}
