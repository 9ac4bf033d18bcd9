using System.Numerics;

namespace Ondrel.Engine;

public readonly record struct BoundingSphere(Vector3 Position, float Radius);

/// <summary>A sphere has come into a camera's sight, or left it.</summary>
/// <param name="Index">Its place among the others.</param>
public readonly record struct VisibilityChange(int Index, bool IsVisible);

/// <summary>Compares many places with what one camera sees, and tells of each that changes. To begin with none counts as seen.</summary>
public sealed class CullingGroup : Component
{
    private BoundingSphere[] spheres = [];
    private bool[] areVisible = [];

    public event Action<VisibilityChange>? StateChanged;

    public Camera? TargetCamera { get; set; }

    public void SetBoundingSpheres(BoundingSphere[] places)
    {
        spheres = places;
        areVisible = new bool[places.Length];
    }

    protected internal override void LateStep()
    {
        if (TargetCamera.OrNull() is not { } camera)
            return;
        for (var i = 0; i < spheres.Length; i++)
        {
            var isVisible = camera.Sees(spheres[i]);
            if (isVisible == areVisible[i])
                continue;
            areVisible[i] = isVisible;
            StateChanged?.Invoke(new(i, isVisible));
        }
    }
}
