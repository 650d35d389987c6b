using kvo.bench;

// Measures everything, or only the class in the argument: dotnet run --project bench -- DrawingSpeed
var kinds = typeof(Measurement).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Measurement)))
    .OrderBy(type => type.FullName, StringComparer.Ordinal).ToList();
if (args.FirstOrDefault(name => !kinds.Exists(type => type.Name == name)) is { } unknown)
{
    Console.Error.WriteLine(
        $"Nothing measures \"{unknown}\"; there are {string.Join(", ", kinds.Select(type => type.Name))}");
    return 1;
}
if (args.Length > 0) kinds.RemoveAll(type => !args.Contains(type.Name));
int good = 0, bad = 0;
foreach (var kind in kinds)
{
    Console.WriteLine(kind.Name);
    foreach (var result in ((Measurement)Activator.CreateInstance(kind)!).Run())
    {
        Console.WriteLine(result);
        if (result.IsGood) good++;
        else bad++;
    }
}
Console.WriteLine($"{good} values are good, {bad} are beyond their limits");
return bad == 0 ? 0 : 1;
