using Lunvik.PoolSystem;

namespace Game.Tests.Core;

public sealed class PoolTests
{
    static readonly List<string> told = [];

    public PoolTests()
    {
        _ = new World();
        told.Clear();
    }

    sealed class Cell : Component, IPoolable
    {
        public void OnConstruct() => told.Add("made");
        public void OnCreate() => told.Add("taken");
        public void OnRecycle() => told.Add("back");
    }

    [Template("Test/Cell")]
    static SceneObject Build() => new("Cell") { new Cell() };

    static readonly Template template = Template.At("Test/Cell")!;

    [Fact]
    public void What_is_given_back_is_used_again()
    {
        var list = new SceneObject("list").Live();
        var first = Pool.Instantiate<Cell>(template, list)!;
        Assert.Equal(("Cell # 0", "Cell # 1"), (first.Object.Name, Pool.Instantiate<SceneObject>(template)!.Name));
        Pool.Destroy(first);
        Assert.Equal((false, null), (first.Object.Active, first.Object.Parent));
        Assert.Same(first, Pool.Instantiate<Cell>(template, list));
        Assert.True(first.Object.ActiveInTree);
        Assert.Equal("made taken made taken back taken", string.Join(' ', told));
    }

    [Fact]
    public void What_a_scene_took_along_is_never_handed_out_again()
    {
        var lost = Pool.Instantiate<SceneObject>(template)!;
        Pool.Destroy(lost);
        lost.DestroyNow();
        Assert.NotSame(lost, Pool.Instantiate<SceneObject>(template));
        var kept = Pool.Instantiate<SceneObject>(template)!;
        Pool.ClearAll();
        World.Current.Frame(.02f);
        Assert.False(kept.Exists());
        Assert.Equal("Cell # 0", Pool.Instantiate<SceneObject>(template)!.Name);
    }
}
