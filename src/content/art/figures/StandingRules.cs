namespace kvo.content.art.figures;

/// <summary>How standing pictures are composed: joints, arms by the way of holding, stance by coat, moods.</summary>
public sealed class StandingRules(string file, IReadOnlyList<PoseLine> lines)
{
    public IReadOnlyList<PoseLine> Lines => lines;
    public PoseLine Joints => Find("joints", "") ?? throw Missing("joints");

    /// <summary>The parts that replace legs and feet of flying units.</summary>
    public PoseLine Fly => Find("fly", "") ?? throw Missing("fly");
    public PoseLine Scarf => Find("scarf", "") ?? throw Missing("scarf");

    public PoseLine Mood(string mood) => FindMood(mood) ?? throw Missing($"mood {mood}");

    public PoseLine? FindMood(string mood) => Find("mood", mood);

    public PoseLine Coat(string coat) => Find("coat", coat) ?? throw Missing($"coat {coat}");

    /// <summary>
    /// The line for an arm: the one with the weapon's name, or else the one for the way in which it is held.
    /// </summary>
    public PoseLine Arm(string weapon, string hold) =>
        Find("hold", weapon) ?? Find("hold", hold) ?? throw Missing($"hold {hold}");

    PoseLine? Find(string kind, string name) => lines.FirstOrDefault(line => line.Kind == kind && line.Name == name);

    ContentException Missing(string start) => ContentException.MissingLine(file, start);
}
