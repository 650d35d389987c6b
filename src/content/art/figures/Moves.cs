using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>What "moves.txt" tells: joints, ways to hold, faces and clips of all units.</summary>
public sealed class Moves
{
    public List<Joint> Joints { get; } = [];
    public Dictionary<string, Hold> Holds { get; } = [];

    /// <summary>The places where missiles leave a weapon, seen from the hand.</summary>
    public Dictionary<string, SKPoint> Shots { get; } = [];

    /// <summary>The numbers of what is heard when a weapon swings. Some have none.</summary>
    public Dictionary<string, int> Swings { get; } = [];

    /// <summary>The forms of eyes, mouth and brow that replace the own ones.</summary>
    public Dictionary<string, IReadOnlyDictionary<string, string>> Faces { get; } = [];
    public List<Clip> Clips { get; } = [];
    public List<ClipEvent> AttackEvents { get; } = [];
    public List<Sparks> Sparks { get; } = [];

    /// <summary>The jobs that have a movement; without one of their own they move as with a sword.</summary>
    public IEnumerable<string> Jobs => Clips.Select(clip => clip.Job ?? "sword").Distinct();

    /// <summary>Lists one clip for each name, the job's own where it has one.</summary>
    public IEnumerable<Clip> ClipsOf(string job) => Clips.Where(clip => clip.Job == job)
        .Concat(Clips.Where(clip => clip.Job == null && !Clips.Exists(own => own.Job == job && own.Name == clip.Name)));
}
