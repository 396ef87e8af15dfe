namespace Lunvik.House;

/// <summary>How the film of a finished house is played, second by second.</summary>
static class FilmStage
{
    const float Sheet = .9f, Was = .9f, Is = 7.4f, Talk = 10.5f, Evening = 12.5f, FirstLamp = 14, Apart = .55f, End = 20.5f;

    static readonly Shot
        found = new(new(-.3f, 0), Framing.Tilt, 1.08f), foundEnd = new(new(.3f, 0), Framing.Tilt, 1.03f),
        furnished = new(new(.3f, 0), Framing.Tilt, 1.01f), furnishedEnd = new(new(-.3f, 0), Framing.Tilt, 1.06f),
        fromAbove = new(new(0, -2), 58, 1.2f);

    public static SceneObject Build(HouseFilm film)
    {
        var (eye, camera) = (new Camera { Order = 1, Background = Plans.Garden.Beyond }, new FilmCamera());
        var look = new SceneObject("Eye") { eye, camera }.Shown(false);
        var dusk = new Image { Colour = "#120c5c00", TakesTouches = false };
        var sheet = new SceneObject("Sheet") { Rect.Filling(-290, -60, -290, -60), new Image("scenes/sheet") { TakesTouches = false } };
        var (title, name) = (Kit.Ribbon("house_before_title", 560, 128, 70).Hold(Anchor.Top, 0, -34), Kit.Title(film.Title, 52).Hold(Anchor.Top, 0, -172));
        var sign = new CanvasGroup { BlocksTouches = false };
        var captions = new SceneObject("Captions") { Rect.Filling(), new ZKSafeArea { LeastWidth = 1200 }, sign, title, name }.Shown(false);
        var skip = SkipButton.Build();
        var (controller, lamps) = (new CinematicController { skipButton = skip }, new Lamps { Eye = eye, Dusk = dusk });
        var events = GameServices.GetService<IEventManager>()!;

        // What changes in the house changes behind the sheet.
        void ShowHouse(Timeline line, BeforeAfterEnum when)
        {
            look.Active = captions.Active = true;
            events.DispatchEvent(new SetCinematicEvent { IsEnabled = true });
            // All walls stand now, but some would hide what the film is about.
            foreach (var wall in Scenes.All<WallHider>()) wall.RestoreLastWallState();
            events.DispatchEvent(new ShowEquippedDecorationsEvent { shouldHideDecorations = when == BeforeAfterEnum.BEFORE });
            events.DispatchEvent(new UpdateTextEvent { term = film.Title, type = when });
            controller.WaitForLight(line);
        }

        return new("Film")
        {
            look, controller, new SceneMusic { Key = "mus_cinematic_loop" },
            new MasteredHouseCinematicCanvas { roomText = name.Get<LocalisedText>()!, beforeAfterText = title.GetInChildren<LocalisedText>(inactive: true)! },
            new SceneObject("Screen")
            {
                new Canvas { Order = ZKMachinaConstants.LAYER_ORDER[ZKMachinaLayer.Popup] },
                new SceneObject("Touch") { Rect.Filling(-2), new FullScreenTouchArea(), dusk },
                new SceneObject("Lamps") { Rect.Filling(), lamps }, captions, sheet,
                new SceneObject("Edges") { Rect.Filling(), new ZKSafeArea { LeastWidth = 1200 }, skip },
            },
            new Timeline
            {
                Duration = End + 10,
                Tracks =
                [
                    new ClipTimelineTrack(Move(found, foundEnd, Was, Is), Move(furnished, furnishedEnd, Is, Evening), Move(furnishedEnd, fromAbove, Evening, End)),
                    new ClipTimelineTrack(Draw(-1, 0, Was - Sheet), Draw(0, 1, Was), Draw(-1, 0, Is - Sheet), Draw(0, 1, Is)),
                    new ClipTimelineTrack([.. new[] { Was - Sheet, Was + .01f, Is - Sheet, Is + .01f }.Select(s => EventTrackClip.Swish(s))]),
                    new ClipTimelineTrack(
                        new EventTrackClip(line => ShowHouse(line, BeforeAfterEnum.BEFORE)) { Start = Was },
                        new EventTrackClip(line => ShowHouse(line, BeforeAfterEnum.AFTER)) { Start = Is },
                        new EventTrackClip(static _ => ZKApp.Audio.PlaySound("sfx_customization_stinger_room_finish")) { Start = Is + Sheet / 2 },
                        new EventTrackClip(_ => controller.Say(film.Says)) { Start = Talk },
                        new EventTrackClip(_ => controller.FadeOutCinematic()) { Start = End }),
                    new ClipTimelineTrack(
                        new MotionClip(lamps.Dim) { Start = Evening, Length = 2 },
                        new MotionClip(part => sign.Alpha = 1 - part) { Start = Evening, Length = .5 }),
                    new ClipTimelineTrack([.. Enumerable.Range(0, 4).Select(i => new EventTrackClip(_ => lamps.LightNext()) { Start = FirstLamp + i * Apart })]),
                ],
            },
        };

        MotionClip Move(Shot from, Shot to, float start, float end) => new(part => camera.Show(Shot.Between(from, to, part))) { Start = start, Length = end - start };

        MotionClip Draw(float from, float to, float start) =>
            new(part => sheet.Rect.AnchoredPosition = new(float.Lerp(from, to, part) * sheet.Rect.Width, 0)) { Start = start, Length = Sheet };
    }
}
