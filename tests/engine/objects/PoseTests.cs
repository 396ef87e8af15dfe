using System.Numerics;

namespace Engine.Tests;

public class PoseTests
{
    readonly World world = new();

    [Theory]
    [InlineData(0, 90, 0, 1, 0, 0)]
    [InlineData(90, 0, 0, 0, -1, 0)]
    [InlineData(-30, 180, 0, 0, .5f, -.8660254f)]
    public void YawTurnsForwardToTheRightAndPitchDown(float pitch, float yaw, float roll, float x, float y, float z)
    {
        var o = new SceneObject("o") { LocalAngles = new(pitch, yaw, roll) };
        Near(new(x, y, z), o.Forward);
        Assert.Equal(new(pitch, yaw, roll), o.LocalAngles);
    }

    [Fact]
    public void AnglesAreFoundAgainFromATurn()
    {
        var a = new SceneObject("a") { LocalAngles = new(20, -50, 70) };
        Near(a.LocalAngles, new SceneObject("b") { LocalRotation = a.LocalRotation }.LocalAngles, .01f);
    }

    [Fact]
    public void AThingCanChangeItsParentAndStayWhereItIs()
    {
        var parent = new SceneObject("parent") { LocalPosition = new(3, 0, 0), LocalAngles = new(0, 90, 0), LocalScale = new(2) }.Live();
        var child = new SceneObject("child") { LocalPosition = new(1, 2, 3) }.Live();
        child.SetParent(parent, keepWorldPose: true);
        Near(new(1, 2, 3), child.Position);
        Near(Vector3.One, child.Scale);
        Near(Vector3.UnitZ, child.Forward);
        parent.LocalPosition = Vector3.Zero;
        Near(new(-2, 2, 3), child.Position);
    }

    static void Near(Vector3 expected, Vector3 actual, float tolerance = 1e-5f) =>
        Assert.True(Vector3.Distance(expected, actual) < tolerance, $"{expected} expected, {actual} found");
}
