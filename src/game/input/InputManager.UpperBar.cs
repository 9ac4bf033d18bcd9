namespace Ondrel;

/// <summary>The upper bar, which keys and pads reach from every panel of the run.</summary>
public sealed partial class InputManager
{
    public UpperHUDJoystickInput UpperHUDJoystickInput => Navigation<UpperHUDJoystickInput>();

    public bool IsUpperHUDShowingMap => UpperHUDJoystickInput.MapOn;

    public ZoomableInstance? UpperHUDCurrentZoomableInstance => UpperHUDJoystickInput.CurrentZoomableInstanceUpperHUD;

    /// <summary>How many modifiers and levels stand in the left part before the blessings.</summary>
    public int UpperHUDRibbonCount => GetUpperHUDRibbon().Count;

    /// <summary>The ribbon from its foot up, then the blessings.</summary>
    public List<ZoomableInstance> GetLeftUpperHUDHorizontalList() =>
        [.. GetUpperHUDRibbon(), .. PlayerCurrentOmens.Instance.ActiveOmens.Where(static omen => omen.IsActive)];

    public List<ZoomableInstance> GetRightUpperHUDHorizontalList()
    {
        var bar = BattleReferences.Instance;
        var hearts = bar.HeartPreviewButton.Value;
        Transform?[] buttons =
        [
            hearts?.Object.Get<Button>() is { Interactable: true } ? hearts : null,
            bar.DicePoolButton.Value,
            bar.CompanionPreviewButton.Value,
            bar.MapButton.Value,
            bar.StarShardsCounter.Value,
            bar.SettingsButton.Value,
        ];
        return
        [
            .. buttons
                .Select(static button => button?.Object.Get<ZoomableInstance>())
                .OfType<ZoomableInstance>()
                .Where(static item => item.IsActive),
        ];
    }

    /// <summary>The button whose own key or pad button was pressed.</summary>
    public MouseOverButtons? FindUpperHUDShortcut()
    {
        var button =
            GetDicePoolButtonUp() ? References.DicePoolButton
            : GetSentinelsButtonUp() ? References.CompanionPreviewButton
            : GetCorruptionMeterButtonUp() ? References.HeartPreviewButton
            : null;
        return button is null ? null : ZoomOf(button) as MouseOverButtons;
    }

    /// <summary>A key that opens a panel has been pressed. When one is open, it closes that.</summary>
    public bool GetAnyPanelButtonUp() =>
        GetDicePoolButtonUp() || GetDrawPoolButtonUp() || GetDiscardButtonUp() || GetCorruptionMeterButtonUp() || GetSentinelsButtonUp();

    private List<ZoomableInstance> GetUpperHUDRibbon() =>
        World.Scenes.FindFirst<RunModifiersHolders>() is { } ribbon
            ? [.. ribbon.ZoomableInstances.Where(static sign => sign.IsActive)]
            : [];
}
