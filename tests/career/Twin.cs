namespace Career;

/// <summary>Makes the choices of a player who decorated on the screen once more, by the rules alone: both must end with the same.</summary>
static class Twin
{
    const float Settles = 1;

    /// <param name="folder">Holds what the player had stored before and after.</param>
    /// <returns>What differs.</returns>
    public static List<string> Compare(string folder)
    {
        string work = Directory.CreateTempSubdirectory("twin").FullName;
        try
        {
            var (choices, seen) = Look(Copy("after"));
            var played = Play(Copy("before"), choices);
            Console.WriteLine(string.Join('\n', played));
            return [.. seen.Except(played).Select(static line => $"only on the screen: {line}"), .. played.Except(seen).Select(static line => $"only by the rules: {line}")];
        }
        finally { Directory.Delete(work, true); }

        string Copy(string name)
        {
            string copy = Directory.CreateDirectory(Path.Combine(work, name)).FullName;
            foreach (string file in Directory.EnumerateFiles(Path.Combine(folder, name))) File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
            return copy;
        }
    }

    static (List<SlotDAO> Choices, List<string> State) Look(string folder)
    {
        var session = new OpenGame(folder, new(), new(1), new Books(folder));
        var choices = GameDatabase.GetInstance().GetAllSlotDaos().FindAll(static s => s.DecorationId is not null);
        var state = State();
        session.Close();
        return ([.. choices.OrderBy(static s => s.GlobalDecoratedOrder)], state);
    }

    static List<string> Play(string folder, List<SlotDAO> choices)
    {
        var session = new OpenGame(folder, new(), new(1), new Books(folder));
        var decorator = new Decorator(new(1), session);
        foreach (var choice in choices)
            if (!decorator.Decorate(choice.SlotId, choice.DecorationId!)) throw new InvalidOperationException($"{choice.DecorationId} can't be bought for {choice.SlotId}");
        session.Pass(Settles);
        var state = State();
        session.Close();
        return state;
    }

    /// <summary>What belongs to the player, a line for each thing. Lives come back with time.</summary>
    static List<string> State()
    {
        var database = GameDatabase.GetInstance();
        return
        [
            .. Enum.GetValues<ZKCreditType>().Except([ZKCreditType.Lives, ZKCreditType.infinity_lives]).Select(static c => $"{c} {GameStatus.Instance.CreditsSystem.GetCreditAmount(c)}"),
            .. database.GetAllSlotDaos().Where(static s => s.DecorationId is not null).Select(static s => $"{s.SlotId} {s.DecorationId}, number {s.GlobalDecoratedOrder}"),
            .. database.GetInventoryTable().Select(static i => $"owns {i.DecorationId} for {i.SlotId}"),
            .. database.GetRoomTable().Select(static r => $"{r.RoomId} {(r.IsMastered ? "finished" : "open")}"),
            .. database.GetHouseTable().Select(static h => $"house {h.HouseId} {(h.IsMastered ? "finished" : "open")}"),
            .. database.GetRewardTable().Where(static r => r.WasClaimed).Select(static r => $"reward {r.RewardId}"),
        ];
    }
}
