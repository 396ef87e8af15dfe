using System.Collections;

namespace Lunvik.QA;

/// <summary>Takes a picture of what is on the screen, without these tools.</summary>
public sealed class GenericScreenshotTool : Component
{
    const float BeforePicture = .15f;

    public required ToggleList ResolutionToggles { get; init; }
    public string DefaultScreenshoFilename { get; init; } = "DefaultScreenshot";
    public string DefaultScreenshotFolder { get; init; } = "Screenshots";

    protected override void OnCreated() => PictureLists.OfResolutions(ResolutionToggles);

    public void StartScreenshots() => PictureRun.Begin(Capture([.. ResolutionToggles.GetSelectedItems<ScreenResolution>()]));

    IEnumerator Capture(List<ScreenResolution> resolutions)
    {
        foreach (var resolution in resolutions)
        {
            yield return Wait.RealSeconds(BeforePicture);
            PictureRun.Save(Path.Combine(DefaultScreenshotFolder, resolution.Folder), $"{DefaultScreenshoFilename}_{resolution.Description()}");
            yield return null;
        }
    }

    [Template("QATools/House/Screenshots")]
    static SceneObject Build()
    {
        var (sizes, take) = (PictureLists.Make("resolution", 5), QALook.Key("Take the picture", 360, Plain.Green));
        var tool = new GenericScreenshotTool { ResolutionToggles = sizes.Get<ToggleList>()! };
        take.Get<Button>()!.Clicked += tool.StartScreenshots;
        return QALook.Tool(sizes, take, QALook.Hint("What lies behind this panel goes into the player's folder, under Screenshots, once for each resolution.")).With(_ => tool);
    }
}
