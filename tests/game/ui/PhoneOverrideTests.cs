/*
 * Checks that the components which adapt a layout to phones change only the values they are given
 * and leave the others alone.
 */
using System.Numerics;
using Tallbrook;

namespace Ondrel.Tests;

public sealed class PhoneOverrideTests : GameTest
{
    [Fact]
    public void Phone_overrides_change_only_what_they_name()
    {
        var thing = SceneObject.NewRect("Button");
        var rect = (RectTransform)thing.Transform;
        rect.AnchoredPosition = new(3, 4);
        thing.Add<OnMobileControllerModifyRectTransform>(change => change.SizeDelta = new(50, 60));
        Assert.Equal((new Vector2(50, 60), new Vector2(3, 4)), (rect.SizeDelta, rect.AnchoredPosition));

        var image = thing.Add<Image>();
        thing.Add<OnMobileModifyImage>();
        Assert.Equal(1, image.Color.A);
        // An alpha of 0 has to count as given. Were it taken for unset, the image would stay at 1
        // as above.
        thing.Add<OnMobileModifyImage>(change => change.Alpha = 0);
        Assert.Equal(0, image.Color.A);
    }
}
