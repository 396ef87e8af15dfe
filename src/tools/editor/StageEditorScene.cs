/*
 * Puts the editor's scene together and connects it. Build creates the bar, gathers all areas in
 * one canvas and then calls Connect, which finds the parts by name, hands them to the managers and
 * attaches the buttons. Names are therefore keys: a part that is renamed in the layout is no
 * longer found. The tools and the board are built here as well; a tool's button mostly carries a
 * brush, and a cell carries a slot for each layer and a hidden picture for each mark.
 */
using static Engine.Plain;

namespace Tools.Editor;

/// <summary>The workshop: tools and pieces on the left, the board, and on the right what belongs to the whole stage.</summary>
static partial class StageEditorScene
{
    /// <summary>
    /// The areas are measured for a screen of 1920 by 1080: High is 1080 - 76 - 12 = 992, and
    /// between Left and Right there remain 964 for the board.
    /// </summary>
    const float Edge = 12, Top = 76, High = 1080 - Top - Edge, Left = 404, Right = 552, Row = 40, Low = 36, ForConsole = 78;

    [Scene("StageEditorScene")]
    static IEnumerable<SceneObject> Build()
    {
        // Made before the canvas, because the list of stages and the batch panel each need a
        // toggle from it.
        var bar = Bar();
        // Later children are drawn over earlier ones, so the floor comes first and the question
        // last. The board is shifted by (404 - 552) / 2 = -74, which centres it between the two
        // sides.
        var canvas = new SceneObject("StageEditor")
        {
            new Canvas(), new SceneObject("Floor") { Rect.Filling(), new Image { Colour = "#1b1146" } },
            bar, Tools(), Board().Hold(Anchor.Top, (Left - Right) / 2, -Top), Below(), Pages(), LoadPanel(bar.Toggle("LoadToggle")), Player.BatchPanel.Build(bar.Toggle("Batch")), Question(),
        };
        // Has to wait until the tree is complete, since it searches the tree for its parts.
        Connect(canvas);
        return [new SceneObject("Camera") { new Camera() }, canvas];
    }

    /// <summary>
    /// Buttons without a name of their own are found by the word on them, so a new wording for
    /// "Save" or "Fill" has to be repeated here. The order counts, too: the stage manager needs the
    /// editor, and the exit needs the stage manager.
    /// </summary>
    static void Connect(SceneObject all)
    {
        var editor = all.Add(new TileEditorManager
        {
            grid = all.Below("Board").Get<Grid>()!, tilesetConfig = PieceConfig.Match3Pieces, treasureConfig = TreasureConfigList.Match3Treasures!,
            teleportColors = ["#ff9a70", "#70d4ff", "#ffe070", "#90ea88", "#dca0ff", "#ff98c8", "#68e8d4", "#d8c098"],
            SpotlightStepText = all.Text("Step"), gravityDirectionPopup = all.Below("GravityWays"), preIdleDirectionsPopup = all.Below("BeltWays"),
        });
        var stages = all.Add(new StageSerializerManager
        {
            LoadedStageNameLabel = all.Text("StageName"), Unsaved = all.Below("Unsaved"), TileEditorManager = editor, StageLoadPanel = all.Below("LoadPanel").Get<StageLoadPanel>()!,
            ConfirmationPopup = all.Below("Question").Get<ConfirmationPopup>()!, StagePlayButton = all.Below("Play").Get<StageEditorPlayButton>()!,
            spotlightBoosterEditorController = all.Below("Boosters").Get<SpotlightBoosterEditorController>()!, tagsInput = all.Below("Tags").Get<TextField>()!,
            Notes = all.Below("Notes").Get<StageNotes>()!, Batch = all.Below("BatchPanel").Get<Player.BatchAutomaticPlayerManager>()!,
        });
        all.Add(new StageEditorExit { Stages = stages, HouseButton = all.Button("House") });
        all.Button("New").Clicked += stages.SafeCreateNewStage;
        all.Button("Save").Clicked += stages.SafeSaveStage;
        all.Button("Write all to files").Clicked += stages.SafeReSaveAllStages;
        all.Button("Into the game").Clicked += stages.SafePublish;
        all.Button("Fill").Clicked += editor.grid.ShuffleGrid;
        all.Button("-").Clicked += editor.DecSpotlightStep;
        all.Button("+").Clicked += editor.IncSpotlightStep;
        all.Button("All").Clicked += editor.UnfocusAll;
        for (int layer = 0; layer < layers.Length; layer++)
        {
            // The loop has a single variable that all handlers would share. Without this copy each
            // of them would pass 4, its value after the loop.
            int own = layer;
            // The switch's new state is ignored and the editor flips the layer, so the two agree
            // only as long as they start alike. The switches start on.
            all.Toggle("Show " + layers[layer]).Changed += _ => editor.ToggleLayerVisibility(own);
            all.Button("Only " + layers[layer]).Clicked += () => editor.FocusOnLayer(own);
        }
    }

    /// <summary>The open stage, and what can be done with it.</summary>
    static SceneObject Bar()
    {
        // Build asks for this toggle as "LoadToggle", while "Batch" is found by its word.
        var load = Toggle("Load", 100).Named("LoadToggle");
        return new SceneObject("Bar")
        {
            Kit.Row(20,
                Button("House", 110),
                Words("", 34, weight: Weight.Display).Named("StageName"),
                Words("", 22, Pale).With(_ => new StageIdHolder()),
                Words("not saved", 22, Lit).Named("Unsaved")).Hold(Anchor.UpperLeft, Edge, -Edge),
            Kit.Row(10,
                Button("New", 100), load, Toggle("Batch", 110), Button("Save", 110, colour: Green), Button("Into the game", 190),
                Button("Play what is saved", 250, colour: Green).Named("Play").With(_ => new StageEditorPlayButton())).Hold(Anchor.UpperRight, -Edge, -Edge),
        }.With(_ => Rect.Filling());
    }

    static SceneObject Sign(string mark, float size, string part = "") => Kit.Picture($"tools/marks#{mark}{part}", size).Named(mark);

    /// <summary>A tool's button: the mark that it leaves on a cell, and what that means.</summary>
    /// <param name="part">Where the mark lies in its cell: left, top, width and height.</param>
    static SceneObject Tool(string word, string mark, string part = "")
    {
        const float Width = 198;
        // The mark is 30 wide and ends at 35; the words start at 42 and may take 152, which ends
        // at 194 of 198.
        var button = Flat(word, Width, Low, Plain.Key, 10).With(Sign(mark, Low - 6, part).Hold(Anchor.Left, 5), Words(word, 20, width: Width - 46).Hold(Anchor.Left, 42));
        return button.With(_ => new Button { Colours = TileBrush.Lit });
    }

    static SceneObject Tools()
    {
        // The 7 is the number of rows that the fourteen tools fill in two columns. It gives
        // FiltersTop = 280 and PiecesTop = 324; a fifteenth tool needs an 8 here, or it would lie
        // under the filters.
        const float Gap = 4, FiltersTop = 7 * (Low + Gap), PiecesTop = FiltersTop + Low + 2 * Gap, Piece = 45;
        var tools = Kit.Grid(2, new(198, Low), Gap,
            Tool("Pieces come in", "spawner", "@28 -10 44 44").With(_ => new SpawnerBrush()), Tool("... but no drinks", "no-drinks", "@28 -10 44 44").With(_ => new NoDrinkSpawnerBrush()),
            Tool("Drinks leave", "vanish", "@28 66 44 44").With(_ => new VanishBrush()), Tool("Nothing at first", "empty").With(_ => new EmptyBrush()),
            Tool("Bubbles come in", "bubble-in", "@0 70 30 30").With(_ => new BubbleSpawnerBrush()), Tool("Bubbles escape", "bubble-out", "@0 0 30 30").With(_ => new BubbleVanishBrush()),
            Tool("Teleport: pull", "portal-in", "@0 32 36 36").With(_ => new TeleportBrush()), Tool("Boosters land", "gift", "@69 0 30 30").With(b => new PregameBoosterPositionBrush { ButtomImage = b.Get<Image>()! }),
            Tool("Falls this way", "gravity").With(b => new GravityDirectionBrush { ButtomImage = b.Get<Image>()! }), Tool("Belt", "belt").With(b => new PreIdleMovementBrush { ButtomImage = b.Get<Image>()! }),
            Tool("Tutorial: lit", "lit").With(_ => new SpotlightVisualBrush()), Tool("Tutorial: target", "touch", "@70 70 30 30").With(_ => new SpotlightInputBrush()),
            Tool("Erase (E)", "eraser").Named("Erase").With(b => new Eraser { Face = b.Get<Image>()! }).With(b => new HotkeyListener { Button = b.Get<Button>()!, Key = Engine.Key.E }),
            Tool("Fill at random", "fill").Named("Fill"));
        // Eight pieces of 45 with gaps of 3 take 381 of the 404 available. The panel gets a
        // function for making buttons, so the size is bound here.
        var pieces = Kit.Grid(8, new(Piece), 3).Named("Pieces").With(_ => new PiecesBrushPanel { tileButton = piece => PieceButton(piece, Piece) });
        var brushes = pieces.Get<PiecesBrushPanel>()!;
        return new SceneObject("Tools")
        {
            Rect.At(Anchor.UpperLeft, Edge, -Top, Left, High), tools.At(0, 0),
            Kit.Row(Gap, Filter("Fruit", on => brushes.normal = on), Filter("Powers", on => brushes.specials = on), Filter("Others", on => brushes.other = on)).At(0, FiltersTop),
            // The console's button lies in the corner below.
            List(Left, High - PiecesTop - ForConsole, 0, pieces).At(0, PiecesTop),
        };

        SceneObject Filter(string word, Action<bool> choose)
        {
            // Turned on before the handler is attached, so choose isn't called for the first
            // state; until a press, the panel's own starting values count.
            var filter = Toggle(word, 130, Low, on: true);
            filter.Get<Toggle>()!.Changed += on =>
            {
                // The flag is set first, so that FilterSpecials already meets the new choice.
                choose(on);
                brushes.FilterSpecials();
            };
            return filter;
        }
    }

    static SceneObject PieceButton(PieceConfigEntry piece, float size) => Flat(piece.Name, size, size, Plain.Key, 10).With(PieceSign.Of(piece, size - 4).Hold(Anchor.Middle))
        .With(_ => new Button { Colours = TileBrush.Lit }).With(_ => new PieceBrush { tile = piece })
        .With(_ => new zkquorlmatch3.Tooltip { Title = piece.Name, Rectangle = new(0, 0, 200, 30) });

    static SceneObject Board()
    {
        // The margin of 24 holds the numbers of columns and lines on two sides, and the 8 are left
        // over at the opposite ones.
        const float Margin = 24, Cell = Grid.CellSize;
        var board = Flat("Board", Margin + 8 + Grid.MAX_COLUMNS * Cell, Margin + 8 + Grid.MAX_LINES * Cell, Plain.Key, 14);
        // The half puts the number over the middle of its column: column 0 is centred at 24 + Cell
        // / 2. The tiles below use the same sum, so numbers and cells stay aligned.
        for (int x = 0; x < Grid.MAX_COLUMNS; x++) board.Add(Words($"{x}", 17, Pale).Round(Margin + (x + .5f) * Cell, Margin / 2));
        for (int y = 0; y < Grid.MAX_LINES; y++) board.Add(Words($"{y}", 17, Pale).Round(Margin / 2, Margin + (y + .5f) * Cell));
        for (int y = 0; y < Grid.MAX_LINES; y++)
            for (int x = 0; x < Grid.MAX_COLUMNS; x++) board.Add(Tile(new(x, y)).Round(Margin + (x + .5f) * Cell, Margin + (y + .5f) * Cell));
        // Added after the cells and so drawn over them. It is translucent and lets touches
        // through, so that a cell under a treasure can still be painted.
        var treasures = new SceneObject("Treasures") { new CanvasGroup { Alpha = .75f, BlocksTouches = false } };
        return board.With(treasures).With(_ => new AdjustScaleOnAspect { factor = .07f }).With(_ => new Grid { Treasures = treasures });
    }

    static SceneObject Tile(GridPosition cell)
    {
        // Two less than the cell, which leaves a thin gap between neighbours.
        const float Size = Grid.CellSize - 2;
        // A slot's index is its layer's number, whatever the order in which the slots are drawn.
        SceneObject[] slots = [.. Enumerable.Range(0, Match3Constants.NUMBER_OF_LAYERS).Select(layer => new SceneObject("Layer" + layer) { new Rect { Size = new(Size) } })];
        // Makes a mark's picture, hidden until the cell has that mark.
        SceneObject Mark(string name)
        {
            var mark = Sign(name, Size);
            mark.Active = false;
            return mark;
        }
        // The two ends of a teleport are kept out of the list of marks because TeleportTile
        // handles them as a pair.
        var (entrance, exit) = (Mark("portal-in"), Mark("portal-out"));
        var teleport = Kit.Box("Teleport", Size, Size, entrance, exit).With(_ => new TeleportTile { TeleportInLayout = entrance, TeleportOutLayout = exit });
        teleport.Active = false;
        // Even sums take one picture and odd sums the other, which gives a chessboard: 0,0 is
        // light or dark like 1,1, and 1,0 is the opposite.
        var tile = new SceneObject($"Tile{cell.x},{cell.y}") { new Rect { Size = new(Size) }, new Image((cell.x + cell.y) % 2 == 0 ? "board/tile-a" : "board/tile-b"), new CanvasGroup() };
        // What lies deepest is drawn first.
        for (int layer = slots.Length - 1; layer >= 0; layer--) tile.Add(slots[layer]);
        // Has to come before the GridTile is made, which looks up each mark by its name. Being
        // added after the slots, the marks lie over the pieces.
        foreach (string mark in marks) tile.Add(Mark(mark));
        return tile.With(teleport).With(_ => new GridTile
        {
            gridPosition = cell, Slots = slots, teleportTile = teleport.Get<TeleportTile>()!,
            spawnTile = tile.Below("spawner"), NoDrinkSpawnTile = tile.Below("no-drinks"), vanishTile = tile.Below("vanish"), emptyTile = tile.Below("empty"),
            bubbleSpawnTile = tile.Below("bubble-in"), bubbleVanishTile = tile.Below("bubble-out"), PregameBoosterPositionTile = tile.Below("gift"),
            spotlightVisualTile = tile.Below("lit"), spotlightInputTile = tile.Below("touch"), preIdleArrow = tile.Below("belt"), gravityArrow = tile.Below("gravity"), Wrong = tile.Below("wrong"),
        }).With(_ => new GridPointer());
    }

    /// <summary>
    /// The order is that of drawing, so "wrong" covers the other marks. Each name is at once a
    /// picture in tools/marks and the key by which Tile finds the object, so a new mark needs an
    /// entry here and a field in GridTile.
    /// </summary>
    static readonly string[] marks = ["lit", "empty", "spawner", "no-drinks", "vanish", "bubble-in", "bubble-out", "belt", "gravity", "touch", "gift", "wrong"];
    /// <summary>
    /// The position is the number that Connect passes to the editor, so the order can't be changed
    /// freely. The words also become part of the names of the switches.
    /// </summary>
    static readonly string[] layers = ["Chains", "Pieces", "Grass", "Deep"];
}
