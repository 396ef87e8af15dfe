/*
 * Makes one picture of a template, spread over several frames. Portraits runs Prepare to its end,
 * calls Refine once a frame until it returns false, then calls Take, and disposes the sitting
 * last. Prepare fills the list of parts once, and each pass of Refine draws them again into the
 * same stage with the next shift.
 */
using System.Collections;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One portrait being made: its things are built, lit by themselves and drawn.</summary>
sealed class Sitting(World world, Pose pose) : IDisposable
{
    /// <summary>So much of the picture they fill.</summary>
    const float Fills = .94f;

    /// <summary>So many pixels are drawn in a frame.</summary>
    const int AtOnce = 200_000;

    // From the front, a little from the right and from above.
    static readonly Quaternion side = Quaternion.CreateFromYawPitchRoll(-28 * MathF.PI / 180, 28 * MathF.PI / 180, 0);

    readonly Exhibit exhibit = new(pose.Of.Sample.AllInChildren<MeshRenderer>(inactive: true));
    readonly Camera? eye = pose.Of.Sample.AllInChildren<Camera>(inactive: true).FirstOrDefault();
    readonly List<StagePart> parts = [];
    readonly Stage stage = world.Graphics.Stage(pose.Width, pose.Height);
    int pictures;

    Quaternion Side => eye?.Object.Rotation ?? side;

    public IEnumerator Prepare()
    {
        yield return exhibit.Prepare(static thing => thing.Object.Matrix);
        exhibit.AddTo(parts, static thing => thing.Object.Matrix);
    }

    /// <summary>False when it's as good as it gets.</summary>
    public bool Refine()
    {
        var view = new StageView(View, Vector3.Transform(-Vector3.UnitZ, Side), SkyDirections.Sun, 0);
        // Pictures below 200,000 pixels get the full Shifts.Count. The loop draws at least once in
        // a call while passes are left, however large the picture; one of 300 by 300 is drawn at
        // 0, 90,000 and 180,000 pixels, so three times.
        int wanted = pose.Pixels < AtOnce ? Shifts.Count : Shifts.Wanted(world);
        for (int pixels = 0; pixels < AtOnce && pictures < wanted; pixels += pose.Pixels)
            stage.Refine(Shifts.Of(view, pictures, pose.Width, pose.Height, wanted), CollectionsMarshal.AsSpan(parts), [], 1f / ++pictures);
        return pictures < wanted;
    }

    /// <summary>
    /// Without things there is nothing to measure, and Whole would reckon with its float extremes.
    /// </summary>
    Matrix4x4 View => exhibit.Things.Count == 0 ? Matrix4x4.Identity : eye is not null && pose.Tall is { } tall ? eye.ViewOf(tall, (float)pose.Width / pose.Height) : Whole;

    /// <summary>They stand in the middle, as large as fits.</summary>
    Matrix4x4 Whole
    {
        get
        {
            var look = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Side));
            var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
            foreach (var thing in exhibit.Things)
                foreach (var net in thing.Model!.Mesh!.Lit)
                    foreach (var point in net.Net.At)
                    {
                        var seen = Vector3.Transform(point.Place, thing.Object.Matrix * look);
                        (low, high) = (Vector3.Min(low, seen), Vector3.Max(high, seen));
                    }
            var size = high - low;
            // The tighter direction decides: things 2 wide and 1 high in a square picture give
            // max(1, 2) / .94, so the view is about 2.13 high.
            float aspect = (float)pose.Width / pose.Height, tall = MathF.Max(size.Y, size.X / aspect) / Fills;
            return look * Matrix4x4.CreateTranslation(-(low + high) / 2) * Matrix4x4.CreateOrthographicLeftHanded(tall * aspect, tall, -100, 100);
        }
    }

    public Texture Take() => stage.Take();

    public void Dispose()
    {
        stage.Dispose();
        exhibit.Dispose();
        // Exhibit.Dispose doesn't empty its list of things, so it can still be asked here.
        if (exhibit.Things.Exists(static t => t.IsSetting)) Rooms.Tidy();
    }
}
