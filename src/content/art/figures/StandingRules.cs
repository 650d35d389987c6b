namespace kvo.content.art.figures;

/// <summary>
/// How standing pictures are put together: joints, arms by the way of holding, stance by coat, moods.
/// </summary>
public sealed class StandingRules(IReadOnlyList<PoseLine> lines)
{
    public PoseLine Joints { get; } = lines.First(line => line.Kind == "joints");

    /// <summary>The parts that replace legs and feet of whoever flies.</summary>
    public PoseLine Fly { get; } = lines.First(line => line.Kind == "fly");
    public PoseLine Scarf { get; } = lines.First(line => line.Kind == "scarf");
    public IReadOnlyList<PoseLine> Moods { get; } = [.. lines.Where(line => line.Kind == "mood")];

    public PoseLine Coat(string coat) =>
        Find("coat", coat) ?? throw new FormatException($"poses.txt has no stance for the coat \"{coat}\"");

    /// <summary>
    /// Finds the line for an arm: the one named like the weapon comes first, then the one of the way to hold it.
    /// </summary>
    public PoseLine Arm(string weapon, string hold) =>
        Find("hold", weapon) ?? Find("hold", hold)
            ?? throw new FormatException($"poses.txt has no arm for the hold \"{hold}\"");

    PoseLine? Find(string kind, string name) => lines.FirstOrDefault(line => line.Kind == kind && line.Name == name);
}
