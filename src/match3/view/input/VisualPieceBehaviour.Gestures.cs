using System.Numerics;

namespace Match3Base;

/// <summary>A piece follows the finger along the way that the pull began, and tells when it was pulled far enough.</summary>
public sealed partial class VisualPieceBehaviour
{
    const float SpringSeconds = .16f, ChainGives = .25f;

    TapGesture tapGesture = null!, doubleGesture = null!;
    DragGesture transformGesture = null!;
    bool isDragging, isSwapping, isWaiting;

    /// <summary>Along which line it follows the finger. The first bit of the way decides.</summary>
    bool? draggingHorizontally;

    float gives = 1;
    Vector3 originPosition, waitedWay;

    public OnInputValuesEventArgs Input { get; private set; } = new();

    public event Action<VisualPieceBehaviour, OnPieceMovedEventArgs>? OnPieceMoved;
    public event Action<VisualPieceBehaviour>? OnPieceTapped;
    public event Action<VisualPieceBehaviour>? OnPieceDoubleTapped;

    void SetUpGestures()
    {
        tapGesture = Object.Add<TapGesture>();
        doubleGesture = Object.Add(TapGesture.Double());
        transformGesture = Object.Add<DragGesture>(drag => drag.DeadZone = Input.DeadZone);
    }

    public void SubscribeTouchEvents()
    {
        transformGesture.Begun += OnTransformStart;
        transformGesture.Moved += OnTransform;
        transformGesture.Completed += OnTransformEnd;
        transformGesture.Cancelled += OnTransformEnd;
        tapGesture.Tapped += OnTapped;
        doubleGesture.Tapped += OnDoubleTapped;
    }

    public void UnsubscribeEvents()
    {
        transformGesture.Begun -= OnTransformStart;
        transformGesture.Moved -= OnTransform;
        transformGesture.Completed -= OnTransformEnd;
        transformGesture.Cancelled -= OnTransformEnd;
        tapGesture.Tapped -= OnTapped;
        doubleGesture.Tapped -= OnDoubleTapped;
    }

    public void ReceiveInputChanges(OnInputValuesEventArgs input)
    {
        Input = input;
        transformGesture.DeadZone = input.DeadZone;
    }

    void OnTapped(Touch touch) => OnPieceTapped?.Invoke(this);
    void OnDoubleTapped(Touch touch) => OnPieceDoubleTapped?.Invoke(this);

    void OnTransformStart()
    {
        var board = Object.GetInParents<Match3BoardView>();
        // It falls or waits to fall: a finger would pull it out of its way, and nobody would put it back.
        isWaiting = board?.IsTouchLocked() == true;
        // From its place, also when it still springs back there.
        if (!isWaiting) CompleteTweens();
        // In the dark of a lesson it doesn't move at all. Held by a chain, it only strains.
        bool isDark = board?.CanSwapExtension?.CanSelect(Cell) == false, isChained = board?.PieceAt(Cell, Match3Constants.CHAIN_LAYER) is not null;
        gives = isDark ? 0 : isChained ? ChainGives : 1;
        draggingHorizontally = null;
        isSwapping = false;
        waitedWay = default;
        originPosition = Object.LocalPosition;
        board?.Hold(this);
    }

    /// <summary>The board moves: the piece goes back. A pull that waits for the end of that goes on waiting.</summary>
    internal void LetGo()
    {
        if (isWaiting) return;
        bool isHeld = isDragging;
        transformGesture.Cancel();
        if (isHeld) CompleteTweens();
    }

    /// <summary>The board rests: now the pull counts from where it began.</summary>
    internal void StopWaiting()
    {
        if (!isWaiting) return;
        isWaiting = false;
        originPosition = Object.LocalPosition;
        if (waitedWay != default) Pull(waitedWay);
    }

    void OnTransform()
    {
        if (isWaiting) waitedWay += transformGesture.Delta;
        else Pull(transformGesture.Delta);
    }

    void Pull(Vector3 way)
    {
        if (OnPieceMoved is null || gives == 0) return;
        isDragging = true;
        var direction = DirectionOf(way);
        if (Input.FollowFinger) Follow(direction, way * (gives * Input.FollowRatio / 100));
        if (!Input.SwapOnThreshold || Vector3.Distance(originPosition, Object.LocalPosition) < Input.MovementThreshold * gives) return;
        isDragging = false;
        OnPieceMoved(this, new(direction, accepted =>
        {
            isSwapping = true;
            if (!accepted) GoBack();
        }));
        CancelAllTouches();
    }

    void Follow(Direction direction, Vector3 way)
    {
        bool isHorizontal = direction is Direction.Left or Direction.Right;
        if (isHorizontal != draggingHorizontally) return;
        Object.LocalPosition += isHorizontal ? new(way.X, 0, 0) : new(0, way.Y, 0);
    }

    void OnTransformEnd()
    {
        isWaiting = false;
        if (!isDragging) return;
        isDragging = false;
        if (Input.SwapOnRelease) OnPieceMoved?.Invoke(this, new(DirectionOf(transformGesture.Delta), accepted => { if (!accepted) GoBack(); }));
        else if (!isSwapping) GoBack();
        CancelAllTouches();
    }

    void GoBack() => Tween.To(() => Object.LocalPosition, place => Object.LocalPosition = place, originPosition, SpringSeconds, Object).Ease(Ease.InOutSine).Play();

    /// <summary>Where the last bit of the way went.</summary>
    Direction DirectionOf(Vector3 way)
    {
        bool isHorizontal = MathF.Abs(way.X) > MathF.Abs(way.Y);
        draggingHorizontally ??= isHorizontal;
        return isHorizontal ? way.X > 0 ? Direction.Right : Direction.Left : way.Y > 0 ? Direction.Up : Direction.Down;
    }

    /// <summary>The finger must be lifted before it can pull again.</summary>
    public void CancelAllTouches()
    {
        Touches.CancelAll();
        transformGesture.Cancel();
    }
}
