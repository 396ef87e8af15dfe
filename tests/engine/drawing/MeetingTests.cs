namespace Engine.Tests;

public class MeetingTests
{
    [Fact]
    public void ABoxTellsWhoComesStaysAndLeaves()
    {
        var world = new World();
        var log = new List<string>();
        var gate = new SceneObject("gate").Live().Add<BoxCollider>();
        var cart = new SceneObject("cart") { LocalPosition = new(3, 0, 0) }.Live();
        cart.Add<BoxCollider>();
        gate.Entered += other => log.Add(other.Object.Name + " comes");
        gate.Stayed += other => log.Add("stays");
        gate.Left += other => log.Add("leaves");

        for (float x = 2; x >= -2; x -= .75f)
        {
            cart.LocalPosition = new(x, 0, 0);
            world.Frame(.02f);
        }
        cart.LocalPosition = default;
        world.Frame(.02f);
        cart.Active = false;
        world.Frame(.02f);
        Assert.Equal("cart comes, stays, stays, leaves, cart comes, leaves", string.Join(", ", log));
    }
}
