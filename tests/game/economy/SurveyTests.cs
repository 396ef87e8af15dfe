using Local;
using Lunvik.Survey;

namespace Game.Tests.Economy;

public sealed class SurveyTests
{
    [Theory]
    [InlineData("https://a.example/s", "7", "https://a.example/s?userid=7")]
    [InlineData("https://a.example/s?lang=en", "a&b=c", "https://a.example/s?lang=en&userid=a%26b%3Dc")]
    [InlineData("https://a.example/s#top", "x y", "https://a.example/s?userid=x%20y#top")]
    public void The_players_identifier_changes_nothing_else_in_the_address(string url, string user, string expected) =>
        Assert.Equal(expected, SurveyCompletionController.GetSurveyUrlWIthUserIdAppended(url, user));

    [Fact]
    public async Task The_questionnaire_ends_on_the_page_that_the_game_waits_for()
    {
        var (platform, browser, seen) = (new NoPlatform(), new HttpClient(), new List<string>());
        var world = new World(platform);
        new LocalPages().Open("https://pricklepear.example/survey?userid=7", seen.Add);
        string form = await browser.GetStringAsync(platform.Opened);
        await browser.GetStringAsync(new Uri(new(platform.Opened!), form.Split("action=\"")[1].Split('"')[0] + "?levels=just+right"));
        world.Frame(.02f);
        Assert.Equal(["https://pricklepear.example/survey", SurveyCompletionController.SURVEY_TARGET_URL], seen);
    }
}
