namespace Engine;

/// <summary>What the player touches in the scene, and the gestures that come of it. Buttons and other widgets go on when this is off.</summary>
public static class Touches
{
    const float UnitsPerCentimetre = 100;

    static TouchSet Set => World.Current.Devices.Touches;

    /// <summary>Off: no gesture hears anything. Switching it off cancels touches in progress.</summary>
    public static bool Enabled { get => Set.Enabled; set => Set.Enabled = value; }

    /// <summary>In the order in which they began, with those that ended in this frame.</summary>
    public static IReadOnlyList<Touch> All => Set.All;

    /// <summary>Fingers that are down now.</summary>
    public static int Count => Set.Count;

    public static void CancelAll() => Set.CancelAll();

    /// <summary>Centimetres of the 1920 x 1080 reference in pixels of this window.</summary>
    public static float Pixels(float centimetres) =>
        centimetres * UnitsPerCentimetre * MathF.Min(Screen.Width / 1920f, Screen.Height / 1080f);
}
