using Match3Base;
using ZKMatch3Base;

namespace Lunvik.Levels;

/// <summary>The lesson of new seeds: all but their packet is dark until it is chosen.</summary>
public sealed class PregameTutorial : Component
{
    const float FadeSeconds = .5f;
    const string Tag = nameof(PregameTutorial);

    readonly ZKBackKeyAction leaving;
    BoosterButton button = null!;
    Canvas light = null!;
    Match3TutorialBox box = null!;

    public required CanvasGroup Dark { get; init; }
    public required SceneObject Arrow { get; init; }

    public PregameTutorial() => leaving = new(() => End(static () => ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.BackKey)));

    /// <summary>As soon as the popup stands, explains the first of its boosters that is new.</summary>
    public static void Offer(List<BoosterButton> boosterButtons, IMatch3System levels)
    {
        foreach (var booster in Match3BoosterData.GetPreGameBoosters().Values)
        {
            if (!levels.ShouldShowTutorial(booster)) continue;
            levels.FinishShowTutorial(booster);
            if (boosterButtons.Find(b => b.Booster == booster) is not { } button) continue;
            ZKMachina.Instance.AddStateListener(ZKMachinaStates.PRE_GAME, StateCallback.OnEnter, popup => Begin(popup!.Object, button), Tag);
            return;
        }
    }

    public static void Begin(SceneObject popup, BoosterButton button)
    {
        ZKMachina.Instance.RemoveAllListeners(ZKMachinaStates.PRE_GAME, Tag);
        ZKApp.InstanceManager.InstantiateAs<PregameTutorial>(Template.At("Levels/SeedsLesson")!, popup)!.Init(button);
    }

    void Init(BoosterButton pregameBoosterButton)
    {
        button = pregameBoosterButton;
        button.SpotlightMask.Active = true;
        // Above the dark, and all that lies there can be touched.
        light = button.Object.Add(new Canvas { HasOwnOrder = true, Order = Object.GetInParents<Canvas>()!.Order + 1 });
        button.Object.Add(Arrow.Hold(Anchor.Top, 0, 130));
        Arrow.Active = true;
        box = Template.At("Match3/TutorialBox")!.Copy(Object).Get<Match3TutorialBox>()!;
        box.SetTutorialText(Localisation.Text(button.Booster.TutorialDescriptionLocaleKey));
        box.Show(showUpper: false);
        Dark.FadeTo(1, FadeSeconds).From(0).Unscaled().Play();
        button.Toggle.Changed += Choose;
        ZKBackKeyManager.Instance.PushAction(leaving);
    }

    void Choose(bool isOn) => End(static () => { });

    void End(Action then)
    {
        button.Toggle.Changed -= Choose;
        ZKBackKeyManager.Instance.RemoveAction(leaving);
        button.SpotlightMask.Active = false;
        Arrow.Destroy();
        box.Hide();
        Dark.FadeTo(0, FadeSeconds).Unscaled().OnComplete(() =>
        {
            light.Destroy();
            Object.Destroy();
            then();
        }).Play();
    }

    protected override void OnDestroyed() => ZKBackKeyManager.Instance.RemoveAction(leaving);

    [Template("Levels/SeedsLesson")]
    static SceneObject Build()
    {
        var dark = new SceneObject("Dark") { Rect.Filling(-2), new CanvasGroup(), new Image { Colour = "#1e1640b0" } };
        var arrow = new SceneObject("Arrow") { Kit.Picture("icons/point", 160).With(_ => new House.Pointing()) }.Shown(false);
        return new SceneObject("SeedsLesson") { Rect.Filling(), dark, arrow }
            .With(_ => new PregameTutorial { Dark = dark.Get<CanvasGroup>()!, Arrow = arrow });
    }
}
