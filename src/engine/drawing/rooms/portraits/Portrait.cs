using System.Numerics;

namespace Engine;

/// <summary>Shows a template's solid things by themselves: furniture in a catalogue, on a pin, or a whole landscape.</summary>
/// <remarks>They are seen from the side of the template's own camera, if it has one.</remarks>
public sealed class Portrait : Graphic
{
    const float ComeSeconds = .4f;
    const int EdgeSteps = 16;

    /// <summary>When there was no picture yet: one that comes late comes softly.</summary>
    double missed = double.NegativeInfinity;

    public Template? Of { get; set; }

    /// <summary>So many units of this widget are a metre, where the template's own camera stands; otherwise all is seen, as large as it finds room.</summary>
    public float? UnitsInMetre { get; set; }

    /// <summary>When its picture wasn't there at first. Behind a curtain nobody sees it come.</summary>
    public bool ComesSoftly { get; set; } = true;

    /// <summary>This part of its width comes softly, from the left: another portrait ends below it.</summary>
    public float SoftEdge { get; set; }

    /// <summary>Its picture is there.</summary>
    public bool IsMade { get; private set; }

    public override void Draw(Brush brush)
    {
        if (Of is null) return;
        var area = Rect.Area;
        var pose = new Pose(Of, (int)MathF.Ceiling(area.Width * brush.PixelsPerUnit), (int)MathF.Ceiling(area.Height * brush.PixelsPerUnit), area.Height / UnitsInMetre);
        if (pose.Pixels == 0) return;
        var picture = World.Current.Picture.Rooms.Portraits.Find(pose);
        IsMade = picture is not null;
        if (picture is null)
        {
            missed = Time.UnscaledTotal;
            return;
        }
        float there = ComesSoftly ? (float)Math.Min(1, (Time.UnscaledTotal - missed) / ComeSeconds) : 1;
        // One made for another shape covers this one.
        var half = new Vector2(picture.Width, picture.Height) / 2 * MathF.Max(area.Width / picture.Width, area.Height / picture.Height);
        var patch = new Patch(picture, default, Vector2.One, picture.Width, picture.Height);
        area = Area.Between(area.Centre - half, area.Centre + half);
        if (SoftEdge > 0)
            for (int i = 0; i < EdgeSteps; i++) Draw(new(SoftEdge * i / EdgeSteps, 0, SoftEdge / EdgeSteps, 1), there * (i + .5f) / EdgeSteps);
        Draw(new(SoftEdge, 0, 1 - SoftEdge, 1), there);

        void Draw(Area part, float alpha) => brush.Draw(patch.Part(part), Object.Matrix, area.Part(part), Ink with { Tint = Ink.Tint.WithAlpha(Ink.Tint.A * alpha) });
    }
}

/// <summary>What is to be seen, and in how many pixels.</summary>
/// <param name="Tall">So many metres fill the height of what the template's own camera sees.</param>
readonly record struct Pose(Template Of, int Width, int Height, float? Tall)
{
    public int Pixels => Width * Height;
}
