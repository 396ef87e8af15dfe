namespace Lunvik.Catalogue;

/// <summary>Cards that don't fill their strip stand in its middle.</summary>
sealed class FewCards : Component
{
    float aside;

    protected override void OnEnabled() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        var row = Get<Row>()!;
        float room = Object.Parent!.Rect.Width - row.Measure(float.PositiveInfinity).X + aside, wanted = MathF.Max(MathF.Round(room / 2), 0);
        if (wanted == aside) return;
        row.Margins = row.Margins with { Left = row.Margins.Left - aside + wanted };
        aside = wanted;
    }
}
