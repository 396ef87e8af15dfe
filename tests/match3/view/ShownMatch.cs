using System.Numerics;
using Match3Base.Mock;
using ZKQuorl.Flow;

namespace Match3.Tests;

/// <summary>A match in its scene, touched as a player would. Its moves take no time.</summary>
sealed class ShownMatch
{
    readonly World world = World.Current;

    public readonly Match3BoardView View;
    public readonly IMatch3BoardController Board;
    public readonly IEventManager Events;

    /// <summary>What the player asked for, in order.</summary>
    public readonly List<string> Asked = [];

    public ShownMatch(string picture, Dictionary<char, int>? more = null) : this(TestStage.Draw(picture, more)) { }

    public ShownMatch(StageConfig stage, IZKMachina? screens = null)
    {
        Random.Seed(7);
        TestStage.Catalogue();
        Match3Services.Instance.RegisterService(screens);
        Scenes.Load("Match3");
        Frames(2);
        var root = Scenes.Find<MVCRoot>()!;
        root.MVCInit();
        world.Run(root.GetController<Match3Initializer>()!.Init(new() { Stage = stage, StageIndex = 1 }, new ByPassFlowController()));
        Frames(3);
        View = Scenes.Find<Match3BoardView>()!;
        Board = root.GetController<IMatch3BoardController>()!;
        Events = Match3Services.Instance.GetService<IEventManager>()!;
        Events.DispatchEvent(new TouchInteractionEvent { Enable = true });
    }

    /// <summary>The match hears nothing more: its answers would change the board.</summary>
    public ShownMatch OnlyListen()
    {
        // The board rests, and there is nothing to be taught.
        Events.DispatchEvent<Match3StabilizeEvent>();
        View.Object.Active = false;
        View.Object.Active = true;
        // The guide gives the board free when the match begins, and this one never does.
        Board.SetCanSwapExtension(null);
        // Coming to rest, the board asks for touches again.
        Frames(2);
        View.OnPieceTapped += piece => Asked.Add($"tap {Say(piece)}");
        View.OnSwapPieces += (a, b) => Asked.Add($"swap {Say(a)} {Say(b!)}");
        View.OnDestroySpecialWithDoubleTap += cell => Asked.Add($"double {cell.x},{cell.y}");
        return this;
    }

    static string Say(Piece piece) => $"{piece.x},{piece.y}:{piece.id}";

    public ShownMatch Frames(int count)
    {
        for (int i = 0; i < count; i++) world.Frame(1 / 60f);
        return this;
    }

    public Vector2 Pixel(float x, float y) => Camera.Main!.ToScreen(View.GetPiecePosition(x, y, 1));

    ShownMatch Do(InputKind kind, float x, float y)
    {
        world.Frame(1 / 60f, [new(kind, Pixel(x, y))]);
        return this;
    }

    public ShownMatch TapQuickly(int x, int y) => Do(InputKind.Down, x, y).Do(InputKind.Up, x, y);

    // Two in a row would be a double tap.
    public ShownMatch Tap(int x, int y) => TapQuickly(x, y).Frames(40);

    /// <summary>Pulls by parts of a cell, in small steps.</summary>
    public ShownMatch Drag(int x, int y, float dx, float dy) => Pull(x, y, dx, dy).Do(InputKind.Up, x + dx, y + dy);

    public ShownMatch Release(float x, float y) => Do(InputKind.Up, x, y);

    /// <summary>The finger stays down.</summary>
    public ShownMatch Pull(int x, int y, float dx, float dy)
    {
        Do(InputKind.Down, x, y);
        for (int i = 1; i <= 12; i++) Do(InputKind.Move, x + dx * i / 12, y + dy * i / 12);
        return this;
    }
}
