using Vantoq.Bench;

// Every subclass of Measurement can be named on the command line: dotnet run -c Release --project bench -- scene
var measurements = typeof(Measurement)
    .Assembly.GetTypes()
    .Where(t => t.IsSubclassOf(typeof(Measurement)) && !t.IsAbstract)
    .Select(t => (Measurement)Activator.CreateInstance(t)!)
    .OrderBy(m => m.Name)
    .ToList();
var selected = args.Length == 0 ? null : measurements.Find(m => m.Name == args[0]);
if (selected == null)
{
    Console.WriteLine("Name one of these measurements:");
    foreach (var measurement in measurements)
        Console.WriteLine($"  {measurement.Name, -12} {measurement.Description}");
    return args.Length == 0 ? 0 : 1;
}
return selected.Run(args[1..]) ? 0 : 1;
