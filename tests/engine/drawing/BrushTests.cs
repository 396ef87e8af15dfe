using System.Numerics;

namespace Engine.Tests.Drawing;

public class BrushTests
{
    readonly NoGraphics graphics = new() { Remembers = true };
    readonly World world;
    readonly Canvas canvas;

    sealed class Painted(Action<Brush> paint) : Component, IGraphic
    {
        public void Draw(Brush brush) => paint(brush);
    }

    public BrushTests()
    {
        world = new(new NoPlatform { Width = 1920, Height = 1080 }, graphics) { WaitsForLoads = true };
        canvas = new SceneObject("Canvas").Live().Add<Canvas>();
    }

    /// <summary>Draws it until every sprite has been painted, and gives the quads as rectangles of pixels, the cleared window left out.</summary>
    Area[] Drawn(Action<Brush> paint)
    {
        canvas.Object.Add(new SceneObject("Painted").With(_ => new Painted(paint)));
        for (int i = 0; i < 3; i++) world.Frame(1 / 60f);
        return [.. graphics.Vertices.Chunk(4).Select(q => Area.Between(Pixel(q[0]), Pixel(q[2])))];
    }

    static Vector2 Pixel(Vertex v) => Vector2.Round((new Vector2(v.Place.X, v.Place.Y) + Vector2.One) / 2 * new Vector2(1920, 1080));

    [Fact]
    public void Kept_edges_stay_as_wide_as_drawn_and_shrink_where_there_is_no_room()
    {
        var panel = Sprite.At("ui/panel");
        Assert.Equal(72, panel.Edges.Left);

        var wide = Drawn(b => b.Draw(panel, Matrix4x4.Identity, new(0, 0, 400, 300), Ink.Plain));
        Assert.Equal(9, wide.Length);
        Assert.Equal(new Area(960, 540, 72, 72), wide[0]);
        Assert.Equal(new Area(960 + 400 - 72, 540 + 300 - 72, 72, 72), wide[8]);
    }

    /// <summary>Each is as large as the window: a row of cards would take much memory.</summary>
    [Fact]
    public void Masks_side_by_side_share_a_picture()
    {
        Drawn(b =>
        {
            foreach (int x in (int[])[0, 200, 250])
            {
                var area = new Area(x, 0, 100, 100);
                b.Clip(Matrix4x4.Identity, area);
                b.BeginMask();
                b.Fill(Matrix4x4.Identity, area, "#fff");
                b.Mask();
                b.Fill(Matrix4x4.Identity, area, "#f00");
                b.Unmask();
                b.Unclip();
            }
        });
        var masks = graphics.Batches.Select(static b => b.Mask).Where(static m => m is not null).ToArray();
        Assert.Same(masks[0], masks[1]);
        Assert.NotSame(masks[1], masks[2]);
        Assert.Equal(2, graphics.Batches.Count(static b => b is { Target: not null, Clear: not null }));
    }

    [Fact]
    public void Neighbours_share_a_batch_until_a_clip_or_mask_parts_them()
    {
        Drawn(b =>
        {
            var place = Matrix4x4.Identity;
            b.Draw(Sprite.At("pieces/pear"), place, new(0, 0, 100, 100), Ink.Plain);
            b.Fill(place, new(0, 0, 10, 10), "#fff");
            b.Draw(Sprite.At("pieces/lemon"), place, new(0, 0, 100, 100), new Ink(Colour.White, Light: 1));
            b.Clip(place, new(-100, -100, 150, 400));
            b.Clip(place, new(0, 0, 300, 100));
            b.Fill(place, new(0, 0, 10, 10), "#fff");
            b.Unclip();
            b.Unclip();
        });
        Assert.Equal([3, 1], graphics.Batches.Select(b => b.Count).Where(c => c > 0));
        Assert.Equal(new PixelArea(960, 540, 50, 100), graphics.Batches[^1].Clip);
        Assert.Equal(0u, graphics.Vertices[8].Tint >> 24);
    }

    [Fact]
    public void A_picture_that_changes_is_never_gone()
    {
        var face = new Image("hero/happy") { TakesTouches = false };
        canvas.Object.Add(new SceneObject("Face") { Rect.At(Anchor.Middle, 0, 0, 100, 100), face });
        for (int i = 0; i < 3; i++) world.Frame(1 / 60f);

        face.Sprite = Sprite.At("hero/proud");
        for (int i = 0; i < 3; i++)
        {
            world.Frame(1 / 60f);
            Assert.Equal(4, graphics.Vertices.Count());
        }
    }

    /// <summary>Otherwise what hangs in a house would be painted anew, and smaller, while the house turns.</summary>
    [Theory, InlineData(0), InlineData(45), InlineData(90)]
    public void A_unit_of_the_world_is_as_large_from_every_side(float yaw)
    {
        float seen = 0;
        var eye = new SceneObject("Eye") { new Camera { HalfHeight = 5 } };
        eye.LocalAngles = new(30, yaw, 0);
        eye.LocalPosition = -10 * eye.Forward;
        eye.Live();
        new SceneObject("Sign") { new Canvas { InWorld = true }, new Painted(b => seen = b.PixelsPerUnit) }.Live();
        world.Frame(1 / 60f);
        Assert.Equal(108, seen, .01f);
    }

    [Fact]
    public void A_mask_is_drawn_before_what_it_hides_and_only_there()
    {
        Drawn(b =>
        {
            var area = new Area(0, 0, 50, 50);
            b.BeginMask();
            b.Fill(Matrix4x4.Identity, area, "#fff");
            b.Mask(outside: true);
            b.Fill(Matrix4x4.Identity, area, "#000");
            b.Unmask();
            b.Fill(Matrix4x4.Identity, area, "#000");
        });
        var drawn = graphics.Batches.Where(b => b.Count > 0).ToArray();
        Assert.Equal(3, drawn.Length);
        Assert.Same(drawn[0].Target, drawn[1].Mask);
        Assert.Equal((null, true), (drawn[1].Target, drawn[1].Outside));
        Assert.Null(drawn[2].Mask);
    }

    [Theory]
    [InlineData(CanvasFit.Expand, 2560, 1080, 2560, 1080)]
    [InlineData(CanvasFit.Expand, 1280, 960, 1920, 1440)]
    [InlineData(CanvasFit.Shrink, 1280, 960, 1440, 1080)]
    [InlineData(CanvasFit.Match, 960, 960, 1920, 1920)]
    [InlineData(CanvasFit.Match, 960, 540, 1920, 1080, 1)]
    [InlineData(CanvasFit.Match, 3840, 540, 3840, 540, .5f)]
    public void A_canvas_fits_its_reference_to_the_window(CanvasFit fit, int width, int height, float wide, float high, float match = 0)
    {
        var window = (NoPlatform)world.Platform;
        (window.Width, window.Height, window.SafeInsets) = (width, height, new(width / 10, 0, 0, 0));
        (canvas.Scaling, canvas.Match) = (fit, match);
        world.Frame(1 / 60f);
        Assert.Equal(new(wide, high), Vector2.Round(canvas.Size));
        Assert.Equal(wide * -.4f, canvas.SafeArea.X, .5f);
    }

    [Theory]
    [InlineData("#ffd032", "#ffd032")]
    [InlineData("fff", "#ffffff")]
    [InlineData("#10203040", "#10203040")]
    [InlineData("gold", null)]
    public void Colours_read_back_as_they_are_written(string text, string? colour) =>
        Assert.Equal(colour, Colour.TryParse(text, out var c) ? c.ToString() : null);
}
