/*
 * Checks the order in which modules are started, told of events and ended, and how long a
 * singleton lives. Each test module writes its name and the call it got into a list shared with
 * the test, where the manager's events are noted too, so one list shows the order of everything.
 * Modules are registered with the coroutine manager first, and then ZKApp or the world sets things
 * going.
 */
using ZKQuorl;

namespace Framework.Tests;

public class LifecycleTests
{
    sealed class Module(string name, List<string> log, int readyAfter = 0) : IZKAppComponent
    {
        int asked;

        public string? FailsIn { get; init; }

        void Note(string what)
        {
            // The note comes before the exception, so a module that fails still shows that it was
            // called.
            log.Add(name + " " + what);
            if (FailsIn == what) throw new InvalidOperationException(name);
        }

        public void Initialize() => Note("start");
        public void Shutdown() => Note("end");
        public void NotifyAppPause() => Note("pause");
        public void NotifyAppResume() => Note("resume");
        public void NotifyGotFocus() => Note("focus");
        public void NotifyLostFocus() => Note("blur");
        public void ForcePersist() => Note("save");
        /// <summary>
        /// Says no the first readyAfter times it is asked. With 2, the answers are no, no, yes;
        /// with 0 the first one is yes.
        /// </summary>
        public bool Initialized() => asked++ >= readyAfter;
    }

    readonly World world = new();
    readonly List<string> log = [];

    string Log(Action action)
    {
        // Clearing first makes the result hold just what this action caused, in the order it
        // happened.
        log.Clear();
        action();
        return string.Join(", ", log);
    }

    [Fact]
    public void Modules_start_one_after_the_other()
    {
        var manager = ZKApp.CoroutineManager;
        manager.RegisterModule(new Module("A", log));
        manager.RegisterModule(new Module("B", log, readyAfter: 2));
        manager.RegisterModule(new Module("C", log));
        manager.ModuleProgressEvent += p => log.Add($"{p:0.00}");

        manager.Run(manager.InitializeModules());
        // Progress is the share of finished modules, told before each start: 0/3, then 1/3. A is
        // ready at once, so B starts in the same run, without a frame between them.
        Assert.Equal(["0.00", "A start", "0.33", "B start"], log);
        world.Frame(.1f);
        // B has said no twice by now, once during Run and once in this frame. The next frame gets
        // its yes, so C starts and ends the row with 3/3.
        Assert.Equal(4, log.Count);
        world.Frame(.1f);
        Assert.Equal(["0.67", "C start", "1.00"], log[4..]);
    }

    [Fact]
    public void Leaving_goes_newest_first_and_coming_back_oldest_first()
    {
        var manager = ZKApp.CoroutineManager;
        foreach (var name in "ABC") manager.RegisterModule(new Module(name.ToString(), log));
        manager.PauseEvent += paused => log.Add($"paused {paused}");
        manager.ShutdownEvent += () => log.Add("quit");

        // The manager's own event follows the modules both on the way out and on the way back.
        Assert.Equal("C pause, B pause, A pause, paused True", Log(() => world.Pause(true)));
        Assert.Equal("A resume, B resume, C resume, paused False", Log(() => world.Pause(false)));
        Assert.Equal("C blur, B blur, A blur", Log(() => world.Focus(false)));
        Assert.Equal("A focus, B focus, C focus", Log(() => world.Focus(true)));
        // Saving goes oldest first, unlike pausing and ending.
        Assert.Equal("A save, B save, C save", Log(ZKApp.ForcePersist));
        Assert.Equal("C end, B end, A end", Log(ZKApp.Shutdown));
        // Shutdown above ended the modules without raising ShutdownEvent. Quit raises it, before
        // the modules, and ends them again although they were ended once.
        Assert.Equal("quit, C end, B end, A end", Log(world.Quit));
    }

    [Fact]
    public void A_failing_module_costs_the_others_nothing()
    {
        var manager = ZKApp.CoroutineManager;
        manager.RegisterModule(new Module("A", log));
        manager.RegisterModule(new Module("B", log) { FailsIn = "save" });
        manager.RegisterModule(new Module("C", log));

        // The exception reaches the caller only after C has saved as well, so one failure can't
        // cost another module its data.
        var error = Assert.Throws<InvalidOperationException>(ZKApp.ForcePersist);
        Assert.Equal("B", error.Message);
        Assert.Equal(["A save", "B save", "C save"], log);
    }

    sealed class Only : ZKSingleton<Only>;

    [Fact]
    public void A_singleton_outlives_its_scene_and_ends_with_a_restart()
    {
        Scenes.Add("two", () => [new("first") { new Only() }, new("second") { new Only() }]);
        Scenes.Load("two");
        world.Frame(.1f);

        var first = Only.Instance;
        Assert.Equal("first", first.Object.Name);
        // The scene brings two of them. The first to come up keeps the place and the second goes.
        Assert.Single(Scenes.All<Only>());
        // Init throws while an instance is there, rather than replacing it or doing nothing.
        Assert.Throws<InvalidOperationException>(Only.Init);

        Scenes.Load("two");
        world.Frame(.1f);
        // Loading the scene again brings two more, and both give way to the one that outlived the
        // change.
        Assert.Same(first, Only.Instance);

        ZKApp.Shutdown();
        world.Frame(.1f);
        Assert.False(first.Exists());
        // Asking after the shutdown makes a new instance, on an object named after the type and
        // not "first".
        Assert.Equal("Only", Only.Instance.Object.Name);
    }
}
