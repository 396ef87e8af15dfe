using Lunvik.Persistence;
using ZKQuorl.Flow;
using static Lunvik.Core.EventTrigger;

namespace Game.Tests.Core;

public sealed class NarrativeSystemTests : IDisposable
{
    readonly Player player = new();
    readonly MovedClock clock = new();
    readonly NarrativeSystem stories = new();

    public NarrativeSystemTests() => player.World.Calendar = clock;

    public void Dispose() => player.Dispose();

    void Begin(string scene, ZKMachinaStates over = ZKMachinaStates.HOUSE, string about = "room")
    {
        clock.Pass(1);
        stories.RegisterNarrativeStart("dialogues", scene, over, false, about);
    }

    [Fact]
    public void A_story_that_was_cut_short_is_told_again()
    {
        Begin("hello");
        Begin("kitchen");
        Begin("hello", about: "other");
        Assert.Equal([("kitchen", "room"), ("hello", "room")], stories.GetIncompleteNarratives().Select(d => (d.NarrativeName, d.SupportInfo)));

        stories.HasShownNarrativeCompletely("dialogues", "hello");
        stories.HasShownNarrativeCompletely("dialogues", "never begun");
        Assert.Equal("kitchen", Assert.Single(stories.GetIncompleteNarratives()).NarrativeName);

        // Also one that has been seen to its end before.
        Begin("hello", ZKMachinaStates.MAP, "map");
        Assert.True(stories.IsIncompleteNarrative("dialogues", "hello", ZKMachinaStates.MAP));
        Assert.False(stories.IsIncompleteNarrative("dialogues", "hello", ZKMachinaStates.HOUSE));
        Assert.Equal(2, player.Database.GetNarrativeTable().Count);
    }

    [Fact]
    public void What_has_led_to_its_story_is_remembered_once()
    {
        stories.RegisterPlayedTrigger(EventTriggerType.UnlockRoom, "kitchen");
        stories.RegisterPlayedTrigger(EventTriggerType.UnlockRoom, "kitchen");
        Assert.True(stories.HasPlayedTrigger(EventTriggerType.UnlockRoom, "kitchen"));
        Assert.False(stories.HasPlayedTrigger(EventTriggerType.MasteredRoom, "kitchen"));
        Assert.False(stories.HasPlayedTrigger(EventTriggerType.UnlockRoom, null));
        Assert.Equal(1, player.Database.GetNarrativeTriggerTable().Count);
    }
}
