using System.Numerics;

namespace Lunvik.Catalogue;

/// <summary>A panel along the lower edge: as wide as the window lets it, and in a high window larger, as popups are. It slides in and out.</summary>
sealed class LowerPanel : Component
{
    const float Beside = 20, Below = 14, Above = 90, ReferenceHeight = 1080, Largest = 1.6f, Seconds = .25f;

    readonly CanvasGroup touches = new();
    float down;
    Action? whenGone;

    public required float Widest { get; init; }

    /// <summary>How wide the panel wants to be where so much is free. If it wants more than that, all of it becomes smaller.</summary>
    public Func<float, float> WidthIn { get; init; } = static free => free;

    /// <summary>How far its parts hang out on the left.</summary>
    public float Outside { get; init; }

    /// <summary>Lowered this far, the panel is out of sight with all that hangs over its edge.</summary>
    public float Away => Object.Rect.Height + Above;

    protected override void OnCreated() => Object.Add(touches);
    protected override void OnLateUpdate() => Fit();

    /// <summary>It also slides in when another screen that covered it has gone, unless something else is to follow it.</summary>
    protected override void OnEnabled()
    {
        Fit();
        if (whenGone is null) SlideIn(null);
    }

    /// <summary>What follows begins here, since no update runs while another screen covers this one: the player is to see it come.</summary>
    protected override void OnUpdate()
    {
        if (whenGone is not { } then || down < Away) return;
        whenGone = null;
        Object.Active = false;
        then();
    }

    void Fit()
    {
        if (Object.Parent?.Rect.Size is not { } room) return;
        float around = 2 * Beside + Outside, size = Math.Clamp(room.Y / ReferenceHeight, 1, Largest), width = MathF.Min(Widest, WidthIn(room.X / size - around));
        size = MathF.Min(size, room.X / (width + around));
        var rect = Object.Rect;
        var place = new Vector2(Outside / 2 * size, Below - down * size);
        if ((Object.LocalScale.X, rect.Width, rect.AnchoredPosition) == (size, width, place)) return;
        Object.LocalScale = new(size);
        rect.Width = width;
        rect.AnchoredPosition = place;
    }

    public Tween<float> LowerTo(float down, float seconds = Seconds)
    {
        Tween.KillOf(this);
        return Tween.To(() => this.down, Put, down, seconds, this);

        // The place is set at once, as a panel that has just come isn't updated before the next frame.
        void Put(float by)
        {
            this.down = by;
            Fit();
        }
    }

    public void SlideIn(Action? then)
    {
        touches.Interactable = true;
        LowerTo(0).From(Away).OnComplete(() => then?.Invoke()).Play();
    }

    /// <summary>From now on nothing on the panel can be chosen.</summary>
    public void SlideOut(Action then)
    {
        touches.Interactable = false;
        whenGone = then;
        LowerTo(Away).Ease(Ease.InQuad).Play();
    }
}
