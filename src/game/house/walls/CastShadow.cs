using System.Numerics;

namespace Lunvik.House;

/// <summary>Knows whether a wall stands between the camera and a room that is looked at: a few lines of sight lead from the wall into the house.</summary>
public sealed class CastShadow : Component
{
    Vector3 middle, right, up;
    SceneObject? forwardCamera;
    float time;

    public event Action<bool>? OnChangeState;

    public float UpdateFrequencyInSec { get; init; } = .2f;

    /// <summary>Lines between the outermost ones.</summary>
    public int HorizontalGranularity { get; init; } = 1;
    public int VerticalGranularity { get; init; } = 1;

    public bool IsInTheWay { get; set; }
    public bool IsEnabled { get; set; } = true;

    protected override void OnStarted()
    {
        var box = Object.GetInChildren<BoxCollider>()!;
        // What lies behind a wall can be tapped through it.
        foreach (var volume in Object.AllInChildren<BoxCollider>()) volume.TakesTouches = false;
        // As it stands now: from under the ground nothing would be in the way, and the wall would come up again at once.
        var half = box.Size / 2;
        middle = box.Object.ToWorld(box.Centre);
        up = Vector3.TransformNormal(Vector3.UnitY * half.Y, box.Object.Matrix);
        right = Vector3.TransformNormal(half.X > half.Z ? Vector3.UnitX * half.X : Vector3.UnitZ * half.Z, box.Object.Matrix);
        forwardCamera = Camera.Main?.Object;
    }

    protected override void OnUpdate()
    {
        time += Time.Delta;
        if (time <= UpdateFrequencyInSec) return;
        CheckRay();
        time = 0;
    }

    public void CheckRay()
    {
        if (!IsEnabled) return;
        bool hit = CastAllRays();
        if (hit == IsInTheWay || OnChangeState is null) return;
        IsInTheWay = hit;
        OnChangeState(hit);
    }

    /// <summary>The next line of sight that ends in a room is news again.</summary>
    public void ResetPreviousState() => IsInTheWay = false;

    public bool CastAllRays()
    {
        for (int column = 0; column <= HorizontalGranularity + 1; column++)
            if (CastVerticalRays(2f * column / (HorizontalGranularity + 1) - 1)) return true;
        return false;
    }

    public bool CastVerticalRays(float lengthOffset)
    {
        for (int row = 0; row <= VerticalGranularity + 1; row++)
            if (IsHittingLayers(1.8f * row / (VerticalGranularity + 1) - .9f, lengthOffset)) return true;
        return false;
    }

    /// <param name="i">How high on the wall, from -1 to 1.</param>
    /// <param name="j">How far along it, from -1 to 1.</param>
    public bool IsHittingLayers(float i, float j) => forwardCamera.Exists()
        && BoxCollider.Nearest(new(middle + up * i + right * j, forwardCamera.Forward), out _, RoomSwitcher.Instance.activeLayers) is not null;
}
