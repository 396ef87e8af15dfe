using System.Numerics;

namespace Lunvik.House.Plans;

/// <summary>A wall in the scene with all that belongs to it. What is under the ground when it's down isn't drawn.</summary>
sealed class StandingWall
{
    public const float ChimneyTop = 4.1f;
    const float Chimney = 2.3f, Thick = .2f;

    readonly WallPlan wall;
    readonly PlannedWall planned;
    readonly SceneObject crown;

    public StandingWall(HousePlan plan, WallPlan wall, Finish finish)
    {
        this.wall = wall;
        planned = new(plan, wall, finish,
            Array.Find(plan.Walls, w => Vector2.Distance(w.To, wall.From) < .01f), Array.Find(plan.Walls, w => Vector2.Distance(w.From, wall.To) < .01f));
        crown = HouseScene.Shown(wall, "Crown", planned.Crown, fine: .006f);
        Bare = HouseScene.Shown(wall, "Bare", s => planned.Face(s, bare: true), fine: .006f);
        Finished = HouseScene.Shown(wall, "Finished", s => planned.Face(s, bare: false), fine: .006f);
        if (wall.IsGlass) crown.Add(Outlook.Of(wall, "CrownOutlook", planned.CrownOutlook));
        if (wall.IsGlass || Array.Exists(wall.Openings, static o => o.Kind is OpeningKind.Window or OpeningKind.Tall or OpeningKind.Round)) Finished.Add(Outlook.Of(wall, "Outlook", planned.Outlook));
    }

    /// <summary>Its lower part as it was found, and with everything put right.</summary>
    public SceneObject Bare { get; }
    public SceneObject Finished { get; }

    public float Height => wall.Left;

    public CastShadow Shadow { get; } = new();

    /// <summary>What hangs on it and goes down with it.</summary>
    public List<SlotHider> Places { get; } = [];

    public IEnumerable<MeshRenderer> Papered => new[] { crown, Bare, Finished }.Select(static o => o.Get<MeshRenderer>()!);

    public bool Carries(Vector2 spot)
    {
        float along = Math.Clamp(Vector2.Dot(spot - wall.From, wall.Way), 0, wall.Length);
        return Vector2.Distance(wall.From + wall.Way * along, spot) < Thick;
    }

    public SceneObject Build()
    {
        float tall = MathF.Max(wall.Left, wall.Right);
        var face = new SceneObject("Face") { Bare, Finished };
        var built = new SceneObject("Wall")
        {
            crown, face, Shadow, Volume(new(wall.Length / 2, tall / 2, -Thick / 2), new(wall.Length, tall, Thick)),
            new WallHider { castShadow = Shadow, amountToHide = planned.Sinks / tall, Buried = face, slotsInWall = Places },
        }.At(wall.From, wall.Turn);
        built.Layer = "Walls";
        return built;
    }

    /// <summary>For a picture: it stays as it is.</summary>
    public SceneObject Still(Sprite? paper, bool isDown)
    {
        foreach (var part in Papered) part.Pattern = paper;
        var still = new SceneObject("Wall") { crown };
        if (!isDown) still.Add(Finished);
        return still.At(wall.From, wall.Turn, isDown ? -planned.Sinks : 0);
    }

    public IEnumerable<SceneObject> Chimneys()
    {
        foreach (float along in wall.Chimneys)
        {
            var chimney = Template.At("Houses/Landmarks/Chimney")!.Copy();
            chimney.Add(new LockableRoomRenderer());
            var outside = wall.From + wall.Way * along + new Vector2(wall.Way.Y, -wall.Way.X) * .48f;
            yield return new SceneObject("Stack")
            {
                chimney, Volume(default, new(.5f, (ChimneyTop - Chimney) * 2, .5f)), new WallHider { castShadow = Shadow, amountToHide = 1, Buried = chimney },
            }.At(outside, wall.Turn, Chimney);
        }
    }

    static BoxCollider Volume(Vector3 centre, Vector3 size) => new() { Centre = centre, Size = size, TakesTouches = false };
}
