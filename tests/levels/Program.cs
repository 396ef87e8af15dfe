using Levels;

_ = new World();
if (Options.Parse(args) is not { } options) return 1;
Log.Written += line =>
{
    if (line.Level != LogLevel.Info) Console.Error.WriteLine(line);
};
Match3Services.Instance.RegisterService<IMatch3PiecesConfigProvider>(new Match3PiecesConfigProvider());
return Report.Run(options);
