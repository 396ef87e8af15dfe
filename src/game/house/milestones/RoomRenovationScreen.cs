using System.Numerics;
using Lunvik.House.Plans;

namespace Lunvik.House;

/// <summary>A broom goes over the floor, or a bucket along the walls, and behind it the first covering of the room comes to light.</summary>
sealed class RoomRenovationScreen : NoBackKeyScreen
{
    const float WallHeight = 2.55f, Slant = .6f, Nearer = 12, Shine = .4f;

    SceneObject? tool;
    EventBasedAnimation? work;
    List<MeshRenderer> surfaces = [];

    protected override void OnStarted()
    {
        base.OnStarted();
        if (ScreenParams is not RoomRenovationScreenParams { RoomView: var room, SlotController: var slot } wanted)
        {
            ZKDebug.LogError("Room renovation screen params is null");
            Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
            return;
        }
        var category = slot.GetConfig().CategoryType;
        if (category is not (CategoryType.FloorCategory or CategoryType.WallCategory))
        {
            Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
            return;
        }
        bool isFloor = category == CategoryType.FloorCategory;
        surfaces = room.Surfaces(category);
        tool = ZKApp.InstanceManager.Instantiate(Template.At(isFloor ? "Rooms/Broom" : "Rooms/PaintBucket")!, (isFloor ? room.BroomTransform : room.PaintBucketTransform) ?? room.Object);
        work = tool.GetInChildren<EventBasedAnimation>(inactive: true)!;
        var way = new Way(room.FloorRenderer.Bounds, Camera.Main!.Object, isFloor);
        PivotCamera.SnapTo(way.Seen);
        tool.GetInChildren<SpriteRenderer>(inactive: true)!.Prepare();
        Go(way, 0);
        work.OnAnimationStarted = () => Work(wanted, way);
        work.OnAnimationEnded = () => slot.ShowDecorationFeedback(isFirstTime: true, isRoomOrHouseMastered: false);
    }

    void Work(RoomRenovationScreenParams wanted, Way way)
    {
        // The camera has arrived, and all walls are up or down that will be.
        wanted.GarbageProps?.Get<Instead>()?.Foresee();
        foreach (var particles in tool!.AllInChildren<Particles>()) particles.Play(children: false);
        var former = surfaces.ConvertAll(static s => s.Pattern);
        wanted.SlotController.EquipDecoration(wanted.DecorationConfig);
        void Uncover(float done)
        {
            Go(way, done);
            foreach (var (surface, pattern) in surfaces.Zip(former))
            {
                surface.Former = pattern is null ? null : new(pattern, way.Edge(done));
                // While it's brightest, what was broken is whole.
                surface.Highlight = Shine * MathF.Max(0, 1 - MathF.Abs(done - .5f) * 6);
            }
        }
        // The tween begins with the next frame, and nothing of the new covering may be seen before.
        Uncover(0);
        Sequence.Of(Tween.Value(0f, 1f, Tools.WorkSeconds, Uncover).Ease(Ease.Linear))
            .Insert(Tools.WorkSeconds / 2, () => wanted.GarbageProps?.Active = false).For(this).OnComplete(Finish).Play();
    }

    void Go(Way way, float done)
    {
        // The tool is held nearer to the camera than any furniture that could hide it.
        tool!.Position = way.At(done) - Camera.Main!.Object.Forward * Nearer;
        tool.Rotation = Camera.Main.Object.Rotation;
    }

    void Finish() => surfaces.ForEach(static s => (s.Former, s.Highlight) = (null, 0));

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Tween.KillOf(this);
        Finish();
        if (work is not null) work.OnAnimationStarted = work.OnAnimationEnded = null;
        if (tool.Exists()) ZKApp.InstanceManager.Destroy(tool);
    }

    [Template("Screens/RoomRenovation")]
    static SceneObject Build() => new SceneObject("Renovation") { Rect.Filling() }.With(_ => new RoomRenovationScreen { State = ZKMachinaStates.ROOM_RENOVATION, UsesDefaultModal = false });

    /// <summary>How a tool goes through a room: over the floor from the back to the front in four strokes, or along the upper edge of the walls from left to right.</summary>
    readonly struct Way(Bounds floor, SceneObject eye, bool isFloor)
    {
        readonly Vector3 right = eye.Right, ahead = Vector3.Normalize(eye.Forward with { Y = 0 });
        readonly bool isFloor = isFloor;
        readonly Bounds floor = floor;

        /// <summary>Half of what the room measures in this direction.</summary>
        float Reach(Vector3 way) => MathF.Abs(way.X) * floor.Extents.X + MathF.Abs(way.Z) * floor.Extents.Z;

        /// <summary>Where the camera looks meanwhile: at the middle of the floor, or at the walls behind it.</summary>
        public Vector3 Seen => floor.Centre + (isFloor ? default : ahead * (Reach(ahead) + .8f));

        public Vector3 At(float done)
        {
            float wide = Reach(right), deep = Reach(ahead), along = 2 * done - 1;
            // The corner that is farthest away lies in the middle of the picture, more or less.
            if (!isFloor) return floor.Centre + right * (wide * along) + ahead * (deep * (1 - MathF.Abs(along))) + Vector3.UnitY * WallHeight;
            float side = MathF.Sin(done * 4 * MathF.PI) * (1 - MathF.Abs(along)) * .8f;
            return floor.Centre + right * (wide * side) - ahead * (deep * along * .8f);
        }

        /// <summary>Beyond this edge all is as before. On walls it leans, as paint needs a while to run down.</summary>
        public Plane Edge(float done)
        {
            if (isFloor) return Through(-ahead, floor.Centre - ahead * (Reach(ahead) * 1.1f * (2 * done - 1)));
            var slanted = right - Vector3.UnitY * Slant;
            return Through(slanted, floor.Centre + Vector3.UnitY * WallHeight + right * (float.Lerp(-1.05f, 1.05f, done) * Reach(right) + done * done * WallHeight * Slant));
        }

        static Plane Through(Vector3 normal, Vector3 point) => new(normal, -Vector3.Dot(normal, point));
    }
}
