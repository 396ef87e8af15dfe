/*
 * Pins down the order and lifetime rules of ZKEventManager, above all when listeners change the
 * bus while it is dispatching. Each test registers listeners that write names into heard,
 * dispatches events and compares the sequence. The bus and the list belong to the test instance,
 * so nothing carries over between tests.
 */
using ZKQuorl;

namespace Framework.Tests;

public class EventBusTests
{
    class Fell : ZKEvent;
    /// <summary>
    /// Derives from Fell to show that a listener for the base class does not hear the derived
    /// event.
    /// </summary>
    sealed class FellFar : Fell;

    readonly ZKEventManager bus = new();
    readonly List<string> heard = [];

    /// <summary>
    /// Each call returns a new delegate, so a test that adds twice or removes must keep the result
    /// in a variable.
    /// </summary>
    EventDelegate<Fell> Hears(string name) => _ => heard.Add(name);

    [Fact]
    public void Listeners_hear_their_exact_class_once_and_in_order()
    {
        var first = Hears("first");
        bus.AddEventListener(first);
        bus.AddEventListener(Hears("second"));
        bus.AddEventListener(first);
        bus.AddEventListener<FellFar>(_ => heard.Add("far"));

        bus.DispatchEvent(new Fell());
        Assert.Equal(["first", "second"], heard);

        // The same listener for two classes: each has its own end.
        bus.AddEventListener<FellFar>(first);
        // The type is inferred from the delegate as Fell, so the registration for FellFar stays
        // and "first" is still heard for it.
        bus.RemoveEventListener(first);
        heard.Clear();
        bus.DispatchEvent(new Fell());
        bus.DispatchEvent(new FellFar());
        Assert.Equal(["second", "far", "first"], heard);
    }

    [Fact]
    public void Listeners_may_come_and_go_during_a_dispatch()
    {
        var removed = Hears("removed");
        var late = Hears("late");
        bool inner = false;
        void Change(Fell _)
        {
            heard.Add("change");
            bus.RemoveEventListener<Fell>(Change);
            bus.RemoveEventListener(removed);
            bus.AddEventListener(late);
            if (inner) return;
            inner = true;
            // The inner dispatch must not close the gaps under the outer one.
            bus.DispatchEvent(new Fell());
        }
        bus.AddEventListener<Fell>(Change);
        bus.AddEventListener(removed);
        bus.AddEventListener(Hears("last"));

        bus.DispatchEvent(new Fell());

        // The outer dispatch logs "change", then the inner one logs "last", "late", and the outer
        // one goes on with "last", "late". So a removed listener is skipped at once, and one added
        // during a dispatch is still reached by it.
        Assert.Equal(["change", "last", "late", "last", "late"], heard);
        bus.Clear();
        Assert.False(bus.HasListeners<Fell>());
    }

    [Fact]
    public void An_error_leaves_the_dispatch_and_the_bus_stays_in_order()
    {
        void Fails(Fell _)
        {
            // Removes itself before throwing, so the entry has to be gone afterwards even though
            // the dispatch was left by an exception.
            bus.RemoveEventListener<Fell>(Fails);
            throw new InvalidOperationException();
        }
        bus.AddEventListener<Fell>(Fails);
        Assert.Throws<InvalidOperationException>(() => bus.DispatchEvent(new Fell()));
        Assert.False(bus.HasListeners<Fell>());
    }

    [Fact]
    public void Clear_ends_a_running_dispatch_and_keeps_who_comes_after_it()
    {
        bus.AddEventListener<Fell>(_ =>
        {
            bus.Clear();
            bus.AddEventListener(Hears("new"));
        });
        bus.AddEventListener(Hears("old"));

        // Neither "old", which was cleared, nor "new", which was added after the clearing, may be
        // heard in the running dispatch; the next one reaches "new".
        bus.DispatchEvent(new Fell());
        Assert.Empty(heard);
        bus.DispatchEvent<Fell>();
        Assert.Equal(["new"], heard);
    }
}
