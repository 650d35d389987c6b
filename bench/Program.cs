using kvo.bench;

// Measures everything, or only what an argument names: dotnet run --project bench -- DrawingSpeed
var kinds = typeof(Measurement).Assembly.GetTypes()
    .Where(type => type.IsSubclassOf(typeof(Measurement)) && (args.Length == 0 || args.Contains(type.Name)))
    .OrderBy(type => type.FullName, StringComparer.Ordinal);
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
