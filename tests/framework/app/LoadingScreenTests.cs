/*
 * Checks when a loading view appears, how long it stays and when the scene behind it is there. The
 * tests start loads through ZKLoadingScreenManager and then step the world, mostly by .1 seconds a
 * frame, so a duration turns into a count of frames. Views and scenes are looked up through the
 * world, which is made anew for each test.
 */
using ZKQuorl;

namespace Framework.Tests;

public class LoadingScreenTests
{
    readonly World world = new();

    /// <summary>
    /// The attributes make the view known by its path and the scene by its name or its number 100,
    /// and the tests use both ways to load it.
    /// </summary>
    [Template("Loading/Test")] static SceneObject View() => new("view") { new LoadingScreenBase() };
    [Scene("Loading test", 100)] static IEnumerable<SceneObject> Scene() => [new("arrived")];

    static Template Prefab => Template.At("Loading/Test")!;

    void Frames(int count, float seconds = .1f)
    {
        for (int i = 0; i < count; i++) world.Frame(seconds);
    }

    [Fact]
    public void The_splash_stays_until_the_scene_behind_it_is_there()
    {
        var splash = ZKLoadingScreenManager.WaitScreen(0, Prefab)!;
        Frames(20);
        Assert.True(splash.Exists());
        // A load without a template takes over the splash that is already up, so the same object
        // comes back.
        Assert.Same(splash, ZKLoadingScreenManager.LoadScene(100, null, 0));
        world.Frame(.1f);
        Assert.True(splash.Exists() && Scenes.IsLoaded("Loading test"));
        Frames(2);
        Assert.False(splash.Exists());
        Assert.NotSame(splash, ZKLoadingScreenManager.WaitScreen(1, Prefab));
    }

    [Theory]
    [InlineData(false, 19)]
    [InlineData(true, 5)]
    public void A_load_takes_its_time_unless_somebody_ends_it(bool forced, int frames)
    {
        ZKLoadingScreenManager.LoadScene("Loading test", Prefab, 2);
        Frames(5);
        if (forced) ZKLoadingScreenManager.ForceFinish(true);
        // Two seconds are 20 frames: after 19 the scene must still be missing, and after 21 it is
        // there. A forced finish after 5 frames doesn't load on the spot either, but within the 2
        // frames below.
        Frames(frames - 5);
        Assert.False(Scenes.IsLoaded("Loading test"));
        Frames(2);
        Assert.True(Scenes.IsLoaded("Loading test"));
    }

    [Fact]
    public void The_last_of_several_loads_takes_the_view_away()
    {
        var view = ZKLoadingScreenManager.LoadScene("Loading test", Prefab, .5f)!;
        ZKLoadingScreenManager.LoadScene(100, Prefab, 1);
        // The first load's .5 seconds are over at .8, but the second lasts 1 second and still
        // holds the shared view. By 1.4 seconds both are done.
        Frames(8);
        Assert.True(view.Exists());
        Frames(6);
        Assert.False(view.Exists());
    }

    [Fact]
    public void What_cant_be_loaded_shows_nothing()
    {
        // An empty name, a negative number and an unknown name give null, so a caller must check
        // before using the view.
        Assert.Null(ZKLoadingScreenManager.LoadScene("", Prefab, 0));
        Assert.Null(ZKLoadingScreenManager.LoadScene(-1, Prefab, 0));
        Assert.Null(ZKLoadingScreenManager.LoadScene("nowhere", Prefab, 0));
    }
}
