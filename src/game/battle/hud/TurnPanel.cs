/*
 * Shows a banner for the start of a battle or a new turn by fading a canvas group in and out. Both
 * public entry points pick a localization key and a look, then hand them to one routine. Only one
 * such routine runs at a time, and a newer request cuts the older short.
 */
using System.Collections;

namespace Ondrel;

/// <summary>
/// The banner that says whose turn it is, and that a battle begins. A text that can still be read never changes: it fades first.
/// </summary>
public sealed class TurnPanel : Component
{
    private const string BATTLE_START_ID = "BattleStart",
        AMBUSH_BATTLE_ID = "AmbushBattle";
    private const float FadeAwaySeconds = .3f;

    private Routine? alphaRoutine;

    /// <summary>How much of the banner is seen over its time.</summary>
    public Curve FadeCurve { get; } = new(new(0, 0, 0, 0), new(.14f, 1, 0, 0), new(.72f, 1, 0, 0), new(1, 0, 0, 0));

    public float FadeDuration { get; } = 1.5f;

    public TurnPanelStatesData TurnPanelStatesDataBattleStart { get; set; } = new();

    public TurnPanelStatesData TurnPanelStatesDataAmbush { get; set; } = new();

    public Label TurnText { get; set; } = null!;

    public Canvas Canvas { get; set; } = null!;

    public CanvasGroup CanvasGroup { get; set; } = null!;

    public IReadOnlyList<Image> PanelIconsImage { get; set; } = [];

    public Image NebulaImage { get; set; } = null!;

    public void OnShowBattleStartPanel()
    {
        var isAmbush = TurnManager.Instance.AmbushBattle;
        PhasePanelAnimation(
            isAmbush ? AMBUSH_BATTLE_ID : BATTLE_START_ID,
            isAmbush ? TurnPanelStatesDataAmbush : TurnPanelStatesDataBattleStart
        );
    }

    /// <summary>
    /// The name serves as a localization key; the look comes from the current turn, which must be
    /// set before this call.
    /// </summary>
    public void OnTurnChange(string turnName) => PhasePanelAnimation(turnName, TurnManager.Instance.CurrentTurn!.TurnPanelStatesData);

    private void PhasePanelAnimation(string id, TurnPanelStatesData look)
    {
        Canvas.Enabled = true;
        // A stopped routine leaves its alpha as it was, and Show starts from that.
        alphaRoutine?.Stop();
        alphaRoutine = Run(Show(id, look));
    }

    private IEnumerator Show(string id, TurnPanelStatesData look)
    {
        if (CanvasGroup.Alpha > 0)
            yield return CanvasGroup.FadeCanvasGroupRoutine(FadeAwaySeconds, 0, linearCurve: false);
        TurnText.Text = LocalizationManager.Instance.GetLocalizedString(id);
        // Measured after the text is set, since the size depends on it.
        TurnText.Rect.SizeDelta = TurnText.PreferredSize();
        NebulaImage.Sprite = look.NebulaSprite;
        // The look needs a sprite and a position for each icon, or the indexing throws.
        foreach (var (index, icon) in PanelIconsImage.Index())
        {
            icon.Sprite = look.PanelIconsSprite[index];
            icon.Rect.AnchoredPosition = look.PanelIconsSpritePositioning[index];
        }
        if (look.Sparks is { } color)
            VisualEffect.TurnSparks.Play(Transform.Position, color);
        // With 1.5 seconds, the banner is full from .21 to 1.08 seconds, then fades to zero.
        yield return RoutineUtility.CurveRoutine(FadeDuration, FadeCurve, (_, value) => CanvasGroup.Alpha = Math.Clamp(value, 0, 1));
        Canvas.Enabled = false;
    }
}
