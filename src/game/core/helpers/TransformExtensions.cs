using System.Collections;

namespace Ondrel;

public static class TransformExtensions
{
    extension(SceneObject root)
    {
        public SceneObject GetFirstChild() => root.Children[0];

        /// <summary>A list of its own, which stays as it is while children come and go.</summary>
        public List<SceneObject> GetChildren() => [.. root.Children];

        public int CountGrandChildren() => root.Children.Sum(static child => child.Children.Count);

        public void ToggleChildren(bool toggle)
        {
            foreach (var child in root.GetChildren())
                child.SetActive(toggle);
        }

        public void DestroyChildren(int startIndex = 0)
        {
            foreach (var child in root.Children.Skip(startIndex))
                child.Destroy();
        }

        /// <summary>Destroys every object below that has such a component.</summary>
        public void DestroyChildren<T>()
            where T : Component
        {
            foreach (var found in root.AllBelow<T>())
                if (found.Object != root)
                    found.Object.Destroy();
        }

        public void AddComponentToChildren<T>()
            where T : Component, new()
        {
            foreach (var child in root.GetChildren())
                child.Add<T>();
        }

        public void SetLayerAndChildLayers(int layer)
        {
            root.Layer = layer;
            root.SetChildLayers(layer);
        }

        public void SetChildLayers(int layer)
        {
            foreach (var child in root.Children)
                child.SetLayerAndChildLayers(layer);
        }

        public void EnableComponentsInChildren<T>(bool enabled)
            where T : Component
        {
            foreach (var component in root.AllBelow<T>())
                component.Enabled = enabled;
        }

        /// <summary>
        /// A new child that bears exactly the template's name. Place, rotation and scale are those in the scene; by default
        /// it stands where its parent is.
        /// </summary>
        public SceneObject InstantiateChildSceneObject(
            Template template,
            Vector3? position = null,
            Quaternion? rotation = null,
            Vector3? scale = null
        )
        {
            var copy = template.Create();
            copy.Name = template.Name;
            copy.Transform.Position = position ?? root.Transform.Position;
            copy.Transform.Rotation = rotation ?? Quaternion.Identity;
            if (scale is { } size)
                copy.Transform.LocalScale = size;
            copy.SetParent(root);
            return copy;
        }

        /// <summary>The component of that kind on the new child.</summary>
        /// <inheritdoc cref="InstantiateChildSceneObject"/>
        public T InstantiateChild<T>(Template template, Vector3? position = null, Quaternion? rotation = null, Vector3? scale = null)
            where T : Component => root.InstantiateChildSceneObject(template, position, rotation, scale).Get<T>()!;

        /// <summary>Flips the object's own switch.</summary>
        public void Toggle() => root.SetActive(!root.IsSwitchedOn);
    }

    extension(Transform t)
    {
        public void SetLocalX(float value) => t.LocalPosition = t.LocalPosition with { X = value };

        public void SetLocalY(float value) => t.LocalPosition = t.LocalPosition with { Y = value };

        public void SetLocalZ(float value) => t.LocalPosition = t.LocalPosition with { Z = value };

        public void SetXPosition(float value) => t.Position = t.Position with { X = value };

        public void SetYPosition(float value) => t.Position = t.Position with { Y = value };

        public void SetLocalScaleX(float value) => t.LocalScale = t.LocalScale with { X = value };

        public void SetLocalEulerAnglesZ(float value) => t.LocalAngles = t.LocalAngles with { Z = value };

        public Routine WaitForHeight(Component starter, float target, Action action) => starter.Run(t.WaitForHeightEffect(target, action));

        /// <summary>Acts once it has reached or passed a height, from whichever side it comes.</summary>
        public IEnumerator WaitForHeightEffect(float target, Action action)
        {
            var direction = t.Position.Y < target ? 1 : -1;
            while (t.Position.Y * direction < target * direction)
                yield return null;
            action();
        }
    }

    extension(RectTransform t)
    {
        public void SetSizeDeltaX(float value) => t.SizeDelta = t.SizeDelta with { X = value };

        public void SetSizeDeltaY(float value) => t.SizeDelta = t.SizeDelta with { Y = value };

        public void SetAnchoredPositionX(float value) => t.AnchoredPosition = t.AnchoredPosition with { X = value };

        public void SetAnchoredPositionY(float value) => t.AnchoredPosition = t.AnchoredPosition with { Y = value };

        public void SetRotationEulerAnglesZ(float value) => t.Angles = t.Angles with { Z = value };

        /// <summary>Puts the anchors at the corners, as they are seen: from now on it grows with its parent.</summary>
        public void SetAnchorToRectCorners()
        {
            var parent = ((RectTransform)t.Object.Parent!.Transform).Rect;
            var size = t.Size;
            var pivot = t.Pivot;
            var scale = t.LocalScale.ConvertToVector2();
            var place = t.LocalPosition.ConvertToVector2() - parent.Position;
            t.AnchorMin = (place - size * scale * pivot) / parent.Size;
            t.AnchorMax = (place + size * scale * (Vector2.One - pivot)) / parent.Size;
            t.OffsetMin = -size * pivot * (Vector2.One - scale);
            t.OffsetMax = size * (Vector2.One - pivot) * (Vector2.One - scale);
        }
    }

    public static void SetActive(this IEnumerable<SceneObject> things, bool active)
    {
        foreach (var thing in things)
            thing.SetActive(active);
    }

    /// <summary>The middle of the box around those that are still there; it needs the first to be one of them.</summary>
    public static Vector3 GetCenter(this IReadOnlyList<Transform?> transforms)
    {
        if (!transforms.FirstOrDefault().IsAlive())
            return default;
        var places = Places(transforms);
        return (places.Aggregate(Vector3.Min) + places.Aggregate(Vector3.Max)) / 2;
    }

    /// <summary>The mean place of those that are still there.</summary>
    public static Vector3 GetCenterWeighted(this IReadOnlyList<Transform?> transforms)
    {
        var places = Places(transforms);
        return places.Aggregate(default(Vector3), Vector3.Add) / Math.Max(1, places.Count);
    }

    private static List<Vector3> Places(IReadOnlyList<Transform?> transforms) =>
        [.. transforms.Where(static t => t.IsAlive()).Select(static t => t!.Position)];
}
