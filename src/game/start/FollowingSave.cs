using System.Collections;
using System.Globalization;

namespace Lunvik.Start;

/// <summary>Lets the save follow the player to other machines, where the setting "saves" says how many seconds lie between two uploads.</summary>
static class FollowingSave
{
    /// <summary>Nothing is interrupted here when another save takes over, and a question about it can be seen.</summary>
    public static bool MayTakeOver =>
        Scenes.Find<SplashScreen>() is null && ZKMachina.Instance.IsIdle && ZKMachina.Instance.GetCurrentState() is ZKMachinaStates.HOME or ZKMachinaStates.MAP or ZKMachinaStates.HOUSE;

    /// <summary>First it looks for another machine's save: an upload would replace that.</summary>
    public static IEnumerator Follow()
    {
        if (!float.TryParse(Settings.Get("saves"), CultureInfo.InvariantCulture, out float seconds)) yield break;
        while (true)
        {
            // A new player may still be signing in. Later, auto-save ends when somebody has played on elsewhere.
            yield return Wait.Until(static () => MayTakeOver && ZKApp.Auth.GetGameUserId() != "" && !ZKApp.CloudSave.IsAutoSaveEnabled);
            // The sign-in itself tells it only when all is done.
            ZKApp.CloudSave.SetUserId(ZKApp.Auth.GetGameUserId());
            ZKApp.CloudSave.EnableServices();
            Exception? problem = null;
            yield return ZKApp.CloudSave.Sync().Then(_ => ZKApp.CloudSave.EnableAutoSave(seconds), error => { problem = error; });
            if (problem is InvalidDataException or NotSupportedException)
            {
                yield return Wait.Until(static () => MayTakeOver);
                bool replace = false;
                yield return UnusableSave.Tell(isNewer: problem is NotSupportedException).Then(answer => { replace = answer; });
                if (!replace) yield break;
                ZKApp.CloudSave.EnableAutoSave(seconds);
                ZKApp.CloudSave.Upload().Catch(static _ => { });
            }
            // Without an answer it asks again the next time the player comes by.
            yield return Wait.While(static () => MayTakeOver);
        }
    }
}
