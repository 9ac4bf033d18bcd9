/*
 * Connects developer keys to panels and overlays, once for a run and once for the title. Each key
 * event is bound to a small closure from Screens, Things, Opening or OpeningAnew, which holds the
 * built object and decides whether a further press toggles it, opens it again or builds it anew.
 * The Add methods for the panels build only the look and pass the places to fill to debug
 * components. Nothing of a panel exists until its event comes for the first time.
 */
using Ondrel.BattleActions;

namespace Ondrel.Scenes;

/// <summary>The panels behind the developers' keys. Each is built when it is first opened, and written in English alone.</summary>
public static class DeveloperTools
{
    /// <summary>
    /// Panels reach from 184 to 968, below the title and above the back button's part of the
    /// screen.
    /// </summary>
    private const float Top = 184,
        Height = 784;

    /// <summary>In a run. A player's build has none of it.</summary>
    /// <param name="blocker">Lets the mouse through to the panels while a pad plays.</param>
    public static void AddToRun(MouseInputBlockerCanvas blocker, VoidEvent onGoToMap)
    {
        // Leaves before any object is made, so without developer keys there is neither a handler
        // nor a subscription.
        if (!DeveloperKeys.AreKept)
            return;
        var tools = new SceneObject("Developer keys");
        var keys = tools.Add<DebugHandler>();
        // The same toggle event drives the blocker and the panel. The panel's back button gets
        // ToggleDebug as its action, so closing it by mouse goes through the key handler too and
        // doesn't pass it by.
        tools
            .When(keys.OnToggleDebug, blocker.OnToggleDebug)
            .When(keys.OnToggleDebug, Screens(() => AddRunPanel(keys.ToggleDebug)))
            .When(keys.OnToggleDebugState, Things(BattleStates.Add))
            .When(onGoToMap, DeveloperJump.End)
            .When(keys.OnTogglePerformanceOverlay, Things(ZRGamePerfStats.Add));
    }

    public static void AddToTitle()
    {
        if (!DeveloperKeys.AreKept)
            return;
        // Asked for only for its effect: its constructor begins to listen to the log, so the
        // console can later show lines written before it was opened.
        World.Current.Get<RecentLines>();
        var tools = new SceneObject("Developer keys");
        var keys = tools.Add<MainMenuDebugHandler>();
        tools
            .When(keys.OnToggleDebugConsole, Things(DebugConsole.Add))
            .When(keys.OnTogglePerformanceOverlay, Things(ZRGamePerfStats.Add))
            .When(keys.OnShowRunModifiers, OpeningAnew(AddRunModifiers))
            .When(keys.OnShowSoundBoard, Opening(AddSoundBoard))
            .When(keys.OnShowEffectsAndActions, Opening(AddEffectsAndActions));
    }

    /// <summary>Leads into any battle or event, and gives the player dice, blessings and sentinels.</summary>
    public static Screen AddRunPanel(Action close)
    {
        var screen = NewPage("Developer tools", close);
        var choices = screen.At(Gaps.Margin, Top, 420, Height).Panel();
        var page = screen.At(500, Top, 1372, Height);

        // Battles and blessings fill the same place, and Show lets one of them be seen at a time.
        var battles = page.At(0, 0, 1372, Height).Panel();
        var battleList = battles.Object.Add<ChangeBattleDebugPanel>(list =>
        {
            list.Content = battles.Scroll().Grid(3, new(408, 214), Gaps.Lines);
            // The choice lies 80 above the page's top, with its right edge at 952 + 420 = 1372 in
            // line with the panel. It is a child of the page and not of the battles panel, so Show
            // has to switch it separately.
            list.AreaChoice = page.At(952, -80, 420, 56).Column().Choice();
        });
        var blessings = page.At(0, 0, 1372, Height).Panel();
        var blessingList = blessings.Object.Add<GainChantDebugPanel>(list => list.Content = blessings.Scroll().Grid(13, new(88)));
        // Battles are shown first, so blessings start switched off, in keeping with the entry
        // chosen below.
        blessingList.Object.SetActive(false);
        var dice = OverlayPanel.Add<GainDiceDebugPanel>("DeveloperDice", Layers.DeveloperDice);
        dice.OnBack.Add(dice.OnHideAllDicePanel);

        choices.Entry("Battles", null, () => Show(battles)).Choose();
        choices.Entry("Blessings", null, () => Show(blessings));
        choices.Entry("Dice", null, dice.Initialize);
        choices.Object.Add<EventsPanelDebug>(events => events.Dropdown = choices.Choice().Scrolling(mostRows: 10));
        var level = choices.Choice();
        // Levels start at 0, so the place of an option in the list is also its level: a highest
        // level of 3 would give four options, 0 to 3.
        level.SetOptions(Enumerable.Range(0, CompanionData.MaxLevel + 1).Select(static level => $"Sentinels of level {level}"));
        var sentinels = choices.Object.Add<GainSentinelDebug>(sentinels => sentinels.Dropdown = choices.Choice().Scrolling(mostRows: 8));
        level.OnValueChanged.Add(sentinels.SentinelLevelDropdownValueChanged);
        AddSwitches(choices);

        screen
            .Object.When(OmenChannels.Current.OnDebugOmenRewardChosen, blessingList.OnDebugOmenRewardChosen)
            .When(sentinels.OnRuntimeCompanionRewardChosen, Place);
        // There may be no map in the current scenes, and then nothing is hidden.
        screen.Fade.OnFadeInStarted.Add(static () => World.Current.Scenes.FindFirst<MapManager>()?.HideTooltips());
        // The panel is built once but opened many times, so both lists are initialized at each
        // fade in.
        screen.Fade.OnFadeInStarted.Add(battleList.Initialize);
        screen.Fade.OnFadeInStarted.Add(blessingList.Initialize);
        screen.Fade.OnFadeOutEnded.Add(battleList.CloseChangeBattleDebugPanel);
        return screen;

        void Show(Box shown)
        {
            // One comparison drives all three switches, so the area choice can't be left standing
            // over the blessings.
            battles.Object.SetActive(shown == battles);
            battleList.AreaChoice.Object.SetActive(shown == battles);
            blessings.Object.SetActive(shown == blessings);
        }
    }

    private static void AddSwitches(Box choices)
    {
        choices.Object.Add<SpawnPrecisionDiceDebugButton>(button =>
        {
            button.InvokeAction = new();
            // Takes the first die with a precision action on any face. The search runs once, while
            // the panel is built, and First throws if the list has no such die.
            button.PrecisionDebugDie = AllPlayerDicesList.Instance.Dice.First(static die =>
                Array.Exists(die.DiceFaces, static face => face.BattleAction is PrecisionAction)
            );
            choices.Entry("Precision die", null, button.SpawnPrecisionDiceDebugButtonPressed);
        });

        var weakness = AddSwitch("Weak enemies");
        // The switch takes over the present state without raising its event. Later changes go to
        // EnemyDebug first and to the channel second, so listeners that look there find the new
        // state.
        weakness.SetValueWithoutNotify(EnemyDebug.Instance.AllEnemiesOneHP);
        weakness.OnValueChanged.Add(static isOn =>
        {
            EnemyDebug.Instance.ToggleAllEnemiesOneHP(isOn);
            EnemyChannels.Current.OnToggleEnemyOneHP.Raise();
        });

        // The first change builds the fairness screen, and later ones switch it on and off. Its
        // component starts the test when activated, and when deactivated removes the die and sets
        // the time scale back to 1.
        AddSwitch("Dice fairness").OnValueChanged.Add(Things(DiceFairness.Add));

        var keys = AddSwitch("Keys or a pad");
        // The leader gets the switch before its handler is attached, so it has its Toggle by the
        // time a change arrives.
        var leader = choices.Object.Add<JoystickToggleDebug>(leader => leader.Toggle = keys);
        keys.OnValueChanged.Add(leader.ToggleIsJoystickBeingUsedBoolReference);

        Toggle AddSwitch(string name)
        {
            var line = choices.Row().Sized(height: 56);
            line.Value(name).Left().Grows();
            return line.Switch();
        }
    }

    public static Screen AddRunModifiers()
    {
        // The character's name is written into the title here, once. A screen kept for later would
        // show the old name, which is why the key is bound through OpeningAnew.
        var screen = NewPage($"Modifiers of the next run with {PlayerData.Instance.CurrentCharacter.CharacterName}", close: null);
        var panel = screen.WholePanel();
        // Initialize runs after the component has its Content, the grid it is to fill.
        panel.Object.Add<RunModifiersDebug>(modifiers => modifiers.Content = panel.Scroll().Grid(3, new(560, 56))).Initialize();
        return screen;
    }

    public static Screen AddSoundBoard()
    {
        var screen = NewPage("Sounds", close: null);
        var panel = screen.WholePanel();
        var board = panel.Object.Add<SFXMixingDebug>(board => board.Content = panel.Scroll().Grid(3, new(560, 52)));
        screen.Content.NewButton("Stop all", 782, 438).OnClick.Add(board.StopAllSFXButtonPressed);
        return screen;
    }

    public static Screen AddEffectsAndActions()
    {
        var screen = NewPage("Effects and actions", close: null);
        var left = screen.At(Gaps.Margin, Top, 700, Height).Panel();
        var right = screen.At(788, Top, 1084, Height).Panel();
        screen.Object.Add<EffectsAndActionsDescriptionDebug>(sheet =>
        {
            sheet.Effects = left.Scroll().Grid(7, new(60), Gaps.Lines);
            sheet.Actions = right.Scroll().Grid(9, new(DiceFaceInstance2D.Size), Gaps.Lines);
        });
        return screen;
    }

    /// <summary>Small writing over the scene, from the upper left of its place.</summary>
    internal static Label AddText(SceneObject screen, float x, float y, float width, float height)
    {
        var label = screen.NewLabel("", x, y, width, height, size: 18).Left().Inked();
        label.VerticalAlign = VerticalAlign.Top;
        return label;
    }

    private static Screen NewPage(string name, Action? close)
    {
        var screen = Screen.Over(name, Layers.Developer).Sky();
        screen.At(56, 48, 1200, 84).Value(name, TextSizes.Title).Bold().Gold().Inked().Left();
        screen.BackButton(close);
        return screen;
    }

    /// <summary>The sentinel joins the player, and the battle goes on.</summary>
    private static void Place(RuntimeCompanion sentinel) =>
        World
            .Current.Scenes.FindFirst<CompanionPanel>()!
            .NewCompanionChosen(sentinel, afterPositioningAction: static _ => { }, beforePositioningAction: null);

    private static Action<bool> Screens(Func<Screen> build)
    {
        // Held by the returned closure, so each call of Screens has a screen of its own. The first
        // event builds it even when it says false, and Close follows at once.
        Screen? screen = null;
        return isShown =>
        {
            screen ??= build();
            if (isShown)
                screen.Open();
            else
                screen.Close();
        };
    }

    private static Action<bool> Things(Func<SceneObject> build)
    {
        SceneObject? thing = null;
        // Builds at the first event and then only switches the object, so whatever it has gathered
        // lasts while it is hidden.
        return isShown => (thing ??= build()).SetActive(isShown);
    }

    /// <summary>For what goes by the chosen character, who may be another the next time.</summary>
    private static Action OpeningAnew(Func<Screen> build)
    {
        Screen? screen = null;
        return () =>
        {
            // While the screen is open another press changes nothing. Otherwise the old one is
            // destroyed before a new one is built, so two never exist at once; at the first press
            // there is none, and both checks pass over null.
            if (screen is { IsOpen: true })
                return;
            screen?.Object.Destroy();
            screen = build();
            screen.Open();
        };
    }

    private static Action Opening(Func<Screen> build)
    {
        // Kept after the first press, so later presses open the same screen again with what it
        // held.
        Screen? screen = null;
        return () => (screen ??= build()).Open();
    }
}
