/*
 * Does arithmetic on rectangles kept as a low corner plus a size, with Y growing upwards. Scaling
 * and projecting work out the two opposite corners and let Between turn them back into corner and
 * size. Relative coordinates run from 0 at the low corner to 1 at the high one, and the two
 * conversions undo each other only while neither side is zero.
 */
namespace Hollowlantern.Core;

public static class RectExtensions
{
    extension(Rect rect)
    {
        public Vector2 TopRight => new(rect.XMax, rect.YMax);

        // Both sides move, so a width of 4 with a delta of 1 becomes 6; a negative delta shrinks.
        public Rect Expand(float delta) => new(rect.X - delta, rect.Y - delta, rect.Width + 2 * delta, rect.Height + 2 * delta);

        /// <summary>The smallest rectangle that holds both.</summary>
        public Rect Union(Rect other)
        {
            var low = Vector2.Min(rect.Position, other.Position);
            var size = Vector2.Max(rect.TopRight, other.TopRight) - low;
            return new(low.X, low.Y, size.X, size.Y);
        }

        public Rect Translate(Vector2 delta) => rect with { X = rect.X + delta.X, Y = rect.Y + delta.Y };

        /// <summary>The way from this one's place to the other's.</summary>
        public Vector2 Delta(Rect otherRect) => otherRect.Position - rect.Position;

        /// <summary>A point as shares of the width and height.</summary>
        public Vector2 GetRelativePositionFromCoords(Vector2 point) => (point - rect.Position) / rect.Size;

        /// <summary>Flipped, the height counts from the top.</summary>
        public Vector2 GetRelativePositionFromCoords(Vector3 point, bool flipY)
        {
            var relative = rect.GetRelativePositionFromCoords(point.ConvertToVector2());
            return flipY ? relative with { Y = 1 - relative.Y } : relative;
        }

        public Vector2 GetPositionFromRelativeCoords(Vector2 relativePosition) => rect.Position + relativePosition * rect.Size;

        public Rect ScaleSizeBy(float scale, Vector2? pivotPoint = null) => rect.ScaleSizeBy(new Vector2(scale), pivotPoint);

        public Rect ScaleSizeBy(Vector2 scale, Vector2? pivotPoint = null)
        {
            var pivot = pivotPoint ?? rect.Center;
            // The pivot stays put while the corners move away from it: 0 to 4 doubled around 2
            // gives -2 to 6, around 0 it gives 0 to 8.
            return Between(pivot + (rect.Position - pivot) * scale, pivot + (rect.TopRight - pivot) * scale);
        }

        /// <summary>The part inside the parent, in shares of the parent.</summary>
        public Rect ProjectOntoOther(Rect parent) =>
            Between(
                Vector2.Clamp(parent.GetRelativePositionFromCoords(rect.Position), Vector2.Zero, Vector2.One),
                Vector2.Clamp(parent.GetRelativePositionFromCoords(rect.TopRight), Vector2.Zero, Vector2.One)
            );

        public Vector2 RandomPoint() =>
            new(RandomUtilities.RandomFloatWithSeed(rect.X, rect.XMax), RandomUtilities.RandomFloatWithSeed(rect.Y, rect.YMax));

        /// <summary>Sharing an edge alone is not enough.</summary>
        public bool Intersects(Rect other) => rect.XMax > other.X && rect.X < other.XMax && rect.Y < other.YMax && rect.YMax > other.Y;
    }

    /// <summary>
    /// The corners aren't sorted, so a low one above the high one, as after a negative scale, gives
    /// a negative size.
    /// </summary>
    private static Rect Between(Vector2 low, Vector2 high) => new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
}
