namespace Lunvik.HUD;

/// <summary>Owns the elements of the display, which outlive every scene, and puts them on the canvas of each screen.</summary>
public interface IHUDController
{
    /// <summary>Shows exactly these elements, and those in the spotlight before the dark.</summary>
    void SetHUDState(IReadOnlyList<HUDElementConfig> elements, Canvas canvas, IReadOnlyList<HUDElementConfig>? spotlightElements);
    /// <summary>Makes the elements of the group that aren't there yet.</summary>
    void InitializeGroup(HUDGroup group);
    void InitializeSpotlightFade(Template? template);
    HUDElement? GetHUDElementById(string elementId);
    /// <summary>A part of an element, as long as that is switched on.</summary>
    T? GetHUDElementById<T>(string elementId) where T : class;
}

public sealed class HUDController : ZKSingleton<HUDController>, IHUDController
{
    readonly Dictionary<string, HUDElement> elementsById = [];
    readonly Dictionary<HUDElementConfig, HUDElement> elementsByConfig = [];
    HUDSpotlightBehaviour? spotlightFade;
    SceneObject? safeArea;
    List<SceneObject> bright = [];

    public Ease animationEase { get; set; } = Ease.OutQuad;
    public float animationTime { get; set; } = .3f;

    protected override void OnCreated()
    {
        base.OnCreated();
        Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnDestroyed()
    {
        Scenes.Loaded -= OnSceneLoaded;
        if (spotlightFade.Exists()) ZKApp.InstanceManager.Destroy(spotlightFade);
    }

    public void InitializeGroup(HUDGroup group)
    {
        foreach (var config in group.All)
        {
            if (elementsByConfig.ContainsKey(config) || IsSwitchedOff(config)) continue;
            var element = ZKApp.InstanceManager.InstantiateAs<HUDElement>(config.Element)!;
            ZKApp.InstanceManager.KeepAcrossLoads(element.Object);
            element.Object.Rect.AnchoredPosition = new(element.HiddenPosition.X, element.HiddenPosition.Y);
            elementsByConfig.Add(config, element);
            elementsById.Add(config.Id, element);
        }
    }

    static bool IsSwitchedOff(HUDElementConfig config) => config is HUDElementRemoteConfig { RemoteConfig: not "" } remote
        && GameServices.GetService<IRemoteConfig>()?.GetValue<ModularFeatureToggles>(remote.RemoteConfig) is { ModularFeatureToggle: { } toggles }
        && toggles.TryGetValue(remote.PropertyName, out bool on) && !on;

    public void InitializeSpotlightFade(Template? template)
    {
        if (template is null || spotlightFade.Exists()) return;
        spotlightFade = ZKApp.InstanceManager.InstantiateAs<HUDSpotlightBehaviour>(template)!;
        ZKApp.InstanceManager.KeepAcrossLoads(spotlightFade.Object);
        spotlightFade.Object.Active = false;
    }

    public void SetHUDState(IReadOnlyList<HUDElementConfig> elements, Canvas canvas, IReadOnlyList<HUDElementConfig>? spotlightElements)
    {
        safeArea = AreaOf(canvas);
        List<SceneObject> lit = [];
        foreach (var (config, element) in elementsByConfig)
        {
            element.Object.SetParent(safeArea);
            bool isShown = elements.Contains(config);
            if (isShown && spotlightElements?.Contains(config) == true) lit.Add(element.Object);
            if (isShown == element.IsShown) continue;
            if (isShown) element.Show(animationEase, animationTime);
            else element.Hide(animationEase, animationTime);
        }
        if (spotlightFade.Exists()) Darken(spotlightFade, lit);
    }

    /// <summary>Elements on their way out are gone at once: behind a shut curtain nobody sees them go.</summary>
    public void FinishLeaving()
    {
        foreach (var element in elementsByConfig.Values)
            if (!element.IsShown) Tween.KillOf(element.Object.Rect, complete: true);
    }

    /// <summary>Takes the whole display to that canvas as it stands, before its screens or behind them.</summary>
    public void MoveTo(Canvas canvas, bool inFront)
    {
        var area = AreaOf(canvas);
        if (area != safeArea)
            foreach (var part in safeArea!.Children.ToArray()) part.SetParent(area);
        safeArea = area;
        if (inFront) area.ToFront();
        else area.ToBack();
    }

    /// <summary>It comes out of a popup's dark, softly.</summary>
    public void Brighten()
    {
        var veil = safeArea!.Get<Veil>() ?? safeArea.Add(new Veil());
        Tween.Value(Paint.Dark.A, 0, animationTime, dark => veil.Colour = Paint.Dark.WithAlpha(dark)).For(veil).Unscaled().Play();
    }

    static SceneObject AreaOf(Canvas canvas) => canvas.Object.GetInChildren<ZKSafeArea>(inactive: true)!.Object;

    /// <summary>The dark lies right behind the elements that stay bright, also while it fades: the others would light up at once.</summary>
    void Darken(HUDSpotlightBehaviour fade, List<SceneObject> lit)
    {
        if (lit.Count > 0) bright = lit;
        fade.Object.SetParent(safeArea);
        fade.Object.ToFront();
        bright.ForEach(static b => b.ToFront());
        if (lit.Count > 0) fade.Show(animationEase, animationTime);
        // A popup that comes now brings its own dark, a moment later.
        else fade.Hide(Ease.InCubic, animationTime);
    }

    public HUDElement? GetHUDElementById(string elementId)
    {
        if (elementsById.TryGetValue(elementId, out var element)) return element;
        this.LogError("HUD element not found. elementId={0}", elementId);
        return null;
    }

    public T? GetHUDElementById<T>(string elementId) where T : class =>
        GetHUDElementById(elementId) is { Object.ActiveInTree: true } element ? element.Object.GetInChildren<T>() : null;

    /// <summary>A scene without a display of its own shows nothing of it.</summary>
    void OnSceneLoaded(Scene scene)
    {
        if (Scenes.Find<GameHUD>() is null && ZKMachina.Instance.GetCurrentCanvas() is { } canvas) SetHUDState([], canvas, null);
    }
}
