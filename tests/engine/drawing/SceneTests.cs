using System.Numerics;

namespace Engine.Tests.Drawing;

public class SceneTests
{
    readonly NoGraphics graphics = new() { Remembers = true };
    readonly World world;
    readonly Camera camera;

    public SceneTests()
    {
        world = new(new NoPlatform { Width = 1600, Height = 800 }, graphics) { WaitsForLoads = true };
        camera = new SceneObject("Camera") { LocalPosition = new(0, 0, -10) }.Live().Add<Camera>();
    }

    static SpriteRenderer Show(string colour, Action<SpriteRenderer> setUp, float x = 0, float z = 0) =>
        new SceneObject(colour) { LocalPosition = new(x, 0, z) }.Live().Add<SpriteRenderer>(r =>
        {
            (r.Sprite, r.Size, r.Tint) = (Sprite.At("pieces/pear"), Vector2.One, colour);
            setUp(r);
        });

    string[] Drawn()
    {
        for (int i = 0; i < 3; i++) world.Frame(1 / 60f);
        return [.. graphics.Batches.Where(b => b.Target is null)
            .SelectMany(b => Enumerable.Range(b.First, b.Count)).Select(q => graphics.Vertices[q * 4].Tint)
            .Select(t => new Colour((t & 255) / 255f, (t >> 8 & 255) / 255f, (t >> 16 & 255) / 255f).ToString())];
    }

    [Fact]
    public void Layers_come_before_orders_and_orders_before_depth()
    {
        Show("#ff0000", r => r.SortingLayer = "Match3Overlay", z: 5);
        Show("#00ff00", r => r.Order = 2, z: 5);
        Show("#0000ff", r => { }, z: -5);
        Show("#ffff00", r => { }, z: 5);
        Show("#ff00ff", r => r.Order = -1, z: -9);
        Assert.Equal(["#ff00ff", "#ffff00", "#0000ff", "#00ff00", "#ff0000"], Drawn());
    }

    [Fact]
    public void A_camera_passes_over_what_it_ignores_with_all_that_belongs_to_it()
    {
        var house = Show("#ff0000", r => { }).Object;
        house.Add(Show("#00ff00", r => { }).Object);
        Show("#0000ff", r => { });
        camera.Ignored.Add(house);
        Assert.Equal(["#0000ff"], Drawn());
    }

    [Fact]
    public void Masks_count_only_in_their_range_and_neighbours_share_them()
    {
        new SceneObject("Hole").Live().Add<SpriteMask>(m => (m.Sprite, m.Back, m.Front) = (Sprite.At("pieces/pear"), 0, 10));
        Show("#ff0000", r => (r.Order, r.Masking) = (1, Masking.Outside));
        Show("#00ff00", r => (r.Order, r.Masking) = (2, Masking.Outside));
        Show("#0000ff", r => (r.Order, r.Masking) = (11, Masking.Outside));
        Show("#ffff00", r => (r.Order, r.Masking) = (12, Masking.Inside));
        Assert.Equal(["#ff0000", "#00ff00", "#0000ff"], Drawn());
        Assert.Single(graphics.Batches, b => b.Target is not null && b.Count > 0);
        Assert.Equal([2, 1], graphics.Batches.Where(b => b.Target is null && b.Count > 0).Select(b => b.Count));
    }

    [Fact]
    public void A_place_is_seen_at_a_pixel_and_a_pixel_leads_back()
    {
        Assert.Equal(new Vector2(800 + 3 * 80, 400 - 2 * 80), Vector2.Round(camera.ToScreen(new(3, -2, 4))));
        camera.FieldOfView = 40;
        camera.Object.LocalAngles = new(20, 35, 0);
        var place = camera.ToWorld(new(300, 650), 12);
        Assert.Equal(300, camera.ToScreen(place).X, .01f);
        Assert.Equal(650, camera.ToScreen(place).Y, .01f);
    }

    [Fact]
    public void A_canvas_before_a_camera_shares_the_scenes_places_and_takes_in_its_things()
    {
        var canvas = new SceneObject("Canvas").Live().Add<Canvas>(c => (c.Camera, c.Reference) = (camera, new(1600, 800)));
        var icon = new SceneObject("Icon") { LocalPosition = new(400, 200, 0) };
        canvas.Object.Add(icon);
        Assert.Equal(5, icon.Position.X, .001f);
        Assert.Equal(2.5f, icon.Position.Y, .001f);
        Assert.Equal(camera.ToScreen(icon.Position), canvas.ToScreen(icon.Position));

        var piece = Show("#00ff00", r => { });
        Show("#0000ff", r => { }, z: -5);
        piece.Object.SetParent(icon);
        Assert.Equal(["#0000ff", "#00ff00"], Drawn());
        canvas.Enabled = false;
        Assert.Equal(["#0000ff"], Drawn());
        Assert.True(icon.ActiveInTree);
    }

    [Fact]
    public void Particles_live_until_the_last_has_vanished_or_go_on_in_a_loop()
    {
        var burst = new SceneObject("Burst").Live().Add<Particles>(p => (p.Sprites, p.Burst, p.Duration, p.Life) = ([Sprite.At("particles/leaf")], 5, .1f, .5f));
        var child = new SceneObject("Child");
        burst.Object.Add(child);
        var stream = child.Add<Particles>(p => (p.Sprites, p.Rate, p.Life, p.Loops) = ([Sprite.At("particles/leaf")], 50, .2f, true));
        Frames(.4f);
        Assert.True(burst.IsAlive(children: false));
        Frames(.2f);
        Assert.False(burst.IsAlive(children: false));
        Frames(3);
        Assert.True(burst.IsAlive());
        Assert.True(Drawn().Length is > 5 and < 15);
        burst.Stop();
        Frames(.3f);
        Assert.False(burst.IsAlive());

        void Frames(float seconds)
        {
            for (float t = 0; t < seconds; t += .05f) world.Frame(.05f);
        }
    }
}
