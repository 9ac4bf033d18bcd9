/*
 * Plays clips on figures in a game world and measures where the body and its shadow end up. Play
 * is the shared path: it names the figure, draws once so that the bones exist, starts the clip and
 * steps to the moment of interest. The world stays entered from the constructor to Dispose. The
 * test of bones plays nothing and builds a small gallery in a temporary folder.
 */
namespace Ondrel.Tests;

public sealed class FigureTests : IDisposable
{
    private readonly World world = Game.NewWorld(1);
    private readonly IDisposable entered;

    public FigureTests() => entered = world.Enter();

    public void Dispose()
    {
        // The world is left before it is disposed, the reverse of how it was set up.
        entered.Dispose();
        world.Dispose();
    }

    /// <summary>A crab that leans back stands on its hind legs; a snail's foot stays where it is.</summary>
    [Theory]
    [InlineData("animals/crab", .15f, .4f)]
    [InlineData("animals/snail", 0, .05f)]
    public void Whoever_is_thrown_back_does_not_sink_into_the_ground(string name, float least, float most)
    {
        var figure = Play(new SceneObject("Figure").Add<FigureRenderer>(), name, "ReceiveDamage", .07f);
        Assert.InRange(figure.Way.Y, least, most);
    }

    [Fact]
    public void A_shadow_stays_below_whoever_lunges()
    {
        var body = UnitTemplates.Skeleton.Create().Get<UnitSkeleton>()!;
        body.Figure.Transform.LocalScale = new(.5f);
        Play(body.Figure, "animals/crab", "CrabAttack", .4f);
        // The number belongs to this clip, this moment and the half scale together.
        Assert.Equal(-.48f, body.Shadow.Transform.LocalPosition.X, tolerance: .01f);
    }

    [Fact]
    public void A_figure_that_is_like_another_has_its_own_bones_over_under_and_in_place_of_the_others()
    {
        var art = Directory.CreateTempSubdirectory("art");
        try
        {
            File.Copy(Path.Combine(Content.Folder, "art", "materials.json"), Path.Combine(art.FullName, "materials.json"));
            File.WriteAllText(
                Path.Combine(art.FullName, "beasts.json"),
                """
                {
                  "cow": { "bones": [{ "name": "root" }, { "name": "horn", "at": [1, 0] }, { "name": "tail" }] },
                  "yak": { "like": "beasts/cow", "bones": [{ "name": "horn", "at": [2, 0] }, { "name": "hair", "under": "tail" }, { "name": "bell" }] }
                }
                """
            );
            // The order of the bones matters as much as their places. The yak's horn stands in for
            // the cow's and moves it from 1 to 2, hair goes in just before the tail that it lies
            // under, and bell, with no such hint, comes last.
            Assert.Equal(
                [("root", 0), ("horn", 2), ("hair", 0), ("tail", 0), ("bell", 0)],
                new Gallery(art.FullName).Figure("beasts/yak").Bones.Select(static bone => (bone.Name, (int)bone.Pivot.X))
            );
        }
        finally
        {
            art.Delete(recursive: true);
        }
    }

    private FigureRenderer Play(FigureRenderer figure, string name, string clip, float seconds)
    {
        figure.FigureName = name;
        // Its bones are there once it has been drawn.
        new DrawList(new(), new BlankPictures()).Draw(world);
        figure.Play(world.Assets.Find<Clip>(clip)!, isLooping: false);
        // The cast drops a part of a step: 4.2 steps run as 4.
        world.Step((int)(seconds * Clock.StepsPerSecond));
        return figure;
    }
}
