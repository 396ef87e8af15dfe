/*
 * Checks what follows the size of the window: the resize event, the safe area, the camera, the
 * choice of drawings and pictures, and the drawing order of sprites. Tests change the fields of a
 * window object that the world was made with, run a frame so that the components take notice, and
 * compare the results.
 */
using System.Numerics;
using ZKQuorl;

namespace Framework.Tests;

public class ScreenTests
{
    readonly NoPlatform window = new();
    readonly World world;

    public ScreenTests() => world = new(window);

    /// <summary>
    /// Sets the fields and nothing more. The change is noticed when the world runs a frame, so
    /// tests do that before they look.
    /// </summary>
    void Resize(int width, int height, Insets safe = default) => (window.Width, window.Height, window.SafeInsets) = (width, height, safe);

    [Fact]
    public void Every_change_of_the_window_is_told_once()
    {
        int told = 0;
        ZKApp.ScreenSizeChangedEvent += () => told++;
        int After(Action change)
        {
            told = 0;
            change();
            // Two frames are run, so a change that was told in each of them would show as 2.
            world.Frame(.02f);
            world.Frame(.02f);
            return told;
        }
        // The size counts as a change when it is first seen, hence 1 without any change here and 0
        // in the line after.
        Assert.Equal(1, After(() => { }));
        Assert.Equal(0, After(() => { }));
        Assert.Equal(1, After(() => Resize(1280, 720)));
        // The size is the same as before and the insets alone differ, which must be told as well.
        Assert.Equal(1, After(() => Resize(1280, 720, new(0, 40, 0, 0))));
        Assert.Equal(1, After(ZKApp.ForceScreenResizeEvent));
    }

    [Fact]
    public void The_safe_area_keeps_clear_of_notches()
    {
        Resize(1920, 1080, new(192, 90, 0, 54));
        var canvas = new SceneObject("canvas") { new Canvas() }.Live();
        var safe = new SceneObject("safe");
        safe.SetParent(canvas);
        safe.Add<ZKSafeArea>();
        world.Frame(.02f);
        // The window's insets were given as left, top, right, bottom, but these offsets come as
        // left, right, top, bottom.
        Assert.Equal((192, 0, 90, 54), ZKSafeArea.GetSafeAreaOffsets());
        // 1920 less 192 on the left is 1728, and 1080 less 90 above and 54 below is 936.
        Assert.Equal(new Vector2(1728, 936), safe.Rect.Size);
        Assert.Equal(new Vector2(192, 54), safe.Rect.OffsetMin);
    }

    [Theory]
    [InlineData(1080, 1920, 2.844883f)]
    [InlineData(1536, 2048, 2.540085f)]
    public void A_wide_screen_sees_less_high(int width, int height, float size)
    {
        Resize(width, height);
        var camera = new SceneObject("camera") { new Camera(), new CameraResizer() }.Live();
        world.Frame(.02f);
        // Width to height grows from .5625 to .75 while half the height falls from 2.84 to 2.54.
        // Half the width therefore still grows, from about 1.60 to 1.91, so the width seen isn't
        // constant.
        Assert.Equal(size, camera.Get<Camera>()!.HalfHeight, 5);
    }

    [Theory]
    [InlineData(1920, .25f, ApplicationResolution.hd)]
    [InlineData(1137, .25f, ApplicationResolution.hd)]
    [InlineData(1136, .5f, ApplicationResolution.sd)]
    [InlineData(569, .5f, ApplicationResolution.sd)]
    [InlineData(568, 1, ApplicationResolution.ld)]
    public void Drawings_come_in_three_sizes(int height, float scale, ApplicationResolution resolution)
    {
        // The width stays at 600 and the height chooses: hd from 1137, sd from 569 to 1136 and ld
        // at 568. The scale doubles with each step down.
        Resize(600, height);
        var thing = new SceneObject("thing") { new AdjustScaleByResolution(), new SpriteManager() }.Live();
        world.Frame(.02f);
        Assert.Equal((new Vector3(scale), resolution), (thing.LocalScale, SpriteManager.currentResolution));
        // GetLocation puts the resolution in capitals before the last part of the path. CleanPath
        // takes such a part out in either case and leaves the slash before it, so "a/hd" becomes
        // "a/".
        Assert.Equal($"a/b/{resolution.ToString().ToUpper()}/c", SpriteManager.GetLocation("a/b/c", resolution));
        Assert.Equal(("a/c", "a/"), (SpriteManager.CleanPath("a/HD/c"), SpriteManager.CleanPath("a/hd")));
    }

    [Fact]
    public void The_picture_nearest_to_the_screen_fills_its_height()
    {
        Resize(900, 1000);
        var camera = new SceneObject("camera") { new Camera() }.Live().Get<Camera>()!;
        Sprite Picture(string name) => Sprite.Draw(name, """<svg viewBox="0 0 200 100"></svg>""");
        var (narrow, near, far) = (Picture("narrow"), Picture("near"), Picture("far"));
        var thing = new SceneObject("thing")
        {
            new SpriteRenderer(),
            new ChangeSpriteByResolution { sceneCamera = camera, images = [new(1000, narrow, .5f), new(1100, near, 1), new(800, far, 1)] },
        }.Live();
        world.Frame(.02f);
        Assert.Same(near, thing.Get<SpriteRenderer>()!.Sprite);
        // The same factor in both directions keeps the picture's proportions, and z is set to 0.
        Assert.Equal(new Vector3(20, 20, 0), thing.LocalScale);
    }

    [Theory]
    [InlineData(1.25f, -12)]
    [InlineData(-1.25f, 12)]
    public void What_stands_lower_lies_above(float y, int order)
    {
        var father = new SceneObject("father") { new SpriteRenderer(), new SortSpriteByYDistance() }.Live();
        var son = new SceneObject("son") { new SpriteRenderer(), new ForceSpriteBehindFather { forceBehindFather = true } };
        son.SetParent(father);
        father.Position = new(0, y, 0);
        world.Frame(.02f);
        // The order is the height times -10 with the half dropped: 1.25 gives -12 and -1.25 gives
        // 12. The son comes one below, so it is drawn behind its father wherever he stands.
        Assert.Equal((order, order - 1), (father.Get<SpriteRenderer>()!.Order, son.Get<SpriteRenderer>()!.Order));
    }
}
