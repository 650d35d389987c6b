using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>The content of "moves.txt": joints, ways to hold a weapon, faces, and clips of all units.</summary>
public sealed class Moves(string file)
{
    static readonly string[] PoseValues = ["x", "y", "wide", "grow", "fade", "w", "w2"];

    public List<Joint> Joints { get; } = [];
    public Dictionary<string, Hold> Holds { get; } = [];

    /// <summary>The points at which missiles leave a weapon, relative to the hand.</summary>
    public Dictionary<string, SKPoint> Shots { get; } = [];

    /// <summary>The sounds of weapons by number. Some weapons have none.</summary>
    public Dictionary<string, int> Swings { get; } = [];

    /// <summary>The forms of eyes, mouth and brow that replace the figure's own.</summary>
    public Dictionary<string, PoseLine> Faces { get; } = [];
    public List<Clip> Clips { get; } = [];
    public List<ClipEvent> AttackEvents { get; } = [];
    public List<Sparks> Sparks { get; } = [];

    /// <summary>The jobs with their own movements. All others move as with a sword.</summary>
    public IEnumerable<string> Jobs => Clips.Select(clip => clip.Job ?? "sword").Distinct();

    /// <summary>One clip for each name: the job's own if it has one.</summary>
    public IEnumerable<Clip> ClipsOf(string job) => Clips.Where(clip => clip.Job == job)
        .Concat(Clips.Where(clip => clip.Job == null && !Clips.Exists(own => own.Job == job && own.Name == clip.Name)));

    public Joint Joint(string name) => Joints.Find(joint => joint.Name == name)
        ?? throw ContentException.MissingLine(file, $"joint {name}");

    /// <summary>The first pose in which a figure is half transparent, with its clip.</summary>
    public (Clip Clip, FigurePose Pose) FirstFade()
    {
        foreach (var clip in Clips)
            if (clip.Keys.Find(static key => key.Pose["fade"] < 1f) is { } key) return (clip, key.Pose);
        throw ContentException.MissingLine(file, "FRAME fade=.5");
    }

    /// <summary>Reads a pose, such as "body=-5 armF=30 face=joy".</summary>
    public FigurePose ReadPose(IEnumerable<string> words)
    {
        var values = new Dictionary<string, float>();
        var pose = new FigurePose(values);
        foreach (var word in words)
            switch (word.Split('='))
            {
                case ["land"]: pose = pose with { IsLanded = true }; break;
                case ["arrow"]: pose = pose with { HasArrow = true }; break;
                case ["face", var face] when Faces.ContainsKey(face): pose = pose with { Face = face }; break;
                case [var name, var value] when PoseValues.Contains(name)
                    || Joints.Exists(joint => joint.Name == name):
                    values.Add(name, Measures.Number(value));
                    break;
                default:
                    throw new FormatException(
                        $"\"{word}\" moves nothing; expected a joint, {string.Join(", ", PoseValues)} or a face");
            }
        return pose;
    }
}
