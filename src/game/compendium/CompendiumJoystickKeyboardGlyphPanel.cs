/*
 * Picks the key prompts that fit what has the focus in the compendium, and reads the button that
 * turns a sentinel's card. Each Step, while keys lead and the screen is on top, FindInputStrings
 * chooses a set of prompts, and Refresh draws it if it differs from the last. Pressing the turn
 * button comes back to Refresh through the button's own event, as its TextID is part of what is
 * drawn.
 */
using static Ondrel.InputStringEnum;

namespace Ondrel;

/// <summary>The prompts at the compendium's foot. The one that turns a sentinel's card says what the card will then show.</summary>
public sealed class CompendiumJoystickKeyboardGlyphPanel : JoystickKeyboardGlyphPanelBase
{
    private static readonly InputStringEnum[] OnEntry = [Inspect, CancelBack],
        OnSentinel = [.. OnEntry, ShowDiceOrSentinel],
        OnUnknownSentinel = [CancelBack, ShowDiceOrSentinel],
        OnFilter = [Select, CancelBack],
        OnAnythingElse = [CancelBack];

    private IReadOnlyList<InputStringEnum> compendiumInputStrings = OnAnythingElse;

    public SwitchBetweenDiceCompanionButton SwitchBetweenDiceCompanionButton { get; set; } = null!;

    /// <summary>The sentinels are open.</summary>
    public bool EnableSwitchBetweenDiceCompanionButton { get; set; }

    private static InputManager Input => InputManager.Instance;

    private Screen Screen => field ??= Object.GetAbove<Screen>()!;

    public void Refresh() => PopulateJoystickKeyboardGlyphPanel(compendiumInputStrings, SwitchBetweenDiceCompanionButton.TextID);

    public void OnInputChangedToMouseToggleObjects(bool isMouse) => OnFadeCanvasGroup(!isMouse);

    protected override void Wake()
    {
        SwitchBetweenDiceCompanionButton.OnSwitchBetweenDiceCompanionButtonPressed.Add(Refresh);
        Object.When(Input.OnInputChangedToMouseToggleObjects, OnInputChangedToMouseToggleObjects);
    }

    protected override void OnActivated()
    {
        Refresh();
        OnInputChangedToMouseToggleObjects(!Input.DoKeysLeadMenus);
    }

    protected override void Step()
    {
        if (!Input.DoKeysLeadMenus || !Screen.IsOnTop)
            return;
        var next = FindInputStrings();
        // Arrays are compared by reference here. The sets above are shared static arrays, so a
        // focus that moves between two discovered entries gives the same one and draws nothing
        // anew.
        if (next != compendiumInputStrings)
        {
            compendiumInputStrings = next;
            Refresh();
        }
        // While the focus is lent to the card, or the press has already been answered elsewhere,
        // the play button must not turn the card too.
        var isCardLookedAt = Screen.LendsFocus || Input.IsPressAnswered;
        if (EnableSwitchBetweenDiceCompanionButton && !isCardLookedAt && Input.GetPlayButtonUp())
            SwitchBetweenDiceCompanionButton.PressButton();
    }

    /// <summary>What the player hasn't met can't be looked at.</summary>
    private IReadOnlyList<InputStringEnum> FindInputStrings()
    {
        if (Screen.LendsFocus)
            return InspectCancelInputStrings;
        var focus = World.Focus.Current;
        // An undiscovered or locked entry loses the Inspect prompt, but on the sentinels' page it
        // keeps the one for turning the card. Without any focus only the way back is offered.
        return focus?.Object.Get<CompendiumItem>() switch
        {
            { CompendiumItemState: CompendiumItemState.Discovered } => EnableSwitchBetweenDiceCompanionButton ? OnSentinel : OnEntry,
            not null => EnableSwitchBetweenDiceCompanionButton ? OnUnknownSentinel : OnAnythingElse,
            _ => focus is DropDown ? OnFilter : OnAnythingElse,
        };
    }
}
