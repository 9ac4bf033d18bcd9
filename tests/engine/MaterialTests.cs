/*
 * Checks how values laid over a material reach a renderer, when two renderers share a draw call,
 * and how a gradient is read between its keys.
 */
namespace Ondrel.Tests;

public sealed class MaterialTests
{
    [Fact]
    public void A_renderer_learns_the_projection_and_keeps_its_other_values()
    {
        using var world = new World();
        var glass = new SceneObject("Glass");
        var renderer = glass.Add<SpriteRenderer>();
        var own = new PropertyBlock();
        own.SetFloat("_Alpha", .5f);
        renderer.Apply(own);
        var projection = glass.Add<PerspectiveProperties>(static projection => projection.ProjectionWidth = 2);
        world.Step();
        Assert.Equal(
            (.5f, 2, 0),
            (renderer.Block!.GetFloat("_Alpha"), renderer.Block.GetFloat("_ProjectionW"), renderer.Block.GetInt("_ProjectionDef"))
        );
        projection.Ortographic = true;
        world.Step();
        Assert.Equal(1, renderer.Block.GetInt("_ProjectionDef"));
    }

    /// <summary>Plain, changed and lit things need draw calls of their own, so their number tells who looks changed.</summary>
    [Fact]
    public void A_value_of_ones_own_leaves_the_twin_as_it_was()
    {
        using var world = new World();
        var shared = new Material("Shared", "Sprite");
        var first = New();
        var second = New();
        Assert.Equal(1, DrawCalls());
        var own = new PropertyBlock();
        own.SetFloat("_GrayScaleBlend", 1);
        second.Apply(own);
        Assert.Equal(2, DrawCalls());
        // The shared value now equals the second one's own, and equal looks are drawn together.
        shared.SetFloat("_GrayScaleBlend", 1);
        Assert.Equal(1, DrawCalls());
        // Changed after Apply and without another one: the renderer sees later changes to the
        // block, so the two differ again.
        own.SetFloat("_GrayScaleBlend", 0);
        Assert.Equal(2, DrawCalls());
        first.Material = first.Material!.Copy();
        // The first one's copy keeps its 1 while the shared material goes to 0, which the second
        // one's own value is already.
        shared.SetFloat("_GrayScaleBlend", 0);
        Assert.Equal(2, DrawCalls());
        // Two materials with equal values get by with one call, so it is the values that count and
        // not the object.
        first.Material.SetFloat("_GrayScaleBlend", 0);
        Assert.Equal(1, DrawCalls());

        Plain New()
        {
            var thing = SceneObject.NewRect("Thing");
            ((RectTransform)thing.Transform).SizeDelta = new(1, 1);
            return thing.Add<Plain>(plain => plain.Material = shared);
        }

        int DrawCalls()
        {
            // A new list for each count, so nothing drawn earlier is left in the number.
            var list = new DrawList(new());
            list.Draw(world);
            return list.DrawCalls;
        }
    }

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(.1f, 1, .5f)]
    [InlineData(.2f, 1, 1)]
    [InlineData(.6f, .5f, .5f)]
    [InlineData(1, 0, 0)]
    public void Colours_and_alphas_of_a_gradient_go_their_own_ways(float place, float red, float alpha)
    {
        var gradient = new Gradient { ColorKeys = [(.2f, new(1, 0, 0)), (1, new(0, 0, 1))], AlphaKeys = [(0, 0), (.2f, 1), (1, 0)] };
        // Before its first key at .2 red holds at 1, while alpha already climbs from its key at 0
        // and is .5 at .1. At .6, halfway between .2 and 1, both are .5.
        var color = gradient.At(place);
        Assert.Equal(red, color.R, .001f);
        Assert.Equal(alpha, color.A, .001f);
    }
}
