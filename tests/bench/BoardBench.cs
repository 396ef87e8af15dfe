using System.Numerics;
using Desktop;

namespace Bench;

/// <summary>A board of 99 pieces that all move, with glows, particles and trails, drawn without a display.</summary>
sealed class BoardBench : IDisposable
{
    const int Columns = 11, Rows = 9;

    static readonly string[] fruits = ["strawberry", "persimmon", "lemon", "pear", "blueberry", "grapes"];

    readonly string folder = Directory.CreateTempSubdirectory("bench").FullName;
    readonly Machine machine;
    readonly List<SpriteRenderer> pieces = [];

    public BoardBench()
    {
        machine = new("Bench", folder, (1280, 720));
        new SceneObject("Camera") { LocalPosition = new(0, 0, -20) }.Live().Add<Camera>(c => c.HalfHeight = 5.2f);
        Show("scenes/garden", new(0, 0, 10), new(18.5f, 10.4f), -10);
        for (int x = 0; x < Columns; x++)
            for (int y = 0; y < Rows; y++) Fill(x, y);
        new SceneObject("Leaves").Live().Add<Particles>(p =>
        {
            (p.Sprites, p.Rate, p.Loops, p.Life, p.Gravity) = ([Sprite.At("particles/leaf"), Sprite.At("particles/drop")], 60, true, 1, 6);
            (p.Source, p.Speed, p.Spin, p.Order) = (new(10, 8), 3, (-200, 200), 5);
        });
    }

    static SpriteRenderer Show(string sprite, Vector3 place, Vector2 size, int order, float light = 0) =>
        new SceneObject(sprite) { LocalPosition = place }.Live().Add<SpriteRenderer>(r => (r.Sprite, r.Size, r.Order, r.Light) = (Sprite.At(sprite), size, order, light));

    void Fill(int x, int y)
    {
        var place = new Vector3(x - Columns / 2, y - Rows / 2, 0);
        Show((x + y) % 2 == 0 ? "board/tile-a" : "board/tile-b", place, Vector2.One, -5);
        pieces.Add(Show("pieces/" + fruits[(x * 5 + y * 3) % fruits.Length], place, new(.95f), 0));
        if ((x + y) % 9 == 0) pieces.Add(Show("effects/ring", place, new(1.6f), 2, light: 1));
    }

    public void Step()
    {
        float time = (float)Time.Total;
        for (int i = 0; i < pieces.Count; i++)
        {
            float swing = MathF.Sin(time * 4 + i);
            pieces[i].Object.LocalScale = new(1 + swing * .08f, 1 - swing * .08f, 1);
            pieces[i].Object.LocalAngles = new(0, 0, swing * 6);
        }
        machine.Frame(1 / 60f, []);
        machine.Finish();
    }

    public void Dispose()
    {
        machine.Dispose();
        Directory.Delete(folder, true);
    }
}
