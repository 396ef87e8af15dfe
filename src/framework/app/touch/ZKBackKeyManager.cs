namespace ZKQuorl;

public sealed class ZKBackKeyAction(Action? action, bool shouldPopAutomatically = true)
{
    public Action? Action { get; } = action;

    /// <summary>It is used up by one press.</summary>
    public bool ShouldPopAutomatically { get; } = shouldPopAutomatically;

    /// <summary>Keeps the back key from doing anything until it is removed.</summary>
    public static ZKBackKeyAction Nothing() => new(static () => { }, shouldPopAutomatically: false);
}

/// <summary>The back key belongs to whoever asked for it last.</summary>
public sealed class ZKBackKeyManager : ZKSingleton<ZKBackKeyManager>
{
    readonly List<ZKBackKeyAction> contextStack = [];
    Action? defaultBackKeyAction;
    bool useDefaultAction = true, isHandlingBackKey = true;

    /// <summary>While this says yes, the key does nothing: the player has asked for something else before.</summary>
    public Func<bool> IsBusy { get; set; } = static () => false;

    /// <summary>How many wait for the key.</summary>
    public int Count => contextStack.Count;

    public static void RegisterBackKeyEvent(Action newBackAction, bool shouldPopAutomatically = true) =>
        Instance.PushAction(new(newBackAction, shouldPopAutomatically));

    /// <summary>It stays until it is taken away.</summary>
    public static void RegisterRecurringBackKeyEvent(Action newBackAction) => RegisterBackKeyEvent(newBackAction, false);

    public static void DeRegisterBackKeyEvent() => Instance.PopAction();

    /// <summary>For when nobody asked for the key.</summary>
    public static void SetDefaultAction(Action? newDefaultAction, bool useDefaultAction = true) =>
        (Instance.defaultBackKeyAction, Instance.useDefaultAction) = (newDefaultAction, useDefaultAction);

    public static void EnableDefaultAction(bool value = true) => Instance.useDefaultAction = value;

    /// <summary>While it is off, the key does nothing, now or later.</summary>
    public static void EnableHandleBackKey(bool value = true) => Instance.isHandlingBackKey = value;

    public void PushAction(ZKBackKeyAction action) => contextStack.Add(action);

    public void PopAction()
    {
        if (contextStack.Count == 0) Log.Warning("ZKBackKeyManager: No registered actions");
        else contextStack.RemoveAt(contextStack.Count - 1);
    }

    /// <summary>Removes an action, wherever it stands by now. Nothing happens when it was used up.</summary>
    public void RemoveAction(ZKBackKeyAction action) => contextStack.Remove(action);

    protected override void OnUpdate()
    {
        if (isHandlingBackKey && !IsBusy() && Input.WentDown(Key.Escape)) HandleBackKey();
    }

    /// <summary>As if the key went down.</summary>
    public void HandleBackKey()
    {
        if (contextStack is [.., var top])
        {
            if (top.ShouldPopAutomatically) PopAction();
            if (top.Action is not null)
            {
                top.Action();
                return;
            }
        }
        else Log.Warning("ZKBackKeyManager: No registered actions");
        if (defaultBackKeyAction is not null && useDefaultAction) defaultBackKeyAction();
        else Log.Warning("ZKBackKeyManager: no defaultBackKeyAction registered");
    }
}
