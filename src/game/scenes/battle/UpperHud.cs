/*
 * Builds the bar that stays over a run's screens. Add lays the parts on one strip, which has a
 * single fade, and passes results from step to step: AddPrompts yields two key prompts, the left
 * for the ribbon and the right for the timer, and AddRibbon yields the CharacterInfoPanel that
 * AddCharacter completes. Parts that change during a run are tied to the channels of states, map,
 * rewards, hearts or settings, which call them from then on. Several parts also leave their
 * transform in BattleReferences for other code to find.
 */
namespace Ondrel.Scenes;

/// <summary>The bar over every screen of a run: who plays and how hard, what the player holds, and the buttons that lay it open.</summary>
public static class UpperHud
{
    /// <summary>
    /// Centred at 509 and 46 high, the buttons span 486 to 532, within the bar's 466 to 540.
    /// </summary>
    private const float ButtonY = 509,
        ButtonHeight = 46,
        NumberSize = 35;

    /// <summary>
    /// This many icons are built up front; the dots beneath them open ModifiersScreen for the full
    /// list.
    /// </summary>
    private const int ModifiersOnRibbon = 4;

    /// <summary>
    /// The battle's parts, the hearts and the options must be built already, since their components
    /// are looked up and listened to here. The object of the states must also carry the
    /// InputManager and the BattleHandler.
    /// </summary>
    public static void Add(BattleScene.Parts battle, PlayerHearts hearts, OptionsCanvasBattle options)
    {
        var screen = Widgets.NewScreen("UpperHUDCanvas", Layers.Hud);
        var managers = battle.States.Object;
        battle.Menus.GameplayCanvasGroup.Insert(0, screen.Add<CanvasGroup>());
        var strip = screen.NewRect("Strip", 0, 0, 1920, 1080).Object;
        strip.Add<Canvas>();
        var (left, right) = AddPrompts(strip, managers.Get<InputManager>()!);
        AddShadow(strip, battle.States);
        var info = AddRibbon(strip, left);
        ModifiersScreen.OpenOn(info.MoreModifierLevelIconAndLevelPanelUpperHUD);
        strip.NewRect("Bar", 0, 503, 1920, 74).Object.NewPlate("interface/top-bar");
        BlessingBar.Add(strip, managers.Get<BattleHandler>()!, battle.Initializer);
        AddCharacter(strip, info);
        AddTimer(strip, right, options.SettingsPanel.CanvasGameplay);
        AddHearts(strip, battle.States, hearts);
        AddDice(strip);
        AddButton(strip, "Sentinels", 1534, 68, "map/sentinel").Object.Add<CompanionPreviewButton>();
        AddMapButton(strip, battle.States);
        AddStarShards(strip);
        var menu = AddButton(strip, "Menu", 1836, 68, "icons/menu");
        menu.OnClick.Add(options.OnOptionsButtonPressed);
        menu.Object.Add<MouseOverButtons>();
        BattleReferences.Instance.SettingsButton.Set(menu.Transform);

        // AddChapter runs during the canvas's own set-up, so the chapter's group is in place
        // before the channels below can call the canvas. The fade belongs to the strip and starts
        // at full alpha.
        var canvas = screen.Add<UpperHUDCanvas>(canvas =>
        {
            canvas.CurrentAreaCanvasGroup = AddChapter(strip, battle.Scenery);
            canvas.FadeCanvasGroup = strip.Add<FadeCanvasGroup>(static fade => fade.StartFadeCanvasEnabledAndWithFullAlpha = true);
        });
        screen
            .When(battle.States.MapState.OnGoToMap, canvas.OnGoToMap)
            .When(battle.States.EndOfBattleState.OnStateChangeVoid, canvas.OnStartEndOfBattleState)
            // The player's virtues are in its place.
            .When(battle.States.InitializeBattleState.OnStateChangeVoid, canvas.HideChapter)
            .When(MapHandler.Instance.OnToggleMap, canvas.OnToggleMap)
            .When(RewardChannels.Current.OnToggleUpperHUDFade, canvas.OnToggleUpperHUDFade);
    }

    private static (RectTransform Left, RectTransform Right) AddPrompts(SceneObject strip, InputManager input)
    {
        var both = strip.NewRect("Prompts", 0, 0).Object;
        both.Add<Canvas>();
        var prompts = both.Add<UpperHUDJoystickKeyboardGlyph>(prompts => prompts.FadeCanvasGroup = both.Add<FadeCanvasGroup>());
        both.When(input.OnToggleUpperHUDJoystickGlyph, prompts.OnToggleUpperHUDJoystickGlyph);
        var left = AddPrompt(-952, side: 0, InputConsts.Action.LeftShoulder, "Blessings");
        prompts.ToBlessings = left.Object;
        return (left, AddPrompt(952, side: 1, InputConsts.Action.RightShoulder, "YourRun"));

        // Each grows from its edge of the picture: some keys have long names.
        RectTransform AddPrompt(float x, float side, InputConsts.Action action, string key)
        {
            var place = both.NewRect("Prompt", x, RunTimer.PromptY, 320, 48);
            // The same side sets pivot and alignment: 0 fixes the left edge at -952 and the place
            // reaches to -632, 1 fixes the right edge at 952 and it reaches back to 632.
            place.Pivot = new(side, .5f);
            var row = new Box(place.Object).At(0, 0, 320, 48).Row(Gaps.Lines).Aligned(side, .5f);
            // The text goes in before the glyph on the right and after it on the left, which keeps
            // the key at the outer edge on both sides.
            if (side > 0)
                row.Text(key, TextSizes.Small).Bold().Inked();
            row.Glyph(action);
            if (side == 0)
                row.Text(key, TextSizes.Small).Bold().Inked();
            return place;
        }
    }

    private static void AddShadow(SceneObject strip, GameStateManager states)
    {
        // The band spans 388 to 472 and so overlaps the bar, whose lower edge is at 466, leaving
        // no gap between them.
        var band = strip.NewRect("Shadow", 0, 430, 1920, 84).Object;
        var shadow = band.Add<ShadowUpperHUD>(shadow =>
        {
            shadow.ShadowImage = band.NewPlate("offers/shadow");
            shadow.ShadowImage.IsPointerTarget = false;
            shadow.FadeCanvasGroup = band.Add<FadeCanvasGroup>(static fade => fade.StartFadeCanvasEnabledAndWithFullAlpha = true);
        });
        var rewards = RewardChannels.Current;
        // The three kinds of reward panel share one handler for opening and one for closing. The
        // camera's move to the centre, which comes with a defeat, is treated as an opened panel.
        band.When(MapHandler.Instance.OnToggleMap, shadow.OnToggleMap)
            .When(states.MapState.OnGoToMap, shadow.OnGoToMap)
            .When(rewards.OnInitializedDiceRewardPanel, shadow.OnInitializedRewardPanel)
            .When(rewards.OnInitializedCompanionRewardPanel, shadow.OnInitializedRewardPanel)
            .When(rewards.OnInitializedOmenRewardPanel, shadow.OnInitializedRewardPanel)
            .When(states.OnMoveCameraToCenter, shadow.OnInitializedRewardPanel)
            .When(rewards.OnEndedDiceRewardPanel, shadow.OnEndedRewardPanel)
            .When(rewards.OnEndedCompanionRewardPanel, shadow.OnEndedRewardPanel)
            .When(rewards.OnEndedOmenRewardPanel, shadow.OnEndedRewardPanel);
    }

    /// <summary>The ribbon hangs from behind the portrait.</summary>
    private static CharacterInfoPanel AddRibbon(SceneObject strip, RectTransform prompt)
    {
        var line = strip.NewRect("Ribbon", -914, 450, 50, 0);
        // With the pivot at the top and a height that starts at 0, a later change of height
        // lengthens the ribbon downwards from 450.
        line.Pivot = new(.5f, 1);
        var ribbon = line.Object;
        ribbon.SetActive(false);
        // The plate is a child beside the signs, so the vertical layout would stack it among them
        // if it were not ignored.
        ribbon.NewPlate("bar/ribbon", new(-5, -28, -5, -34)).Object.Add<LayoutElement>(static element => element.IsIgnored = true);
        ribbon.Add<VerticalLayout>(static layout => layout.ChildAlignment = new(.5f, 1));
        // The layout stacks the signs in the order they are made here: anomaly badge, Ondrel
        // badge, modifiers, dots. Reordering these assignments reorders the ribbon.
        var info = strip.Add<CharacterInfoPanel>(info =>
        {
            info.DifficultyLevelsLine = line;
            info.LeftUpperHUDJoystickKeyboardGlyph = prompt;
            info.AnomalyLevelPanel = AddLevel("AnomalyLevelBadge");
            info.OndrelLevelPanel = AddLevel("OndrelLevelBadge");
            // The spread runs the query at once, so these signs exist before the dots are made and
            // come above them.
            info.ModifierLevelIconAndLevelPanelUpperHUDList = [.. Enumerable.Range(0, ModifiersOnRibbon).Select(_ => AddModifier())];
            var dots = AddSign("More", CharacterInfoPanel.LINE_SIZE_BY_MODIFIER);
            dots.Sprite = Gallery.Shared.Find("bar/more");
            var more = dots.Object.Add<MoreModifierLevelIconAndLevelPanelUpperHUD>();
            dots.Object.NewControl<Button>().OnClick.Add(more.OnClick);
            dots.Object.Explained("MoreModifiers");
            info.MoreModifierLevelIconAndLevelPanelUpperHUD = more;
        });
        // Has to follow the info panel, because it gathers the zoomables of the icons, badges and
        // dots made there and expects each to be present.
        ribbon.Add<RunModifiersHolders>(holders =>
        {
            holders.ModifiersZoomablesInstances =
            [
                .. info.ModifierLevelIconAndLevelPanelUpperHUDList.Select(static icon => icon.ZoomableInstance),
            ];
            holders.MoreModifiersZoomablesInstances = info.MoreModifierLevelIconAndLevelPanelUpperHUD.Object.Get<ZoomableInstance>()!;
            holders.LevelZoomablesInstances =
            [
                info.OndrelLevelPanel.Image.Object.Get<ZoomableInstance>()!,
                info.AnomalyLevelPanel.Image.Object.Get<ZoomableInstance>()!,
            ];
        });
        return info;

        // Signs start inactive, and those for levels and modifiers get no sprite here, so whoever
        // fills one must also show it. The box is square, but the aspect is kept, so other shapes
        // are not stretched.
        Image AddSign(string name, float size)
        {
            var sign = ribbon.NewRect(name, 0, 0, size, size).Object;
            sign.SetActive(false);
            return sign.Add<Image>(static image => image.PreservesAspect = true);
        }

        // One key serves as the object's name and its tooltip. The number starts empty and is
        // returned beside the image for the info panel to fill.
        CharacterInfoPanel.LevelBadge AddLevel(string tooltip)
        {
            var sign = AddSign(tooltip, CharacterInfoPanel.OneDifficultyLevelSize);
            sign.Object.Explained(tooltip);
            return new(sign, sign.Object.NewLabel("", 0, 0, 44, 36, 31).Bold().Inked());
        }

        // Unlike a badge, a modifier gets no fixed tooltip: it has a zoomable of its own kind,
        // which is told that the ribbon surrounds it.
        ModifierLevelIconAndLevelPanelUpperHUD AddModifier()
        {
            var sign = AddSign("Modifier", CharacterInfoPanel.LINE_SIZE_BY_MODIFIER);
            sign.Transform.LocalScale = new(1.05f);
            sign.Object.Add<RunModifierZoomableInstance>(zoom => zoom.Surroundings = ribbon);
            return sign.Object.Add<ModifierLevelIconAndLevelPanelUpperHUD>(icon => icon.IconImage = sign);
        }
    }

    /// <summary>
    /// The info panel has no labels for name and title until this has run. Both are 288 wide around
    /// -716 and end at -572, just short of the blessings at -560. The title shrinks to fit, the
    /// name does not.
    /// </summary>
    private static void AddCharacter(SceneObject strip, CharacterInfoPanel info)
    {
        CharacterIconPanel.Add(strip, -914, 497, size: 78);
        info.CharacterNameText = strip.NewLabel("", -716, 521, 288, 34, TextSizes.Button).Bold().Left();
        info.CharacterTitleText = strip.NewLabel("", -716, 492, 288, 28, TextSizes.Small).Soft().Left().Shrinking();
    }

    /// <summary>The area's name stays for as long as the map; the chapter only announces a new area.</summary>
    private static CanvasGroup AddChapter(SceneObject strip, EnviromentInitializer scenery)
    {
        var block = strip.NewRect("Chapter", -725, 300, 270, 120).Object;
        var name = block.NewLabel("", 0, -30, 270, 68, TextSizes.Head).Bold().Gold().Inked().Left().Shrinking();
        name.VerticalAlign = VerticalAlign.Top;
        var chapter = block.NewLabel("", 0, 28, 270, 40, TextSizes.Button).Bold().Inked().Left().Shrinking();
        // The chapter's fade lies inside the block, so the chapter can vanish while the area's
        // name stays.
        var area = block.Add<CurrentArea>(area =>
        {
            area.CurrentChapterText = chapter;
            area.CurrentChapterFadeCanvasGroup = chapter.Object.Add<FadeCanvasGroup>();
        });
        // One channel has two listeners: the first writes the new name, the second drops the text
        // and tells CurrentArea only that it changed.
        block
            .When(scenery.OnAreaTextChange, text => name.Text = text)
            .When(scenery.OnAreaTextChange, _ => area.OnAreaTextChange())
            .When(MapChannels.Current.OnStartChapterAnimation, area.OnStartChapterAnimation)
            .When(MapChannels.Current.OnMapScrollTopBottomAnimationEnded, area.OnMapScrollTopBottomAnimationEnded);
        // Starts invisible. UpperHUDCanvas receives this group, and until its alpha rises neither
        // name nor chapter can be seen, whatever the chapter's own fade does.
        return block.Add<CanvasGroup>(static group => group.Alpha = 0);
    }

    private static void AddTimer(SceneObject strip, RectTransform prompt, CanvasGameplay settings)
    {
        // Spans 140 to 320, between the blessings, which end at 100, and the hearts button, which
        // begins at 330.
        var time = strip.NewRect("Time", 230, ButtonY, 180, ButtonHeight).Object;
        time.NewPicture("icons/clock", -66, -1).Transform.LocalScale = new(.6f);
        // The timer sits on the strip, but the fade it is given covers just the clock and the
        // number, so hiding the time leaves the rest of the bar alone.
        var timer = strip.Add<RunTimer>(timer =>
        {
            timer.RunTimerTMP = time.NewLabel("", 16, -1, 150, ButtonHeight, TextSizes.Button).Soft().Left();
            timer.FadeCanvasGroup = time.Add<FadeCanvasGroup>();
            timer.RightUpperHUDJoystickKeyboardGlyph = prompt;
        });
        strip.When(settings.OnShowRunTimer, timer.OnShowRunTimer).When(settings.OnHideRunTimer, timer.OnHideRunTimer);
    }

    private static void AddHearts(SceneObject strip, GameStateManager states, PlayerHearts hearts)
    {
        var (button, counter) = AddCounter(strip, "Hearts", 1290, 104, "icons/heal", "HeartsPreviewButton");
        var icon = button.Object.Add<HeartPreviewIcon>(icon =>
        {
            icon.HeartButton = button;
            icon.HeartCounterText = counter;
        });
        BattleReferences.Instance.HeartPreviewButton.Set(button.Transform);
        // The click only raises a channel, and the panel from DicePanels opens on it. The count
        // comes from the HeartRow, which shares its object with PlayerHearts. Four state changes
        // bring the icon back after the battle handler has hidden it.
        button
            .Object.When(button.OnClick, DiceChannels.Current.OnShowHeartsPreview.Raise)
            .When(hearts.Object.Get<HeartRow>()!.OnUpdateCurrentHearts, icon.OnUpdateCurrentHearts)
            .When(states.EndOfBattleState.OnStateChangeVoid, icon.OnShowHeartIcon)
            .When(states.MapState.OnGoToMap, icon.OnShowHeartIcon)
            .When(states.PlayerRewardState.OnStateChangeVoid, icon.OnShowHeartIcon)
            .When(states.DeathState.OnStateChangeVoid, icon.OnShowHeartIcon)
            .When(states.Object.Get<BattleHandler>()!.OnHideHeartIcon, icon.OnHideHeartIcon);
    }

    private static void AddDice(SceneObject strip)
    {
        var (button, counter) = AddCounter(strip, "Dice", 1408, 112, "dice/body-balanced", "DicePoolButton");
        button.Object.Add<AllDiceButton>();
        BattleHud.Count(button.Object, PlayerDiceHolder.Instance.DicePool, counter);
        BattleReferences.Instance.DicePoolButton.Set(button.Transform);
    }

    private static void AddMapButton(SceneObject strip, GameStateManager states)
    {
        var button = AddButton(strip, "Map", 1616, 68, "icons/map");
        var map = button.Object.Add<MapButton>(map =>
        {
            map.ButtonMap = button;
            map.MouseOverButtons = button.Object.Add<MouseOverButtons>();
            // AddButton adds the picture last, so the last child is the icon whose sprite changes.
            // A child appended before this line would be taken for it.
            map.ImageMapButton = button.Object.Children[^1].Get<Image>()!;
            map.SprMapIconOpen = Gallery.Shared.Find("icons/map");
            map.SprMapIconClose = Gallery.Shared.Find("bar/close");
        });
        BattleReferences.Instance.MapButton.Set(button.Transform);
        // Toggling the map and going to it both count as the start of a transition, and the
        // toggle's argument is not needed. Two separate channels then report whether the map ended
        // up shown or hidden.
        button
            .Object.When(button.OnClick, map.OnClickMapButton)
            .When(MapHandler.Instance.OnToggleMap, _ => map.OnMapTransitionStarted())
            .When(states.MapState.OnGoToMap, map.OnMapTransitionStarted)
            .When(MapChannels.Current.OnMapManagerEndedTransitionShowMap, map.OnMapManagerEndedTransitionShowMap)
            .When(MapChannels.Current.OnMapManagerEndedTransitionHideMap, map.OnMapManagerEndedTransitionHideMap);
    }

    private static void AddStarShards(SceneObject strip)
    {
        // Placed by its centre, unlike the buttons: 804 lies 1764 from the left, so the purse
        // spans 1700 to 1828, between the map button's end at 1684 and the menu's start at 1836.
        var purse = strip.NewRect("StarShards", 804, ButtonY, 128, ButtonHeight).Object;
        purse.Explained("StarShardsCounter");
        BattleReferences.Instance.StarShardsCounter.Set(purse.Transform);
        var icon = purse.NewPicture("icons/shard", -42, -1);
        icon.Transform.LocalScale = new(.82f);
        PlayerData.Instance.StarShardsTransformReference.Set(icon.Transform);
        var amount = purse.NewLabel("", 24, -1, 88, ButtonHeight, NumberSize).Bold().Left().Shrinking();
        var counter = amount.Object.Add<StarShardsCounter>(counter => counter.AmountText = amount);
        purse.When(PlayerData.Instance.OnModifyGold, counter.OnModifyGold);
    }

    private static (Button Button, Label Counter) AddCounter(
        SceneObject strip,
        string name,
        float left,
        float width,
        string icon,
        string tooltip
    )
    {
        // Keeps the icon's centre 32 from the button's left edge whatever the width: 104 gives
        // -20, 112 gives -24.
        var button = AddButton(strip, name, left, width, icon, iconX: 32 - width / 2);
        button.Object.Explained(tooltip);
        return (button, button.Object.NewLabel("", 18, 0, 56, ButtonHeight, NumberSize).Bold());
    }

    private static Button AddButton(SceneObject strip, string name, float left, float width, string icon, float iconX = 0)
    {
        // Left counts from the picture's left edge, while the button is placed by its centre from
        // the middle: the menu's 1836 with a width of 68 becomes 910.
        var button = strip.NewButton("", left + width / 2 - 960, ButtonY, width, ButtonHeight);
        button.Object.Name = name + "Button";
        var picture = button.Object.NewPicture(icon, iconX);
        picture.PreservesAspect = true;
        picture.Rect.SizeDelta = new(36);
        return button;
    }
}
