namespace Lunvik.HUD;

/// <summary>Belongs to a scene, and says what its display shows in each state and where the player is to look.</summary>
public sealed class GameHUD : Component
{
    readonly ZKMachina flow = ZKMachina.Instance;
    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    readonly Dictionary<ZKMachinaStates, HUDState> states = [];
    List<HUDElementConfig>? currentSpotlightElements;
    ZKMachinaStates currentState;
    bool waits;

    public required HUDStatesConfig HudStateConfig { get; init; }
    public HUDSpotlightConfig? HudSpotlightConfig { get; init; }
    public Template? HudSpotlightFadePrefab { get; init; }
    public required ZKMachinaStates defaultHudState { get; init; }

    /// <summary>The display of a scene, as "HUD/Scenes" has it under that name.</summary>
    public static SceneObject Of(string scene, ZKMachinaStates state) => new("HUD")
    {
        new GameHUD
        {
            HudStateConfig = Resources.Load<HUDStatesConfig>($"HUD/Scenes/{scene}")!,
            HudSpotlightConfig = Resources.Load<HUDSpotlightConfig>("HUD/Spotlights"),
            HudSpotlightFadePrefab = Template.At("HUD/Dark"),
            defaultHudState = state,
        },
    };

    protected override void OnCreated()
    {
        var controller = HUDController.Instance;
        foreach (var state in HudStateConfig.HudStates)
        {
            foreach (var group in state.hudGroup) controller.InitializeGroup(group);
            states[state.state] = state;
        }
        controller.InitializeSpotlightFade(HudSpotlightFadePrefab);
        flow.OnStartSwitch += OnStartSwitch;
        flow.OnFinishSwitch += OnFinishSwitch;
        UpdateHudStatus(defaultHudState, defaultHudState);
        eventManager.AddEventListener<HUDSpotlightEvent>(OnSpotlight);
    }

    protected override void OnDestroyed()
    {
        flow.OnStartSwitch -= OnStartSwitch;
        flow.OnFinishSwitch -= OnFinishSwitch;
        eventManager.RemoveEventListener<HUDSpotlightEvent>(OnSpotlight);
    }

    /// <summary>Before the curtain rises: a story that begins at once has the scene to itself from the first moment.</summary>
    public void GiveWay()
    {
        if (flow.NextAfter(defaultHudState) is not { } next) return;
        UpdateHudStatus(next, defaultHudState);
        HUDController.Instance.FinishLeaving();
    }

    void OnStartSwitch(ZKMachinaStates? from, ZKMachinaStates to)
    {
        currentState = to;
        var left = from is { } state ? states.GetValueOrDefault(state) : null;
        bool isBright = left is { InFront: true };
        // What lay in a popup's dark stays in it while that leaves. On the way to another place the curtain closes over it, too.
        if (!isBright) HUDController.Instance.MoveTo(flow.GetStateCanvas(ZKMachinaStates.HOUSE)!, inFront: false);
        // Elements that came only to go again would flicker.
        waits = left is { LeadsOn: true };
        if (waits || flow.NextAfter(to) is not null) return;
        // What stood before the dark stays there, until the next one comes over it.
        UpdateHudStatus(to, isBright ? left!.state : IsInFront(to) ? to : ZKMachinaStates.HOUSE);
        // Behind a popup it was in the dark, and comes out of that softly.
        bool wasBehind = !isBright && left?.Elements is not [] && from is { } popup && flow.GetStateCanvas(popup) == flow.GetStateCanvas(to);
        if (wasBehind && IsInFront(to)) HUDController.Instance.Brighten();
    }

    void OnFinishSwitch(ZKMachinaStates? from, ZKMachinaStates to)
    {
        if (waits && flow.NextAfter(to) is null) UpdateHudStatus(to, to);
        else if (states.ContainsKey(to))
        {
            var canvas = flow.GetStateCanvas(to)!;
            // The dark of one lesson stays behind the screen on which the next begins.
            HUDController.Instance.MoveTo(canvas, IsInFront(to) && flow.NextAfter(to) is not ZKMachinaStates.DIALOG_ONBOARD);
            if (from is { } left && IsInFront(left)) Dusk.SinkBelow(canvas);
        }
    }

    bool IsInFront(ZKMachinaStates state) => states.GetValueOrDefault(state) is { InFront: true };

    void UpdateHudStatus(ZKMachinaStates state, ZKMachinaStates onCanvasOf)
    {
        currentState = state;
        waits = false;
        if (!states.TryGetValue(state, out var shown)) return;
        var canvas = flow.GetStateCanvas(onCanvasOf)!;
        HUDController.Instance.SetHUDState(shown.Elements, canvas, currentSpotlightElements);
        HUDController.Instance.MoveTo(canvas, IsInFront(state));
        currentSpotlightElements = null;
    }

    void OnSpotlight(HUDSpotlightEvent? spotlight)
    {
        currentSpotlightElements = HudSpotlightConfig?.HudStates.Find(s => s.identifier == spotlight?.identifier)?.hudGroup.HudElements;
        if (spotlight?.apply == true) UpdateHudStatus(currentState, currentState);
    }
}
