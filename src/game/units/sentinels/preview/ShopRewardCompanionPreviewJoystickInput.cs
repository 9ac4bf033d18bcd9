namespace Ondrel;

/// <summary>
/// Opens a closer look at a sentinel's card: the focus goes through the sentinel's effects or over the faces of its die, and the
/// shoulder buttons page through its levels.
/// </summary>
public sealed class ShopRewardCompanionPreviewJoystickInput
{
    public static ShopRewardCompanionPreviewJoystickInput Instance => World.Current.Get<ShopRewardCompanionPreviewJoystickInput>();

    /// <inheritdoc cref="ShopRewardDicePreviewJoystickInput.hub"/>
    private InputManager? hub;

    public bool DicePreviewOrSentinelEffectsOn => hub.OrNull() is not null;

    private static InputManager Input => InputManager.Instance;

    private static PromptChannels Prompts => PromptChannels.Current;

    /// <param name="showingCompanion">The card shows the sentinel, not its die.</param>
    /// <param name="compendium">The card lies in the compendium, where there is no upper bar.</param>
    /// <returns>Whether the look takes this step's input.</returns>
    public bool DetailButtonInput(ZoomableInstance? item, bool showingCompanion, bool compendium)
    {
        if (!DicePreviewOrSentinelEffectsOn)
            return Input.GetInspectButtonUp() && OnDetailButtonUp(item, showingCompanion, compendium);
        if (item?.Object.Get<CompanionRewardInstance>() is not { } card)
        {
            hub = null;
            return false;
        }
        if (Input.GetLeftShoulderButtonUp() && card.CurrentLevel > CompanionRewardInstance.MinLevel)
            ShowLevel(card, showingCompanion, card.PreviousLevelPreview);
        else if (Input.GetRightShoulderButtonUp() && card.CurrentLevel < CompanionRewardInstance.MaxLevel)
            ShowLevel(card, showingCompanion, card.NextLevelPreview);
        else if (Input.GetConfirmCanceInspectOrPlayButtonUp())
            DisableInspect(compendium, card);
        return true;
    }

    public bool OnDetailButtonUp(ZoomableInstance? item, bool showingCompanion, bool compendium)
    {
        if (item?.Object.Get<CompanionRewardInstance>() is not { } card)
            return false;
        card.FadeArrowJoystickGlyphs(value: true);
        // The keys beside its arrows lie over the cards next to it.
        if (!compendium)
            card.Object.SiblingIndex = card.Object.Parent!.Children.Count;
        Begin(card, showingCompanion);
        TogglePrompts(compendium, isOpen: true);
        Input.FadeHighlight();
        hub = Input;
        return true;
    }

    public void DisableInspect(bool compendium, CompanionRewardInstance companionRewardInstance)
    {
        companionRewardInstance.FadeArrowJoystickGlyphs(value: false);
        EffectsOf(companionRewardInstance).DisableInput();
        Input.Navigation<DicePreviewJoystickInput>().DisableDicePreviewJoystickInput();
        companionRewardInstance.ShowOfferedLevel();
        hub = null;
        TogglePrompts(compendium, isOpen: false);
        Input.MoveToNextZoomableInstance(companionRewardInstance.Zoom);
    }

    private static UnitEffectsJoystickInput EffectsOf(CompanionRewardInstance card) =>
        card.CompanionInitializer.Object.Effects.UnitEffectsJoystickInput;

    /// <summary>The effects come first. They are not seen while the card shows the die.</summary>
    private static void Begin(CompanionRewardInstance card, bool showingCompanion)
    {
        var effects = showingCompanion ? EffectsOf(card) : null;
        var faces = Input.Navigation<DicePreviewJoystickInput>();
        faces.Initialize(card, diceReward: true, unitEffects: effects);
        if (effects is not { UnitHasDetail: true })
            return;
        faces.ToggleUpdateDicePreviewJoystickInput(toggle: false);
        effects.EnableInput(faces);
    }

    /// <summary>The new level's effects and faces are there at the end of the step.</summary>
    private static void ShowLevel(CompanionRewardInstance card, bool showingCompanion, Action turn)
    {
        var isOnFaces = Input.Navigation<DicePreviewJoystickInput>().Enabled;
        if (isOnFaces)
            Input.Lead<DicePreviewJoystickInput>(static lead => lead.ToggleUpdateDicePreviewJoystickInput(toggle: false));
        else
            EffectsOf(card).DisableInput();
        turn();
        card.InvokeAfterFrame(() =>
        {
            if (isOnFaces)
                Input.Lead<DicePreviewJoystickInput>(static lead => lead.ToggleUpdateDicePreviewJoystickInput(toggle: true));
            else
                Begin(card, showingCompanion);
        });
    }

    private static void TogglePrompts(bool compendium, bool isOpen)
    {
        if (compendium)
            Prompts.OnToggleRingOrbitMenuCompendiumGlyphs.Raise(!isOpen);
        else
        {
            var bar = Input.UpperHUDJoystickInput;
            bar.SetPreviewOn(isOpen);
            Input.OnToggleUpperHUDJoystickGlyph.Raise(!isOpen && !bar.IsOnBattle);
            Prompts.OnToggleSkipLeaveButtonGlyphs.Raise(!isOpen);
            Prompts.OnToggleInspectModeShopReward.Raise(isOpen);
        }
    }
}
