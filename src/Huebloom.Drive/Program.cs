using Huebloom;
using Huebloom.Drive;

Options options;
try
{
    options = Options.Read(args);
}
catch (FormatException problem)
{
    Console.Error.WriteLine(problem.Message);
    return 2;
}
using var player = new Player(options, log: line => { if (line.Level != Huebloom.Engine.LogLevel.Info) Console.Error.WriteLine(line.Text); });
var driver = new Driver(player);
bool allWell = true;
while (Console.ReadLine() is { } line)
{
    if (line.Trim() is "" or ['#', ..]) continue;
    string answer = driver.Do(line.Trim());
    Console.WriteLine(answer);
    allWell &= answer.StartsWith("ok");
}
return allWell ? 0 : 1;
