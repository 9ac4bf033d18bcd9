/*
 * Checks the assets behind event pages: each page with an EventID needs a window sprite, and each
 * clip that ClipsOf lists for it must exist and move only bones that the page's figure has.
 */
namespace Ondrel.Tests;

/// <summary>A page passes over a clip or a bone that is missing without a word, so only a test can tell.</summary>
public sealed class EventPictureTests
{
    [Fact]
    public void Every_page_has_a_window_and_clips_that_fit_its_figure()
    {
        using var world = Game.NewWorld(1);
        using var scope = world.Enter();
        var pages = world.Assets.All<ButtonCustomEventSetup>().Where(static setup => setup.EventID != "").ToList();
        Assert.NotEmpty(pages);
        Assert.All(pages, page =>
        {
            Assert.NotNull(page.EventSprite);
            var bones = Gallery.Shared.Figure(page.SkeletonDataAsset).Bones.Select(static bone => bone.Name);
            // A missing clip fails by name before its bones are read. Except leaves the bones that
            // the clip moves and the figure lacks, so the rest must be empty.
            foreach (var name in ClipsOf(page))
            {
                var clip = world.Assets.Find<Clip>(name);
                Assert.True(clip is not null, $"There is no clip {name}");
                Assert.Empty(clip.Moves.SelectMany(static move => move.Bones).Except(bones));
            }
        });
    }

    /// <summary>
    /// Pages that play more than their starting clip need an arm here, or their other clips go
    /// unchecked. The altar has an idle clip for each character, so "Any" is left out, and a new
    /// character needs a clip too.
    /// </summary>
    private static IEnumerable<string> ClipsOf(ButtonCustomEventSetup page) =>
        page switch
        {
            AltarOfFractalsButtonCustomEventSetup => World
                .Current.Assets.All<Character>()
                .Where(static character => character.CharacterName != "Any")
                .Select(static character => "Idle" + character.CharacterName),
            ReefRuinsButtonCustomEventSetup ruins =>
            [
                ruins.CustomStartingAnimationName,
                ruins.VesselAnimationName,
                ruins.VesselIdleAnimationName,
                ruins.StarShardsAnimationName,
                ruins.StarShardsIdleAnimationName,
                ruins.CrimsonVaultAnimationName,
                ruins.CrimsonVaultIdleAnimationName,
            ],
            { EventID: "TinkeringLab" } => [page.CustomStartingAnimationName, "TinkeringLabSpent"],
            _ => [page.CustomStartingAnimationName],
        };
}
