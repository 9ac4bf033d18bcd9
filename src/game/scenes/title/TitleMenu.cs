/*
 * Builds the title's menu as planets on the flattened ring and joins each to what it opens. Add
 * makes the logo with its start button, then the menu screen, whose entries share one cursor; a
 * click on the start button opens the menu. Settings and the character choice are built at once,
 * the daily run and the pages about past runs when first opened. Stand turns an angle into a place
 * on the ring, AddEntry builds a planet with its name plate there, and Dress colours it as the
 * primary entry or a plain one.
 */
using Tallbrook;

namespace Ondrel.Scenes;

/// <summary>Planets on the ring round the goddess. What the player opens takes their place for a while.</summary>
public static class TitleMenu
{
    /// <summary>The ring is a circle seen from the side. All that stands on it is stretched upright again.</summary>
    private const float Radius = 660,
        Flatness = 226 / Radius;

    /// <summary>From the middle of a planet down to the middle of its name.</summary>
    private const float NameDrop = 100;

    private static readonly DrawLayer OnRing = Layers.Menu with { Space = Space.Stage };

    /// <summary>The colour that a planet takes on while it can't be chosen.</summary>
    private static readonly Color Unlit = Color.Hex("#8C96B8");

    public static void Add()
    {
        var start = AddStart();
        var menu = Screen.Over("Entries", OnRing);
        menu.Object.Get<Canvas>()!.Parallax = MainMenu.RingParallax;
        menu.Around(960, 1036, 1400, 48).Text("TitleTagline", TextSizes.Button).Bold().Color = Colors.Ink;
        var (settings, settingsPanel) = SettingsScreen.Add();
        settings.Sky();
        PatchNotesScreen.OpenFrom(settings);
        settings.Object.Add<OptionsCanvas>(options =>
        {
            options.SettingsPanel = settingsPanel;
            options.FadeCanvasGroup = settings.Fade;
        });
        var characters = CharacterChoice.Add();
        var quit = Questions.AddQuit(replaces: menu);

        var cursor = AddCursor(menu);
        var game = GameController.Instance;
        var newGame = AddEntry(cursor, "NewGame", "star", 90, () => menu.GoTo(characters), isPrimary: true);
        var goOn = AddEntry(cursor, "ContinueGame", "hourglass", 42, game.ContinueGame);
        goOn.Object.SetActive(false);
        var daily = AddDailyRun(cursor, menu);
        AddPage(cursor, menu, "Compendium", "book", -52, CompendiumScreen.Add);
        AddPage(cursor, menu, "Statistics", "stats", -128, StatisticsScreen.Add);
        AddEntry(cursor, "Settings", "gear", 194, () => menu.GoTo(settings));
        // The button doubles as the menu's Back, so going back from here leads to the quit panel.
        menu.Back = AddEntry(cursor, "Quit", "door", -14, quit.OnEnterQuitPanel).Object.Get<Button>();
        start.Cursor = cursor;

        var titleButton = start.Object.Get<Button>()!;
        menu.Object.When(titleButton.OnClick, menu.Open)
            .When(game.OnTurnContinueGameButtonOn, () =>
            {
                goOn.Object.SetActive(true);
                // A run that waits is the thing to do next.
                menu.FirstFocus = goOn.Object.Get<Button>();
                // NewGame gives up the gold but keeps its wider plate, since Dress changes only
                // the picture and the text colours.
                Dress(goOn, isPrimary: true);
                Dress(newGame, isPrimary: false);
            });
        menu.Object.Add<MainMenuInitializer>();
        var mods = ModsScreen.Add(menu);
        // Comes last because it needs the start button, the cursor, two of the entries and the
        // mods button, all made by now.
        menu.Object.Add<MainMenuPlatformSpecific>(pad =>
        {
            pad.TitleButton = titleButton;
            pad.CursorScript = cursor;
            pad.CharacterSelection = characters;
            pad.NewGameMenuItem = newGame;
            pad.DailyRunMenuItem = daily;
            pad.ModSettingsButton = mods.Object;
        });
    }

    /// <summary>The logo, and a button as large as the picture.</summary>
    private static StartButton AddStart()
    {
        var screen = Widgets.NewScreen("Logo", Layers.Menu);
        var logo = screen.NewRect("Letters", 0, -412);
        logo.LocalScale = new(1.15f);
        logo.Object.NewPicture("title/logo").Pivoted();
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // With side as -1 or 1 the flourish lands at x -524 or 524, and the negative scale
            // mirrors the left one.
            var flourish = logo.Object.NewPicture("title/flourish", side * 524, 52).Pivoted();
            flourish.Transform.LocalScale = new(side, 1, 1);
        }

        var line = screen.NewLabel("", 0, -482, 1400, 60, TextSizes.Head).Bold();
        line.Color = Colors.Ink;
        var pressStart = line.Object.Add<PressStartText>(text => text.PressStarText = line);
        line.Object.Add<LocalizedLabel>(text =>
        {
            text.Key = PressStartText.PressStartID;
            text.OnShown.Add(_ => pressStart.SetLocalizedText());
        });
        var version = screen.NewLabel("", 840, 512, 200, 32, TextSizes.Small).Soft().Right();
        version.Object.Add<UpdateVersionText>(text => text.VersionText = version);

        var area = screen.NewRect("TitleButton", 0, 0, 1920, 1080).Object;
        var start = area.Add<StartButton>(start =>
        {
            start.TitleLogoImage = logo;
            start.TweenToPosition = new(0, 364, 0);
            start.TweenToScale = Vector3.One;
            start.PressStartText = line;
        });
        var button = new Box(area).AsButton(start.ShowLabels);
        button.IsFocusable = false;
        button.HoverSound = null;
        return start;
    }

    /// <summary>
    /// The ring is squeezed by Flatness, about .34, so that a circular orbit round Center shows as
    /// the ellipse in the scenery. The cursor starts at 90 degrees, the lowest point, where NewGame
    /// stands.
    /// </summary>
    private static TitleMenuCursor AddCursor(Screen menu)
    {
        var ring = menu.Content.NewRect("Ring", 0, MainMenu.RingY * 100);
        ring.LocalScale = new(1, Flatness, 1);
        var center = ring.Object.NewRect("Center", 0, 0);
        var thing = Stand(ring.Object, "Cursor", degrees: 90).Object;
        thing.Add<RingOrbitUI>(orbit =>
        {
            orbit.Center = center;
            orbit.Radius = Radius;
        });
        var image = thing.NewPicture("title/cursor");
        return thing.Add<TitleMenuCursor>(cursor =>
        {
            cursor.Image = image;
            cursor.DefaultSprite = image.Sprite!;
            cursor.HighlightSprite = Gallery.Shared.Find("title/cursor-lit");
            cursor.RotateTween = image.Object.Add<Turning>(static turn => turn.DegreesPerSecond = -40);
            cursor.RotateTween.Enabled = false;
        });
    }

    private static TitleMenuItem AddDailyRun(TitleMenuCursor cursor, Screen menu)
    {
        // Show captures this variable, so the daily screen is built at the first opening and kept
        // for later ones.
        Screen? page = null;
        var entry = AddEntry(cursor, "DailyRun", "sun", 138, Show);
        entry.ShowQuestionMarkBeforeDefeatingOndrel = true;
        entry.Object.Add<DisableButtonBeforeOndrelIsDefeated>();
        // The focus can rest on it while its button is off.
        entry.Object.NewControl<FocusSpot>();
        return entry;

        void Show()
        {
            page ??= Covering(DailyScreen.Add().Screen);
            menu.GoTo(page);
            // Raised at every opening, not only when the screen is built, and after GoTo, so the
            // screen already exists.
            RunSetupChannels.Current.OnShowDailyRunCanvas.Raise();
        }
    }

    /// <summary>A page about past runs. Newcomers have none, and it is built only when it is first opened.</summary>
    private static void AddPage(TitleMenuCursor cursor, Screen menu, string key, string planet, float degrees, Func<Screen> build)
    {
        // The lambda keeps this variable: build runs at the first click and later clicks go to the
        // same screen. That also keeps Covering from adding its fade handlers twice.
        Screen? page = null;
        var entry = AddEntry(cursor, key, planet, degrees, () => menu.GoTo(page ??= Covering(build())));
        entry.DontShowLabelOnFirstTimePlayer = true;
        entry.Object.Add<DisableButtonIfFirstTimePlayer>();
    }

    /// <summary>The title's pictures aren't drawn while the page's sky hides them.</summary>
    private static Screen Covering(Screen page)
    {
        // First throws if no top object has the name. The scenery goes off only when the page has
        // fully faded in and comes back as the fade-out starts, so it is there whenever the page
        // can be seen through.
        var scenery = page.World.Scenes.Active.Objects.First(static top => top.Name == MainMenu.SceneryName);
        page.Fade.OnFadeInEnd.Add(() => scenery.SetActive(false));
        page.Fade.OnFadeOutStarted.Add(() => scenery.SetActive(true));
        return page;
    }

    /// <summary>
    /// A new entry shows nothing yet: its label has alpha 0, and its planet and plate are switched
    /// off at the end. Hovering is passed on to the shared cursor, which also gets the item in its
    /// list.
    /// </summary>
    private static TitleMenuItem AddEntry(
        TitleMenuCursor cursor,
        string key,
        string planet,
        float degrees,
        Action? act,
        bool isPrimary = false
    )
    {
        var place = Stand(cursor.Object.Parent!, key, degrees);
        var thing = place.Object;
        var width = isPrimary ? 280 : 230;
        place.SizeDelta = new(width, 2 * NameDrop);
        // The pivot is the planet's middle, not the rectangle's: .66 of the height of 200 is 132
        // from the bottom, 32 above the centre. That is the 32 in the name's position below: 32 -
        // 100 = -68 from the centre is 100 under the planet.
        place.Pivot = new(.5f, .66f);
        var button = thing.NewControl<Button>();
        if (act is not null)
            button.OnClick.Add(act);

        var picture = thing.NewPicture($"title/planet-{planet}").Pinned(place.Pivot).Pivoted();
        picture.IsPointerTarget = true;
        picture.Object.Add<StateLook>(static look => look.Disabled = new(Unlit));
        // Planets farther back are smaller: 90 degrees gives 1 at the front, 42 and 138 both give
        // about .93, and -52 and -128 about .64.
        picture.Transform.LocalScale = new(.8f + .2f * MathF.Sin(float.DegreesToRadians(degrees)));
        var name = thing.NewRect("Name", 0, 32 - NameDrop, width, isPrimary ? 64 : 56).Object;
        name.NewPlate("interface/button", Widgets.Overhang)
            .Object.Add<StateLook>(static look => look.Disabled = new(Color.White, Gallery.Shared.Find("interface/button-disabled")));
        var label = name.NewLabel(key, 0, 0, width - 40, 56, TextSizes.Button).Bold().Shrinking();
        var item = thing.Add<TitleMenuItem>(item =>
        {
            item.LabelText = label;
            item.Planet = picture;
            item.RaycastsImage = [picture.Object, name];
            item.IgnoreHighlight = true;
        });
        label.SetAlpha(0);
        Dress(item, isPrimary);
        name.Localize().GetBelow<LocalizedLabel>(withInactive: true)!.OnShown.Add(item.CheckShowQuestionMarkBeforeDefeatingOndrel);
        foreach (var area in item.RaycastsImage)
            area.SetActive(false);
        item.OnHoverEvent.Add(() => cursor.OnItemHover(item));
        item.OnHoverExitEvent.Add(() => cursor.SetHighlight(isHighlight: false));
        cursor.MenuItems.Add(item);
        return item;
    }

    /// <summary>Gold is for the one entry that most players will want.</summary>
    private static void Dress(TitleMenuItem item, bool isPrimary)
    {
        // Inactive objects are searched too, because AddEntry leaves the plate switched off and
        // Dress runs again on finished entries when a run can be continued.
        var plate = item.LabelText.Object.Parent!.GetBelow<Image>(withInactive: true)!;
        plate.Sprite = Gallery.Shared.Find(isPrimary ? "interface/button-gold" : "interface/button");
        item.DefaultColor = isPrimary ? Colors.Ink : Colors.Ivory;
        item.HighlightColor = isPrimary ? Color.Hex("#7A2412") : Colors.Boon;
    }

    /// <param name="degrees">Clockwise from the right end of the ring.</param>
    private static RectTransform Stand(SceneObject ring, string name, float degrees)
    {
        // Angles run clockwise while y points up, hence the minus. At 90 degrees the place is (0,
        // -660), which the ring's squeeze by 226 / 660 draws 226 below its middle.
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        var place = ring.NewRect(name, Radius * cos, -Radius * sin);
        // Undoes the parent's squeeze: 1 / Flatness is about 2.92. The ring passed in must
        // therefore be scaled by Flatness, or what stands on it comes out too tall.
        place.LocalScale = new(1, 1 / Flatness, 1);
        return place;
    }
}
