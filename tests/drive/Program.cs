using System.Globalization;
using Drive;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args is not [var file, .. var rest] || rest is not ([] or ["--out", _]))
{
    Console.Error.WriteLine("usage: Drive STEPS.txt [--out DIR]");
    return 2;
}

string pictures = rest is [_, var folder] ? folder : "shots";
try
{
    var steps = Script.Read(file);
    using var driver = new Driver(steps, pictures);
    driver.Run();
    Console.WriteLine($"{file}: all {steps.Count} steps went well");
    return 0;
}
catch (StepFailedException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
