using System.Numerics;

namespace ZKQuorl.Services;

/// <summary>Plays the game's sounds by their names. Until the start nothing is heard.</summary>
public interface IAudioManager
{
    void AddCustomConfig(ZKAudioConfig config);
    void RemoveCustomConfig(ZKAudioConfig config);
    void RemoveAudioConfigEntry(string soundName);
    void RemoveAllConfigs();
    /// <summary>Additively, copies sound together up to the cue's limit; otherwise only one at a time.</summary>
    ZKAudioHandle PlaySound(ZKAudioConfigEntry? audioConfig, bool additively = true, int variation = -1);
    ZKAudioHandle PlaySound(string name, bool additively = true, int variation = -1);
    ZKAudioHandle PlaySound(ZKAudioHandle handle, bool additively = true, int variation = -1);
    ZKAudioHandle Play3DSound(ZKAudioConfigEntry? audioConfig, Vector3 position, bool additively = true, int variation = -1);
    ZKAudioHandle Play3DSound(string name, Vector3 position, bool additively = true, int variation = -1);
    void ResumeSound(ZKAudioHandle handle);
    void PauseSound(ZKAudioHandle handle);
    void StopSound(ZKAudioHandle handle);
    void ResumeAllSounds(string name);
    void PauseAllSounds(string name);
    void StopAllSounds(string name);
    bool IsSoundPlaying(string key);
    void SetMixerFloat(string key, float value);
    void TransitionToSnapshot(string snapshotName, float time);
    void Prewarm(int amount);
}
