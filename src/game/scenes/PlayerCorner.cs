/*
 * Sets up the player, the dial with its meter and the row of hearts, and links them by events in
 * both directions. The sprite reports a lost heart to PlayerHearts, which answers with events of
 * its own: these reset the corruption in the stats and start the fitting animation on the sprite.
 * The meter only listens to the stats.
 */
namespace Ondrel.Scenes;

/// <summary>The player with his meter around him and his hearts below.</summary>
public static class PlayerCorner
{
    /// <summary>
    /// Where the player stands; the dial takes over X alone and is set higher.
    /// </summary>
    private static readonly Vector3 Place = new(-6.3f, .3f, 0);

    /// <summary>Gives back the hearts, which know when the run is lost.</summary>
    public static PlayerHearts Add()
    {
        var dial = new SceneObject("Dial");
        dial.Transform.Position = new(Place.X, 1.12f, 0);
        AddPicture(dial, "battle/dial");
        // The pictures are numbered from 1 but the array from 0, so segment1 is at index 0.
        var meter = dial.Add<Meter>(meter => meter.Segments = [.. Enumerable.Range(1, 7).Select(index => AddPicture(dial, $"battle/segment{index}"))]);

        var player = UnitTemplates.Player.Create();
        player.Transform.Position = Place;
        var (stats, sprite) = (player.Get<PlayerCorruptionStats>()!, player.Get<PlayerSpriteControl>()!);
        player.When(stats.OnPlayerPurifiedCorrupted, meter.Show);

        var screen = Widgets.NewScreen("Hearts", SortingLayer.Stage, 11);
        screen.Get<Canvas>()!.Space = Space.Stage;
        var row = screen.NewChild("Row");
        var hearts = row.Add<PlayerHearts>(hearts =>
        {
            // Five hearts, 60 apart, from -690 to -450.
            hearts.Hearts = [.. Enumerable.Range(0, 5).Select(index => row.NewPicture("icons/heal", -690 + index * 60, -170))];
            (hearts.GoodHeart, hearts.BadHeart) = (Gallery.Shared.Find("icons/heal"), Gallery.Shared.Find("icons/heart0"));
        });
        // Attached after both sides exist, as the sprite comes with the player and the hearts with
        // the screen.
        row.When(sprite.OnPlayerLoseHeart, hearts.OnPlayerLoseHeart);
        // The complete corruption has two listeners here, the sprite and the dice manager.
        player.When(hearts.OnResetPlayerCurrentCorruption, stats.OnResetPlayerCurrentCorruption)
            .When(hearts.OnPlayerLoseHeartAnimation, sprite.OnPlayerLoseHeartAnimation)
            .When(hearts.OnPlayerCompletelyCorruptedAnimation, sprite.OnPlayerCompletelyCorruptedAnimation)
            .When(hearts.OnPlayerCompletelyCorruptedAnimation, static () => PlayerDiceManager.Instance.OnPlayerCompletelyCorruptedAnimation())
            .When(hearts.OnLoseHeartPrevented, sprite.OnLoseHeartPrevented);
        return hearts;
    }

    private static SceneObject AddPicture(SceneObject parent, string picture) =>
        parent.NewChild(picture).Add<SpriteRenderer>(renderer => renderer.Sprite = Gallery.Shared.Find(picture)).Object;

    /// <summary>The seven points on the dial round the player.</summary>
    private sealed class Meter : Component
    {
        public SceneObject[] Segments { get; set; } = [];

        public void Show(float corruption)
        {
            // Lights the segments whose index is below the value: 3 lights three, 2.5 lights three
            // as well, 0 or less none, and 7 or more the whole dial.
            foreach (var (index, segment) in Segments.Index()) segment.SetActive(index < corruption);
        }
    }
}
