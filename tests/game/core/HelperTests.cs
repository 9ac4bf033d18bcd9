/*
 * Holds the small extension methods on numbers, texts, transforms, rectangles and scene objects to
 * worked values. Most cases call a helper and compare at once; those that wait for a height or
 * destroy children also step the test's World. Place builds the bare transforms that the geometry
 * and height cases measure.
 */
using System.Numerics;
using Hollowlantern.Core;

namespace Ondrel.Tests;

public sealed class HelperTests : GameTest
{
    /// <summary>
    /// Fractions of a second are cut, not rounded: 59.99 stays 00:59. Minutes don't roll over into
    /// hours, so 6000 seconds read 100:00.
    /// </summary>
    [Theory]
    [InlineData(0, "00:00")]
    [InlineData(59.99f, "00:59")]
    [InlineData(75.9f, "01:15")]
    [InlineData(6000, "100:00")]
    public void Seconds_are_written_as_minutes(float seconds, string text) => Assert.Equal(text, seconds.ConvertTimeToString());

    [Fact]
    public void Texts_bear_their_first_letter_as_asked()
    {
        // The two helpers differ on null: UppercaseFirst gives an empty text, LowercaseFirst gives
        // null back.
        Assert.Equal(("", "Bell", "Éclair"), (((string?)null).UppercaseFirst(), "bell".UppercaseFirst(), "éclair".UppercaseFirst()));
        Assert.Equal((null, "", "bell"), (((string?)null).LowercaseFirst(), "".LowercaseFirst(), "Bell".LowercaseFirst()));
        Assert.Equal("\na\nb", new[] { "a", "b" }.ConcatArray());
        Assert.Equal("<color=#FF8000FF>x</color>", "x".Color(Color.Hex("#FF8000")));
    }

    [Fact]
    public void Centres_are_those_of_what_is_still_there()
    {
        List<Transform?> places = [Place(0, 0), Place(4, 2), Place(2, 8), Place(99, 99), null];
        places[3]!.Object.DestroyNow();
        // The destroyed place at (99, 99) and the null count for nothing. GetCenter takes the
        // middle of the extremes, x 0 to 4 and y 0 to 8; GetCenterWeighted takes the mean, for y
        // (0 + 2 + 8) / 3.
        Assert.Equal(new(2, 4, 0), places.GetCenter());
        Assert.Equal(new(2, 10 / 3f, 0), places.GetCenterWeighted());
        Assert.Equal(default, new Transform?[] { null, Place(1, 1) }.GetCenter());
        Assert.Equal(default, new Transform?[] { null }.GetCenterWeighted());
    }

    [Theory]
    [InlineData(0, 5, 5)]
    [InlineData(9, 5, 4)]
    [InlineData(5, 5, 0)]
    public void A_height_is_reached_from_either_side(int from, int height, int steps)
    {
        var balloon = Place(0, from);
        // -1 stands for a callback that never ran. The loop goes on after the height is reached,
        // so a second call would show as a later step.
        var reached = -1L;
        Managers.Add<Actor>().Run(balloon.WaitForHeightEffect(height, () => reached = World.Clock.Steps));
        for (var step = 0; step < 10; step++)
        {
            balloon.SetYPosition(balloon.Position.Y + Math.Sign(height - from));
            World.Step();
        }
        Assert.Equal(steps, reached);
    }

    [Fact]
    public void Children_go_from_an_index_on_and_copies_bear_the_template_s_name()
    {
        var root = new SceneObject("Root");
        root.Transform.LocalScale = new(2);
        for (var i = 0; i < 4; i++)
            root.NewChild($"{i}");
        root.DestroyChildren(2);
        World.Step();
        // Place and scale are meant in world space: under a root scaled by 2, a world scale of 1
        // is a local scale of .5.
        var copy = root.InstantiateChildSceneObject(new("Lamp", _ => { }), new Vector3(6, 0, 0), scale: Vector3.One);
        Assert.Equal(["0", "1", "Lamp"], root.Children.Select(child => child.Name));
        Assert.Equal((new Vector3(6, 0, 0), Vector3.One), (copy.Transform.Position, copy.Transform.WorldScale));
    }

    [Fact]
    public void Rectangles_that_only_touch_don_t_overlap()
    {
        var rect = new Rect(0, 0, 4, 2);
        Assert.False(rect.Intersects(new(4, 0, 1, 1)));
        Assert.True(rect.Intersects(new(3.9f, 1.9f, 1, 1)));
        // Cut to the target, the rectangle spans x 2 to 4 and y 0 to 2, which is then told in
        // fractions of 4 by 2.
        Assert.Equal(new(.5f, 0, .5f, 1), new Rect(2, -1, 9, 9).ProjectOntoOther(rect));
        Assert.Equal(new(-2, -1, 8, 4), rect.ScaleSizeBy(new Vector2(2)));
    }

    [Fact]
    public void Anchors_move_to_the_corners_that_are_seen_and_the_rectangle_stays()
    {
        var parent = SceneObject.NewRect("Parent");
        ((RectTransform)parent.Transform).SizeDelta = new(400, 200);
        var rect = (RectTransform)parent.NewChild("Child").Transform;
        rect.Pivot = new(0, 1);
        rect.AnchoredPosition = new(-100, 50);
        rect.SizeDelta = new(100, 50);
        rect.LocalScale = new(2, 2, 1);
        var place = rect.LocalPosition;
        // Scaled by 2, the child is seen from (-100, -50) to (100, 50) about the parent's centre.
        // In a parent of 400 by 200 that is .25 to .75 each way, while Size stays the unscaled 100
        // by 50.
        rect.SetAnchorToRectCorners();
        Assert.Equal((new Vector2(.25f, .25f), new Vector2(.75f, .75f)), (rect.AnchorMin, rect.AnchorMax));
        Assert.Equal((place, new Vector2(100, 50)), (rect.LocalPosition, rect.Size));
    }

    [Fact]
    public void Components_are_found_by_what_they_do()
    {
        var root = new SceneObject("Root");
        var (left, right) = (root.NewChild("Left"), root.NewChild("Right"));
        var first = left.Add<Actor>();
        var second = right.Add<Actor>();
        Assert.Equal([first, second], left.GetInterfacesInParentAndChildren<Component>());
        Assert.Same(first, right.GetInterfaceInRootAndChildren<Component>());
        Assert.Equal([second], right.GetInterfaces<Component>());
        // Toggled off, the left object is passed over, so the search goes on to the right one.
        left.Toggle();
        Assert.Same(second, root.GetInterfaceInChildren<Component>());
    }

    private static Transform Place(float x, float y)
    {
        var thing = new SceneObject("Place");
        thing.Transform.Position = new(x, y, 0);
        return thing.Transform;
    }
}
