using SDL;

namespace Desktop.Tests;

public class SpeakerTests
{
    [Theory]
    [InlineData("dummy", true)]
    [InlineData("broken", false)]
    public void ItAsksForSamplesOrSaysThatItCannot(string driver, bool works)
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, driver);
        using var asked = new ManualResetEventSlim();
        using (var speaker = new SdlSpeaker())
        {
            Assert.Equal(works, speaker.Start(samples => asked.Set()));
            Assert.Equal(works, asked.Wait(works ? 10_000 : 0));
        }
        SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }
}
