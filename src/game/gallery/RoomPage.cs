/*
 * Renders a house with a camera of its own into a texture as large as the screen and shows that in
 * a RawImage. The camera hangs tilted under pivot, so turning pivot swings the view round while
 * the house stands still. House and pivot are not in the page's tree, so OnDestroyed removes them
 * along with the texture.
 */
namespace Lunvik.Gallery;

/// <summary>A furnished house that turns. Its camera draws into a texture that the page shows.</summary>
sealed class RoomPage : Component
{
    const float Step = 45, Seconds = .9f, HalfHeight = 4.85f, HalfWidth = 7.4f;

    readonly SceneObject house = Template.At("Houses/Finished/House1")!.Copy();
    readonly SceneObject pivot = new("Pivot");
    readonly Camera camera = new() { Background = "#84d065" };
    float yaw = -45;

    public required RawImage Picture { get; init; }

    public static SceneObject Build()
    {
        var picture = new RawImage();
        return new SceneObject("Room")
        {
            Rect.Filling(),
            picture,
            Kit.IconButton("icons/turn").Named("TurnLeft").Hold(Anchor.Left, 30),
            Kit.IconButton("icons/turn", mirrored: true).Named("TurnRight").Hold(Anchor.Right, -30),
        }.With(_ => new RoomPage { Picture = picture });
    }

    protected override void OnCreated()
    {
        var eye = new SceneObject("Camera") { camera };
        eye.LocalAngles = new(41, 0, 0);
        pivot.Add(eye);
        pivot.LocalPosition = new(0, 1.15f, 0);
        pivot.LocalAngles = new(0, yaw, 0);
    }

    protected override void OnStarted()
    {
        Fit();
        pivot.Live();
        Object.Button("TurnLeft").Clicked += () => Turn(Step);
        Object.Button("TurnRight").Clicked += () => Turn(-Step);
    }

    protected override void OnUpdate()
    {
        if (camera.PixelsWide != Screen.Width || camera.PixelsHigh != Screen.Height) Fit();
    }

    void Fit()
    {
        camera.Target?.Dispose();
        camera.Target = World.Current.Graphics.Target(Screen.Width, Screen.Height);
        // At 4:3 the width decides: 7.4 / 1.333 = 5.55. At 16:9 it would need about 4.16, so 4.85
        // holds.
        camera.HalfHeight = MathF.Max(HalfHeight, HalfWidth / camera.Aspect);
        // The picture still refers to the texture disposed above, so it must be given the new one.
        Picture.Picture = Patch.Of(camera.Target);
    }

    void Turn(float degrees)
    {
        // yaw holds the target and not the present angle: two quick clicks on TurnLeft from -45
        // aim at 45, and the new tween sets out from where the killed one stopped.
        Tween.KillOf(pivot);
        yaw += degrees;
        Tween.To(() => pivot.LocalAngles.Y, y => pivot.LocalAngles = new(0, y, 0), yaw, Seconds, pivot).Play();
    }

    protected override void OnDestroyed()
    {
        house.Destroy();
        pivot.Destroy();
        camera.Target?.Dispose();
    }
}
