using System.Numerics;

namespace Lunvik.House;

/// <summary>Nothing stops dead: what the player has set in motion glides out, and keys and wheel begin as softly.</summary>
public sealed partial class CameraInput
{
    const float Follow = 18, Fade = 5, ZoomFade = 14, KeyPan = 900, KeyTurn = 110, KeyZoom = 1.5f, Still = 4, Back = 7;

    // Pixels and degrees in a second.
    Vector2 pan, pulled;
    float spin, turned;

    /// <summary>What is left of the wheel's last clicks, as a factor.</summary>
    float zoom = 1;

    protected override void OnUpdate()
    {
        Fit();
        float seconds = Time.UnscaledDelta;
        if (seconds <= 0) return;
        if (ZKMachina.Instance.GetCurrentState() != ZKMachinaStates.HOUSE && !isDebugMode) Rest();
        else if (IsTouched) Remember(seconds);
        else Glide(seconds);
        (pulled, turned) = (default, 0);
        if (zoom == 1) return;
        float part = MathF.Pow(zoom, 1 - MathF.Exp(-ZoomFade * seconds));
        ApplyZoom(part);
        zoom = MathF.Abs(MathF.Log(zoom /= part)) < .002f ? 1 : zoom;
    }

    /// <summary>Also by the mouse's right button.</summary>
    static bool IsTouched
    {
        get
        {
            for (int i = 0; i < Touches.All.Count; i++)
                if (!Touches.All[i].IsOver) return true;
            return false;
        }
    }

    void Rest() => (pan, spin) = (default, 0);

    /// <summary>How fast the fingers are: so fast it goes on when they let go.</summary>
    void Remember(float seconds)
    {
        float part = 1 - MathF.Exp(-Follow * seconds);
        pan = Vector2.Lerp(pan, pulled / seconds, part);
        spin += (turned / seconds - spin) * part;
    }

    void Glide(float seconds)
    {
        Vector2 wanted = new Vector2(Keys(Key.Left, Key.Right), Keys(Key.Down, Key.Up)) * -KeyPan * Screen.Height / 1080f;
        float wantedSpin = Keys(Key.Q, Key.E) * KeyTurn;
        pan = Vector2.Lerp(pan, wanted, 1 - MathF.Exp(-(wanted == default ? Fade : Fade * 2) * seconds));
        spin += (wantedSpin - spin) * (1 - MathF.Exp(-Fade * seconds));
        ApplyZoom(MathF.Pow(KeyZoom, Keys(Key.Minus, Key.Plus) * seconds));
        if (pan.Length() > Still) ApplyPosition(pan * seconds);
        if (MathF.Abs(spin) > Still / 2) ApplyRotation(spin * seconds);
        ComeBack(seconds);
    }

    /// <summary>Who sees all of the house sees it in the middle. The nearer the camera, the farther aside it may stay.</summary>
    void ComeBack(float seconds)
    {
        if (houseView is null || zooming is { IsOver: false }) return;
        var aside = Pivot.LocalPosition - all.Place;
        float away = aside.Length(), allowed = houseView.ViewSafeRadius * (1 - far);
        if (away > allowed) Pivot.LocalPosition = all.Place + aside * float.Lerp(allowed / away, 1, MathF.Exp(-Back * seconds));
    }

    static float Keys(Key less, Key more) => (Input.IsDown(more) ? 1 : 0) - (Input.IsDown(less) ? 1 : 0);
}
