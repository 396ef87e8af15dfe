using Bench;

Measure.Run("engine", EngineBench.All);
Measure.Run("sound: 20 ms of it", SoundBench.All);
