namespace Lunvik.Core;

/// <summary>Shows one thing where a notch takes room from the sides that matter, and another where none does.</summary>
public sealed class SafeAreaPrefabSwitch : Component
{
    public required SceneObject WithSafeAreaVersion { get; init; }
    public required SceneObject WithoutSafeAreaVersion { get; init; }
    public bool TopSensitive { get; init; }
    public bool BottomSensitive { get; init; }
    public bool LeftSensitive { get; init; }
    public bool RightSensitive { get; init; }

    protected override void OnStarted()
    {
        var (left, right, top, bottom) = ZKSafeArea.GetSafeAreaOffsets();
        bool isNarrowed = TopSensitive && top != 0 || BottomSensitive && bottom != 0 || LeftSensitive && left != 0 || RightSensitive && right != 0;
        (WithSafeAreaVersion.Active, WithoutSafeAreaVersion.Active) = (isNarrowed, !isNarrowed);
    }
}
