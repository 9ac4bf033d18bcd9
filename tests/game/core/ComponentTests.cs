/*
 * Checks three small components that end, size or connect the objects they are put on. Each test
 * builds its own objects, configures the component and steps the world so that it can act.
 */
using System.Numerics;
using Tallbrook;

namespace Ondrel.Tests;

/// <summary>Small components that adapt the object on which they are.</summary>
public sealed class ComponentTests : GameTest
{
    [Fact]
    public void A_thing_can_end_as_it_is_switched_off()
    {
        var thing = new SceneObject("Spark");
        thing.Add<DestroyOnDisable>();
        thing.SetActive(false);
        World.Step();
        Assert.True(thing.IsDestroyed);
    }

    /// <summary>
    /// The letter is narrower than the minimum of 100, so the controlled width is 100 plus 10 of
    /// padding, 110. A side that is not controlled keeps its size, here 300 and 40.
    /// </summary>
    [Theory]
    [InlineData(TextSizer.Mode.Horizontal, 110, 40)]
    [InlineData(TextSizer.Mode.None, 300, 40)]
    public void A_text_sizes_the_sides_that_it_controls(TextSizer.Mode sides, float width, float height)
    {
        var thing = SceneObject.NewRect("Note");
        ((RectTransform)thing.Transform).SizeDelta = new(300, 40);
        var label = SceneObject.NewRect("Text").Add<Label>(static label => label.Text = "i");
        thing.Add<TextSizer>(sizer =>
        {
            sizer.Text = label;
            sizer.ControlAxes = sides;
            sizer.MinSize = new(100, 0);
            sizer.Padding = new(10, 10);
        });
        World.Step();
        Assert.Equal(new Vector2(width, height), ((RectTransform)thing.Transform).Size);
    }

    /// <summary>
    /// The two run in opposite directions: a view at .25 puts the bar at .75. They start in
    /// agreement, at 1 and 0. Listeners of the bar hear only the value 1 set on it directly; a
    /// change that comes from the view must not be reported, or the two would answer each other.
    /// </summary>
    [Fact]
    public void A_bar_and_a_view_scroll_each_other_without_an_echo()
    {
        var view = SceneObject
            .NewRect("View")
            .Add<ScrollView>(view =>
            {
                view.Content = (RectTransform)view.Object.NewChild("Content").Transform;
                view.Content.SizeDelta = new(100, 500);
            });
        var bar = SceneObject.NewRect("Bar").Add<ScrollBar>();
        bar.SetValueWithoutNotify(0);
        view.Position = 1;
        List<float> reported = [];
        bar.OnValueChanged.Add(reported.Add);
        SceneObject.NewRect("Tie").Add<ScrollWithSliderFixed>(tie => (tie.Rect, tie.ScrollSlider) = (view, bar));
        World.Step();
        bar.Value = 1;
        // The view follows the bar at once, whereas the bar follows the view only after a step.
        Assert.Equal(0, view.Position, precision: 3);
        view.Position = .25f;
        World.Step();
        Assert.Equal(.75f, bar.Value, precision: 3);
        Assert.Equal([1], reported);
    }
}
