using Lunvik.Core;
using Lunvik.House;
using ZKQuorl.Flow;
using static Lunvik.Core.EventTrigger.EventTriggerType;

namespace Content.Tests;

/// <summary>What the friends say: every line can be read, and every dialogue has its moment.</summary>
public class StoryTests
{
    const int LongestLine = 75, MostLines = 4;

    readonly World world = new();
    readonly List<string> problems = [];

    void Check(bool isRight, string problem) { if (!isRight) problems.Add(problem); }

    void CheckText(string term, string where)
    {
        foreach (var language in Localisation.Languages)
        {
            Localisation.Language = language;
            var text = Localisation.Find(term);
            Check(!string.IsNullOrWhiteSpace(text), $"{where}: \"{term}\" has no text in {language.Name}");
            Check(text is not { Length: > LongestLine }, $"{where}: \"{term}\" is too long in {language.Name}");
        }
    }

    [Fact]
    public void Every_line_can_be_read_and_has_a_speaker_with_a_face()
    {
        foreach (var dialogue in BundleResources.LoadAllAssets<Dialogue>("dialogues"))
        {
            Check(dialogue.Lines.Count is > 0 and <= MostLines, $"{dialogue.Name} has {dialogue.Lines.Count} lines");
            Check(dialogue.Lines.Select(l => l.Who).Distinct().Count() <= 2, $"{dialogue.Name}: only two find room");
            Check(!dialogue.Lines.SkipLast(1).Any(l => l.IsYourTurn), $"{dialogue.Name}: nobody talks on while the player has something to do");
            foreach (var line in dialogue.Lines)
            {
                CheckText(line.Says, dialogue.Name);
                CheckText("client_" + line.Who, dialogue.Name);
                Check(Sprite.Exists("hero/" + line.Who) && Sprite.Exists("hero/" + line.Face), $"{dialogue.Name}: {line.Who} has no face called {line.Face}");
            }
        }
        Assert.Empty(problems);
    }

    [Fact]
    public void Every_house_begins_with_a_comic_and_ends_with_a_film()
    {
        var map = BundleResources.LoadAsset<NarrativeMap>("narrativemap", "NarrativeMap")!;
        foreach (var house in BundleResources.LoadAllAssets<HouseConfig>("housesbundle"))
        {
            var comic = BundleResources.LoadAsset<Comic>("introduction", $"ComicIntroHouse{int.Parse(house.Id):00}");
            Check(comic is not null, $"house {house.Id} has no comic");
            var film = BundleResources.LoadAsset<HouseFilm>(house.MasteredHouseCinematicBundle, house.MasteredHouseCinematicAsset);
            Check(film?.Title == house.HouseTitle, $"house {house.Id} has no film of its own");
            Check(map.GetNarrative(new(Cinematic, film?.Says)) is not null, $"nobody says a word in the film of house {house.Id}");
            foreach (var picture in comic?.Pictures ?? [])
            {
                CheckText(picture.Says, comic!.Name);
                Check(Sprite.Exists(picture.Drawing), $"{comic!.Name}: there is no {picture.Drawing}");
            }
        }
        Assert.Empty(problems);
    }

    [Fact]
    public void Every_dialogue_has_its_moment()
    {
        var houses = BundleResources.LoadAllAssets<HouseConfig>("housesbundle");
        var rooms = houses.SelectMany(h => h.Rooms).ToArray();
        string[] ids = [.. houses.Select(h => h.Id)], roomIds = [.. rooms.Select(r => r.Id)], slotIds = [.. houses.SelectMany(h => h.GetSlotIds())];
        string[] steps = [.. Enum.GetNames<OnboardingIntroSteps>(), .. Enum.GetNames<OnboardingIntroSteps>().Select(s => s + "_NEW")];
        string[] filled = [.. rooms.SelectMany(r => Enumerable.Range(1, r.Slots.Count(s => !s.IsVip())), (r, n) => $"{r.Id}_{n}")];
        string[] films = [.. ids.Select(id => $"House{id}Film")];
        string[] PlacesOf(EventTrigger.EventTriggerType type) => type switch
        {
            MasteredHouse or EnterNewHouse or PostMasteredHouse => ids,
            UnlockRoom or PostUnlockRoom or MasteredRoom or PostMasteredRoom => roomIds,
            UnlockSlot or DecorateSlot => slotIds,
            Onboarding => steps,
            MilestoneEquipped => filled,
            Cinematic => films,
            _ => [],
        };
        var ways = Resources.Load<FlowGraph>("ZKMachina/Flow")!.States.ToDictionary(s => s.Name, s => s.To);
        var map = BundleResources.LoadAsset<NarrativeMap>("narrativemap", "NarrativeMap")!.Map;
        var names = BundleResources.LoadAllAssets<Dialogue>("dialogues").Select(d => d.Name).ToHashSet();
        foreach (var (trigger, dialogue) in map)
        {
            Check(PlacesOf(trigger.Type).Contains(trigger.SupportInfo), $"{dialogue.NarrativeName}: no {trigger.Type} is called {trigger.SupportInfo}");
            Check(names.Contains(dialogue.NarrativeName), $"{trigger}: there is no dialogue called {dialogue.NarrativeName}");
            Check(ways[dialogue.TargetState].ContainsKey(dialogue.canQuitGame ? ZKMachinaTriggers.DialogOnboard : ZKMachinaTriggers.Dialog), $"{dialogue.NarrativeName} can't open over {dialogue.TargetState}");
        }
        Check(map.Select(m => m.Trigger).Distinct().Count() == map.Count, "two dialogues have the same moment");
        // That one is for testers.
        names.Remove("Placeholder");
        Check(names.IsSubsetOf(map.Select(m => m.NarrativeBundle.NarrativeName)), "a dialogue has no moment");
        Assert.Empty(problems);
    }
}
