using Huebloom;
using Huebloom.Drive;

if (Options.ReadOrAnswer(args, out int status) is not { } options) return status;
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
