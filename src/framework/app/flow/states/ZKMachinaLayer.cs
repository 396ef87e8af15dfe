namespace ZKQuorl.Flow;

/// <summary>What lies above what. A state on Scene is a place of its own; all others stand over one.</summary>
public enum ZKMachinaLayer { Scene, OverlayScene, Popup, OverlayPopup, OverlayAll, Transition }

/// <summary>How one screen gives way to the next.</summary>
public enum TransitionTypes
{
    /// <summary>The old one leaves, then the new one comes.</summary>
    OutIn,
    /// <summary>Both at once.</summary>
    Cross,
    /// <summary>The new one comes, then the old one leaves.</summary>
    InOut,
}

/// <summary>What a listener can hear of a state. While another stands over it, it is at the back.</summary>
public enum StateCallback { OnWillExit, OnExit, OnWillEnter, OnEnter, OnReturnToFront, OnSendToBack, OnWillSendToBack, OnWillReturnToFront }

/// <summary>Hears of a state, with its screen if it has one.</summary>
public delegate void StateChangeEvent(ZKMachinaScreenBase? screen);

/// <summary>Hears that one state gives way to another. The first one comes from nowhere.</summary>
public delegate void ZKMachinaSwitchState(ZKMachinaStates? from, ZKMachinaStates to);

public static class ZKMachinaConstants
{
    public const string BACK_KEY_TRIGGER = nameof(ZKMachinaTriggers.BackKey);
    public const string INIT_STATE_NAME = nameof(ZKMachinaStates.INIT);
    public const string ZKMACHINA_CONFIG_PATH = "ZKMachina/ZKMachinaConfig";

    /// <summary>The order of each layer's canvas.</summary>
    public static IReadOnlyDictionary<ZKMachinaLayer, int> LAYER_ORDER { get; } = Enum.GetValues<ZKMachinaLayer>().ToDictionary(l => l, l => (int)l + 1);
}
