namespace Engine.Tests;

public class LifeTests
{
    readonly World world = new();
    readonly List<string> log = [];

    string Log()
    {
        string text = string.Join(' ', log);
        log.Clear();
        return text;
    }

    Probe P(string name, Action<string>? on = null) => new(log, name + ".") { On = on };

    [Fact]
    public void HooksWaitForTheWholeTree()
    {
        var parent = new SceneObject("parent").Live();
        var tree = new SceneObject("a") { P("a"), new SceneObject("b") { P("b") } };
        Assert.Equal("", Log());
        tree.SetParent(parent);
        Assert.Equal("a.created b.created a.enabled b.enabled", Log());
    }

    [Fact]
    public void CreationWaitsWhileInactiveAndStartComesOnce()
    {
        var o = new SceneObject("a") { P("a") };
        o.Active = false;
        o.Live();
        world.Frame(.02f);
        Assert.Equal("", Log());
        o.Active = true;
        world.Frame(.02f);
        o.Active = false;
        world.Frame(.02f);
        o.Active = true;
        world.Frame(.02f);
        Assert.Equal("a.created a.enabled a.started a.update a.late a.disabled a.enabled a.update a.late", Log());
    }

    [Fact]
    public void DestroyedObjectsEndTogetherAtTheEndOfTheFrame()
    {
        SceneObject late = new SceneObject("late") { P("late") }.Live();
        SceneObject a = new SceneObject("a") { P("a", hook => { if (hook == "destroyed") late.Destroy(); }), new SceneObject("b") { P("b") } }.Live();
        IEnumerable<SceneObject> throughAnInterface = a;
        a.Get<Probe>()!.Destroy();
        a.Destroy();
        Assert.True(throughAnInterface.Exists());
        Log();
        world.Frame(.02f);
        Assert.EndsWith("a.disabled b.disabled a.destroyed b.destroyed late.disabled late.destroyed", Log());
        Assert.False(throughAnInterface.Exists());
        Assert.Empty(Scenes.Active.Roots);
    }

    [Fact]
    public void NothingComesOnWhileItEnds()
    {
        var lamp = new SceneObject("lamp") { P("lamp") };
        lamp.Active = false;
        new SceneObject("room") { lamp, P("room", hook => { if (hook == "disabled") lamp.Active = true; }) }.Live().Destroy();
        world.Frame(.02f);
        Assert.Equal("room.created room.enabled room.started room.update room.late room.disabled room.destroyed", Log());
    }

    [Fact]
    public void ASceneEndsBeforeTheNextIsBuilt()
    {
        Scenes.Add("old", () => [new SceneObject("a") { P("old") }]);
        Scenes.Add("new", () => [new SceneObject("a") { P("new", hook => { if (hook == "created") Scenes.Find<Probe>()!.Object.Destroy(); }) }, new SceneObject("b") { P("second") }]);
        Scenes.Loaded += s => log.Add("loaded " + s);
        Scenes.Load("old");
        world.Frame(.02f);
        Log();
        var kept = new SceneObject("kept") { P("kept") }.Live();
        kept.KeepAcrossLoads();
        var load = Scenes.Load("new");
        load.AllowActivation = false;
        world.Frame(.02f);
        Assert.True(Scenes.IsLoaded("old"));
        Log();
        load.AllowActivation = true;
        world.Frame(.02f);
        Assert.EndsWith("old.disabled old.destroyed new.created second.created new.enabled second.enabled loaded new new.disabled new.destroyed", Log());
        Assert.False(load.IsDone);
        world.Frame(.02f);
        Assert.True(load.IsDone);
        Assert.Contains("second.started", log);
        Assert.DoesNotContain("new.started", log);
        Assert.True(kept.Exists());
    }

    [Fact]
    public void TypesAreFoundInLoadOrderThenDepthFirst()
    {
        var root = new SceneObject("1") { new SceneObject("2") { P("2") }, P("1"), new SceneObject("3") { P("3") } }.Live();
        Assert.Single(Scenes.All<Probe>(), p => p.Object == root);
        new SceneObject("4") { P("4") }.Live();
        root.Find("3")!.ToBack();
        Assert.Equal("1 3 2 4", string.Join(' ', Scenes.All<Probe>().Select(p => p.Object.Name)));
        root.Find("3")!.Active = false;
        Assert.Equal("1 2 4", string.Join(' ', Scenes.All<Probe>().Select(p => p.Object.Name)));
    }

    [Template("Test/Lamp")]
    static SceneObject Lamp() => new("anything") { new SceneObject("bulb") };

    [Fact]
    public void ATemplateIsOneThingAndItsCopiesAreNamedAfterIt()
    {
        var lamp = Template.At("Test/Lamp")!;
        Assert.Same(lamp, Template.At("Test/Lamp"));
        Assert.Equal("Lamp(Clone)", lamp.Copy().Name);
        Assert.Single(Scenes.Active.Roots);
        Assert.Null(Template.At("Test/Nothing"));
    }

    [Fact]
    public void WhatIsMadeForADestroyedParentStandsAlone()
    {
        var parent = new SceneObject("parent").Live();
        parent.DestroyNow();
        Assert.Same(Scenes.Active, Template.At("Test/Lamp")!.Copy(parent).Scene);
        new SceneObject("a") { P("a") }.SetParent(parent);
        Assert.Equal("", Log());
    }
}
