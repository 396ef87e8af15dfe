namespace Engine;

/// <summary>New light on some things comes into view, a little more in each frame.</summary>
sealed class Dawn(List<(ShownMesh Thing, byte[] Light)> lights, int frames)
{
    int frame;

    public bool IsOver => frame == frames;

    public void Step()
    {
        frame++;
        foreach (var (thing, light) in lights) thing.Show(light, (float)frame / frames);
    }
}
