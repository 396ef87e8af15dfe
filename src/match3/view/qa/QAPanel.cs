namespace Match3Base.QA;

/// <summary>What makers of levels want to see and turn while they play. F2 opens it in builds with tools.</summary>
sealed class QAPanel : Component
{
    const float Width = 620, Row = 84;

    public required SceneObject Panel { get; init; }

    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.F2)) Panel.Active = !Panel.Active;
    }

    public static SceneObject Build()
    {
        var usual = new OnInputValuesEventArgs();
        var state = Kit.Label("", 40).Named("State");
        var panel = Kit.Panel(Width + 120, 740, Kit.Column(12, state,
            Line("Swap after (cells)", Kit.Field("", $"{usual.MovementThreshold}", 220, Row).Named("Threshold")),
            Line("Dead zone (cm)", Kit.Field("", $"{usual.DeadZone}", 220, Row).Named("DeadZone")),
            Line("Follow (%)", Kit.Field("", $"{usual.FollowRatio}", 220, Row).Named("Ratio")),
            Line("Follow the finger", Kit.Switch(usual.FollowFinger).Named("Follow")),
            Line("Swap on release", Kit.Switch(usual.SwapOnRelease).Named("Release")),
            Line("Swap on the way", Kit.Switch(usual.SwapOnThreshold).Named("Way"))).Hold(Anchor.Middle)).Hold(Anchor.Middle).Shown(false);
        state.Add(new StateText { text = state.Get<Text>()! });
        panel.Add(new InputQATool
        {
            MovementThresholdText = Field("Threshold"), DeadZoneText = Field("DeadZone"), FollowRatioText = Field("Ratio"),
            FollowFingerToggle = panel.Toggle("Follow"), SwapOnReleaseToggle = panel.Toggle("Release"), SwapOnThresholdToggle = panel.Toggle("Way"),
        });
        return new SceneObject("QA") { Rect.Filling(), panel, new QAPanel { Panel = panel } };

        TextField Field(string name) => panel.Below(name).Get<TextField>()!;
    }

    static SceneObject Line(string what, SceneObject control) => Kit.Box("Line", Width, Row, Kit.Label(what, 40).Hold(Anchor.Left), control.Hold(Anchor.Right));
}
