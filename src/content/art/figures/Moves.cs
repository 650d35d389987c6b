using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>The content of "moves.txt": joints, ways to hold a weapon, faces, and clips of all units.</summary>
public sealed class Moves
{
    public List<Joint> Joints { get; } = [];
    public Dictionary<string, Hold> Holds { get; } = [];

    /// <summary>The points at which missiles leave a weapon, relative to the hand.</summary>
    public Dictionary<string, SKPoint> Shots { get; } = [];

    /// <summary>The sounds of weapons by number. Some weapons have none.</summary>
    public Dictionary<string, int> Swings { get; } = [];

    /// <summary>The forms of eyes, mouth and brow that replace the figure's own.</summary>
    public Dictionary<string, IReadOnlyDictionary<string, string>> Faces { get; } = [];
    public List<Clip> Clips { get; } = [];
    public List<ClipEvent> AttackEvents { get; } = [];
    public List<Sparks> Sparks { get; } = [];

    /// <summary>The jobs with their own movements. All others move as with a sword.</summary>
    public IEnumerable<string> Jobs => Clips.Select(clip => clip.Job ?? "sword").Distinct();

    /// <summary>One clip for each name: the job's own if it has one.</summary>
    public IEnumerable<Clip> ClipsOf(string job) => Clips.Where(clip => clip.Job == job)
        .Concat(Clips.Where(clip => clip.Job == null && !Clips.Exists(own => own.Job == job && own.Name == clip.Name)));
}
