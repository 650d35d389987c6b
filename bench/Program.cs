using System.Diagnostics;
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
if (args is [var only]) return Measure(kinds.Find(type => type.Name == only)!) ? 0 : 1;

// Each class runs in a process of its own, because the memory and threads of one would change the results of the next.
var wanted = kinds.Where(kind => args.Length == 0 ? !Create(kind).IsLong : args.Contains(kind.Name))
    .Select(static kind => kind.Name);
var bad = wanted.Where(static name => !MeasureApart(name)).ToList();
Console.WriteLine(bad.Count == 0 ? "All values are good" : $"Beyond their limits: {string.Join(", ", bad)}");
return bad.Count == 0 ? 0 : 1;

static Measurement Create(Type kind) => (Measurement)Activator.CreateInstance(kind)!;

static bool Measure(Type kind)
{
    Console.WriteLine(kind.Name);
    bool isGood = true;
    foreach (var result in Create(kind).Run())
    {
        Console.WriteLine(result);
        isGood &= result.IsGood;
    }
    return isGood;
}

static bool MeasureApart(string name)
{
    string program = Environment.ProcessPath!;
    bool isHosted = Path.GetFileNameWithoutExtension(program) == "dotnet";
    using var process = Process.Start(program, isHosted ? [Environment.GetCommandLineArgs()[0], name] : [name]);
    process.WaitForExit();
    return process.ExitCode == 0;
}
