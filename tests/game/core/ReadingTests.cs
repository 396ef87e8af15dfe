using Lunvik.Core;

namespace Game.Tests.Core;

public class ReadingTests
{
    [Theory]
    [InlineData("1,,3", "1", "", "3")]
    [InlineData(",2", " ", "2")]
    [InlineData("a,", "a", "")]
    [InlineData("\"a,b\",c", "\"a,b\"", "c")]
    [InlineData("\"a\"\"b,c\",d", "\"a\"\"b,c\"", "d")]
    [InlineData("\"open,c", "\"open", "c")]
    [InlineData("x\"a,b\"", "x\"a", "b\"")]
    public void A_line_splits_at_commas_that_stand_outside_of_quotes(string line, params string[] fields) => Assert.Equal(fields, CsvMatrixImporter.SplitCSV(line));

    [Fact]
    public void A_table_ends_at_its_first_empty_line_and_keeps_the_first_of_two_rows()
    {
        _ = new World();
        var table = CsvMatrixImporter.GetMapping<int, int, float>("level,1,2\r\n1,10,20.5\r\n1,7,7\r\n2,30,40\r\n\r\n3,50,60", true, false);
        Assert.Equal([(1, 10, 20.5f), (2, 30, 40)], table.Select(row => (row.Key, (int)row.Value[1], row.Value[2])));
        Assert.Equal([2], CsvMatrixImporter.GetMapping<int, int, int>("level,1,2\n1,,5", false, false)[1].Keys);
    }

    [Theory]
    [InlineData(TimeFormatter.TimeFormat.MS, "1563:04")]
    [InlineData(TimeFormatter.TimeFormat.HMS, "02:03:04")]
    [InlineData(TimeFormatter.TimeFormat.DHMS, "01:02:03:04")]
    public void A_countdown_shows_what_its_place_has_room_for(TimeFormatter.TimeFormat format, string text) =>
        Assert.Equal(text, TimeFormatter.GetFormattedRemaingTimeText(93784, format));

    [Theory]
    [InlineData(172796, "1 d 23 h")]
    [InlineData(86400, "1 d 0 h")]
    [InlineData(86399, "23:59 h")]
    [InlineData(3600, "1:00 h")]
    public void A_long_time_is_told_by_its_greatest_units(int seconds, string text)
    {
        _ = new World();
        Assert.Equal(text, TimeLeft.InWords(seconds));
    }

    [Fact]
    public void Switched_features_are_read_from_the_players_folder_first()
    {
        var data = Directory.CreateTempSubdirectory();
        _ = new World { Data = data.FullName };
        var builtIn = new FeatureToggleDispatcher();
        Assert.True(builtIn.Get("enableSeasonMap"));
        builtIn.Set("enableSeasonMap", false);
        builtIn.Set("unknown", true);
        builtIn.SaveFeatureToggles();
        var saved = new FeatureToggleDispatcher();
        Assert.Equal((false, false, 2), (saved.Get("enableSeasonMap"), saved.Get("unknown"), saved.GetConfig().FeatureFlags.Count));

        File.WriteAllText(Path.Combine(data.FullName, "FeatureToggles", "FeatureToggles.json"), "no JSON");
        var broken = new FeatureToggleDispatcher();
        Assert.Equal((false, "no JSON"), (broken.Get("enableSeasonMap"), broken.GetFeatureFlagsJson()));
        data.Delete(true);
    }
}
