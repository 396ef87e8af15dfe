namespace ZKQuorl;

public sealed record ZKBackKeyAction(Action? Action, bool ShouldPopAutomatically);

/// <summary>The back key belongs to whoever asked for it last.</summary>
public sealed class ZKBackKeyManager : ZKSingleton<ZKBackKeyManager>
{
    readonly Stack<ZKBackKeyAction> contextStack = [];
    Action? defaultBackKeyAction;
    bool useDefaultAction = true, isHandlingBackKey = true;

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

    public void PushAction(ZKBackKeyAction action) => contextStack.Push(action);

    public void PopAction()
    {
        if (!contextStack.TryPop(out _)) Log.Warning("ZKBackKeyManager: No registered actions");
    }

    protected override void OnUpdate()
    {
        if (isHandlingBackKey && Input.WentDown(Key.Escape)) HandleBackKey();
    }

    /// <summary>As if the key went down.</summary>
    public void HandleBackKey()
    {
        if (contextStack.TryPeek(out var top))
        {
            if (top.ShouldPopAutomatically) contextStack.Pop();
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
