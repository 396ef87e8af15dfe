/*
 * Turns what the pointers do into calls on components of scene objects. Down looks from the hit
 * object upwards for the nearest listeners and keeps them in the pointer, so Move and Up talk to
 * the same objects wherever it goes meanwhile. Hover works apart from that: it compares the
 * objects under the pointer with its Over list. Tell runs the handlers, which may lead back in
 * here, so the pointer's state is changed before they are called.
 */
using System.Numerics;

namespace Engine;

/// <summary>Lets widgets and things in the scene hear what the pointers do to them.</summary>
sealed class Pointers(World world)
{
    readonly List<Pointer> all = [new(InputEvent.Mouse)];
    readonly List<SceneObject> under = [];

    public Pointer Mouse => all[0];

    public Pointer Of(int finger)
    {
        foreach (var pointer in all)
            if (pointer.Finger == finger) return pointer;
        var added = new Pointer(finger);
        all.Add(added);
        return added;
    }

    public Hit Hit(Vector2 pixels) => HitTest.At(world, pixels);

    public void Down(Pointer pointer, in Hit hit)
    {
        Hover(pointer, hit.Object);
        pointer.IsDown = true;
        pointer.Dragging = false;
        pointer.PressedAt = pointer.Position;
        pointer.Delta = default;
        // An object with only IPointerUp is kept as well: it hears nothing now, but is told of the
        // release.
        pointer.Pressed = Find<IPointerDown>(hit.Object) ?? Find<IPointerUp>(hit.Object);
        pointer.Clicked = Find<IPointerClick>(hit.Object);
        pointer.Dragged = Find<IDrag>(hit.Object) ?? Find<IBeginDrag>(hit.Object);
        if (pointer.IsMain) world.Devices.Focus.Touch(hit.Object);
        Tell<IPointerDown>(pointer.Pressed, pointer, static (c, p) => c.OnPointerDown(p));
    }

    public void Move(Pointer pointer, Vector2 to)
    {
        pointer.Delta = to - pointer.Position;
        pointer.Position = to;
        if (!pointer.IsDown || pointer.Dragged is null) return;
        // In a 1920 x 1080 window the slack is 10 pixels: pressed at x 100, a move to 108 does
        // nothing, one to 115 begins the drag and also gives the first OnDrag.
        if (!pointer.Dragging && Vector2.Distance(to, pointer.PressedAt) > Touches.Pixels(TapGesture.Slack)) BeginDrag(pointer);
        if (pointer.Dragging) Tell<IDrag>(pointer.Dragged, pointer, static (c, p) => c.OnDrag(p));
    }

    void BeginDrag(Pointer pointer)
    {
        pointer.Dragging = true;
        // The whole way since the press, 15 pixels in that case and not the last 7, so the dragged
        // thing doesn't lag by the slack.
        pointer.Delta = pointer.Position - pointer.PressedAt;
        // A list that is pulled must not press the button under the finger.
        if (pointer.Clicked != pointer.Dragged) Release(pointer);
        Tell<IBeginDrag>(pointer.Dragged, pointer, static (c, p) => c.OnBeginDrag(p));
    }

    static void Release(Pointer pointer)
    {
        // Emptied before the handler runs, so a press is released once: after a drag has done it,
        // Up finds null here and Tell does nothing.
        var pressed = pointer.Pressed;
        (pointer.Pressed, pointer.Clicked) = (null, null);
        Tell<IPointerUp>(pressed, pointer, static (c, p) => c.OnPointerUp(p));
    }

    /// <param name="cancelled">The machine took the finger away: nothing was clicked.</param>
    public void Up(Pointer pointer, bool cancelled)
    {
        if (!pointer.IsDown) return;
        pointer.IsDown = false;
        // Decided before OnPointerUp can change what lies here. Listeners are compared, not hits:
        // pressing a button's label and releasing on its icon is a click.
        var clicked = !cancelled && pointer.Clicked is { } wanted && Find<IPointerClick>(Hit(pointer.Position).Object) == wanted ? wanted : null;
        var dragged = pointer.Dragging ? pointer.Dragged : null;
        (pointer.Dragging, pointer.Dragged) = (false, null);
        Release(pointer);
        Tell<IPointerClick>(clicked, pointer, static (c, p) => c.OnPointerClick(p));
        Tell<IEndDrag>(dragged, pointer, static (c, p) => c.OnEndDrag(p));
        if (pointer.Finger > InputEvent.Mouse) Hover(pointer, null);
    }

    public void CancelAll()
    {
        for (int i = 0; i < all.Count; i++) Up(all[i], cancelled: true);
    }

    public void Wheel(Pointer pointer, float clicks, in Hit hit)
    {
        pointer.Wheel = clicks;
        Tell<IPointerWheel>(Find<IPointerWheel>(hit.Object), pointer, static (c, p) => c.OnPointerWheel(p));
    }

    /// <summary>Things move under a mouse that rests, too.</summary>
    public void Hover()
    {
        for (int i = 0; i < all.Count; i++)
            if (all[i].Finger == InputEvent.Mouse ? all[i].Known : all[i] is { IsDown: true, Finger: > 0 }) Hover(all[i], Hit(all[i].Position).Object);
    }

    void Hover(Pointer pointer, SceneObject? hit)
    {
        if (pointer.Finger < 0) return;
        under.Clear();
        for (var o = hit; o is not null; o = o.Parent) under.Add(o);
        var over = pointer.Over;
        for (int i = 0; i < over.Count; i++)
        {
            if (under.Contains(over[i])) continue;
            var left = over[i];
            over.RemoveAt(i--);
            Tell<IPointerExit>(left, pointer, static (c, p) => c.OnPointerExit(p));
        }
        // Outermost parent first. From button A to B in panel P, Over goes from [A, P] to [P] to
        // [B, P], and P hears nothing.
        for (int i = under.Count - 1; i >= 0; i--)
        {
            // A handler that leads back into Hover refills this shared list, perhaps with fewer
            // entries.
            if (i >= under.Count || over.Contains(under[i])) continue;
            over.Insert(0, under[i]);
            Tell<IPointerEnter>(under[i], pointer, static (c, p) => c.OnPointerEnter(p));
        }
    }

    /// <summary>The nearest of the thing and its parents that has such a component.</summary>
    static SceneObject? Find<T>(SceneObject? o) where T : class
    {
        for (; o is not null; o = o.Parent)
            foreach (var component in o.OwnComponents)
                if (component is T && component.IsRunning) return o;
        return null;
    }

    static void Tell<T>(SceneObject? o, Pointer pointer, Action<T, Pointer> what) where T : class
    {
        if (!o.Exists()) return;
        // Every running listener on the object hears it, even when one before it throws.
        for (int i = 0; i < o.OwnComponents.Count; i++)
        {
            if (o.OwnComponents[i] is not { IsRunning: true } component || component is not T listener) continue;
            try { what(listener, pointer); }
            catch (Exception e) { Log.Error("An error in a handler", component, e); }
        }
    }
}
