using System.Numerics;

namespace ZKQuorl.Flow;

/// <summary>One canvas for each layer, the screens on them, and the dark behind the screen in front.</summary>
sealed partial class ZKMachinaScreenManager : IDisposable
{
    const string DEFAULT_CANVAS_ERROR = "ZKMachina default canvas not defined in ZKMachinaConfig.";

    readonly Dictionary<ZKMachinaLayer, Canvas> zkMachinaCanvases = [];
    readonly Template? defaultModal;
    SceneObject? currentModalInstance;

    public ZKMachinaScreenManager(ZKMachinaConfig config)
    {
        var defaultCanvas = config.ZKMachinaCanvas ?? throw new NullReferenceException(DEFAULT_CANVAS_ERROR);
        defaultModal = config.ZKMachinaModal;
        foreach (var (layer, order) in ZKMachinaConstants.LAYER_ORDER)
        {
            var canvas = ZKApp.InstanceManager.InstantiateAs<Canvas>(defaultCanvas)!;
            canvas.Object.Name = $"CanvasLayer_{layer}";
            (canvas.Order, canvas.Camera, canvas.Distance) = (order, Camera.Main, config.CanvasDistance);
            canvas.Object.Active = false;
            ZKApp.InstanceManager.KeepAcrossLoads(canvas.Object);
            zkMachinaCanvases.Add(layer, canvas);
        }
        Scenes.Loaded += OnSceneLoaded;
    }

    public void Dispose() => Scenes.Loaded -= OnSceneLoaded;

    public Canvas GetStateCanvas(ZKMachinaState state) => zkMachinaCanvases[state.Layer];

    public ZKMachinaScreenBase? InstantiateScreen(ZKMachinaState state, Asset? stateParams)
    {
        var canvas = GetStateCanvas(state).Object;
        canvas.Active = true;
        var screen = ZKApp.InstanceManager.InstantiateAs<ZKMachinaScreenBase>(state.GetScreenPrefab()!, canvas);
        if (screen is null) return null;
        (screen.ScreenParams, screen.ScreenName) = (stateParams, state.Name);
        try { screen.Initialize(); }
        catch
        {
            // Nobody would ever close a screen that failed to start.
            ZKApp.InstanceManager.Destroy(screen.Object);
            throw;
        }
        FocusOnScreen(screen);
        return screen;
    }

    /// <summary>Brings a screen to the front of its canvas, with a new modal right behind it.</summary>
    public void FocusOnScreen(ZKMachinaScreenBase screen)
    {
        if (currentModalInstance.Exists()) ZKApp.InstanceManager.Destroy(currentModalInstance);
        currentModalInstance = null;
        if ((screen.CustomModal ?? defaultModal) is { } template)
        {
            currentModalInstance = ZKApp.InstanceManager.Instantiate(template, screen.Object.Parent);
            currentModalInstance.ToFront();
            currentModalInstance.Active = screen.UsesDefaultModal || screen.CustomModal is not null;
        }
        screen.Object.ToFront();
    }

    /// <summary>Switches off the canvas of each layer that shows nothing, but never the scene's.</summary>
    public void UpdateVisibleLayers()
    {
        // It asks the screens, not whether they are active: in a canvas that is off none is.
        foreach (var (layer, canvas) in zkMachinaCanvases)
            if (canvas.Exists()) canvas.Object.Active = layer == ZKMachinaLayer.Scene || canvas.Object.AllInChildren<ZKMachinaScreenBase>().Exists(s => s.IsShowing);
    }

    void OnSceneLoaded(Scene scene)
    {
        var mainCamera = Camera.Main;
        foreach (var canvas in zkMachinaCanvases.Values)
            if (canvas.Exists()) canvas.Camera = mainCamera;
        if (currentModalInstance.Exists())
        {
            (currentModalInstance.LocalPosition, currentModalInstance.LocalScale) = (Vector3.Zero, Vector3.One);
            currentModalInstance.Rect.SizeDelta = Vector2.Zero;
        }
        UpdateVisibleLayers();
    }
}
