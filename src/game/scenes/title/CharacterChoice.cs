/*
 * Builds the character selection and moves it between two states: portraits alone, or portraits
 * beside a planet with the lore panel. The constructor creates the shared components first,
 * because the helpers that follow fill the selection's fields and subscribe to showLore. A chosen
 * character arrives through the selection's OnInitializeCharacterLorePanel event, which fills the
 * panel and calls SetLoreOpen; GoBack reverses that, or closes the screen if no lore is open. Each
 * change of state raises an input blocker, and the end of the slide releases it.
 */
using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel.Scenes;

/// <summary>
/// The screen before a run. The portraits stand alone at first; once one is chosen, they make room for its planet and its lore.
/// </summary>
public sealed class CharacterChoice
{
    /// <summary>
    /// The horizon sinks by 315, from -405 to -720, when the lore opens. Portraits shrink from
    /// double to normal size in the same .4 seconds.
    /// </summary>
    private const float SlideSeconds = .4f,
        AloneScale = 2,
        HorizonY = -405,
        HorizonAway = -720;

    private const int Columns = 3;

    /// <summary>The character whose very shape is a secret until it is unlocked.</summary>
    private const string Secret = "Duzuv";

    /// <summary>
    /// Distance between neighbouring portraits before the grid is scaled: at AloneScale they stand
    /// 320 by 336 apart.
    /// </summary>
    private static readonly Vector2 SlotStep = new(160, 168);
    private static readonly Vector3 BesidePlanet = new(-668, 64, 0),
        AboveHorizon = new(0, 40, 0);

    private readonly Screen screen = Screen.Over("Characters", Layers.Characters);
    private readonly CharacterSelectionScreen selection;
    private readonly MouseInputBlockerCanvasCharacterSelection blocker;
    private readonly ShowLore showLore;
    private readonly RectTransform horizon,
        avatars;
    private readonly FadeCanvasGroup lore;
    private readonly CharacterSelectPlatformSpecific pad;
    /// <summary>
    /// Tells which state the screen is in or sliding towards, since it changes when the slide
    /// starts and not when it ends.
    /// </summary>
    private bool isLoreOpen;

    private CharacterChoice()
    {
        selection = screen.Object.Add<CharacterSelectionScreen>();
        showLore = screen.Object.Add<ShowLore>();
        AddSky();
        horizon = screen.Content.NewPicture("planets/horizon", 0, HorizonY).Rect;
        AddPlanet();
        screen.At(56, 48, 900, 84).Title("ChooseCharacter").Left();
        avatars = AddAvatars();
        var panel = LorePanel.Add(screen, play: Questions.AddNewGame().OnEnterNewGamePanel);
        lore = panel.Object.Add<FadeCanvasGroup>(static fade =>
        {
            fade.DisableSceneObjectAfterFadeOut = true;
            fade.DisableInteractionDuringFadeOut = true;
        });
        // Matches isLoreOpen, which starts as false. The panel begins switched off, and the fade
        // switches it off again after each fade-out.
        panel.Object.SetActive(false);
        var back = screen.BackButton(GoBack);
        back.IsFocusable = false;
        screen.Prompts(x: 680, (InputAction.Select, "Select"), (InputAction.Cancel, "Back"));
        blocker = AddBlocker();
        // The cover only catches the pointer, so going back by key or pad has to ask the blocker
        // itself. Otherwise it could reverse a slide halfway.
        screen.BackAction = () =>
        {
            if (!blocker.IsBlocking)
                back.Click();
        };
        pad = screen.Object.Add<CharacterSelectPlatformSpecific>(pad =>
        {
            pad.Selection = selection;
            pad.CharacterLorePanel = panel;
            pad.Blocker = blocker;
        });
        // The event comes for each chosen character, also while the lore is already open. The
        // panel then gets new contents, and SetLoreOpen only moves the mark.
        screen
            .Object.When(selection.OnInitializeCharacterLorePanel, panel.OnInitializeCharacterLorePanel)
            .When(selection.OnInitializeCharacterLorePanel, () => SetLoreOpen(isOpen: true))
            .When(ModChannels.Current.OnEnableSetsModsButton, () => panel.SetsModsButton.SetActive(true));
    }

    /// <summary>
    /// Only the screen is handed out. Its event handlers hold on to the CharacterChoice, so nobody
    /// else has to keep it.
    /// </summary>
    public static Screen Add() => new CharacterChoice().screen;

    private void AddSky()
    {
        screen.Content.NewSky("planets/sky").IsPointerTarget = true;
        screen.Content.NewPicture("title/stars").Pivoted();
        var chart = screen.Content.NewPicture("title/chart", -170, -590);
        chart.Transform.LocalScale = new(1.88f);
        chart.SetAlpha(.35f);
        chart.Object.Add<Turning>(static turn => turn.DegreesPerSecond = .5f);
    }

    private void AddPlanet()
    {
        var panel = screen.Around(790, 1130, 0, 0).Object;
        selection.PlanetPanelFadeCanvasGroup = panel.Add<FadeCanvasGroup>();
        selection.PlanetMistHolder = panel.NewRect("Mists", 0, 40).Object;
        selection.PlanetCharSelectionScreenHolder = panel.NewRect("Planets", 0, -PlanetCharSelectionScreen.ArmLength).Object;

        var feet = screen.Around(794, 760, 0, 0).Object;
        var root = feet.NewRect("Character", 0, 0);
        // At zero scale neither the shadow nor the figure can be seen. The selection gets the root
        // as well as the figure, so both can be scaled as one.
        root.LocalScale = Vector3.Zero;
        root.Object.NewPicture("interface/shadow").SetAlpha(.6f);
        selection.PreviewSkeletonRoot = root;
        selection.PreviewSkeleton = root.Object.NewFigure();

        var flash = feet.NewPicture("planets/landing", 0, 10);
        // The flash starts unseen and its effect lasts as long as the selection's own tween, so a
        // change to TweenDuration alters both.
        flash.SetAlpha(0);
        var flashing = feet.Add<ImageFXPlayer>(static player =>
            player.MotionEffect = new FadeImageFX { Duration = CharacterSelectionScreen.TweenDuration }
        );
        flashing.AddTarget(flash);
        var thud = feet.Add<PlaySoundEventOneShotPlayer>(static player =>
            player.SfxToPlay = AssetsReference.Asset<SoundEvent>("HeroLands")
        );
        var landing = feet.Add<FXSequencer>(sequence => sequence.Steps = [new(flashing), new(thud)]);
        screen.Object.When(selection.OnCharSelectFXSequencerPlay, landing.Play);
    }

    /// <summary>
    /// Sets up the grid in the pose for a closed lore panel; SetLoreOpen returns it to the same
    /// position and scale.
    /// </summary>
    private RectTransform AddAvatars()
    {
        var grid = screen.Content.NewRect("Avatars", 0, 0);
        grid.LocalPosition = AboveHorizon;
        grid.LocalScale = new(AloneScale);
        grid.Object.NewPicture("clans/links");
        new Box(grid.Object).ReadsAt(-240, 156, 480, 210);
        foreach (var (index, character) in CharactersList.Instance.Playable.Index())
        {
            // The row comes from a whole-number division. Index 0 gives (-1, .5), so (-160, 84);
            // index 4 gives (0, -.5), so (0, -84). Two rows lie evenly about the grid's middle,
            // and a seventh character would start a third row below them.
            var place = new Vector2(index % Columns - 1, .5f - index / Columns) * SlotStep;
            selection.CharacterAvatarSlots.Add(AddSlot(grid.Object.NewRect("Slot", place.X, place.Y).Object, character));
        }
        return grid;
    }

    /// <summary>
    /// Builds both looks of a slot on the same spot, with the unlocked one on and the locked one
    /// off. The CharacterAvatarSlot gets references to both, and the mark stays off until
    /// SetLoreOpen finds its character chosen.
    /// </summary>
    private static CharacterAvatarSlot AddSlot(SceneObject place, Character character)
    {
        var mark = place.NewPicture("clans/chosen").Object;
        mark.SetActive(false);

        var portrait = place.NewPicture("clans/rim");
        portrait.Sprite = character.ClanIconSprite;
        var unlocked = portrait.Object;
        unlocked.Name = character.Name;
        var choose = unlocked.Add<ChooseCharacterButton>();
        new Box(unlocked).AsButton(choose.ChooseCharacterButtonPressed);
        unlocked.Explained(character.SlotButton);

        var locked = place.NewPicture("clans/locked").Object;
        if (character.Name == Secret)
            locked.NewLabel("?", 0, 0, 100, 100, 76).Bold().Color = Colors.Night;
        else
            AddShape(locked, character);
        locked.NewPicture("controls/lock", 42, -44);
        locked.Explained("LockedCharacterSlot");
        locked.NewControl<FocusSpot>();
        locked.SetActive(false);

        return place.Add<CharacterAvatarSlot>(slot =>
        {
            slot.Character = character;
            slot.ChosenMark = mark;
            slot.UnlockedCharacterObject = unlocked;
            slot.LockedCharacterObject = locked;
            slot.ChooseCharacterButton = choose;
        });
    }

    private static void AddShape(SceneObject slot, Character character)
    {
        // The shape's file name follows from the figure's: "people/x" becomes "clans/shape-x". A
        // new character needs a picture under that name.
        var shape = slot.NewPicture("clans/" + character.AnimationData!.Figure.Replace("people/", "shape-"));
        shape.Color = Color.Black.WithAlpha(.75f);
    }

    /// <summary>
    /// Blocks the pointer from the start of the fade-in. Fade and slide endings are reported to
    /// ShowAvatars and ShowLore, whose four events all lead to the same release. A new animation
    /// that raises the blocker needs an ending here too, or the screen stays blocked.
    /// </summary>
    private MouseInputBlockerCanvasCharacterSelection AddBlocker()
    {
        var cover = screen.Content.NewRect("Blocker", 0, 0, 1920, 1080).Object;
        cover.Add<HitRect>();
        var added = screen.Object.Add<MouseInputBlockerCanvasCharacterSelection>(blocker => blocker.MouseInputBlockerObject = cover);
        var showAvatars = screen.Object.Add<ShowAvatars>();
        Action release = added.OnDisableMouseInputBlockerCanvasCharacterSelection;
        screen
            .Object.When(screen.Fade.OnFadeInStarted, added.OnEnableMouseInputBlockerCanvasCharacterSelection)
            .When(screen.Fade.OnFadeInEnd, showAvatars.OpeningCharacterSelectScreenAnimationEnded)
            .When(screen.Fade.OnFadeOutEnded, showAvatars.ClosingCharacterSelectScreenAnimationEnded)
            .When(showAvatars.OnOpeningCharacterSelectScreenAnimationEnded, release)
            .When(showAvatars.OnClosingCharacterSelectScreenAnimationEnded, release)
            .When(showLore.OnOpeningLorePanelAnimationEnded, release)
            .When(showLore.OnClosingLorePanelAnimationEnded, release);
        return added;
    }

    private void GoBack()
    {
        pad.ForgetFocus();
        if (!isLoreOpen)
        {
            screen.Close();
            return;
        }
        selection.BackButtonLoreToMainPressed();
        SetLoreOpen(isOpen: false);
    }

    private void SetLoreOpen(bool isOpen)
    {
        // Stands before the early return because the choice can change while the lore stays open,
        // and the mark must follow it.
        foreach (var slot in selection.CharacterAvatarSlots)
            slot.ChosenMark.SetActive(isOpen && slot.Character == PlayerData.Instance.CurrentCharacter);
        if (isOpen == isLoreOpen)
            return;
        isLoreOpen = isOpen;
        blocker.OnEnableMouseInputBlockerCanvasCharacterSelection();
        lore.Fade(isOpen);
        // An earlier slide may still be running, and two tweens would pull at the same horizon.
        World.Current.Tweens.Kill(horizon);
        horizon.TweenPosition(new(0, isOpen ? HorizonAway : HorizonY, 0), SlideSeconds);
        // Ends both the scale and the position tween of the grid, so it has to come before either
        // is started anew.
        World.Current.Tweens.Kill(avatars);
        avatars.TweenScale(new(isOpen ? 1 : AloneScale), SlideSeconds);
        // The position tween alone reports the end, after the same .4 seconds as the others. That
        // call leads through showLore to the release of the blocker raised above.
        avatars
            .TweenPosition(isOpen ? BesidePlanet : AboveHorizon, SlideSeconds)
            .OnComplete(isOpen ? showLore.OpeningLorePanelAnimationEnded : showLore.ClosingLorePanelAnimationEnded);
    }
}
