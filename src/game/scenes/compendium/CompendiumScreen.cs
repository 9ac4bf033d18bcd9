/*
 * Builds the compendium as one screen with three tabs, each a canvas on its own box as large as
 * the screen. Add first creates the three canvases, then connects them to the mod channels, the
 * tabs, the pad component and the screen's fade. Parts that the screen makes in its common frame,
 * such as the list panel, the card place and the count, are moved by Into under the page that uses
 * them, so they belong to that tab and not to the whole screen.
 */
namespace Ondrel.Scenes;

/// <summary>All dice, blessings and sentinels of the game, as far as the player has met them.</summary>
public static class CompendiumScreen
{
    /// <summary>The middle of the leaf beside a list.</summary>
    private const float LeafX = 1330,
        LeafY = 576;

    public static Screen Add()
    {
        var screen = Screen.Page("Compendium", Layers.Menu, "Compendium");
        var tabs = screen.Tabs("Dice", "Blessings", "Sentinels");
        var compendium = screen.Object.Add<CompendiumCanvas>(compendium =>
        {
            compendium.DiceCanvas = AddDice(screen);
            compendium.BlessingsCanvas = AddBlessings(screen);
            compendium.SentinelsCanvas = AddSentinels(screen);
        });
        var mods = ModChannels.Current;
        // The handlers are taken from the three canvases, so this has to follow the block above
        // that fills them. A loaded dice mod is told to both the dice and the sentinels canvas, a
        // sentinel mod to the sentinels canvas alone.
        screen
            .Object.When(mods.OnDiceModificationModLoaded, compendium.DiceCanvas.OnDiceModificationModLoaded)
            .When(mods.OnDiceModificationModLoaded, compendium.SentinelsCanvas.OnDiceModificationModLoaded)
            .When(mods.OnSentinelModificationModLoaded, compendium.SentinelsCanvas.OnSentinelModificationModLoaded);
        // The blessings and sentinels canvases are told that another tab was pressed, while dice
        // isn't, which leaves dice as the tab to begin with.
        compendium.BlessingsCanvas.OtherTabPressed();
        compendium.SentinelsCanvas.OtherTabPressed();
        screen.BackButton();

        tabs.OnOpened.Add(compendium.OpenTab);
        screen.Object.Add<CompendiumMenuPlatformSpecific>(pad =>
        {
            pad.Tabs = tabs;
            pad.Compendium = compendium;
        });
        screen.Fade.OnFadeInStarted.Add(compendium.OnCompendiumButtonPressed);
        screen.Fade.OnFadeOutStarted.Add(compendium.OnCompendiumBackButtonPressed);
        return screen;
    }

    private static DiceCanvas AddDice(Screen screen)
    {
        var page = screen.At(0, 0, 1920, 1080);
        var list = Into(page, screen.ListPanel());
        var filters = list.Row();
        DiceLeaf.AddReadingPlace(page, LeafX, LeafY);
        return page.Object.Add<DiceCanvas>(dice =>
        {
            dice.Title = AddCount(screen, page);
            dice.ListDiceDropdown = filters.Choice().Grows();
            dice.ListDiceDropdown.OnValueChanged.Add(dice.LoadCharacterDiceFilter);
            dice.TierDropdown = filters.Choice().Sized(width: 256);
            dice.TierDropdown.OnValueChanged.Add(dice.LoadTierFilter);
            dice.SubTitle = AddSubTitle(list.Row().Sized(height: 36));
            dice.Content = list.Scroll().Object;
            dice.EmptyNote = list.At(Gaps.Padding, 340, 620, 80).Text("NoDiceInList").Soft().Object;
            dice.PreviewCanvas = Into(page, screen.CardPlace()).Object.Add<CompendiumDicePreview>();
        });
    }

    private static Label AddSubTitle(Box row)
    {
        // The rule is added before and after the words. Both areas grow, so they share the free
        // width equally and the words stay in the middle between two lines, however long they are.
        AddRule();
        var words = row.Value().Bold().Gold();
        AddRule();
        return words;

        void AddRule() => row.Area().Sized(height: 2).Grows().Object.NewPlate("interface/line");
    }

    private static BlessingsCanvas AddBlessings(Screen screen)
    {
        var page = screen.At(0, 0, 1920, 1080);
        return page.Object.Add<BlessingsCanvas>(blessings =>
        {
            blessings.Title = AddCount(screen, page);
            blessings.Content = page.At(Gaps.Margin, Frame.PageTop, 1296, Frame.PageHeight).Panel().Scroll(Gaps.Buttons).Object;
            page.ReadsAt(1384, Frame.PageTop, 480, Frame.PageHeight);
        });
    }

    private static SentinelsCanvas AddSentinels(Screen screen)
    {
        var page = screen.At(0, 0, 1920, 1080);
        // The button is made on the screen first and then moved into a box of its own. That box
        // carries the fade group set below, so the button can fade without the rest of the page.
        var turn = SwitchBetweenDiceCompanionButton.Add(screen, x: LeafX + DiceLeaf.Middle, y: 1026);
        var turnPlace = page.At(0, 0, 1920, 1080);
        Into(turnPlace, new(turn.Object));
        var leaf = Into(page, screen.CardPlace()).Object;
        DiceLeaf.AddParchment(leaf);
        DiceLeaf.AddReadingPlace(page, LeafX, LeafY);
        return page.Object.Add<SentinelsCanvas>(sentinels =>
        {
            sentinels.Title = AddCount(screen, page);
            sentinels.Content = Into(page, screen.ListPanel()).Scroll().Object;
            // The preview and the prompt row below get the same button, so both work on one object
            // and its state.
            sentinels.PreviewCanvas = leaf.Add<CompendiumSentinelsPreviewCanvas>(preview =>
                preview.SwitchBetweenDiceCompanionButton = turn
            );
            sentinels.SwitchBetweenDiceCompanionFadeCanvasGroup = turnPlace.Object.Add<FadeCanvasGroup>();
            sentinels.GlyphPanel = screen.PromptRow<CompendiumJoystickKeyboardGlyphPanel>(x: 960, setUp: prompts =>
                prompts.SwitchBetweenDiceCompanionButton = turn
            );
        });
    }

    private static Label AddCount(Screen screen, Box page)
    {
        var count = screen.Count();
        // The parent of the label is moved, not the label alone, so whatever the count has around
        // it comes along. The count must already have a parent here.
        Into(page, new(count.Object.Parent!));
        return count;
    }

    /// <summary>A page is as large as the screen, so a piece of the common frame keeps its place on it.</summary>
    private static Box Into(Box page, Box piece)
    {
        // The piece keeps its local numbers and not its place in the world. With a page at 0, 0
        // and 1920 by 1080 the two come to the same; a smaller or shifted page would move the
        // piece.
        piece.Object.SetParent(page.Object, keepPlace: false);
        return piece;
    }
}
