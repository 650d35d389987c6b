/*
 * Fills a Moves object line by line. A line that begins with a space adds a key or an event to the
 * clip read last; any other line starts with its kind. Lines build on earlier ones: a joint needs
 * its parent, a pose its joints and faces, and a clip its hold, so their order in the text
 * matters.
 */
namespace kvo.content.art.figures;

/// <summary>Reads "moves.txt". Its format is described in its comments.</summary>
public sealed class MovesReader
{
    readonly Moves m_moves;

    MovesReader(string file) => m_moves = new Moves(file);

    public static Moves Read(string file, string text, ContentErrors errors)
    {
        var reader = new MovesReader(file);
        WordLines.Read(file, text, errors, (place, line, words) =>
        {
            if (line[0] == ' ') reader.ReadBelowClip(words);
            else reader.Read(place, words);
        });
        // Keys stand on lines below their clip, so a clip without any can be noticed only after
        // all lines are read.
        foreach (var clip in reader.m_moves.Clips.Where(static clip => clip.Keys.Count == 0))
            errors.Add(clip.Place, $"the clip {clip.Name} has no poses");
        return reader.m_moves;
    }

    void Read(ContentPlace place, string[] words)
    {
        switch (words[0])
        {
            case "joint":
                var parent = words[2] == "-" ? null : m_moves.Joint(words[2]);
                m_moves.Joints.Add(new Joint(words[1], parent, Measures.Point(words[3])));
                break;
            case "rest":
                // ReadPose throws on words it doesn't know, so "near" has to be taken out first.
                var pose = m_moves.ReadPose(words.Skip(2).Where(word => word != "near"));
                m_moves.Holds.Add(words[1], new Hold(words[1], words.Contains("near"), pose));
                break;
            case "shot":
                m_moves.Shots.Add(words[1], Measures.Point(words[2]));
                if (words.Length > 3) m_moves.Swings.Add(words[1], Measures.Whole(words[3]));
                break;
            case "face":
                m_moves.Faces.Add(words[1], PoseLine.Read(place, "face", words[1], words.Skip(2)));
                break;
            case "clip":
                // The job is the word after "job". Without it the job is null, and the clip serves
                // all jobs that have no clip of this name themselves.
                m_moves.Clips.Add(new Clip(place, words[1], Measures.Frame(words[2]), m_moves.Holds[words[4]],
                    words.SkipWhile(word => word != "job").ElementAtOrDefault(1), words.Contains("loop")));
                break;
            case "spark":
                var frames = words[2].Split('-');
                m_moves.Sparks.Add(new Sparks(words[1], Measures.Frame(frames[0]), Measures.Frame(frames[1]),
                    [.. words.Skip(3).Select(Measures.Point)]));
                break;
            case "attack": m_moves.AttackEvents.Add(Event(words)); break;
            default:
                throw new FormatException(
                    $"\"{words[0]}\" is unknown; expected joint, rest, shot, face, clip, spark or attack");
        }
    }

    /// <summary>Reads a key or an event. A pose that is held, as in "9-12", becomes two keys.</summary>
    void ReadBelowClip(string[] words)
    {
        var clip = m_moves.Clips.LastOrDefault() ?? throw new FormatException("belongs to no clip");
        if (words[0] == "at")
        {
            clip.Events.Add(Event(words));
            return;
        }
        // These two words move nothing and would be rejected by ReadPose. A line with only "rest"
        // after its frame gives a pose without values.
        var pose = m_moves.ReadPose(words.Skip(1).Where(word => word is not ("quick" or "rest")));
        var frames = words[0].Split('-');
        clip.Keys.Add(new ClipKey(Measures.Frame(frames[0]), pose, words.Contains("quick")));
        // "9-12 quick" gives a quick key at 9 and a plain one at 12, both with the same pose.
        if (frames.Length > 1) clip.Keys.Add(new ClipKey(Measures.Frame(frames[1]), pose, false));
    }

    /// <summary>
    /// Serves "at" and "attack" lines alike: frame, name and an optional text. For PlayEffect the
    /// text is required, as it is also read as a number.
    /// </summary>
    static ClipEvent Event(string[] words) => new(Measures.Frame(words[1]), words[2], words.ElementAtOrDefault(3) ?? "",
        Number: words[2] == "PlayEffect" ? Measures.Whole(words[3]) : 0);
}
