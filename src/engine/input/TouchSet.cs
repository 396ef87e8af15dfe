/*
 * Follows each touch from press to release and passes it to gestures. Begin picks them once: those
 * on the hit object and its parents, nearest first, then those that listen everywhere, unless a
 * widget was hit. Move and End tell that same list. An ended touch stays in All until ForgetEnded,
 * so it can still be read in that frame.
 */
using System.Numerics;

namespace Engine;

/// <summary>The touches of a world, and who hears them.</summary>
sealed class TouchSet
{
    readonly List<Touch> all = [];
    readonly List<Gesture> everywhere = [];
    bool enabled = true;

    public IReadOnlyList<Touch> All => all;

    /// <summary>Gestures that hear every touch that no widget keeps.</summary>
    public List<Gesture> Everywhere => everywhere;

    public bool Enabled
    {
        get => enabled;
        set
        {
            // Set before the touches are cancelled, so no handler that hears of it can begin a new
            // one.
            enabled = value;
            if (!value) CancelAll();
        }
    }

    public int Count
    {
        get
        {
            int count = 0;
            foreach (var touch in all)
                if (!touch.IsOver && touch.Finger >= 0) count++;
            return count;
        }
    }

    /// <summary>Forgets those that ended in the last frame.</summary>
    public void ForgetEnded()
    {
        for (int i = all.Count - 1; i >= 0; i--)
            if (all[i].IsOver) all.RemoveAt(i);
    }

    public void Begin(Pointer pointer, in Hit hit)
    {
        if (!enabled || pointer.Finger < InputEvent.RightButton) return;
        var touch = new Touch { Finger = pointer.Finger, Start = pointer.Position, Position = pointer.Position };
        for (var o = hit.Object; o is not null; o = o.Parent)
            foreach (var component in o.OwnComponents)
                if (component is Gesture { IsRunning: true, Everywhere: false } gesture) touch.Gestures.Add(gesture);
        if (!hit.IsWidget) touch.Gestures.AddRange(everywhere);
        all.Add(touch);
        for (int i = 0; i < touch.Gestures.Count && !touch.IsOver; i++) touch.Gestures[i].Hear(touch, static (g, t) => g.Began(t));
    }

    public void Move(Pointer pointer)
    {
        if (Find(pointer) is not { } touch || touch.Position == pointer.Position) return;
        touch.Delta = pointer.Position - touch.Position;
        touch.Position = pointer.Position;
        // It only grows: a finger that goes 30 pixels out and comes back keeps 30, which tells it
        // from one that rested.
        touch.Reach = MathF.Max(touch.Reach, Vector2.Distance(touch.Position, touch.Start));
        touch.Phase = TouchPhase.Moved;
        for (int i = 0; i < touch.Gestures.Count && !touch.IsOver; i++) touch.Gestures[i].Hear(touch, static (g, t) => g.Moving(t));
    }

    public void End(Pointer pointer, bool cancelled)
    {
        if (Find(pointer) is { } touch) End(touch, cancelled ? TouchPhase.Cancelled : TouchPhase.Ended);
    }

    public void End(Touch touch, TouchPhase phase)
    {
        // The phase is set before the gestures are told, so a handler that cancels again stops
        // here and nobody hears the end twice.
        if (touch.IsOver) return;
        touch.Phase = phase;
        for (int i = 0; i < touch.Gestures.Count; i++) touch.Gestures[i].Hear(touch, static (g, t) => g.Ended(t));
    }

    public void CancelAll()
    {
        for (int i = 0; i < all.Count; i++) End(all[i], TouchPhase.Cancelled);
    }

    public void Step()
    {
        // Goes on while touches are switched off, too: a pinch that finds no fingers left can then
        // report its end.
        for (int i = 0; i < everywhere.Count; i++) (everywhere[i] as PinchGesture)?.Step();
    }

    public void Wheel(float clicks)
    {
        for (int i = 0; enabled && i < everywhere.Count; i++) (everywhere[i] as PinchGesture)?.Wheel(clicks);
    }

    Touch? Find(Pointer pointer)
    {
        // A finger can come down again before its last touch is forgotten, so ended ones are
        // passed over.
        foreach (var touch in all)
            if (touch.Finger == pointer.Finger && !touch.IsOver) return touch;
        return null;
    }
}
