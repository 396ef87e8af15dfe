/*
 * Builds the map cell of a house for each state: under way, done, locked and coming soon. Each
 * template puts land, a sign or card and the extras of its state into a MapCells.Cell, then hands
 * these parts to a HouseCellView. A part that isn't handed over stays null, and the view skips it,
 * so the choice of parts decides what a state can do. Most names, numbers and faces given here
 * only hold the place until the view is configured.
 */
using Lunvik.House;
using Lunvik.House.Outdoors;
using Lunvik.HUD;

namespace Lunvik.Map;

/// <summary>A house of the map in each of its states. Above the roof a sign says its name.</summary>
static class HouseCells
{
    /// <summary>
    /// Distance of the sign from the cell's top. The button, padlock and lock message are placed
    /// relative to it, so they move along when it changes.
    /// </summary>
    const float SignAt = 728;

    [Template("Map/HouseUnderWay")]
    static SceneObject UnderWay()
    {
        // This land has no picture of its own. It stays empty until ConfigureHouseProgress sets
        // houseImage.Of.
        SceneObject land = MapCells.Land(), enter = Enter(), pin = Pin(), episode = Episode().Round(4, 8);
        var name = Kit.Label("house_1_title", 40).Fitting(320).Named("Name").Hold(Anchor.Top, 0, -18);
        var progress = Kit.Progress(304, 40, 0, "0%").Hold(Anchor.Bottom, 0, 30);
        // Made ahead, so that the component on the bar and the one the view drives are the same
        // object.
        var bar = ProgressBarView.On(progress);
        var card = Kit.Panel(388, 148, name, progress.With(_ => bar), episode).Named("Card").Hold(Anchor.Top, 0, -SignAt);
        card.Get<Image>()!.Edges = .72f;
        // The only state with the active view, which requires the progress bar and its text.
        // "Arrow" is found by the name that HouseAccessButton.Build gives it, and "Customer" and
        // "Face" by those from Pin, so the names must change together.
        return MapCells.Cell("HouseUnderWay", land, card, enter, pin).With(_ => new HouseCellViewActive
        {
            houseImage = land.Get<Portrait>()!,
            houseNameLocalize = name.Get<LocalisedText>(),
            episodeHeader = episode,
            episodeText = episode.Text("Amount"),
            clientAvatar = pin.Image("Customer"),
            clientFace = pin.Image("Face"),
            progressBarView = bar,
            houseProgressText = progress.Text("Amount"),
            houseAccessButton = enter.Get<HouseAccessButton>(),
            onboardingArrowRight = enter.Below("Arrow"),
        });
    }

    [Template("Map/HouseDone")]
    static SceneObject Done()
    {
        // The name is fitted to 250 instead of the default 284, which leaves the tick more room at
        // the right end.
        SceneObject land = MapCells.Land(), enter = Enter(), name = Name("house_1_title", 250), episode = Episode().Round(0, 34);
        var tick = Kit.Picture("icons/check", 84).Hold(Anchor.Right, 34, 8);
        return MapCells.Cell("HouseDone", land, Sign(name, tick, episode), enter).With(_ => new HouseCellView
        {
            houseImage = land.Get<Portrait>()!,
            houseNameLocalize = name.Get<LocalisedText>(),
            episodeHeader = episode,
            episodeText = episode.Text("Amount"),
            houseAccessButton = enter.Get<HouseAccessButton>(),
            onboardingArrowRight = enter.Below("Arrow"),
        });
    }

    [Template("Map/HouseLocked")]
    static SceneObject Locked()
    {
        // There is no button to go in here, so the view's calls to it do nothing. The lock message
        // is what makes a tap explain the lock.
        SceneObject land = MapCells.Land(), name = Name("house_1_title"), episode = Episode().Round(0, 34);
        var padlock = Kit.Picture("icons/lock", 124).Hold(Anchor.Top, 0, 120 - SignAt);
        var message = StretchText.Flat().Hold(Anchor.Top, 0, 230 - SignAt);
        return MapCells.Cell("HouseLocked", land, Sign(name, episode), padlock, message).With(_ => new HouseCellView
        {
            lockMessage = message.Get<StretchText>(),
            houseImage = land.Get<Portrait>()!,
            houseNameLocalize = name.Get<LocalisedText>(),
            episodeHeader = episode,
            episodeText = episode.Text("Amount"),
        });
    }

    [Template("Map/HouseComingSoon")]
    static SceneObject ComingSoon()
    {
        // The land gets its picture at once, so the cell looks complete without a config. No name
        // is handed to the view either, so "map_coming_soon" can't be overwritten by a house
        // title.
        SceneObject land = MapCells.Land(Valley.Around(Template.At("Houses/Outside/TimberFrame"))), episode = Episode().Round(0, 34);
        return MapCells.Cell("HouseComingSoon", land, Sign(Name("map_coming_soon"), episode)).With(_ => new HouseCellView
        {
            houseImage = land.Get<Portrait>()!,
            episodeHeader = episode,
            episodeText = episode.Text("Amount"),
        });
    }

    /// <summary>
    /// Lies 146 below the sign's position, at -728 - 146 = -874 from the top.
    /// </summary>
    static SceneObject Enter() => HouseAccessButton.Build().Hold(Anchor.Top, 0, -SignAt - 146);
    static SceneObject Episode() => Kit.Badge("1", 58);
    static SceneObject Name(string term, float width = 284) => Kit.Title(term, 38).Fitting(width).Aligned(Anchor.Left).Hold(Anchor.Left, 40, 2);

    /// <summary>
    /// The sign takes no touches itself and leaves them to the cell.
    /// </summary>
    static SceneObject Sign(params ReadOnlySpan<SceneObject> content) =>
        new SceneObject("Sign") { new Rect { Size = new(348, 74) }, new Image("ui/pill") { Edges = 1.02f, TakesTouches = false } }
            .With(content).Hold(Anchor.Top, 0, -SignAt);

    /// <summary>Who lives there looks out of a pin over the roof.</summary>
    static SceneObject Pin()
    {
        const float Width = 118, Height = 148, Disc = 80;
        const string Round = """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><circle cx="32" cy="32" r="32" fill="#fff"/></svg>""";
        // At 88 the pictures are wider than the disc of 80, so they reach its rim and the mask
        // cuts off the rest.
        SceneObject Part(string name, string drawing) => Kit.Picture(drawing, Disc * 1.1f).Named(name).Hold(Anchor.Bottom, 0, -4);
        // The disc's centre belongs 39% down the pin, at 148 * .39 = 57.7. Adding half the disc
        // gives its upper edge, 17.7 below the top. The face comes after the customer, so it lies
        // over that picture.
        var disc = new SceneObject("Disc")
        {
            Rect.At(Anchor.Top, 0, -Height * .39f + Disc / 2, Disc, Disc),
            new Mask { Shape = Sprite.Draw("round", Round) },
            Part("Customer", "hero/hazel"),
            Part("Face", "hero/happy"),
        };
        var drop = Kit.Picture("icons/pin", Width, Height).Named("Drop").Hold(Anchor.Bottom).With(disc);
        // PinMotion is given the inner drop, while the outer box keeps the pin's place in the
        // cell.
        return Kit.Box("Pin", Width, Height, drop).With(_ => new PinMotion { Sign = drop }).Hold(Anchor.Top, 0, -150);
    }
}
