using System.Collections;
using Lunvik.Core;
using Lunvik.House;

namespace Lunvik.QA;

/// <summary>Takes a picture of every line of every dialogue in each language, and marks those that find no room.</summary>
public sealed class NarrativeScreenshotTool : Component
{
    const string LOG_TAG = "SCREENSHOT_TOOL";
    const float ComeSeconds = .4f, TurnSeconds = .25f, BeforePicture = .1f, Speed = 100;

    static readonly Colour overflowing = new(1, 0, 0);

    readonly NarrativeMap narrativeMap = BundleResources.LoadAsset<NarrativeMap>("narrativemap", "NarrativeMap") ?? new();

    public required ToggleList LocalesToggles { get; init; }
    public required ToggleList ResolutionToggles { get; init; }
    public required ToggleList TriggerTypesToggles { get; init; }
    /// <summary>Only dialogues with this in their names.</summary>
    public required TextField narrativeFilter { get; init; }

    protected override void OnCreated()
    {
        PictureLists.OfLanguages(LocalesToggles);
        PictureLists.OfResolutions(ResolutionToggles);
        TriggerTypesToggles.Init(Enum.GetValues<EventTrigger.EventTriggerType>());
    }

    public void StartScreenshots() => PictureRun.Begin(TakeNarrativeScreenshotsCoroutine());

    IEnumerator TakeNarrativeScreenshotsCoroutine()
    {
        string filter = narrativeFilter.Value.Trim();
        foreach (string language in LocalesToggles.GetSelectedItems<string>())
        {
            PictureRun.Speak(language);
            foreach (var (trigger, dialogue) in narrativeMap.Map)
            {
                yield return null;
                if (!dialogue.NarrativeName.Contains(filter, StringComparison.OrdinalIgnoreCase) || !TriggerTypesToggles.GetSelectedItems<EventTrigger.EventTriggerType>().Contains(trigger.Type)) continue;
                Routine coming = ZKApp.CoroutineManager.Run(StoryScene.Load(dialogue.AssetBundleName, dialogue.NarrativeName)), leaving;
                try
                {
                    yield return coming;
                    if (Scenes.IsLoaded(dialogue.NarrativeName)) yield return TakeDialogScreenshot(dialogue.NarrativeName, language);
                }
                finally { leaving = ZKApp.CoroutineManager.Run(Leave(coming, dialogue)); }
                yield return leaving;
            }
        }
    }

    /// <summary>Closes the dialogue, also one that is still on its way when the run ends: it would stay over the game.</summary>
    static IEnumerator Leave(Routine coming, NarrativeBundleData dialogue)
    {
        yield return coming;
        if (Scenes.IsLoaded(dialogue.NarrativeName)) yield return BundleResources.UnloadScene(dialogue.AssetBundleName, dialogue.NarrativeName);
    }

    IEnumerator TakeDialogScreenshot(string narrativeName, string language)
    {
        Time.Scale = Speed;
        var talk = Scenes.Find<Talk>()!;
        yield return Wait.RealSeconds(ComeSeconds);
        for (int line = 1; line <= talk.Lines.Count; line++)
        {
            // No click follows the last line: it would tell the whole game that the dialogue is over.
            if (line > 1) talk.Next.Click();
            talk.Letters.Written = float.PositiveInfinity;
            yield return Wait.RealSeconds(TurnSeconds);
            foreach (var resolution in ResolutionToggles.GetSelectedItems<ScreenResolution>())
            {
                yield return Wait.RealSeconds(BeforePicture);
                var tinted = TintOverflowingText(talk);
                string failed = tinted.Count > 0 ? "[FAILED]" : "";
                PictureRun.Save(Path.Combine("Narratives", language, resolution.Folder), $"{failed}{narrativeName}_l{line}_{resolution.Description()}");
                yield return null;
                foreach (var (text, ink) in tinted) text.Colour = ink;
            }
        }
        Time.Scale = 1;
    }

    /// <summary>Colours the texts that are too long red. The answer holds their colours from before.</summary>
    static Dictionary<Text, Colour> TintOverflowingText(Talk talk)
    {
        var tinted = talk.Object.AllInChildren<Text>().Where(static text => text.LettersThatFit < text.Plain.Length).ToDictionary(static text => text, static text => text.Colour);
        foreach (var text in tinted.Keys)
        {
            text.Colour = overflowing;
            ZKDebug.Log($"[{LOG_TAG}] TintOverflowingText failed. VisibleCount={text.LettersThatFit} TextLenght={text.Plain.Length}");
        }
        return tinted;
    }

    [Template("QATools/House/Dialogues")]
    static SceneObject Build()
    {
        var (languages, sizes, triggers) = (PictureLists.Make("language", 5, all: true), PictureLists.Make("resolution", 5), PictureLists.Make("occasion", 13, all: true));
        var (filter, take) = (Plain.Field("", 400, 60, "part of a name"), QALook.Key("Take all pictures", 360, Plain.Green));
        var tool = new NarrativeScreenshotTool
        {
            LocalesToggles = languages.Get<ToggleList>()!, ResolutionToggles = sizes.Get<ToggleList>()!, TriggerTypesToggles = triggers.Get<ToggleList>()!, narrativeFilter = filter.Get<TextField>()!,
        };
        take.Get<Button>()!.Clicked += tool.StartScreenshots;
        var left = Kit.Column(16, languages, sizes, filter, take, Plain.Words("Escape ends it.", 28, Plain.Pale));
        left.Get<Column>()!.Align = Anchor.UpperLeft;
        var both = Kit.Row(20, left, triggers);
        both.Get<Row>()!.Align = Anchor.UpperLeft;
        return QALook.Tool(both).With(_ => tool);
    }
}
