using Bench;

Measure.Run("engine", EngineBench.All);
