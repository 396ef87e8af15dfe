/*
 * Checks how the instance manager stores copies of templates, hands them out, takes them back and
 * clears them. The constructor initialises the manager, so each test begins with one spark in the
 * store. Instantiate uses a stored copy if there is one and makes a new one otherwise; Destroy
 * switches a pooled object off and keeps it.
 */
using System.Numerics;
using ZKQuorl;

namespace Framework.Tests;

public class PoolTests
{
    static readonly Template spark = new("Effects/Spark", () => new("") { LocalPosition = new(1, 2, 3) });
    static readonly Template rare = new("Effects/Rare", () => new(""));

    readonly World world = new();
    /// <summary>
    /// The second spark entry repeats the first and ends the reading of the list, so rare, which
    /// comes after it, gets no pool.
    /// </summary>
    readonly ZKInstanceManager manager = new() { configs = [new() { entries = [new(spark, 4, 1), new(spark, 9, 9), new(rare, 1, 1)] }] };

    public PoolTests() => manager.Initialize();

    /// <summary>
    /// Inactive objects must be counted, because a returned one is switched off but lives on.
    /// </summary>
    int Living => Scenes.All<PoolableObject>(inactive: true).Count;

    [Fact]
    public void A_returned_object_is_used_again_as_it_was_made()
    {
        var parent = new SceneObject("parent").Live();
        var stored = manager.Instantiate(spark, parent);
        var made = manager.Instantiate(spark, parent);
        Assert.NotSame(stored, made);

        made.LocalPosition = new(9, 9, 9);
        manager.Destroy(made);
        Assert.False(made.Active);
        world.Frame(.1f);
        // The store was emptied by the first call, so the object just returned is the one to come
        // out.
        Assert.Same(made, manager.Instantiate(spark, parent));
        Assert.Equal((new Vector3(1, 2, 3), parent, true), (made.LocalPosition, made.Parent!, made.ActiveInTree));
        // The copy from the first filling comes out at the origin, whereas the one made on demand
        // is put back to its template's (1, 2, 3).
        Assert.Equal(Vector3.Zero, stored.LocalPosition);
    }

    [Fact]
    public void Clearing_spares_what_was_taken_from_the_store()
    {
        var taken = manager.Instantiate(spark);
        var made = manager.Instantiate(spark);
        manager.PrewarmPool(spark, 6);
        // One was taken from the store, one was made because the store was empty, and 6 were
        // added: 8.
        Assert.Equal(8, Living);

        manager.ClearPool(spark);
        world.Frame(.1f);
        Assert.True(taken.Exists());
        // Clearing destroys the 6 in the store and also made, though it is in use. Only the copy
        // that came from the first filling is left.
        Assert.False(made.Exists());
        Assert.Equal(1, Living);
    }

    [Fact]
    public void A_list_that_repeats_a_template_ends_there_and_the_rest_is_not_pooled()
    {
        Assert.Equal(1, Living);
        var one = manager.Instantiate(rare);
        manager.Destroy(one);
        world.Frame(.1f);
        // Without a pool, Destroy really destroys the object instead of storing it.
        Assert.False(one.Exists());
    }

    [Fact]
    public void A_dead_object_in_the_store_is_passed_over()
    {
        manager.PrewarmPool(spark, 2);
        // Kills a stored copy without telling the manager. The two calls that follow must still
        // give living objects, and the first must put its object where it was asked to.
        Scenes.All<PoolableObject>(inactive: true)[0].Object.DestroyNow();
        Assert.Equal(Vector3.UnitY, manager.Instantiate(spark, Vector3.UnitY, Quaternion.Identity).Position);
        Assert.True(manager.Instantiate(spark).Exists());
    }
}
