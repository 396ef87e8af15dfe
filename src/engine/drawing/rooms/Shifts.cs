using System.Numerics;

namespace Engine;

/// <summary>The mean of pictures that are shifted by parts of a pixel has smooth edges.</summary>
static class Shifts
{
    /// <summary>Of so many the mean is as good as perfect, and of few it looks well.</summary>
    public const int Count = 16;
    const int Few = 4;

    /// <summary>Without a graphics card each takes as long as several frames, and somebody may be playing.</summary>
    public static int Wanted(World world) => world.Graphics.HasCard || world.WaitsForLoads ? Count : Few;

    public static StageView Of(in StageView view, int picture, int width, int height, int count)
    {
        var shift = new Vector2((picture + .5f) / count, Scattered(picture, count)) - new Vector2(.5f);
        return view with { View = view.View * Matrix4x4.CreateTranslation(shift.X * 2 / width, shift.Y * 2 / height, 0), Sharpness = -.7f };
    }

    static float Scattered(int i, int count)
    {
        float part = .5f, sum = .5f / count;
        for (; i > 0; i >>= 1, part /= 2) sum += part * (i & 1);
        return sum;
    }
}
