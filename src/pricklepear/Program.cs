using System.Globalization;
using Desktop;
using PricklePear;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
Options options;
try { options = Options.Read(args); }
catch (ArgumentException e)
{
    Console.Error.WriteLine($"{e.Message}\nusage: PricklePear [--data DIR] [--gallery]");
    return 2;
}

try
{
    using var machine = Game.Start(options);
    machine.Run();
    return 0;
}
catch (NoStartException e)
{
    e.Tell(Game.Title);
    return 1;
}
catch (Exception e) when (e is IOException or UnauthorizedAccessException)
{
    new NoStartException("start_failed", e.Message).Tell(Game.Title);
    return 1;
}
