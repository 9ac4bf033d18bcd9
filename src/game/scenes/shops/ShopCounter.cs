namespace Ondrel.Scenes;

/// <summary>Builds what all shops have: the panel with its window, the keeper's speech, price tags and the way out.</summary>
internal static class ShopCounter
{
    /// <summary>The middle of the panel, which leaves the right side of the picture to the keepers.</summary>
    public const float Middle = 642;

    private const float Left = Gaps.Margin,
        Width = 2 * (Middle - Left),
        Top = 166,
        Frame = 32,
        WindowHeight = 738;

    /// <summary>Beside the panel, where the keeper speaks as well, and below the prompt that leads into the upper bar.</summary>
    private const float ReadingX = 1290,
        ReadingY = 166,
        ReadingWidth = 560;

    /// <summary>The window of a shop that has no column of offers beside it.</summary>
    public const float WideWindow = Width - 2 * Frame;

    public static T AddPanel<T>(SceneObject thing, string title, string window, float windowWidth)
        where T : ShopPanel, new()
    {
        var screen = Screen.Over(typeof(T).Name, Layers.Node, thing);
        var dusk = screen.Content.NewPicture("shops/dusk");
        dusk.Rect.SizeDelta = new(1920, 1080);
        dusk.IsPointerTarget = true;
        dusk.Object.Add<Canvas>(Layers.ShopDusk.ApplyTo);
        screen.At(Left, Top, Width, 812).On("interface/panel-large", default, Widgets.Overhang);
        screen.At(Left + Frame, Top + 42, windowWidth, WindowHeight).Object.NewPicture(window);
        screen
            .Around(Middle, Top - 2, 480, 68)
            .Row()
            .On("interface/panel-small", new(Gaps.Buttons, 0, Gaps.Buttons, 0), Widgets.Overhang)
            .Text(title, 44)
            .Bold()
            .Gold()
            .Inked();
        screen.Content.Add<ConfirmRewardButtonSFXHandler>();
        new Box(screen.Content).ReadsAt(ReadingX, ReadingY, ReadingWidth, 1056 - ReadingY);
        return thing.Add<T>(panel => panel.Screen = screen);
    }

    /// <summary>Comes after the wares, so that keys and pads begin among those.</summary>
    public static void AddButtons(ShopPanel panel)
    {
        var leave = panel
            .Screen.At(Left, 996, 240, 64)
            .Button("Leave", RewardChannels.Current.OnCloseShopButtonPressed.Raise)
            .WithIcon("icons/leave");
        panel.LeaveButtonZoomableInstance = leave.Object.Add<MouseOverButtons>(static hover => hover.ZoomScale = 1);
        SkipButtonJoystickKeyboardGlyph.AddBeside(leave);

        var speech = panel
            .Screen.At(ReadingX, ReadingY, ReadingWidth, 222)
            .Column()
            .On("interface/parchment", new(Gaps.Buttons), Widgets.Overhang);
        speech.At(80, 212, 60, 64).Object.NewPicture("shops/speech-tip");
        var text = speech.Value(size: TextSizes.Button).Grows();
        text.Color = Colors.Ink;
        DialogueBox.AddTo(speech.Object, text);
        speech.Object.Add<TooltipObstacle>();
        speech.Object.SetActive(false);
        var holder = speech.Row();
        var bill = holder.Value(size: TextSizes.Small).Bold().Grows();
        bill.Color = Colors.Ink;
        var keeper = panel.Screen.Content.Add<DialogueAntiquarianShopUI>(keeper =>
        {
            keeper.UnitDialogue = AddSpeaker(panel, "VeduzuVoice");
            keeper.UnitDialogue.DialogueBoxSceneObject = speech.Object;
            keeper.DialogueText = text;
            keeper.ConfirmButtonHolder = holder.Object;
            keeper.BillText = bill;
        });
        var confirm = holder.Button("Confirm", keeper.ConfirmButtonPressed, isPrimary: true);
        keeper.ConfirmButtonText = confirm.Object.GetBelow<LocalizedLabel>(withInactive: true)!;
        panel.ConfirmButtonZoomableInstance = confirm.Object.Add<MouseOverButtons>(static hover =>
        {
            hover.ZoomScale = 1;
            hover.WayBack = Arrow.Left;
        });
    }

    public static UnitDialogue AddSpeaker(ShopPanel panel, string voice) =>
        panel.Object.Add<UnitDialogue>(speaker => speaker.DialogueSFX = AssetsReference.Asset<SoundEvent>(voice));

    /// <summary>
    /// Puts an item on a thing, with its tag at that place from the thing's middle. Tags have one size, however small the thing is drawn.
    /// </summary>
    public static T AddItem<T>(SceneObject thing, float x, float y, bool oneUseOnly, Func<string> name)
        where T : ShopItemInstance, new()
    {
        var tag = thing.NewRect("Price", x, y, 124, 46).Object;
        tag.Transform.LocalScale = Vector3.One / thing.Transform.LocalScale;
        tag.NewPlate("shops/tag", new(-5));
        tag.Add<TooltipObstacle>();
        tag.Add<CanvasGroup>();
        var shard = tag.NewPicture("icons/shard", -36);
        shard.Rect.SizeDelta = new(36);
        return thing.Add<T>(item =>
        {
            item.OneUseOnly = oneUseOnly;
            item.WareName = name;
            item.PriceTagSceneObject = tag;
            item.ShardSign = shard;
            item.ShopItemCostText = tag.NewLabel("", 14, 0, 76, 44, 34).Bold().Shrinking();
            item.SceneObjectsToHideWhenBought.Add(tag);
        });
    }

    /// <summary>A tile of the column: the icon above the name, the price at its foot.</summary>
    public static ShopItemInstance AddTallOffer(ShopPanel panel, Box place, string offer, string icon, string tooltip)
    {
        var item = AddOffer(panel, place, offer, tooltip, tag: new(0, -95), out var name);
        place.Object.NewPicture(icon, 0, 36).Rect.SizeDelta = new(88);
        place.At(12, 104, 224, 60).Text(name, TextSizes.Button).Bold();
        return item;
    }

    /// <summary>The shuffle of a shop with a wide window: all in one line.</summary>
    public static void AddFlatShuffle(ShopPanel panel, float x, float y, string offer)
    {
        var place = panel.Screen.Around(x, y, 380, 64);
        panel.ShuffleShopItemInstance = AddOffer(panel, place, offer, "ShuffleOffer", tag: new(112, 0), out var name);
        place.Object.NewPicture("icons/reroll", -146).Rect.SizeDelta = new(56);
        place.At(76, 2, 156, 60).Text(name, TextSizes.Button).Bold();
    }

    public static T AddButton<T>(ShopItemInstance item)
        where T : ShopItemRewardButton, new()
    {
        item.GetReward = true;
        return item.Object.Add<T>(button => button.ShopItemInstance = item);
    }

    private static ShopItemInstance AddOffer(ShopPanel panel, Box place, string offer, string tooltip, Vector2 tag, out string name)
    {
        var thing = place.On("shops/offer", default, Widgets.Overhang).Object;
        thing.Name = offer;
        var shopItem = AssetsReference.Asset<ShopItem>(offer);
        var description = AssetsReference.Asset<ButtonDescriptionData>(tooltip);
        var key = description.ButtonName + "_N";
        var item = AddItem<ShopItemInstance>(thing, tag.X, tag.Y, shopItem.OneUseOnly, () =>
            LocalizationManager.Instance.GetLocalizedString(key)
        );
        AddButton<ShopItemRewardButton>(item).AddRim();
        item.PriceTagSceneObject.SiblingIndex = thing.Children.Count - 1;
        thing.Add<MouseOverButtons>(hover =>
        {
            hover.ButtonDescriptionData = description;
            hover.ZoomScale = 1.04f;
        });
        name = key;
        panel.FixedShopItems.Add(new(shopItem, item));
        return item;
    }
}
