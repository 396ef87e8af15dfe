using ZKQuorl;

namespace Local;

/// <summary>The store's own question, over all that the game shows: this thing for that price?</summary>
public sealed class StoreSheet : Component
{
    const int OverAll = 800;
    const float Width = 1080, Height = 700;

    readonly Action<bool> answer;
    readonly ZKBackKeyAction backKey;
    bool isAnswered;

    StoreSheet(Action<bool> answer)
    {
        this.answer = answer;
        backKey = new(() => Close(buys: false), shouldPopAutomatically: false);
    }

    PopupMotion Motion => Object.GetInChildren<PopupMotion>()!;

    /// <param name="answer">Told whether the player buys it.</param>
    internal static void Ask(string term, string picture, string price, Action<bool> answer)
    {
        SceneObject buy = Kit.Button("buy", width: 440).Named("Buy"), cancel = Kit.Button("catalogue_cancel", Look.Blue, 380, 132).Named("Cancel");
        var popup = Kit.Popup(term, Width, Height,
            Kit.Window(Backdrop.Honey, 440, 290, Kit.Picture(picture, 400, 250).Hold(Anchor.Middle)).At(60, 160),
            Kit.Number(price, 104, Paint.Leaf).Named("Price").Fitting(460).Round(Width - 290, 222),
            Kit.Sentence("store_pretend", 46, 460).Round(Width - 290, 366),
            Kit.Row(44, cancel, buy).Hold(Anchor.Bottom, 0, 44));
        var store = new SceneObject("Store") { new Canvas { Order = OverAll }, popup }.With(_ => new StoreSheet(answer)).Live();
        store.KeepAcrossLoads();
        store.Get<StoreSheet>()!.Open(buy.Get<Button>()!, cancel.Get<Button>()!);
    }

    void Open(Button buy, Button cancel)
    {
        buy.Clicked += () => Close(buys: true);
        cancel.Clicked += () => Close(buys: false);
        ZKBackKeyManager.Instance.PushAction(backKey);
        ZKApp.Audio.PlaySound("sfx_interface_popup_in");
        Motion.Open().Play();
    }

    /// <summary>The game answers with a popup of its own, which follows this one. Until then the key isn't for what lies behind.</summary>
    void Close(bool buys)
    {
        if (isAnswered) return;
        isAnswered = true;
        ZKApp.Audio.PlaySound("sfx_interface_popup_out");
        Motion.Close().OnComplete(() =>
        {
            ZKBackKeyManager.Instance.RemoveAction(backKey);
            Object.Destroy();
            answer(buys);
        }).Play();
    }
}
