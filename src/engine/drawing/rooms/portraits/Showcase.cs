/*
 * Renders the mesh things handed over by Add into a picture of its own and paints that on the
 * canvas. OnLateUpdate starts an Exhibit over a copy of the things; once that is lit, Show draws
 * it into the stage, and Draw paints the result. Draw also measures the pixel size that Show
 * needs, so the first picture comes only after a first Draw. A last of 0 means that there is no
 * picture to paint; PutAway and Fit set it so.
 */
using System.Collections;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Shows the solid thing that hangs below it on the canvas. It may move, turn and grow there at any time.</summary>
public sealed class Showcase : Graphic
{
    const float FromAbove = 28 * MathF.PI / 180, FromSide = 28 * MathF.PI / 180;

    static readonly Matrix4x4 look = Matrix4x4.CreateRotationX(-FromAbove);
    /// <summary>
    /// Turning by the opposite angle undoes look, so this is the way to the eye as the things see
    /// it, about (0, .47, -.88).
    /// </summary>
    static readonly Vector3 toEye = Vector3.TransformNormal(-Vector3.UnitZ, Matrix4x4.CreateRotationX(FromAbove));

    // Things are mostly shown a little from the side, and shine there as they do in portraits.
    static readonly Vector3 toSun = Vector3.TransformNormal(SkyDirections.Sun, Matrix4x4.CreateRotationY(FromSide));

    readonly List<MeshRenderer> things = [];
    readonly List<StagePart> parts = [];
    Exhibit? exhibit;
    Stage? stage;
    int width, height, pictures;
    ulong last;
    bool moves;

    /// <summary>It can be seen.</summary>
    public bool IsReady { get; private set; }

    static World World => World.Current;

    /// <summary>What turns for ever is as good as it gets.</summary>
    internal bool IsFinished => things.Count == 0 || IsReady && (stage is null || moves || pictures >= Shifts.Wanted(World));

    internal void Add(MeshRenderer thing)
    {
        things.Add(thing);
        // The exhibit has a list of its own. If that lacks the thing, the exhibit is dropped and
        // the next OnLateUpdate builds another.
        if (exhibit?.Things.Contains(thing) == false) PutAway();
    }

    internal void Remove(MeshRenderer thing)
    {
        things.Remove(thing);
        if (things.Count == 0) PutAway();
    }

    protected internal override void OnEnabled() => World.Picture.Rooms.Showcases.Add(this);

    protected internal override void OnDisabled()
    {
        World.Picture.Rooms.Showcases.Remove(this);
        if (!IsReady) PutAway();
    }

    void PutAway()
    {
        exhibit?.Dispose();
        (exhibit, IsReady, last) = (null, false, 0);
    }

    protected internal override void OnLateUpdate()
    {
        if (exhibit is null && things.Count > 0) Run(Prepare(exhibit = new([.. things])));
        if (IsReady && width * height > 0 && exhibit!.Things.Count > 0) Show();
    }

    IEnumerator Prepare(Exhibit prepared)
    {
        // Its light turns with it.
        yield return prepared.Prepare(thing => thing.Object.Matrix * Back(Object.Children[0]));
        // PutAway may have dropped this exhibit during the wait, and another may already be on its
        // way.
        if (exhibit == prepared) IsReady = true;
    }

    void Show()
    {
        stage ??= World.Graphics.Stage(width, height);
        // Places are taken relative to this widget, so moving the widget itself neither changes
        // the hash nor needs a new picture.
        var back = Back(Object);
        parts.Clear();
        exhibit!.AddTo(parts, thing => thing.Object.Matrix * back);
        ulong now = 1;
        foreach (ref readonly var part in CollectionsMarshal.AsSpan(parts)) now = now * 31 + (uint)HashCode.Combine(part.Place, part.Tint, part.Highlight);
        var area = Rect.Area;
        var view = new StageView(Matrix4x4.CreateTranslation(-area.Centre.X, -area.Centre.Y, 0) * look * Matrix4x4.CreateOrthographicLeftHanded(area.Width, area.Height, -2000, 2000),
            toEye, toSun, 0);
        // A changed hash draws afresh; an unchanged one refines what is there. Shifts.Of gets the
        // count before it grows and the weight comes after, so the weights run 1, 1/2, 1/3, as an
        // even mean needs.
        moves = now != last;
        if (moves)
        {
            (last, pictures) = (now, 0);
            stage.Draw(view, CollectionsMarshal.AsSpan(parts), [], StageLook.Smooth);
        }
        else if (!IsFinished) stage.Refine(Shifts.Of(view, pictures, width, height, Shifts.Wanted(World)), CollectionsMarshal.AsSpan(parts), [], 1f / ++pictures);
    }

    static Matrix4x4 Back(SceneObject o) => Matrix4x4.Invert(o.Matrix, out var back) ? back : Matrix4x4.Identity;

    public override void Draw(Brush brush)
    {
        var area = Rect.Area;
        Fit((int)MathF.Ceiling(area.Width * brush.PixelsPerUnit), (int)MathF.Ceiling(area.Height * brush.PixelsPerUnit));
        // Show sets last only after it has made a stage, and Fit clears both together, so the
        // stage exists here.
        if (last != 0) brush.Draw(new Patch(stage!.Picture, default, Vector2.One, width, height), Object.Matrix, area, Ink);
    }

    void Fit(int wide, int high)
    {
        if ((width, height) == (wide, high)) return;
        stage?.Dispose();
        stage = null;
        width = wide;
        height = high;
        last = 0;
    }

    protected internal override void OnDestroyed()
    {
        stage?.Dispose();
        PutAway();
    }
}
