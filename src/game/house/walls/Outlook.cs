using Lunvik.House.Plans;

namespace Lunvik.House;

/// <summary>What is seen through a window.</summary>
public sealed class Outlook : Component
{
    static readonly Colour evening = "#5a4a9c";

    internal static SceneObject Of(object wall, string name, Action<Solid> build) => HouseScene.Shown(wall, name, s =>
    {
        s.Casts = Casts.SkyShadow;
        build(s);
    }, fine: .006f).With(static _ => new Outlook());

    /// <param name="part">0 by day, 1 in the evening.</param>
    public void Darken(float part) => Get<MeshRenderer>()!.Tint = Colour.Mix(Colour.White, evening, part);
}
