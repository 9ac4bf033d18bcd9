/*
 * Turns, converts and flattens vectors, and tells whether a point lies outside a camera's picture.
 * The visibility checks all end in the one with four bounds; the Vector2 form gets there with a
 * depth of 0 and needs the main camera to be set. LookAtTarget adds its factor in degrees, so up,
 * (0, 1), with -90 gives no turn.
 */
namespace Ondrel;

public static class VectorExtensions
{
    public static Vector2 ConvertToVector2FromVector2Int(this (int X, int Y) v) => new(v.X, v.Y);

    extension(Vector2 vector)
    {
        // Right, (1, 0), becomes down, (0, -1).
        public Vector2 Rotate90CW() => new(vector.Y, -vector.X);

        public Vector2 Rotate90CCW() => new(-vector.Y, vector.X);

        public Vector3 ConvertToVector3() => new(vector, 0);

        /// <summary>Seen from the scene's main camera.</summary>
        public bool CheckIfNotVisible(float xbounds, float ybounds) =>
            vector.ConvertToVector3().CheckIfNotVisible(xbounds, ybounds, AssetsReference.Instance.MainCameraReference.Value!);

        /// <summary>Turned about z so that the right side looks along this direction.</summary>
        public Quaternion LookAtTarget(int angleFactor = 0) =>
            Transform.FromAngles(new(0, 0, float.RadiansToDegrees(MathF.Atan2(vector.Y, vector.X)) + angleFactor));
    }

    extension(Vector3 vector)
    {
        public Vector2 ConvertToVector2() => new(vector.X, vector.Y);

        /// <summary>Within the picture's plane.</summary>
        public Vector3 Rotate90CW() => new(vector.Y, -vector.X, 0);

        public Vector3 Rotate90CCW() => new(-vector.Y, vector.X, 0);

        public Vector3 ZeroZ() => vector with { Z = 0 };

        public Vector3 SetZ(float z) => vector with { Z = z };

        /// <summary>Beyond the picture's edges by more than these shares of it.</summary>
        public bool CheckIfNotVisible(float xbounds, float ybounds, Camera camera) =>
            vector.CheckIfNotVisible(xbounds, xbounds, ybounds, ybounds, camera);

        // Bounds of 0.1 accept X and Y from -0.1 to 1.1, and negative bounds demand a distance
        // from the edge. Depth isn't tested.
        public bool CheckIfNotVisible(float leftXBound, float rightXBound, float downYBound, float upYBound, Camera camera)
        {
            var seen = camera.WorldToViewport(vector);
            return seen.Y < -downYBound || seen.X < -leftXBound || seen.X > 1 + rightXBound || seen.Y > 1 + upYBound;
        }
    }
}
