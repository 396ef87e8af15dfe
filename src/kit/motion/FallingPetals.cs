using System.Numerics;

namespace Engine;

/// <summary>Petals of all colours that sail down over everything behind them, for as long as there is something to be glad about.</summary>
sealed class FallingPetals : Graphic
{
    const int Count = 90;
    const float Largest = 46, Sway = 40, Beyond = 60, ComeSeconds = .4f;

    static readonly Colour[] tints = ["#ff7fb0", "#5fe0d4", "#fff4dc", "#ffd032", "#ffb4d0", "#93dc2c"];
    static readonly Sprite petal = Sprite.Draw("falling petal", """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><path d="M4 32C16 12 46 12 60 32C46 52 16 52 4 32Z" fill="#e8e8e8"/><path d="M18 29C26 23 36 23 44 27C36 29 26 31 18 29Z" fill="#fff"/></svg>
        """);

    float since;

    protected override void OnUpdate() => since += Time.UnscaledDelta;

    public override void Draw(Brush brush)
    {
        var (matrix, area) = (Object.Matrix, Rect.Area);
        if (!brush.TryFind(petal, matrix, new(Largest), out var patch)) return;
        float shown = MathF.Min(1, since / ComeSeconds);
        for (int i = 0; i < Count; i++)
        {
            // These steps never crowd two petals together.
            float across = i * .618034f % 1, depth = i * .754878f % 1;
            float fallen = since / (6 + 4 * depth) + i * .569840f % 1;
            var place = new Vector3(area.X + across * area.Width + Sway * MathF.Sin(since * 1.1f + i), area.Top + Beyond - fallen % 1 * (area.Height + 2 * Beyond), 0);
            var turned = Matrix4x4.CreateScale(1, .35f + .65f * MathF.Abs(MathF.Cos(since * (1 + across) + i)), 1)
                * Matrix4x4.CreateRotationZ(i + since * (across - .5f) * 3) * Matrix4x4.CreateTranslation(place) * matrix;
            brush.Draw(patch, turned, Area.Centred(new(Largest * (1 - .5f * depth))), tints[i % tints.Length].WithAlpha(shown));
        }
    }
}
