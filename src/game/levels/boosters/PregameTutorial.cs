using Match3Base;
using ZKMatch3Base;

namespace Lunvik.Levels;

/// <summary>The lesson of new seeds: all but their packet is dark until it is chosen.</summary>
public sealed class PregameTutorial : Component
{
    const string Tag = nameof(PregameTutorial);

    ZKBackKeyAction leaving;
    BoosterButton button = null!;
    Canvas light = null!;
    Match3TutorialBox box = null!;

    public required SimpleShowHideBehavior Dark { get; init; }
    public required SimpleShowHideBehavior Arrow { get; init; }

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
        button.Object.Add(Arrow.Object.Hold(Anchor.Top, 0, 130));
        Arrow.Object.LocalScale = default;
        box = Template.At("Match3/TutorialBox")!.Copy(Object).Get<Match3TutorialBox>()!;
        box.SetTutorialText(Localisation.Text(button.Booster.TutorialDescriptionLocaleKey));
        box.Show(showUpper: false);
        Sequence.Together(Dark.BuildFadeInTween(), Arrow.BuildFadeInTween()).Unscaled().Play();
        button.Toggle.Changed += Choose;
        ZKBackKeyManager.Instance.PushAction(leaving);
    }

    void Choose(bool isOn) => End(static () => { });

    void End(Action then)
    {
        button.Toggle.Changed -= Choose;
        ZKBackKeyManager.Instance.RemoveAction(leaving);
        // A second press would close the popup, and the first one then ask whether to quit.
        ZKBackKeyManager.Instance.PushAction(leaving = ZKBackKeyAction.Nothing());
        button.SpotlightMask.Active = false;
        box.Hide();
        Sequence.Together(Dark.BuildFadeOutTween(), Arrow.BuildFadeOutTween()).Unscaled().OnComplete(() =>
        {
            Arrow.Object.Destroy();
            light.Destroy();
            Object.Destroy();
            then();
        }).Play();
    }

    protected override void OnDestroyed() => ZKBackKeyManager.Instance.RemoveAction(leaving);

    [Template("Levels/SeedsLesson")]
    static SceneObject Build()
    {
        var dark = new SimpleShowHideBehavior { config = new() { InDuration = .5f, UseAlpha = true, EndAlpha = 1 } };
        var arrow = new SimpleShowHideBehavior { config = new() { InDuration = .3f, UseScale = true, EndScale = 1 } };
        return new SceneObject("SeedsLesson")
        {
            Rect.Filling(),
            new SceneObject("Dark") { Rect.Filling(-2), new CanvasGroup { Alpha = 0 }, new Image { Colour = "#1e1640b0" }, dark },
            new SceneObject("Arrow") { Kit.Picture("icons/point", 160).With(_ => new House.Pointing()), arrow },
            new PregameTutorial { Dark = dark, Arrow = arrow },
        };
    }
}
