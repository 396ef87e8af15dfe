using System.Numerics;

namespace Engine.Tests.Drawing;

public class AtlasTests
{
    /// <summary>Keeps book of the memory that pictures take.</summary>
    sealed class Card : IGraphics
    {
        readonly NoGraphics nothing = new();

        public sealed class Sheet(Card card, int width, int height) : Texture(width, height)
        {
            public List<PixelArea> Written { get; } = [];
            public List<WeakReference> Copies { get; } = [];
            public override void Write(int x, int y, Pixels pixels)
            {
                Written.Add(new(x, y, pixels.Width, pixels.Height));
                Copies.Add(new(pixels));
            }
            public override void Dispose() => card.Sheets.Remove(this);
        }

        public List<Sheet> Sheets { get; } = [];

        public Texture Texture(int width, int height, bool repeats = false)
        {
            Sheets.Add(new(this, width, height));
            return Sheets[^1];
        }

        public bool HasCard => true;
        public Target Target(int width, int height) => nothing.Target(width, height);
        public void Draw(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<Batch> batches) { }
        public Pixels Read(Target? target = null) => nothing.Read(target);
        public Shape Shape(ReadOnlySpan<MeshPoint> points, ReadOnlySpan<int> triangles) => nothing.Shape(points, triangles);
        public Stage Stage(int width, int height) => nothing.Stage(width, height);
    }

    sealed class Painted(Action<Brush> paint) : Component, IGraphic
    {
        public void Draw(Brush brush) => paint(brush);
    }

    readonly Card card = new();
    readonly World world;

    public AtlasTests() => world = new(new NoPlatform(), card) { WaitsForLoads = true };

    void Run(int frames)
    {
        for (int i = 0; i < frames; i++) world.Frame(1 / 60f);
    }

    static SceneObject Pictures(string kind, int count, Func<int, Vector2> size)
    {
        var sprites = Enumerable.Range(0, count).Select(i => Sprite.Draw($"{kind} {i}", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1 1"></svg>""")).ToArray();
        return new(kind) { new Painted(b => { for (int i = 0; i < count; i++) b.Draw(sprites[i], Matrix4x4.Identity, Area.Centred(size(i)), Ink.Plain); }) };
    }

    [Fact]
    public void Small_pictures_fill_a_texture_side_by_side_and_make_room_when_nobody_sees_them()
    {
        var canvas = new SceneObject("Canvas") { new Canvas() }.Live();
        // Three quarters of what there is room for.
        var first = Pictures("first", 150, i => new(10 + i * 37 % 90, 10 + i * 53 % 85));
        canvas.Add(first);
        Run(3);
        var page = Assert.Single(card.Sheets);
        var areas = page.Written;
        for (int i = 0; i < areas.Count; i++)
            for (int k = 0; k < i; k++)
                Assert.True(areas[i].And(areas[k] with { Width = areas[k].Width + 1, Height = areas[k].Height + 1 }) is { Width: 0 } or { Height: 0 }, $"{areas[i]} touches {areas[k]}");

        int written = areas.Count;
        Run(2000);
        Assert.Equal(written, areas.Count);

        first.Active = false;
        canvas.Add(Pictures("second", 150, i => new(10 + i * 41 % 90, 10 + i * 47 % 85)));
        Run(2000);
        canvas.Add(Pictures("third", 150, i => new(10 + i * 43 % 90, 10 + i * 59 % 85)));
        Run(3);
        Assert.Equal(2, card.Sheets.Count);
    }

    [Fact]
    public void What_is_in_a_texture_takes_no_other_memory()
    {
        new SceneObject("Canvas") { new Canvas(), Pictures("many", 150, i => new(10 + i * 37 % 90, 10 + i * 53 % 85)) }.Live();
        Run(3);
        var copies = Assert.Single(card.Sheets).Copies;
        // Painters on a busy machine come late to what was painted without them, and each may hold its last one.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            GC.Collect();
            return copies.Count(copy => copy.IsAlive) <= Environment.ProcessorCount;
        }, 20_000));
    }

    static void Scaled(Func<float> size)
    {
        var sprite = Sprite.Draw("button", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1 1"></svg>""");
        new SceneObject("Canvas") { new Canvas(), new SceneObject("Button") { new Painted(b => b.Draw(sprite, Matrix4x4.CreateScale(size()), Area.Centred(new(60, 40)), Ink.Plain)) } }.Live();
    }

    [Fact]
    public void What_has_shrunk_to_nothing_isnt_painted_in_one_pixel()
    {
        float size = 1;
        Scaled(() => size);
        Run(3);
        int written = Assert.Single(card.Sheets).Written.Count;
        size = 0;
        Run(30);
        Assert.Equal(written, card.Sheets[0].Written.Count);
    }

    [Fact]
    public void What_was_long_seen_small_is_sharp_in_the_first_frame_in_which_it_comes_large()
    {
        float size = .1f;
        Scaled(() => size);
        Run(1000);
        int written = Assert.Single(card.Sheets).Written.Count;
        size = 1;
        Run(1);
        Assert.Equal(written + 1, card.Sheets[0].Written.Count);
    }

    [Fact]
    public void What_is_seen_is_whole_in_every_frame_also_while_textures_are_tidied_up()
    {
        var graphics = new NoGraphics { Remembers = true };
        var live = new World(graphics: graphics);
        var moves = new Text("21");
        var many = Pictures("many", 150, i => new(10 + i * 37 % 90, 10 + i * 53 % 85));
        new SceneObject("Canvas") { new Canvas(), new SceneObject("Moves") { Rect.Filling(), moves }, many }.Live();
        for (int frame = 0; frame < 1100; frame++)
        {
            if (frame == 10) many.Active = false;
            if (frame % 100 == 50) moves.Value = $"{frame}";
            live.Frame(1 / 60f);
            Assert.Equal(moves.Value.Length + (frame < 10 ? 150 : 0), graphics.Vertices.Length / 4);
        }
    }

    [Fact]
    public void A_letter_too_large_to_share_a_texture_comes_and_goes_like_a_picture()
    {
        var word = new SceneObject("Word") { Rect.Filling(), new Text("W") { Size = 900 } };
        new SceneObject("Canvas") { new Canvas(), word }.Live();
        Run(300);
        Assert.Contains(card.Sheets, s => s.Height == 900);
        word.Active = false;
        Run(1000);
        Assert.DoesNotContain(card.Sheets, s => s.Height == 900);
    }

    [Fact]
    public void What_a_mask_hides_is_painted_without_holding_a_frame_up()
    {
        var page = new SceneObject("Page") { Rect.At(Anchor.Middle, 700, 0, 600, 600), new Mask(), new SceneObject("Garden") { Rect.Filling(), new Image("scenes/garden") } };
        new SceneObject("Canvas") { new Canvas(), new SceneObject("Book") { Rect.At(Anchor.Middle, 0, 0, 600, 600), new Mask(), page } }.Live();
        Run(1);
        Assert.DoesNotContain(card.Sheets, s => s.Width == 600);
        Run(1);
        Assert.Single(card.Sheets, s => s.Width == 600);
        page.Rect.AnchoredPosition = default;
        Run(1);
        Assert.Single(card.Sheets, s => s.Width == 600);
    }

    [Theory]
    [InlineData("above", 1600)]
    [InlineData("before a camera", 1600)]
    [InlineData("in the world", 1728)]
    public void Pictures_are_painted_as_large_as_they_are_seen(string canvas, int width)
    {
        var camera = new SceneObject("Camera") { new Camera() }.Live().Get<Camera>();
        var wall = new SceneObject("Wall") { new Canvas { InWorld = canvas == "in the world", Camera = canvas == "before a camera" ? camera : null } };
        if (canvas == "in the world") wall.LocalScale = new(.01f);
        wall.With(new SceneObject("Garden") { Rect.At(Anchor.Middle, 0, 0, 1600, 900), new Image("scenes/garden") }).Live();
        Run(6);
        Assert.Equal([width], card.Sheets.Select(s => s.Width).Where(w => w != 1024));
    }
}
