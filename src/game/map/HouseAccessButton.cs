using System.Numerics;
using Lunvik.DLC;
using Lunvik.House;

namespace Lunvik.Map;

/// <summary>Leads from the map into a house; first its content is fetched, where it isn't here yet.</summary>
public sealed class HouseAccessButton : Component
{
    const string DOWNLOAD_LOCALE_KEY = "dlc_download_bt";
    const float Softly = 24;

    string houseId = "";
    IDLCDependency dlcDependencyResolver = null!;

    public required Button button { get; init; }
    public LocalisedText? buttonTextLocalize { get; init; }
    public bool isButtonEnabled { get; private set; } = true;

    public void Init(string houseId)
    {
        this.houseId = houseId;
        dlcDependencyResolver = GameServices.GetService<IDLCDependency>()!;
        if (!dlcDependencyResolver.AreHouseDLCDependenciesResolved(houseId)) buttonTextLocalize?.Term = DOWNLOAD_LOCALE_KEY;
    }

    /// <summary>Before its story is told, a house has no button to go in.</summary>
    public void SetEnabled(bool value) => button.Object.Active = isButtonEnabled = value;

    /// <summary>Near the edge of a narrow window a button in the corner lies on this one. It fades there, and a tap on the house brings both to the middle.</summary>
    public void GiveWayTo(params ReadOnlySpan<SceneObject> corners)
    {
        float room = Softly;
        foreach (var corner in corners)
            if (corner.ActiveInTree) room = MathF.Min(room, Softly + Between(Object, corner));
        var group = Get<CanvasGroup>()!;
        (group.Alpha, group.BlocksTouches) = (MathF.Max(0, room / Softly), room >= Softly);
    }

    /// <summary>The gap between two buttons in pixels, negative where they overlap.</summary>
    static float Between(SceneObject one, SceneObject other)
    {
        var ((low, high), (from, to)) = (Seen(one), Seen(other));
        var apart = Vector2.Max(from - high, low - to);
        return MathF.Max(apart.X, apart.Y);
    }

    static (Vector2 Low, Vector2 High) Seen(SceneObject button)
    {
        var (canvas, area) = (button.GetInParents<Canvas>()!, button.Rect.Area);
        return (canvas.ToScreen(button.ToWorld(new(area.X, area.Y, 0))), canvas.ToScreen(button.ToWorld(new(area.Right, area.Top, 0))));
    }

    protected override void OnStarted()
    {
        button.Clicked += AccessHouse;
        ZKDebug.Assert(houseId != "", "Assertion Failed!");
    }

    protected override void OnDestroyed() => button.RemoveListeners();

    void AccessHouse()
    {
        if (!isButtonEnabled) return;
        var onboarding = GameStatus.Instance.OnboardingSystem;
        onboarding.OnEnterHouse1();
        onboarding.OnEnterHouse2();
        if (dlcDependencyResolver.AreHouseDLCDependenciesResolved(houseId))
            ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.House, new HouseSceneParams { HouseId = houseId });
        else
            ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.DLCOnDemand, new DLCOnDemandScreenParams
            {
                HouseId = houseId,
                DLCNames = dlcDependencyResolver.GetHouseDLCNamesForNextHouse(int.Parse(houseId)),
            });
    }

    public static SceneObject Build()
    {
        var arrow = Kit.Box("Arrow", 110, 110, Kit.Picture("icons/point", 110).With(_ => new Pointing())).Hold(Anchor.Left, -124, 4).Turned(90).Shown(false);
        return Kit.Button("map_enter", Look.Blue, 250, 104, letters: 52).Named("Enter").With(arrow).With(_ => new CanvasGroup())
            .With(b => new HouseAccessButton { button = b.Get<Button>()!, buttonTextLocalize = b.GetInChildren<LocalisedText>() });
    }
}
