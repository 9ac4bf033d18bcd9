namespace Ondrel.Tests;

public sealed class MaterialTests
{
    /// <summary>Plain, changed and lit things need draw calls of their own, so their number tells who looks changed.</summary>
    [Fact]
    public void A_value_of_ones_own_leaves_the_twin_as_it_was()
    {
        using var world = new World();
        var shared = new Material("Shared", "Sprite");
        var (first, second) = (New(), New());
        Assert.Equal(1, DrawCalls());
        var own = new PropertyBlock();
        own.SetFloat("_GrayScaleBlend", 1);
        second.Apply(own);
        Assert.Equal(2, DrawCalls());
        shared.SetFloat("_GrayScaleBlend", 1);
        Assert.Equal(1, DrawCalls());
        own.SetFloat("_GrayScaleBlend", 0);
        Assert.Equal(2, DrawCalls());
        first.Material = first.Material!.Copy();
        shared.SetFloat("_GrayScaleBlend", 0);
        Assert.Equal(2, DrawCalls());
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
            var list = new DrawList(new());
            list.Draw(world);
            return list.DrawCalls;
        }
    }
}
