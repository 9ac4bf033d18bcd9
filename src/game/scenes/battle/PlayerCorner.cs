namespace Ondrel.Scenes;

/// <summary>The player with his meter around him and his hearts below.</summary>
public static class PlayerCorner
{
    private static readonly Vector3 Place = new(-6.3f, .3f, 0);

    /// <summary>Gives back the hearts, which know when the run is lost.</summary>
    public static PlayerHearts Add()
    {
        var meter = AddMeter();
        var player = UnitTemplates.Player.Create();
        player.Transform.Position = Place;
        player.Add<UnitDialogue>(dialogue => dialogue.DialogueBoxPosition = new(1.9f, 1.55f, 0));
        var stats = player.Get<PlayerCorruptionStats>()!;
        var sprite = player.Get<PlayerSpriteControl>()!;
        player.When(stats.OnPlayerPurifiedCorrupted, meter.OnPlayerPurifiedCorrupted);

        var screen = Widgets.NewScreen("Hearts", Layers.Hearts);
        var row = screen.NewChild("Row");
        var hearts = row.Add<PlayerHearts>(hearts =>
        {
            hearts.Hearts = [.. Enumerable.Range(0, 5).Select(index => row.NewPicture("icons/heal", -690 + index * 60, -170))];
            hearts.GoodHeart = Gallery.Shared.Find("icons/heal");
            hearts.BadHeart = Gallery.Shared.Find("icons/heart0");
        });
        hearts.PlayerLosePanelTemplate = PlayerLoseVictoryPanel.Template;
        hearts.RunesPanel = meter.Transform;
        row.When(sprite.OnPlayerLoseHeart, hearts.OnPlayerLoseHeart);
        player
            .When(hearts.OnResetPlayerCurrentCorruption, stats.OnResetPlayerCurrentCorruption)
            .When(hearts.OnPlayerLoseHeartAnimation, sprite.OnPlayerLoseHeartAnimation)
            .When(hearts.OnPlayerCompletelyCorruptedAnimation, sprite.OnPlayerCompletelyCorruptedAnimation)
            .When(hearts.OnPlayerCompletelyCorruptedAnimation, static () =>
                PlayerDiceManager.Instance.OnPlayerCompletelyCorruptedAnimation()
            )
            .When(hearts.OnLoseHeartPrevented, sprite.OnLoseHeartPrevented);
        return hearts;
    }

    /// <summary>Measured in canvas pixels, as whoever shakes it expects.</summary>
    private static RunesPanel AddMeter()
    {
        var holder = new SceneObject("PlayerCorruptionMeterCanvas");
        holder.Transform.Position = new(Place.X, 1.12f, 0);
        holder.Transform.LocalScale = new(.01f);
        var dial = holder.NewChild("Dial");
        dial.Transform.LocalScale = new(100);
        dial.Add<HitArea>(static area => area.Rect = new(-2.6f, -2, 1.3f, 4.2f));
        dial.Add<MouseOverButtons>(static hover =>
        {
            hover.ButtonDescriptionData = hover.World.Assets.Find<ButtonDescriptionData>("PlayerMeter");
            hover.ZoomScale = 1;
        });
        AddPicture("dial");
        return dial.Add<RunesPanel>(meter =>
        {
            meter.Points = [.. Enumerable.Range(1, 7).Select(index => AddPicture($"segment{index}"))];
            meter.Flash = AddPicture("dial-light");
            meter.Flash.Color = Color.White.WithAlpha(0);
        });

        SpriteRenderer AddPicture(string name) =>
            dial.NewChild(name).Add<SpriteRenderer>(renderer => renderer.Sprite = Gallery.Shared.Find($"battle/{name}"));
    }
}
