namespace kvo.content.art.figures;

/// <summary>How standing pictures are composed: joints, arms by the way of holding, stance by coat, moods.</summary>
public sealed class StandingRules(IReadOnlyList<PoseLine> lines)
{
    public PoseLine Joints { get; } = lines.First(line => line.Kind == "joints");

    /// <summary>The parts that replace legs and feet of flying units.</summary>
    public PoseLine Fly { get; } = lines.First(line => line.Kind == "fly");
    public PoseLine Scarf { get; } = lines.First(line => line.Kind == "scarf");
    public IReadOnlyList<PoseLine> Moods { get; } = [.. lines.Where(line => line.Kind == "mood")];

    public PoseLine Coat(string coat) =>
        Find("coat", coat) ?? throw new FormatException($"poses.txt has no stance for the coat \"{coat}\"");

    /// <summary>
    /// The line for an arm: the one with the weapon's name, or else the one for the way in which it is held.
    /// </summary>
    public PoseLine Arm(string weapon, string hold) =>
        Find("hold", weapon) ?? Find("hold", hold)
            ?? throw new FormatException($"poses.txt has no arm for the hold \"{hold}\"");

    PoseLine? Find(string kind, string name) => lines.FirstOrDefault(line => line.Kind == kind && line.Name == name);
}
