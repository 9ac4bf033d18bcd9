/*
 * Builds the forge, epic and sentinel shops on the frame that ShopCounter supplies. Each build
 * method starts with AddPanel, which creates the screen the rest is placed on, then sets out
 * wares, calls AddButtons and ends up with prompts that follow the offers. Wares are joined to a
 * ShopItemInstance by AddItem, which holds the price tag and the list of what disappears on
 * purchase. Names of wares are passed as functions, since the goods are not known while the screen
 * is being built.
 */
using static Ondrel.Scenes.ShopCounter;

namespace Ondrel.Scenes;

/// <summary>The three shops, as the content names them.</summary>
public static class ShopScreens
{
    /// <summary>The middle of either card, from the middle of the panel.</summary>
    private const float CardX = 240;

    /// <summary>
    /// The scales shrink whole cards, while AddItem enlarges the price tags by the inverse. That
    /// works only if a card is scaled before its item is added.
    /// </summary>
    private const float DieScale = .84f,
        SentinelScale = .81f,
        PromptsX = 780;

    public static Template ForgeShopScreen { get; } = new(nameof(ForgeShopScreen), BuildForge);

    public static Template EpicShopScreen { get; } = new(nameof(EpicShopScreen), BuildEpic);

    public static Template SentinelShopScreen { get; } = new(nameof(SentinelShopScreen), BuildSentinel);

    private static void BuildForge(SceneObject thing)
    {
        const float RingX = 486,
            RingY = 597,
            RingRadius = 256;
        // Narrower than WideWindow, to leave room for the column of offers that starts at x = 932.
        var panel = AddPanel<ForgeShopPanel>(thing, "NodeForgeShop_N", "shops/window-forge", windowWidth: 812);
        var screen = panel.Screen;
        var hearth = screen.Around(RingX, RingY, 0, 0).Object;
        hearth.NewPicture("shops/fire", 0, 8);
        var sparks = hearth.NewChild("Sparks");
        // Effects are measured in units and the screen in pixels, so without this scale the sparks
        // would shrink to almost nothing.
        sparks.Transform.LocalScale = new(Widgets.PixelsPerUnit);
        panel.ParticleEmissionController = AssetsReference.Asset<VisualEffect>("ForgeSparks").AddTo(sparks);
        // Added after the fire and the sparks, so that both appear behind the anvil.
        hearth.NewPicture("shops/anvil", 6, -46);
        // Five sockets, 72 degrees apart. Screen heights count downwards, so -90 degrees is the
        // top one, at 486, 341. The row starts at the upper left, at about 242, 518, and goes
        // round clockwise.
        panel.DiceFaceInstance2DForgeShops =
        [
            .. new float[] { -162, -90, -18, 54, 126 }
                .Select(static degrees => MathF.SinCos(float.DegreesToRadians(degrees)))
                .Select(way => AddSocket(screen.Around(RingX + RingRadius * way.Cos, RingY + RingRadius * way.Sin, 176, 176).Object)),
        ];
        AddTallOffer(panel, Column(0), "DuplicateShopItem", "shops/duplicate", "DuplicateOffer");
        AddTallOffer(panel, Column(1), "DestroyDieShopItem", "shops/destroy", "DestroyOffer");
        panel.ShuffleShopItemInstance = AddTallOffer(panel, Column(2), "ForgeShuffleShopItem", "icons/reroll", "ShuffleOffer");
        AddButtons(panel);
        screen.PanelPrompts(PromptsX).FollowOffers();

        // Rows start at 218, 454 and 690. Of the 236 between them the tile takes 190, and the
        // remaining 46 give space to the price tag, which hangs half below the tile's lower edge.
        Box Column(int row) => screen.At(932, 218 + 236 * row, 248, 190);
    }

    /// <summary>
    /// The socket itself is the button and catches the pointer, while the face on it is what gets
    /// sold. The ring starts transparent and is handed to the button as its frame.
    /// </summary>
    private static DiceFaceInstance2DForgeShop AddSocket(SceneObject socket)
    {
        socket.Name = "Socket";
        socket.NewPicture("shops/socket").IsPointerTarget = true;
        var ring = socket.NewPicture("shops/socket-chosen");
        ring.SetAlpha(0);
        var face = DiceFaceInstance2DForgeShop.Template.Create(socket).Get<DiceFaceInstance2DForgeShop>()!;
        // Brings the face to a width of 108 inside the socket of 176, whatever size its template
        // has.
        face.Transform.LocalScale = new(108 / DiceFaceInstance2D.Size);
        // The function reads the item that this very statement assigns, and a reward that is set
        // later. Calling it before the shop is stocked would fail, and so would any reward other
        // than a ForgeDiceReward.
        face.ShopItemInstance = AddItem<ShopItemInstance>(socket, 0, -88, oneUseOnly: true, () =>
            ((ForgeDiceReward)face.ShopItemInstance.ShopItem!.Reward!).FaceName
        );
        // Buying takes away the face along with its tag; the empty socket stays.
        face.ShopItemInstance.SceneObjectsToHideWhenBought.Add(face.Object);
        var button = AddButton<ForgeRewardButton>(face.ShopItemInstance);
        button.DiceFaceInstance2DForgeShop = face;
        button.Frame = ring;
        return face;
    }

    private static void BuildEpic(SceneObject thing)
    {
        var panel = AddPanel<EpicShopPanel>(thing, "NodeEpicShop_N", "shops/window-epic", WideWindow);
        var screen = panel.Screen;
        panel.DiceRewardInstances = [AddEpicDie(screen, -CardX), AddEpicDie(screen, CardX)];
        // Blessings stand at x = 210 and 510. Each has its tag 136 to the right, so the first tag
        // ends at 408 and leaves the second blessing, which begins at 458, free.
        panel.OmenRewardInstances = [.. Enumerable.Range(0, 2).Select(i => AddBlessing(screen.Around(210 + i * 300, 890, 0, 0)))];
        AddFlatShuffle(panel, 974, 890, "EpicShuffleShopItem");
        AddButtons(panel);
        screen.PanelPrompts(PromptsX).FollowOffers();
    }

    private static DiceRewardInstance AddEpicDie(Screen screen, float x)
    {
        var card = DiceRewardInstance.Template.Create(screen.Around(Middle + x, 504, 0, 0).Object).Get<DiceRewardInstance>()!;
        card.Transform.LocalScale = new(DieScale);
        card.Object.Get<RewardZoomableInstance>()!.ZoomScale = 1;
        // Undoes the card's scale for the smallest text: a minimum of 21 becomes 25, which is
        // drawn at 21 again.
        card.TierText.MinimumFontSize /= DieScale;
        // The offset is counted in the card's own units, so its distance on the screen is .84 of
        // the number given here.
        card.ShopItemInstance = AddItem<ShopItemInstance>(card.Object, 0, -DicePreview.Height / 2 - 12, oneUseOnly: true, () =>
            card.Dice!.GetLocalizedName()
        );
        card.ShopItemInstance.SceneObjectsToHideWhenBought.Add(card.Object);
        return card;
    }

    private static OmenRewardInstance AddBlessing(Box place)
    {
        var blessing = OmenRewardInstance.NewTemplate("Blessing", size: 104).Create(place.Object).Get<OmenRewardInstance>()!;
        blessing.ShopItemInstance = AddItem<ShopItemInstance>(blessing.Object, 136, 0, oneUseOnly: true, () =>
            blessing.OmenData.GetOmenName()
        );
        blessing.ShopItemInstance.SceneObjectsToHideWhenBought.Add(blessing.Object);
        return blessing;
    }

    private static void BuildSentinel(SceneObject thing)
    {
        var panel = AddPanel<SentinelShopPanel>(thing, "NodeSentinelShop_N", "shops/window-sentinel", WideWindow);
        var screen = panel.Screen;
        // The holder is made before the buttons, though its cards are added further down. This
        // keeps the wares ahead of the buttons in order, while the cards can still wait for the
        // switch they follow.
        var cards = screen.Around(Middle, 506, 0, 0).Object;
        AddFlatShuffle(panel, Middle, 916, "SentinelShuffleShopItem");
        AddButtons(panel);
        // Shares its place with the shuffle. Both go to the switch below, so that the two need not
        // be seen together.
        var upgradeNote = screen.Around(Middle, 916, 0, 0).Object.NewLabel("SentinelsAfterUpgrade", 0, 0, 980, 48).Soft().Object.Localize();
        upgradeNote.Add<TooltipObstacle>();
        panel.SwitchBetweenSentinelUpgradeAndNewSentinelButton = SwitchBetweenSentinelUpgradeAndNewSentinelButton.Add(
            screen.At(540, 996, 316, 64),
            panel.ShuffleShopItemInstance.Object,
            upgradeNote
        );
        // Must be set before the prompts and the cards, which are given this button.
        panel.SwitchBetweenDiceCompanionButton = SwitchBetweenDiceCompanionButton.Add(screen, x: 1050);
        screen.PanelPrompts(x: 1200, turn: panel.SwitchBetweenDiceCompanionButton).FollowOffers();
        panel.NewCompanionRewardInstances = [AddNewSentinel(panel, cards, -CardX), AddNewSentinel(panel, cards, CardX)];
        // The upgrades lie on the same two places as the new sentinels, and so they start switched
        // off.
        panel.CompanionUpgradeRewardInstances = [AddUpgrade(panel, cards, -CardX), AddUpgrade(panel, cards, CardX)];
        panel.ZavezUnitDialogue = AddSpeaker(panel, "ZavezVoice");
        panel.ZavezUnitDialogue.DialogueBoxCanvas = screen.Content;
        panel.ZavezUnitDialogue.DialogueBoxPosition = ShopScenarioProps.ZavezBubble;
    }

    private static CompanionRewardInstance AddNewSentinel(SentinelShopPanel panel, SceneObject parent, float x) =>
        AddSentinelCard<NewSentinelShopItemInstance>(panel, parent, x, oneUseOnly: true);

    private static CompanionRewardInstance AddUpgrade(SentinelShopPanel panel, SceneObject parent, float x)
    {
        var card = AddSentinelCard<SentinelUpgradeShopItemInstance>(panel, parent, x, oneUseOnly: false);
        // Behind the card, and so seen only where there is none.
        var gap = card.Object.NewLabel("", 0, 0, 360, 280, TextSizes.Head).Soft().Inked().Shrinking();
        gap.Object.SiblingIndex = 0;
        // Counts on the card holding an upgrade item, which the type argument above ensures.
        card.SentinelUpgradeShopItemInstance!.GapText = gap;
        card.Object.SetActive(false);
        return card;
    }

    /// <summary>
    /// Makes the cards for new sentinels and for upgrades alike; the type of item and whether it
    /// sells once are the caller's choice. The panel must already have its dice and companion
    /// switch, because the card follows it.
    /// </summary>
    private static CompanionRewardInstance AddSentinelCard<T>(SentinelShopPanel panel, SceneObject parent, float x, bool oneUseOnly)
        where T : NewSentinelShopItemInstance, new()
    {
        var card = CompanionRewardInstance.Add(parent, x, 0);
        card.Transform.LocalScale = new(SentinelScale);
        card.Zoom.ZoomScale = 1;
        var item = AddItem<T>(card.Object, 0, -CompanionRewardInstance.Size.Y / 2 - 60, oneUseOnly, () => card.OfferName);
        item.NoCurrentLevelShadow = card.NoCurrentLevelShadow;
        item.SceneObjectsToHideWhenBought.Add(card.NoCompanionObjectsToHide);
        card.ShopItemInstance = item;
        card.SentinelShopPanel = panel;
        card.Follow(panel.SwitchBetweenDiceCompanionButton);
        var button = CompanionRewardButton.AddTo(card);
        // Every card listens to the same channel, so one confirmation reaches the buttons of all
        // four cards, including those switched off at the start.
        panel.Object.When(CompanionChannels.Current.OnConfirmCompanionPreviewButtonPressed, button.OnConfirmCompanionPreviewButtonPressed);
        return card;
    }
}
