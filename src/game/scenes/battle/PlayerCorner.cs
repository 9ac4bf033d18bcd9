namespace Ondrel.Scenes;

/// <summary>The player with the meter and its virtues behind and the hearts below.</summary>
public static class PlayerCorner
{
    private static readonly Vector3 Place = new(-5.1f, .51f, 0);

    /// <summary>Gives back the hearts, which know when the run is lost.</summary>
    public static PlayerHearts Add(GameStateManager states)
    {
        var screen = Widgets.NewScreen("PlayerCorruptionMeterCanvas", Layers.Hearts);
        screen.Add<LowerMenu>();
        var meter = AddMeter(screen, states);
        var player = UnitTemplates.Player.Create();
        player.Transform.Position = Place;
        player.Add<UnitDialogue>(dialogue =>
        {
            dialogue.Character = true;
            dialogue.DialogueBoxTemplate = DialogueBox.CharacterTemplate;
            dialogue.DialogueBoxPosition = new(1, 2.35f, 0);
        });
        var stats = player.Get<PlayerCorruptionStats>()!;
        var sprite = player.Get<PlayerSpriteControl>()!;
        player.When(stats.OnPlayerPurifiedCorrupted, meter.OnPlayerPurifiedCorrupted);

        var hearts = HeartRow.Add(screen, -548, -106).Object.Add<PlayerHearts>();
        hearts.RunesPanel = meter.Transform;
        hearts.PlayerLosePanelTemplate = RunEndScreen.LostTemplate;
        player.Get<PlayerEffects>()!.GaugeDetails =
        [
            new RowUnitDetailJoystickInput(() => [hearts.Object.Get<MouseOverButtons>()]),
            new RowUnitDetailJoystickInput(() => [meter.Gauge!.Object.Get<MouseOverButtons>()]),
        ];
        hearts.Object.When(sprite.OnPlayerLoseHeart, hearts.OnPlayerLoseHeart);
        player
            .When(hearts.OnResetPlayerCurrentCorruption, stats.OnResetPlayerCurrentCorruption)
            .When(hearts.OnPlayerLoseHeartAnimation, sprite.OnPlayerLoseHeartAnimation)
            .When(hearts.OnPlayerCompletelyCorruptedAnimation, sprite.OnPlayerCompletelyCorruptedAnimation)
            .When(hearts.OnPlayerCompletelyCorruptedAnimation, static () =>
                PlayerDiceManager.Instance.OnPlayerCompletelyCorruptedAnimation()
            )
            .When(hearts.OnPlayerLoseHeartAnimation, () => player.GetBelow<DuzuvRunicCircle>()?.OnPlayerLoseHeartAnimation())
            .When(hearts.OnPlayerCompletelyCorruptedAnimation, () =>
                player.GetBelow<DuzuvRunicCircle>()?.OnPlayerCompletelyCorruptedAnimation()
            )
            .When(hearts.OnLoseHeartPrevented, sprite.OnLoseHeartPrevented);
        return hearts;
    }

    private static RunesPanel AddMeter(SceneObject screen, GameStateManager states)
    {
        var meter = VirtueTemplates.AddMeter(screen, -562, 128);
        var virtues = PlayerCurrentRunes.Instance;
        var references = BattleReferences.Instance;
        references.RunesPanel.Set(meter.Object);
        references.DragCanvas.Set(Widgets.NewScreen("HeldVirtue", Layers.HeldVirtue).Get<Canvas>());
        meter
            .Object.When(virtues.OnUpdatePlayerCorruption, meter.OnUpdatePlayerCorruption)
            .When(virtues.OnResetUsedRunes, meter.OnResetUsedRunes);
        AddKey(meter.RunesPanelInitializer.RunesHolder, states);
        return meter;
    }

    /// <summary>The key that leads to the virtues stands above the meter's number, clear of the player's name, and is seen only in a battle.</summary>
    private static void AddKey(SceneObject virtues, GameStateManager states)
    {
        var key = virtues.NewRect("Key", -184, 274, 256, 48).Object;
        key.Add<TooltipObstacle>();
        key.Add<DestroySceneObjectIfMouseInput>();
        var row = new Box(key).At(0, 0, 228, 48).Row(Gaps.Tight).Aligned(1, .5f);
        row.Text("Virtues", TextSizes.Small).Bold().Inked();
        row.Glyph(InputConsts.Action.CorruptionMeter);
        key.SetActive(false);
        virtues
            .When(states.ChooseActionState.OnStateChangeVoid, () => Show(isShown: true))
            .When(states.EndOfBattleState.OnStateChangeVoid, () => Show(isShown: false))
            // A defeat ends the run, but not the battle. There the key to the blessings takes its place.
            .When(states.OnMoveCameraToCenter, () => Show(isShown: false));

        // Where the mouse leads, the first time takes it away for good.
        void Show(bool isShown) => key.OrNull()?.SetActive(isShown);
    }
}
