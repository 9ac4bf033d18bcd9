namespace Tallbrook;

/// <summary>Screen points whose depth runs from -1 at the near to 1 at the far end of what the camera sees.</summary>
public static class CameraExtensions
{
    extension(Camera camera)
    {
        public Vector3 WorldToNormalizedScreenPoint(Vector3 point)
        {
            var screen = camera.WorldToScreen(point);
            return screen with { Z = (screen.Z - camera.Near) * 2 / (camera.Far - camera.Near) - 1 };
        }

        public Vector3 NormalizedScreenToWorldPoint(Vector3 point) =>
            camera.ScreenToWorld(point with { Z = (point.Z + 1) * (camera.Far - camera.Near) / 2 + camera.Near });
    }
}
