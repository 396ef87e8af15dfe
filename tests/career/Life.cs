using Lunvik.SpecialProductOffer;

namespace Career;

/// <summary>A made-up player: plays, waits for lives, buys, decorates, and closes the game now and then, until all houses are done.</summary>
sealed class Life
{
    const float ClosesChance = .04f, LeavesLevelChance = .03f, SpendsChance = .6f, LongestAway = 150_000;

    readonly string folder;
    readonly Generator chance;
    readonly Calendar calendar = new();
    readonly Books books;
    readonly Gifts gifts;
    readonly Offers offers;
    readonly Dictionary<int, int> attempts = [], stars = [];
    OpenGame session = null!;
    Decorator decorator = null!;
    // A won level leads on to the next before its last stars are counted.
    int playing;

    /// <param name="bought">How many of the offers for money the player takes, from 0 to 1.</param>
    public Life(string folder, int seed, float bought = .2f)
    {
        this.folder = folder;
        chance = new(seed);
        books = new(folder);
        gifts = new(books);
        offers = new(chance, bought);
        if (File.Exists(ClockFile)) calendar.SetTo(DateTimeOffset.Parse(File.ReadAllLines(ClockFile)[0]));
        Open();
    }

    public List<string> Problems { get; } = [];
    public int Won { get; private set; }
    public int Lost { get; private set; }
    public int Starts { get; private set; }
    /// <summary>Days without anything to do but wait for coins.</summary>
    public int Waited { get; private set; }
    public double Days => (calendar.GetUtcNow() - new Calendar().GetUtcNow()).TotalDays;

    string ClockFile => Path.Combine(folder, "clock.txt");

    static ILivesSystem Lives => GameStatus.Instance.LivesSystem;
    static IMatch3System Levels => GameStatus.Instance.ProgressionSystem.match3System;

    void Open()
    {
        Starts++;
        KeepTime();
        session = new(folder, calendar, chance, books);
        GameServices.GetService<IEventManager>()!.AddEventListener<Match3ScoreTierChangeEvent>(e => stars[playing] = e.CurrentTier);
        Problems.AddRange(books.Check());
        books.For = "reward";
        // Nothing is offered during a lesson.
        GameStatus.Instance.OnboardingSystem.SkipIntroTutorial();
        decorator = new(chance, session);
        ComeHome();
    }

    /// <summary>Whoever goes on after a kill would otherwise live the same day again.</summary>
    void KeepTime() => WholeFile.Write(ClockFile, [calendar.GetUtcNow().ToString("O")]);

    void ComeHome()
    {
        gifts.Take();
        books.For = "offer";
        offers.Look(session);
    }

    void Reopen()
    {
        session.Close();
        calendar.Advance(chance.Value * LongestAway);
        Open();
    }

    /// <summary>One thing that the player does. False when nothing is left to do.</summary>
    public bool Live()
    {
        KeepTime();
        if (decorator.HasFinished && !Levels.IsCurrentMatch3LevelAvailable()) return false;
        if (chance.Value < ClosesChance) Reopen();
        else if (chance.Value < SpendsChance && Decorate()) { }
        else if (Levels.IsCurrentMatch3LevelAvailable()) Earn();
        else if (!Decorate()) WaitForCoins();
        return Problems.Count == 0;
    }

    bool Decorate()
    {
        bool does = decorator.Decorate((slot, decoration) => books.For = $"{decoration.DecorationId} for {slot.Id}");
        books.For = "reward";
        return does;
    }

    void Earn()
    {
        if (Lives.GetCurrentLives() > 0 || Lives.AreInfinityLivesActive()) Play();
        else if (!gifts.TakeLife()) session.Pass(Lives.GetRemainingTimeForNextLife() + 1);
    }

    void Play()
    {
        int level = Levels.GetMatch3Level();
        playing = level + 1;
        attempts[playing] = attempts.GetValueOrDefault(playing) + 1;
        books.For = $"level {level}";
        switch (new PlayedLevel(session, chance, gifts, won: () => books.For = Books.Bonus).Play(chance.Value < LeavesLevelChance ? 5 : int.MaxValue))
        {
            case LevelEnd.Won:
                Won++;
                ComeHome();
                break;
            case LevelEnd.Lost: Lost++; break;
            default: Reopen(); break;
        }
    }

    void WaitForCoins()
    {
        Waited++;
        calendar.Advance(TimeSpan.SecondsPerDay);
        ComeHome();
    }

    /// <summary>Looks through everything once more, after a last start.</summary>
    /// <param name="isWhole">This is the player's whole life, and not only its last part.</param>
    public void Finish(bool isWhole)
    {
        Reopen();
        if (isWhole) Compare();
        CheckHouses();
        foreach (var (id, offer) in Offers.All)
            Expect(ZKApp.Shop.GetProduct(offer.productId!)!.PurchaseCount, SpecialProductOfferModel.WasSpecialProductOfferBought(id) ? 1 : 0, $"payments for {id}");
        session.Close();
    }

    /// <summary>Everything that came and went, tries and stars.</summary>
    void Compare()
    {
        foreach (var credit in Enum.GetValues<ZKCreditType>())
            Expect(books.Sum(credit), GameStatus.Instance.CreditsSystem.GetCreditAmount(credit), credit.ToString());
        foreach (var row in GameDatabase.GetInstance().GetMatch3Table())
        {
            Expect(attempts[row.StagePosition], row.NumberOfAttempts, $"attempts of stage {row.StagePosition}");
            Expect(stars.GetValueOrDefault(row.StagePosition), row.LevelScoreTier, $"stars of stage {row.StagePosition}");
        }
    }

    void CheckHouses()
    {
        var houses = GameStatus.Instance.ProgressionSystem.houseSystem;
        foreach (var house in HouseCatalog.Instance.GetHouses())
        {
            Expect(house.Rooms.Count, house.Rooms.Count(r => houses.IsRoomMastered(r.Id)), $"finished rooms of house {house.Id}");
            Expect(house.GetSlotConfigs().Count(s => !s.IsVip()), house.GetSlotConfigs().Count(s => !s.IsVip() && houses.HasDecorationInSlot(s.Id)), $"decorated places of house {house.Id}");
        }
    }

    void Expect(int expected, int there, string what)
    {
        if (expected != there) Problems.Add($"{what}: expected {expected}, there are {there}");
    }

    /// <summary>All that the player has, in one line.</summary>
    public string Sum()
    {
        var credits = string.Join(' ', Enum.GetValues<ZKCreditType>().Select(c => $"{c} {GameStatus.Instance.CreditsSystem.GetCreditAmount(c)}"));
        var database = GameDatabase.GetInstance();
        var slots = string.Join(' ', database.GetAllSlotDaos().Select(s => $"{s.SlotId} {s.DecorationId} {s.DecorationCount} {s.GlobalDecoratedOrder}"));
        return $"{credits}; {database.GetInventoryTable().Count} decorations, {database.GetRewardTable().Count} rewards, rows {HashUtils.GetSha256Hash(slots)[..8]}";
    }
}
