using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The machine's usual speaker, also after the player has plugged in another.</summary>
public sealed unsafe class SdlSpeaker : ISoundOut, IDisposable
{
    readonly float[] samples = new float[4096];
    Action<Span<float>> fill = static _ => { };
    SDL_AudioStream* stream;
    GCHandle self;

    public bool Start(Action<Span<float>> fill)
    {
        this.fill = fill;
        self = GCHandle.Alloc(this);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = 48000 };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(self));
        if (stream is not null && SDL_ResumeAudioStreamDevice(stream)) return true;
        Log.Info($"There is no sound: {SDL_GetError()}");
        return false;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(IntPtr self, SDL_AudioStream* stream, int wanted, int total) => ((SdlSpeaker)GCHandle.FromIntPtr(self).Target!).Fill(stream, wanted);

    void Fill(SDL_AudioStream* stream, int bytes)
    {
        for (int left = bytes / sizeof(float); left > 0;)
        {
            var part = samples.AsSpan(0, Math.Min(left, samples.Length));
            fill(part);
            fixed (float* first = part) SDL_PutAudioStreamData(stream, (IntPtr)first, part.Length * sizeof(float));
            left -= part.Length;
        }
    }

    public void Dispose()
    {
        // Waits until its thread has ended, which still needs the handle.
        if (stream is not null) SDL_DestroyAudioStream(stream);
        stream = null;
        if (self.IsAllocated) self.Free();
    }
}
