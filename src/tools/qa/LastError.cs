namespace Lunvik.QA;

/// <summary>Repeats in the testers' panel what went wrong there: a tool that refuses something says why only in the log.</summary>
sealed class LastError : Component
{
    // Other threads write to the log, too.
    volatile string said = "";

    protected override void OnEnabled()
    {
        said = "";
        Log.Written += Hear;
    }

    protected override void OnDisabled() => Log.Written -= Hear;

    void Hear(LogLine line)
    {
        if (line.Level == LogLevel.Error) said = line.Error?.Message ?? line.Text;
    }

    protected override void OnUpdate()
    {
        // The next press is another try.
        if (Input.MouseIsDown) said = "";
        Get<Text>()!.Value = said;
    }
}
