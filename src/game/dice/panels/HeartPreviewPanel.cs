/*
 * Opens and closes an overlay with the player's hearts and a still picture of the runes. Wake
 * builds the contents once and leaves the meter inactive; each showing activates and refills it,
 * and each hiding takes the picture down again. IsOpened guards both ways, so showing twice or
 * hiding twice has no further effect.
 */
namespace Ondrel;

/// <summary>Shows the player's hearts and the meter with its virtues while no battle does.</summary>
public sealed class HeartPreviewPanel : OverlayPanel
{
    private SceneObject playerCorruptionMeterCanvas = null!;
    private RunesPanelInitializer runesPanelInitializer = null!;
    private HeartRow heartRow = null!;
    private ZoomableInstance heartZoomableInstance = null!;

    public void OnShowHeartsPreview()
    {
        if (IsOpened)
            return;
        // Set before the fade, which registers OnEscapePress as the closing action; that method
        // does nothing while IsOpened is false.
        IsOpened = true;
        Fade(fadeIn: true);
        Title.Text = LocalizationManager.Instance.GetLocalizedString("HeartsAndVirtues");
        playerCorruptionMeterCanvas.SetActive(true);
        heartRow.InitializeHearts();
        // The runes are read from the shared instance, but drawn by the initializer of this
        // panel's own meter.
        runesPanelInitializer.ShowStillPicture(RunesPanelInitializer.Instance.Runes);
        // Comes after the still picture, whose rune instances are passed on for joystick control.
        InputManager.Instance.Lead<HeartPreviewPanelJoystickInput>(lead =>
            lead.Initialize(runesPanelInitializer.RuneInstances, heartZoomableInstance)
        );
    }

    public void OnHideHeartsPreview()
    {
        if (!IsOpened)
            return;
        Fade(fadeIn: false);
        // Runs at once and not as the fade's closing action, so the panel counts as closed while
        // it still fades.
        HideVirtues();
    }

    /// <summary>
    /// Empties the panel without fading it. Fade also gives the input back to the game state, so a
    /// caller that uses this method alone doesn't get that part.
    /// </summary>
    public void HideVirtues()
    {
        runesPanelInitializer.TakeDownStillPicture();
        playerCorruptionMeterCanvas.SetActive(false);
        IsOpened = false;
    }

    protected override void Wake()
    {
        // Must come first: the base creates the BackButton used on the next line.
        base.Wake();
        BackButton.Object.Add<DestroySceneObjectIfJoystickInput>();
        Screen.Prompts((InputConsts.Action.Cancel, "Back")).Object.Add<DestroySceneObjectIfMouseInput>();
        var canvas = Screen.Content.NewRect("PlayerCorruptionMeterCanvas", 130, -20, 0, 0).Object;
        canvas.Transform.LocalScale = new(1.4f);
        canvas.SetActive(false);
        playerCorruptionMeterCanvas = canvas;
        runesPanelInitializer = VirtueTemplates.AddMeter(canvas, 0, 0).RunesPanelInitializer;
        var medallion = canvas.NewPicture("meter/avatar", 10, 44);
        medallion.Transform.LocalScale = new(1.9f);
        runesPanelInitializer.PlayerAvatar = medallion.Object.NewRect("Avatar", 0, 0, 84, 84).Object.Add<Image>();
        var hearts = canvas.NewRect("Hearts", 10, -102, 0, 0).Object;
        hearts.Transform.LocalScale = new(1.3f);
        heartRow = HeartRow.Add(hearts, 0, 0);
        var area = hearts.NewRect("Outline", 0, 0, 200, 76).Object;
        area.Add<HitRect>();
        heartZoomableInstance = area.Add<MouseOverButtons>(static hover =>
        {
            hover.ButtonDescriptionData = AssetsReference.Asset<ButtonDescriptionData>("HealthBar");
            hover.ZoomScale = 1;
        });
    }
}
