using System.Numerics;

namespace Engine;

/// <summary>Turns every colour of a picture into a pale violet of about the same light.</summary>
static class Pale
{
    static readonly Vector3
        fromRed = new(.25f, .2f, .3f), fromGreen = new(.3f, .28f, .35f), fromBlue = new(.1f, .1f, .2f), always = new(.1f, .05f, .22f);

    public static void Cover(Pixels pixels)
    {
        var bytes = pixels.Rgba;
        for (int i = 0; i < bytes.Length; i += 4)
        {
            // Colours are multiplied by their alpha already, and what is always added must be, too.
            var mixed = fromRed * bytes[i] + fromGreen * bytes[i + 1] + fromBlue * bytes[i + 2] + always * bytes[i + 3];
            mixed = Vector3.Min(mixed, new(bytes[i + 3]));
            (bytes[i], bytes[i + 1], bytes[i + 2]) = ((byte)(mixed.X + .5f), (byte)(mixed.Y + .5f), (byte)(mixed.Z + .5f));
        }
    }
}
