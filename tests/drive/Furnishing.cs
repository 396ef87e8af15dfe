using Lunvik.House.Plans;
using Lunvik.Persistence;

namespace Drive;

/// <summary>Saves the time to decorate.</summary>
static class Furnishing
{
    /// <summary>"furnish 1 1_kitchen_picture" fills the rooms of the first house as far as that place, which stays empty, as its plan would have it.</summary>
    public static void Begin(Step step)
    {
        var houses = GameStatus.Instance.ProgressionSystem.houseSystem;
        string id = step.Words[0], open = step.Words.ElementAtOrDefault(1) ?? "";
        houses.UnlockHouse(id);
        foreach (var room in HouseScene.Plan(id).Rooms)
        {
            houses.UnlockRoom(room.Id, id);
            houses.CompleteRoomPresentation(room.Id);
            foreach (var place in room.Places.Where(p => p.Id != open && p.Choice is not null))
            {
                houses.SetSlotHasAlreadyBeenVisible(place.Id, room.Id);
                houses.SetDecorationInSlot(place.Id, place.Choice!.DecorationId, room.Id);
            }
            if (open.StartsWith(room.Id)) return;
            houses.SetRoomMastered(room.Id);
        }
    }
}
