using System.Numerics;

namespace Lunvik.House;

/// <summary>The evening, and the light that falls out of the rooms then, one after the other.</summary>
sealed class Lamps : Component
{
    const float Seconds = .5f, Bright = .8f, Reach = 1.75f;

    readonly List<(RoomView Room, Image Light)> lights = [];
    readonly List<Outlook> outlooks = Scenes.All<Outlook>(inactive: true);
    int lit;

    public required Camera Eye { get; init; }
    public required Image Dusk { get; init; }

    protected override void OnCreated()
    {
        foreach (var room in Scenes.All<RoomView>())
        {
            var light = new Image("effects/lamplight") { Light = 1, TakesTouches = false, Colour = Colour.White.WithAlpha(0) };
            Object.Add(new SceneObject("Light") { new Rect { Anchor = Anchor.Middle }, light });
            lights.Add((room, light));
        }
    }

    protected override void OnDestroyed() => outlooks.Where(static o => o.Exists()).ToList().ForEach(static o => o.Darken(0));

    public void Dim(float part)
    {
        Dusk.Colour = Dusk.Colour.WithAlpha(.62f * part);
        foreach (var outlook in outlooks) outlook.Darken(part);
    }

    public void LightNext()
    {
        if (lit == lights.Count) return;
        lights[lit++].Light.FadeTo(Bright, Seconds).Ease(Ease.OutBack).Play();
        ZKApp.Audio.PlaySound($"sfx_ingame_piece_match_sequence_0{lit}");
    }

    protected override void OnLateUpdate()
    {
        var canvas = Object.GetInParents<Canvas>()!;
        float unitsInMetre = canvas.Size.Y / (2 * Eye.HalfHeight);
        foreach (var (room, light) in lights)
        {
            var floor = room.FloorRenderer.Bounds;
            light.Rect.AnchoredPosition = Eye.ToScreen(floor.Centre + Vector3.UnitY) / canvas.Scale - canvas.Size / 2;
            light.Rect.Size = new(2 * Reach * unitsInMetre * MathF.Max(floor.Extents.X, floor.Extents.Z));
        }
    }
}
