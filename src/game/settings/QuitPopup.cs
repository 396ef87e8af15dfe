namespace Lunvik.PlayerSettings;

/// <summary>The question before the game ends.</summary>
public sealed class QuitPopup : TweenPopupBase
{
    public required Button Leave { get; init; }

    protected override void OnStarted() => Leave.Clicked += QuitGame;

    public static void QuitGame() => World.Current.Leave();

    [Template("Screens/Quit")]
    static SceneObject Build() => Kit.Question("quit_title", "quit_question", Kit.Hero("hazel", "thinking"),
            Kit.Button("quit_leave", Look.Red, 272, 112).Named("Leave"),
            Kit.Button("quit_stay", Look.Green, 336, 138).Named("Stay"))
        .With(p => new QuitPopup { Leave = p.Button("Leave") })
        .Leading("Stay", ZKMachinaTriggers.BackKey);
}
