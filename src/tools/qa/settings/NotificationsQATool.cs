using Lunvik.Levels;
using ZKQuorl.Services;

namespace Lunvik.QA;

/// <summary>Has the machine remind the tester soon.</summary>
public sealed class NotificationsQATool : Component
{
    public required Button schedule10SButton { get; init; }
    public required Button schedule1MinButton { get; init; }
    public required Button scheduleLivesNotification { get; init; }

    protected override void OnCreated()
    {
        schedule10SButton.Clicked += static () => Remind(10);
        schedule1MinButton.Clicked += static () => Remind(60);
        scheduleLivesNotification.Clicked += static () => ZKNotificationSystem.instance.Send(LivesSystem.GetLivesNotification(5));
    }

    static void Remind(int seconds) =>
        ZKNotificationSystem.instance.Send(new(0, Localisation.Text("game_name"), $"Test notification from {seconds}s ago", seconds, CurrencyQATools.QA_SOURCE));

    [Template("QATools/House/Reminders")]
    static SceneObject Build()
    {
        var (soon, later, lives) = (QALook.Key("in 10 s", 220), QALook.Key("in a minute", 220), QALook.Key("in 5 s", 220));
        return QALook.Tool(QALook.Line("icons/bell", "A test", soon, later), QALook.Line("icons/heart", "Lives are full", lives))
            .With(_ => new NotificationsQATool { schedule10SButton = soon.Get<Button>()!, schedule1MinButton = later.Get<Button>()!, scheduleLivesNotification = lives.Get<Button>()! });
    }
}
