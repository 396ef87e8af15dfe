using System.Collections;
using Lunvik.Core;
using Lunvik.Persistence;

namespace Lunvik.QA;

/// <summary>While pictures are taken, neither the tools nor the console are in sight. However that ends, both come back, and so do time and language.</summary>
static class PictureRun
{
    static readonly PerWorld<bool> isUnderWay = new(static () => false);

    public static bool IsUnderWay => isUnderWay.Value;

    /// <summary>Runs the steps outside of any scene: some pictures need other scenes.</summary>
    /// <param name="then">Called last, however the run ended.</param>
    public static void Begin(IEnumerator steps, Action? then = null)
    {
        if (IsUnderWay) return;
        // What is tapped meanwhile would open other screens, or another language.
        var cover = Template.At("ScreenLock")!.Copy();
        cover.KeepAcrossLoads();
        var run = ZKApp.CoroutineManager.Run(Take(steps, cover, then));
        cover.Add(new WayOut { Pictures = run });
    }

    static IEnumerator Take(IEnumerator steps, SceneObject cover, Action? then)
    {
        Hide(true);
        try { yield return steps; }
        finally
        {
            cover.Destroy();
            Time.Scale = 1;
            GameStatus.Instance.SettingsPreferencesSystem.ApplySavedLanguagePreferences();
            // Some dialogues leave only a part of the display.
            GameServices.GetService<IEventManager>()!.DispatchEvent(new HUDSpotlightEvent { identifier = "", apply = true });
            Hide(false);
            then?.Invoke();
        }
    }

    static void Hide(bool hidden)
    {
        isUnderWay.Value = hidden;
        foreach (var panel in Scenes.All<QAPanelsTool>()) panel.Get<Canvas>()!.Enabled = !hidden;
        if (ZKDebugTools.zkCanvasInstance is { } console && console.Exists()) console.Active = !hidden;
    }

    public static void Speak(string language) => Localisation.Language = Localisation.Languages.First(l => l.Name == language);

    /// <summary>Into a folder among the player's files.</summary>
    public static void Save(string folder, string name)
    {
        string file = Path.Combine(World.Current.Data, folder, name + ".png");
        ZKDebug.Log("[SCREENSHOT_TOOL] Saving on: " + file);
        Screen.Save(file);
    }

    /// <summary>Escape ends the run: all screens in all languages take minutes.</summary>
    sealed class WayOut : Component
    {
        public required Routine Pictures { get; init; }

        protected override void OnUpdate()
        {
            if (Input.WentDown(Key.Escape)) Pictures.Stop();
        }
    }
}
