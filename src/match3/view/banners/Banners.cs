/*
 * Builds the banners as templates on one base: Banner lays the strip with its face and words over
 * a dark ground and adds the motion. The start and all-done banners get their time on screen
 * through Leaving. The two for a lost match carry a component that plays its own ShowAnimation,
 * and take only Swallowing.
 */
namespace Match3Base;

/// <summary>The four banners of a level. They come and go by themselves.</summary>
static class Banners
{
    const float Middle = 300, Room = 1170;

    [Template("Screens/StartBanner")]
    static SceneObject Start()
    {
        var goals = Kit.Box("Goals", 0, 0).Hold(Anchor.Middle, Middle, -40)
            .With(_ => new GoalGrid { Places = new(default, new(460, 0), 1, 1.22f, 1.28f, Row: 1144) })
            .With(_ => new StageGoalHolderUI { StageGoalUIPrefab = Template.At("Match3/BannerGoal")! });
        return Banner("level_title", "happy", goals).With(_ => new TweenPopupBase()).With(b => new Match3StartGameBanner
        {
            goalUiHolder = goals.Get<StageGoalHolderUI>()!, Title = b.LocalisedText("Title"),
        }).Leaving(1.6f);
    }

    [Template("Screens/GoalsBanner")]
    static SceneObject AllDone()
    {
        var words = Kit.Title("banner_all_done", 190, Paint.Gold, .13f).Fitting(Room).Hold(Anchor.Middle, Middle - 30);
        words.Get<Text>()!.Colour = "#ffd032";
        var banner = Banner(null, "proud", words).With(_ => new TweenPopupBase());
        // Goes below the part named Dark, which Kit.Over must therefore provide.
        banner.Below("Dark").Add(Kit.Rejoicing("#ffddf466", 2600));
        return banner.Leaving(1.3f);
    }

    /// <summary>
    /// Needs no Leaving: DefaultGameOverBanner itself waits its 1 second. It is a TweenPopupBase
    /// too, so none is added.
    /// </summary>
    [Template("Screens/GameOverBanner")]
    static SceneObject NoMatches() => Banner("banner_nearly", "brave", Reason("banner_no_matches")).With(_ => new DefaultGameOverBanner()).Swallowing();

    [Template("Screens/BubblesBanner")]
    static SceneObject BubbleAway()
    {
        // The bubble starts Height below its parent, and Climb brings it to 0 in four equal rises:
        // -500, -375, -250, -125, 0.
        const float Size = 200, Height = 500;
        // BubbleGameOverBanner looks up Inside and Suds by name to change the picture and hide the
        // bubble round it.
        var bubble = Kit.Box("Bubble", Size, Size, Kit.Picture("pieces/strawberry", 148).Named("Inside").Hold(Anchor.Middle), Kit.Picture("blockers/bubble", Size).Named("Suds").Hold(Anchor.Middle))
            .Hold(Anchor.Middle, 0, -Height).With(_ => new CanvasGroup());
        var reason = Reason("banner_bubble_popped");
        var banner = Banner("banner_nearly", "oops", reason);
        // The parent is there to be turned: at -90 degrees the climb runs sideways, while the
        // bubble turned back by 90 stays upright.
        banner.Add(Kit.Box("Way", 0, 0, bubble).Hold(Anchor.Middle, Middle, 400));
        return banner.With(_ => new BubbleGameOverBanner { bubble = bubble, reason = reason.Get<LocalisedText>()! }).Swallowing();
    }

    static SceneObject Reason(string term) => Kit.Label(term, 96).Fitting(Room).Hold(Anchor.Middle, Middle, -40);

    static SceneObject Banner(string? title, string face, SceneObject says) =>
        Kit.Over(Paint.Dark, Kit.Banner(title, face, says)).With(_ => new BannerMotion());

    extension(SceneObject banner)
    {
        SceneObject Swallowing() => banner.With(_ => new SpecialBackKeyBehaviourBanner());

        // Includes Swallowing, so a banner takes one or the other.
        SceneObject Leaving(float seconds) => banner.Swallowing().With(_ => new BannerBase { OnScreenTimeInSeconds = seconds });
    }
}
