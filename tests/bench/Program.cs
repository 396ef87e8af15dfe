using Bench;

if (args is []) Measure.Run("engine", EngineBench.All);
if (args is []) Measure.Run("framework", FrameworkBench.All);
if (args is []) Measure.Run("sound: 20 ms of it", SoundBench.All);

using var board = new BoardBench();
Measure.Run("drawing: 1280 x 720", [new("99 pieces with effects", () => board.Step, 600)]);
if (args is ["--shot", var path]) board.Save(path);
