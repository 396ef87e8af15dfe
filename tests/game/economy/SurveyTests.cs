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
}
