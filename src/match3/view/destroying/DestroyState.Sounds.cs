namespace Match3Base;

public sealed partial class DestroyState
{
    readonly Dictionary<string, ZKAudioHandle> matchSequenceAudioHandler = [];

    /// <summary>Each step of a cascade rings higher.</summary>
    string? GetMatchSequenceSFX() => sequenceCounter switch
    {
        0 => null,
        1 => "sfx_ingame_piece_match",
        >= 2 and <= 6 => $"sfx_ingame_piece_match_sequence_0{sequenceCounter - 1}",
        _ => "sfx_ingame_piece_match_sequence_06",
    };

    /// <summary>Never twice at once: the newer one takes over.</summary>
    void PlayMatch3SequenceSfxIfValid()
    {
        if (GetMatchSequenceSFX() is not { } name) return;
        // The last sound has three forms, and a long cascade goes through them again and again.
        var playing = ZKApp.Audio.PlaySound(name, variation: Math.Max(sequenceCounter - 7, 0) % 3);
        if (!playing.IsPlaying()) return;
        if (matchSequenceAudioHandler.TryGetValue(name, out var older) && older.IsPlaying()) older.Stop();
        matchSequenceAudioHandler[name] = playing;
    }

    void PlayDestroySound(PieceConfigEntry? kind, VisualPieceBehaviour piece)
    {
        if (kind is { PieceType: PieceTypeEnum.Basic }) PlayMatch3SequenceSfxIfValid();
        else if (piece.pieceFx is { DestroySFXTrigger: not "" } effects) ZKApp.Audio.PlaySound(effects.DestroySFXTrigger, additively: false);
    }
}
