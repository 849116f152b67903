using Vantoq.Bench;

// Each measurement stands in a file of its own and is found here by its name: dotnet run -c Release --project bench -- scene
var all = typeof(Measurement)
    .Assembly.GetTypes()
    .Where(t => t.IsSubclassOf(typeof(Measurement)) && !t.IsAbstract)
    .Select(t => (Measurement)Activator.CreateInstance(t)!)
    .OrderBy(m => m.Name)
    .ToList();
var wanted = args.Length == 0 ? null : all.Find(m => m.Name == args[0]);
if (wanted == null)
{
    Console.WriteLine("Name one of these measurements:");
    foreach (var measurement in all)
        Console.WriteLine($"  {measurement.Name, -12} {measurement.What}");
    return args.Length == 0 ? 0 : 1;
}
return wanted.Run(args[1..]) ? 0 : 1;
