using System.Numerics;

namespace Engine;

/// <summary>Puts widgets in their places while a tree is written down, and finds them in it.</summary>
public static class Placing
{
    extension(SceneObject o)
    {
        /// <summary>Its upper left corner lies so far to the right of its parent's and so far below.</summary>
        public SceneObject At(float x, float y) => o.Hold(Anchor.UpperLeft, x, -y);

        /// <summary>Its middle lies so far from its parent's upper left corner, to the right and below.</summary>
        public SceneObject Round(float x, float y)
        {
            o.Hold(Anchor.UpperLeft, x, -y);
            o.Rect.Pivot = Anchor.Middle;
            return o;
        }

        /// <summary>Its own point of that kind lies so far from its parent's: <c>Hold(Anchor.Top, 0, -20)</c> hangs 20 under the upper edge.</summary>
        public SceneObject Hold(Vector2 anchor, float x = 0, float y = 0)
        {
            var rect = o.Rect;
            rect.Anchor = anchor;
            rect.Pivot = anchor;
            rect.AnchoredPosition = new(x, y);
            rect.IsFree = true;
            return o;
        }

        public SceneObject Sized(float width, float height)
        {
            o.Rect.Size = new(width, height);
            return o;
        }

        /// <summary>Turned to the left round its own middle, in degrees.</summary>
        public SceneObject Turned(float degrees)
        {
            MovePivot(o.Rect);
            o.LocalAngles = new(0, 0, degrees);
            return o;
        }

        /// <summary>Left and right are swapped, round its own middle.</summary>
        public SceneObject Mirrored()
        {
            MovePivot(o.Rect);
            o.LocalScale *= new Vector3(-1, 1, 1);
            return o;
        }

        /// <summary>Hangs more widgets in it.</summary>
        public SceneObject With(params ReadOnlySpan<SceneObject> children)
        {
            foreach (var child in children) o.Add(child);
            return o;
        }

        /// <summary>The first thing of that name below it, however deep.</summary>
        public SceneObject Below(string name) => Search(o, name) ?? throw new ArgumentException($"there is no \"{name}\" in {o}", nameof(name));

        public Button Button(string name) => o.Below(name).GetInChildren<Button>(inactive: true)!;
        public Toggle Toggle(string name) => o.Below(name).GetInChildren<Toggle>(inactive: true)!;
        public Text Text(string name) => o.Below(name).GetInChildren<Text>(inactive: true)!;
        public LocalisedText LocalisedText(string name) => o.Below(name).GetInChildren<LocalisedText>(inactive: true)!;
        public Image Image(string name) => o.Below(name).GetInChildren<Image>(inactive: true)!;
    }

    /// <summary>From now on it grows and turns round its middle. It must have its size already.</summary>
    internal static void MovePivot(Rect rect)
    {
        rect.AnchoredPosition += (Anchor.Middle - rect.Pivot) * rect.Size;
        rect.Pivot = Anchor.Middle;
    }

    static SceneObject? Search(SceneObject o, string name)
    {
        foreach (var child in o.Children)
            if ((child.Name == name ? child : Search(child, name)) is { } found) return found;
        return null;
    }
}
