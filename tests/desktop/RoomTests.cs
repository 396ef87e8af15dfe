namespace Desktop.Tests;

public class RoomTests
{
    static void Floor(Solid s)
    {
        (s.Casts, s.Gloss) = (Casts.Nothing, 0);
        s.Sheet(new(-2, 0, 2), new(4, 0, 0), new(0, 0, -4), null, 1, 1, 0xC0C0C0);
    }

    static void Box(Solid s) => s.Box(0, 1, 0, .6f, .1f, .6f, .02f, 0xC0C0C0);

    /// <summary>Looks straight down: 100 pixels are a metre, and x = 0, z = 0 lies in the middle.</summary>
    static SceneObject Camera()
    {
        var camera = new SceneObject("Camera") { new Camera { HalfHeight = 2 } };
        (camera.LocalPosition, camera.LocalAngles) = (new(0, 5, 0), new(90, 0, 0));
        return camera.Live();
    }

    static (int Red, int Green, int Blue) At(Pixels p, float x, float z)
    {
        int at = ((int)(200 - z * 100) * p.Width + (int)(200 + x * 100)) * 4;
        return (p.Rgba[at], p.Rgba[at + 1], p.Rgba[at + 2]);
    }

    [DrawnFact]
    public void Things_stand_in_the_light_and_their_shadows_follow_them()
    {
        using var unseen = new Unseen(400, 400);
        Camera();
        new SceneObject("Floor") { new MeshRenderer { Model = Model.Of(Floor) } }.Live();
        var look = new MeshRenderer { Model = Model.Of(Box) };
        var box = new SceneObject("Box") { look }.Live();

        var first = unseen.Draw(30);
        int sunny = At(first, -1.5f, 1).Red, shady = At(first, .4f, .6f).Red;
        Assert.InRange(shady, 30, sunny * 3 / 4);

        box.LocalPosition = new(-1, 0, 0);
        var second = unseen.Draw(30);
        Assert.InRange(At(second, .4f, .6f).Red, sunny - 6, sunny + 6);
        Assert.InRange(At(second, -.6f, .6f).Red, shady - 6, shady + 6);

        (look.Tint, look.Highlight) = ("#ff0000", .3f);
        var third = unseen.Draw(30);
        var (red, green, blue) = At(third, -1, 0);
        Assert.True(red > green + 60 && green == blue && green > 100, $"{red} {green} {blue}");
        Assert.Equal(At(second, 1, 1), At(third, 1, 1));
    }

    [DrawnFact]
    public void What_was_foreseen_brings_its_shadow_along()
    {
        using var unseen = new Unseen(400, 400);
        Camera();
        new SceneObject("Floor") { new MeshRenderer { Model = Model.Of(Floor) } }.Live();
        var look = new MeshRenderer { Model = Model.Of(Box) };
        var box = new SceneObject("Box") { look };
        box.Active = false;
        box.Live();
        look.Model.Prepare();
        int sunny = At(unseen.Draw(30), .4f, .6f).Red;
        MeshRenderer.Foresee([look], []);
        Assert.Equal(sunny, At(unseen.Draw(10), .4f, .6f).Red);
        box.Active = true;
        Assert.InRange(At(unseen.Draw(1), .4f, .6f).Red, 30, sunny * 3 / 4);
    }

    [DrawnFact]
    public void A_broken_wallpaper_is_noticed()
    {
        using var unseen = new Unseen(400, 400);
        Camera();
        var broken = Sprite.Draw("broken", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9"><g></svg>""");
        new SceneObject("Floor") { new MeshRenderer { Model = Model.Of(Papered), Pattern = broken } }.Live();
        var (red, green, blue) = At(unseen.Draw(30), -1.4f, 1.4f);
        Assert.True(red > green + 60 && blue > green + 60, $"{red} {green} {blue}");

        static void Papered(Solid s) => s.Sheet(new(-2, 0, 2), new(4, 0, 0), new(0, 0, -4), "any", 1, 1);
    }

    [DrawnFact]
    public void A_picture_at_rest_gets_smooth_edges_and_a_photograph_has_them_at_once()
    {
        using var unseen = new Unseen(400, 400);
        var camera = Camera().Get<Camera>()!;
        new SceneObject("Box") { new MeshRenderer { Model = Model.Of(Box) } }.Live().LocalAngles = new(0, 20, 0);
        var moving = unseen.Draw(4);
        var resting = unseen.Draw(30);
        using var photograph = camera.Shoot(200, 200);
        Assert.InRange(Between(moving), 0, 8);
        Assert.InRange(Between(resting), 100, 1000);
        Assert.InRange(Between(World.Current.Graphics.Read(photograph)), 20, 500);

        // Neither as dark as the background nor as bright as the box.
        static int Between(Pixels p) => p.Rgba.Chunk(4).Count(c => c[1] is > 50 and < 130);
    }
}
