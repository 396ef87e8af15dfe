using Lunvik.Core;
using Lunvik.House;
using Lunvik.House.Outdoors;
using Lunvik.HUD;

namespace Lunvik.Map;

/// <summary>What stands on the map: houses in all their states, and the banners of the seasons. Each brings its piece of land.</summary>
static class MapCells
{
    const float SignAt = 728;

    [Template("Map/HouseUnderWay")]
    static SceneObject UnderWay()
    {
        SceneObject progress = Kit.Progress(252, 42, 0, "0%").Hold(Anchor.Bottom, 0, 20), name = Kit.Label("house_1_title", 40).Fitting(280).Named("Name").Hold(Anchor.Top, 0, -14);
        var bar = ProgressBarView.On(progress);
        SceneObject pin = Pin(), episode = Episode().Round(4, 8), enter = Enter();
        var card = Kit.Panel(344, 132, name, progress.With(_ => bar), episode).Named("Card").Hold(Anchor.Top, 0, -SignAt);
        return Cell("HouseUnderWay", card, enter, pin).With(c => new HouseCellViewActive
        {
            houseNameLocalize = name.Get<LocalisedText>(), episodeText = episode.Text("Amount"), episodeHeader = episode, clientAvatar = pin.Image("Customer"), clientFace = pin.Image("Face"),
            houseImage = c.Below("Land").Get<Portrait>()!, onboardingArrowRight = enter.Below("Arrow"), cellButton = c.Get<Button>()!, houseAccessButton = enter.Get<HouseAccessButton>(),
            scrollCell = c.Get<ScrollCell>()!, progressBarView = bar, houseProgressText = progress.Text("Amount"),
        });
    }

    [Template("Map/HouseDone")]
    static SceneObject Done()
    {
        SceneObject name = Name("house_1_title", 250), episode = Episode().Round(0, 34), enter = Enter();
        var plate = Sign(name, Kit.Picture("icons/check", 84).Hold(Anchor.Right, 34, 8), episode);
        return Cell("HouseDone", plate, enter).With(c => new HouseCellView
        {
            houseNameLocalize = name.Get<LocalisedText>(), episodeText = episode.Text("Amount"), episodeHeader = episode, houseImage = c.Below("Land").Get<Portrait>()!,
            onboardingArrowRight = enter.Below("Arrow"), cellButton = c.Get<Button>()!, houseAccessButton = enter.Get<HouseAccessButton>(), scrollCell = c.Get<ScrollCell>()!,
        });
    }

    [Template("Map/HouseLocked")]
    static SceneObject Locked()
    {
        SceneObject name = Name("house_1_title"), episode = Episode().Round(0, 34);
        return Cell("HouseLocked", Sign(name, episode), Kit.Picture("icons/lock", 124).Hold(Anchor.Top, 0, 40 - SignAt + 80)).With(c => new HouseCellView
        {
            houseNameLocalize = name.Get<LocalisedText>(), episodeText = episode.Text("Amount"), episodeHeader = episode, houseImage = c.Below("Land").Get<Portrait>()!,
            cellButton = c.Get<Button>()!, scrollCell = c.Get<ScrollCell>()!,
        });
    }

    [Template("Map/HouseComingSoon")]
    static SceneObject ComingSoon()
    {
        var episode = Episode().Round(0, 34);
        return Cell("HouseComingSoon", Sign(Name("map_coming_soon"), episode)).With(c => new HouseCellView
        {
            episodeText = episode.Text("Amount"), episodeHeader = episode, houseImage = Showing(c, Valley.Around(Template.At("Houses/Outside/TimberFrame"))),
            cellButton = c.Get<Button>()!, scrollCell = c.Get<ScrollCell>()!,
        });
    }

    [Template("Map/Season")]
    static SceneObject Season() => Banner("Season", locked: false);

    [Template("Map/SeasonLocked")]
    static SceneObject SeasonLocked() => Banner("SeasonLocked", locked: true);

    [Template("Map/SeasonComingSoon")]
    static SceneObject SeasonComingSoon()
    {
        var title = Kit.Ribbon("map_season", 400, 112, 56);
        var panel = Kit.Panel(330, 220, title.Hold(Anchor.Top, 0, 26), Kit.Label("map_coming_soon", 42).Hold(Anchor.Middle, 0, -40)).Named("Banner").Hold(Anchor.Top, 0, -400);
        return Cell("SeasonComingSoon", panel).With(c => Over(c, title, null, null, null));
    }

    static SceneObject Banner(string name, bool locked)
    {
        var title = Kit.Ribbon("map_season", 400, 112, 56);
        var picture = Kit.Picture("icons/daisy", 150).Named("Picture").Hold(Anchor.Middle);
        var window = Kit.Card(CardLook.Plain, 262, 176, picture).Named("Window").Hold(Anchor.Top, 0, -104);
        if (locked) window.Add(Kit.Picture("icons/lock", 96).Hold(Anchor.LowerRight, 20, -20));
        var marks = Kit.Row(4).Named("Episodes").Hold(Anchor.Bottom, 0, 28);
        var panel = Kit.Panel(330, 376, title.Hold(Anchor.Top, 0, 26), window, marks).Named("Banner").Hold(Anchor.Top, 0, -296);
        return Cell(name, panel).With(c => Over(c, title, picture.Get<Image>(), window.Get<Image>(), marks));
    }

    static BannerCellView Over(SceneObject cell, SceneObject title, Image? picture, Image? background, SceneObject? marks)
    {
        Showing(cell, Template.At("Landscapes/Valley/Brook"));
        return new()
        {
            seasonIdText = title.Below("Title").Get<LocalisedText>()!, bannerImage = picture, backgroundImage = background, episodesContainer = marks,
            episodeComplete = Template.At("Map/EpisodeDone"), episodeIncomplete = Template.At("Map/Episode"),
        };
    }

    [Template("Map/Episode")]
    static SceneObject Mark() => Kit.Badge("1", 52).Asleep();

    [Template("Map/EpisodeDone")]
    static SceneObject MarkDone() => Kit.Badge("1", 52).With(Kit.Picture("icons/check", 32).Hold(Anchor.LowerRight, 8, -12));

    /// <summary>Goes on before the first cell and behind the last.</summary>
    public static SceneObject Orchard(float x)
    {
        var orchard = Kit.Box("Orchard", Valley.Width, Valley.Height, Land());
        orchard.Below("Land").Get<Portrait>()!.Of = Template.At("Landscapes/Valley/Orchard");
        return orchard.At(x, 0);
    }

    /// <summary>A little wider than its place, and soft at the seam.</summary>
    static SceneObject Land()
    {
        const float Seam = 24;
        return new("Land") { Rect.Filling(-Seam, 0, -Seam, 0), new Portrait { UnitsInMetre = Valley.UnitsInMetre, ComesSoftly = false, SoftEdge = 2 * Seam / (Valley.Width + 2 * Seam) } };
    }

    static SceneObject Cell(string name, params ReadOnlySpan<SceneObject> content)
    {
        var inner = new SceneObject("Content") { Rect.Filling(), Land() }.With(content);
        return Kit.Box(name, Valley.Width, Valley.Height, inner).With(_ => new TouchArea()).With(_ => new Button { Colours = ControlColours.None }).With(_ => new ScrollCell { contentCell = inner.Rect });
    }

    static Portrait Showing(SceneObject cell, Template? land)
    {
        var portrait = cell.Below("Land").Get<Portrait>()!;
        portrait.Of = land;
        return portrait;
    }

    /// <summary>Who lives there looks out of a pin over the roof.</summary>
    static SceneObject Pin()
    {
        const float Width = 118, Height = 148, Disc = 80;
        SceneObject Part(string name, string drawing) => Kit.Picture(drawing, Disc * 1.1f).Named(name).Hold(Anchor.Bottom, 0, -4);
        var disc = new SceneObject("Disc") { Rect.At(Anchor.Top, 0, -Height * .39f + Disc / 2, Disc, Disc), new Mask { Shape = Sprite.Draw("round", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><circle cx="32" cy="32" r="32" fill="#fff"/></svg>""") }, Part("Customer", "hero/hazel"), Part("Face", "hero/happy") };
        var drop = Kit.Picture("icons/pin", Width, Height).Named("Drop").Hold(Anchor.Bottom).With(disc);
        return Kit.Box("Pin", Width, Height, drop).With(_ => new PinMotion { Sign = drop }).Hold(Anchor.Top, 0, -150);
    }

    static SceneObject Episode() => Kit.Badge("1", 58);
    static SceneObject Name(string term, float width = 284) => Kit.Title(term, 38).Fitting(width).Aligned(Anchor.Left).Hold(Anchor.Left, 40, 2);
    static SceneObject Sign(params ReadOnlySpan<SceneObject> content) =>
        new SceneObject("Sign") { new Rect { Size = new(348, 74) }, new Image("ui/pill") { Edges = 1.02f, TakesTouches = false } }.With(content).Hold(Anchor.Top, 0, -SignAt);

    static SceneObject Enter()
    {
        var arrow = Kit.Box("Arrow", 110, 110, Kit.Picture("icons/point", 110).With(_ => new Pointing())).Hold(Anchor.Left, -124, 4).Turned(90).Shown(false);
        var button = Kit.Button("map_enter", Look.Blue, 250, 104, letters: 52);
        return button.Named("Enter").Hold(Anchor.Top, 0, -SignAt - 132).With(arrow).With(_ => new CanvasGroup())
            .With(b => new HouseAccessButton { button = b.Get<Button>()!, buttonTextLocalize = b.GetInChildren<LocalisedText>() });
    }
}
