/*
 * Checks that culling switches scene objects off when the camera cannot see them and on again when
 * it can. One test hands live objects to the shared CullingManager, the other gives fixed spheres
 * to a small subclass, Lamps, which notes whom a change of visibility reaches. Both start the
 * culling by hand and then step the world before they look at the outcome.
 */
using System.Numerics;

namespace Ondrel.Tests;

public sealed class CullingTests : GameTest
{
    [Fact]
    public void Things_out_of_sight_are_switched_off_until_the_camera_comes()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        var near = NewThing("Near", 0);
        var far = NewThing("Far", 30);
        var bare = new SceneObject("Bare");
        bare.Transform.Position = new(30, 0, 0);
        var manager = CullingManager.Instance;
        manager.Run(manager.RunCulling([near, far, bare]));
        // The sphere reaches to the corner of the rectangle: a size of 4 by 6 has half sides 2 and
        // 3, so the radius is √(4 + 9) = √13. The bare object, given no size here, gets 1.
        Assert.Equal(
            [MathF.Sqrt(13), MathF.Sqrt(13), 1],
            new[] { near, far, bare }.Select(thing => manager.GetBoundingSphere(thing.Get<Cullable>()!)!.Value.Radius)
        );

        World.Step(90);
        Assert.Equal((179f, true), (camera.FieldOfView, far.IsActive));
        World.Step(60);
        // Bare stands where far stands but has no Image, and it stays on.
        Assert.Equal((60f, true, false, true), (camera.FieldOfView, near.IsActive, far.IsActive, bare.IsActive));
        camera.Transform.Position = new(30, 0, 0);
        World.Step();
        Assert.Equal((false, true), (near.IsActive, far.IsActive));
        // Index 1 is far, the second object in the list given to RunCulling.
        Assert.Contains(Lines, static line => line.EndsWith("evt index:1 becomeVisible:True becomeInvisible:False"));
    }

    [Fact]
    public void Places_known_beforehand_are_watched_by_whoever_knows_them()
    {
        new SceneObject("Camera").Add<Camera>();
        var lamps = new SceneObject("Lamps").Add<Lamps>();
        lamps.Run(lamps.PrepareCulling());
        World.Step(3);
        Assert.Equal(["near"], lamps.Lit);
    }

    private static SceneObject NewThing(string name, float x)
    {
        var thing = SceneObject.NewRect(name);
        ((RectTransform)thing.Transform).SizeDelta = new(4, 6);
        thing.Transform.Position = new(x, 0, 0);
        thing.Add<Image>();
        return thing;
    }

    private sealed class Lamps : OfflineCustomCullingManager<string>
    {
        public List<string> Lit { get; } = [];

        protected override void FillAllCullableRefs() => AllCullableRefs = [new(Vector3.Zero, 1, "near"), new(new(20, 0, 0), 1, "far")];

        protected override void OnStateChanged(VisibilityChange change) => Lit.Add(AllCullableRefs![change.Index].Obj);
    }
}
