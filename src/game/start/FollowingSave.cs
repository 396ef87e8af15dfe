using System.Globalization;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Lunvik.Start;

/// <summary>Lets the save follow the player to other machines, where the setting "saves" says how many seconds lie between two uploads.</summary>
static class FollowingSave
{
    const string Tag = "following save";

    public static void Begin()
    {
        if (!float.TryParse(Settings.Get("saves"), CultureInfo.InvariantCulture, out float seconds)) return;
        ZKMachina.Instance.AddStateListener(ZKMachinaStates.HOME, StateCallback.OnEnter, _ => LookForAnother(seconds), Tag);
    }

    /// <summary>At home nothing is interrupted when another save takes over. Nothing is uploaded before: it would be lost.</summary>
    static void LookForAnother(float seconds)
    {
        if (ZKApp.CloudSave.IsAutoSaveEnabled || ZKApp.Auth.GetGameUserId() == "") return;
        ZKApp.CloudSave.EnableServices();
        ZKApp.CloudSave.Sync().Then(_ => ZKApp.CloudSave.EnableAutoSave(seconds), static _ => { });
    }
}
