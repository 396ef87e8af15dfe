namespace Lunvik.Start;

/// <summary>The player hears that the online save can't be used. A damaged one may give way to this machine's, one from a newer game may not.</summary>
static class UnusableSave
{
    /// <summary>Resolves with whether it may be replaced.</summary>
    public static Promise<bool> Tell(bool isNewer)
    {
        var answer = new Promise<bool>();
        var popup = isNewer
            ? Kit.Popup("save_online", Sentence("save_newer"), Kit.Button("ok", Look.Green).Named("Leave"))
            : Kit.Popup("save_online", Sentence("save_unreadable"), Kit.Row(Kit.Button("not_now", Look.Blue).Named("Leave"), Kit.Button("save_replace", Look.Green).Named("Replace")));
        var screen = new SceneObject("UnusableSave") { new Canvas { Order = 90 }, popup }.Live();
        popup.Get<PopupMotion>()!.Open().Play();
        var backKey = new ZKBackKeyAction(() => answer.Resolve(false));
        ZKBackKeyManager.Instance.PushAction(backKey);
        popup.Button("Leave").Clicked += () => answer.Resolve(false);
        if (!isNewer) popup.Button("Replace").Clicked += () => answer.Resolve(true);
        return answer.Then(_ =>
        {
            ZKBackKeyManager.Instance.RemoveAction(backKey);
            screen.Destroy();
        });
    }

    static SceneObject Sentence(string term) => Kit.Sentence(term, 50, 760).Aligned(Anchor.Middle);
}
