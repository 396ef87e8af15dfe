/*
 * Walks through the dialog for two saves that conflict: one is chosen, the choice is taken back,
 * the other is chosen and confirmed. The solver opens the view and gives its answer to a callback,
 * while the view switches between a popup to choose in and one to confirm in. No answer may come
 * before Confirm, and afterwards the view is gone.
 */
using ZKQuorl;
using ZKQuorl.Services;

namespace Framework.Tests;

public class SaveConflictTests
{
    sealed class TwoHoursAhead : TimeProvider
    {
        /// <summary>
        /// Two hours ahead of UTC on any machine, so the times shown can be compared as text.
        /// </summary>
        public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("ahead", TimeSpan.FromHours(2), "ahead", "ahead");
    }

    [Fact]
    public void Only_the_save_that_was_chosen_last_counts()
    {
        var world = new World { Calendar = new TwoHoursAhead() };
        var view = Template.At("CloudSaveConflict")!.Copy();
        Assert.False(view.Active);
        SaveFileHeader Header(int hour) => new() { UtcTimestamp = new(2026, 5, 4, hour, 0, 0) };
        List<CloudSaveConflictSolution> answers = [];
        view.Get<CloudSaveConflictManualSolver>()!.RequestSolution(Header(12), Header(22)).Then(r => answers.Add(r.Solution));
        var conflict = view.Get<DefaultCloudSaveConflictView>()!;
        Assert.Equal((true, false), (conflict.ConflictPopup.Object.ActiveInTree, conflict.ConfirmPopup.Object.ActiveInTree));
        // 12:00 UTC is 14:00 here and shows as 2:00:00. 22:00 UTC becomes midnight of the next
        // day, which is why the remote save is dated 5/5.
        Assert.Contains("2:00:00", conflict.ConflictPopup.LocalInformation.Value);
        Assert.Contains("5/5/2026", conflict.ConflictPopup.RemoteInformation.Value);

        view.Button("Local").Click();
        Assert.Contains("On this computer", conflict.ConfirmPopup.ConfirmDescriptionText.Value);
        view.Button("Back").Click();
        view.Button("Remote").Click();
        // Two choices and a step back have given no answer yet, so the local one that was dropped
        // can't have slipped through.
        Assert.Empty(answers);
        Assert.Contains("Online", conflict.ConfirmPopup.ConfirmDescriptionText.Value);
        view.Button("Confirm").Click();
        world.Frame(.02f);
        Assert.Equal([CloudSaveConflictSolution.Remote], answers);
        Assert.False(view.Exists());
    }
}
