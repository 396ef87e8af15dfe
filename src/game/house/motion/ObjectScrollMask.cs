namespace Lunvik.House;

/// <summary>Shows its mesh only while something else is there.</summary>
public sealed class ObjectScrollMask : Component
{
    MeshRenderer renderer = null!;

    protected override void OnCreated()
    {
        renderer = Get<MeshRenderer>()!;
        renderer.Enabled = false;
        var volume = Object.Add(new BoxCollider { TakesTouches = false });
        volume.Stayed += _ => renderer.Enabled = true;
        volume.Left += _ => renderer.Enabled = false;
    }
}
