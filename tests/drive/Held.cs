namespace Drive;

/// <summary>Settings without which the day's gift and offers open by themselves, where steps would find them in their way.</summary>
static class Held
{
    public static readonly Dictionary<string, string> Back = new()
    {
        ["DailyRewardsRemoteConfig"] = """{ "Toggle": false }""",
        ["SpecialProductOfferConfiguration"] = """{ "ActiveSpecialProductOfferIdList": [] }""",
    };
}
