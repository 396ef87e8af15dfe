/*
 * Drives the gallery scene: a canvas with a garden behind, an empty "Page" slot, two arrow buttons
 * and a title. Buttons and arrow keys lead to Turn, which destroys the current page, builds the
 * next from the pages table and hangs it in the slot. The index is kept in the component and in
 * opened, and OnStarted reads it back from there.
 */
namespace Lunvik.Gallery;

/// <summary>Shows everything that screens are made of, a page at a time. Arrow keys turn the pages.</summary>
sealed class Gallery : Component
{
    static readonly (string Name, Func<SceneObject> Build)[] pages =
    [
        ("Widgets", WidgetPage.Build),
        ("Letters", LetterPage.Build),
        ("Pieces", PiecePage.Build),
        ("Pieces in motion", MotionPage.Build),
        ("Before a level", PopupPages.PreGame),
        ("Leaving", PopupPages.Quit),
        ("Settings", PopupPages.Settings),
        ("Shop", PopupPages.Shop),
        ("Banner", PopupPages.Banner),
        ("Reward", PopupPages.Reward),
        ("A furnished house", RoomPage.Build),
        ("Furniture", FurniturePage.Build),
        ("Sounds", SoundPage.Build),
        ("Purse and shop", ServicePage.Build),
        ("Ads", AdsPage.Build),
    ];

    // Outlives the scene, which is loaded again when a page has started the game's modules.
    static readonly PerWorld<int> opened = new(static () => 0);

    int shown;
    SceneObject? page;

    [Scene("Gallery")]
    static IEnumerable<SceneObject> Scene() =>
    [
        new SceneObject("Canvas")
        {
            new Canvas(),
            new SceneObject("Garden") { Rect.Filling(), new Cover(), new SceneObject("Picture") { new Image("scenes/garden") } },
            new SceneObject("Page") { Rect.Filling() },
            Kit.IconButton("icons/arrow", size: 84, mirrored: true).Named("Back").Hold(Anchor.LowerLeft, 96, 16),
            Kit.IconButton("icons/arrow", size: 84).Named("Next").Hold(Anchor.LowerRight, -96, 16),
            Kit.Title("", 44).Named("PageName").Hold(Anchor.Bottom, 0, 6),
        }.With(_ => new Gallery()),
    ];

    protected override void OnStarted()
    {
        Object.Button("Next").Clicked += () => Turn(1);
        Object.Button("Back").Clicked += () => Turn(-1);
        shown = opened.Value;
        // A step of zero builds the remembered page without moving on.
        Turn(0);
    }

    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.Right)) Turn(1);
        if (Input.WentDown(Key.Left)) Turn(-1);
    }

    void Turn(int step)
    {
        // The added length keeps the sum from going negative: with 15 pages, back from 0 gives (0
        // - 1 + 15) % 15 = 14. The index is stored before Build runs, because Build may start the
        // modules and load the scene again.
        opened.Value = shown = (shown + step + pages.Length) % pages.Length;
        page?.Destroy();
        page = pages[shown].Build();
        Object.Below("Page").Add(page);
        Object.Text("PageName").Value = pages[shown].Name;
        page.Get<PopupMotion>()?.Open().Play();
    }
}
