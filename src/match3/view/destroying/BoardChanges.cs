using Place = (Match3Base.GridPosition Cell, int Layer);

namespace Match3Base;

/// <summary>What a destroy loop has yet to change on the board that is seen: from which places something goes, and what comes there.</summary>
public sealed class BoardChanges
{
    readonly Dictionary<Place, int> going = [], coming = [];

    public BoardChanges(IReadOnlyList<DestroyEntry> entries, PieceConfig pieces)
    {
        foreach (var entry in entries)
        {
            // A place can lose a piece and then the one that took its place.
            foreach (var gone in entry.piecesToDestroy) going[PlaceOf(gone)] = going.GetValueOrDefault(PlaceOf(gone)) + 1;
            // In the order in which the rules set them down: of several the last stays.
            for (int i = entry.piecesToInstantiate.Count - 1; i >= 0; i--)
            {
                var piece = entry.piecesToInstantiate[i];
                coming[(piece.ToGridPosition(), pieces.knownPieces[piece.id].Layer)] = piece.id;
            }
        }
    }

    public bool AreDue => going.Count + coming.Count > 0;

    /// <summary>Until then nothing may fall from this cell, or into it.</summary>
    public bool AreDueAt(GridPosition cell) => going.ContainsKey((cell, Match3Constants.MATCHABLE_LAYER)) || coming.ContainsKey((cell, Match3Constants.MATCHABLE_LAYER));

    /// <summary>A piece has gone. With the last one of its place comes what follows there, if anything does.</summary>
    public int? Leave(DestroyedPiece gone)
    {
        var place = PlaceOf(gone);
        if (--going[place] > 0) return null;
        going.Remove(place);
        return coming.Remove(place, out int next) ? next : null;
    }

    /// <summary>Something has come to a place from which nothing goes.</summary>
    public bool Arrive(Place place) => !going.ContainsKey(place) && coming.Remove(place);

    /// <summary>What nobody has brought so far.</summary>
    public IReadOnlyList<(Place Place, int Id)> TakeRest()
    {
        (Place, int)[] rest = [.. coming.Select(c => (c.Key, c.Value))];
        coming.Clear();
        going.Clear();
        return rest;
    }

    static Place PlaceOf(DestroyedPiece gone) => (gone.Piece.ToGridPosition(), gone.Layer);
}
