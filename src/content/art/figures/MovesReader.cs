using System.Globalization;

namespace kvo.content.art.figures;

/// <summary>Reads "moves.txt". Its format is described in its comments.</summary>
public sealed class MovesReader
{
    readonly Moves m_moves = new();
    readonly Dictionary<string, Action<string[]>> m_rows;

    MovesReader() => m_rows = new()
    {
        ["joint"] = ReadJoint,
        ["rest"] = ReadRest,
        ["shot"] = ReadShot,
        ["face"] = words => m_moves.Faces.Add(
            words[1], words.Skip(2).Select(word => word.Split('=')).ToDictionary(pair => pair[0], pair => pair[1])),
        ["clip"] = ReadClip,
        ["spark"] = ReadSparks,
        ["attack"] = words => m_moves.AttackEvents.Add(Event(words)),
    };

    public static Moves Read(string file, string text, ContentErrors errors)
    {
        var reader = new MovesReader();
        WordLines.Read(file, text, errors, (_, line, words) => reader.ReadLine(words, isKey: line[0] == ' '));
        return reader.m_moves;
    }

    void ReadLine(string[] words, bool isKey)
    {
        if (isKey && words[0] == "at") m_moves.Clips[^1].Events.Add(Event(words));
        else if (isKey) ReadKey(words);
        else if (m_rows.TryGetValue(words[0], out var read)) read(words);
        else throw new FormatException($"\"{words[0]}\" is unknown; expected {string.Join(", ", m_rows.Keys)}");
    }

    void ReadJoint(string[] words) =>
        m_moves.Joints.Add(new Joint(words[1],
            words[2] == "-" ? null : m_moves.Joints.First(joint => joint.Name == words[2]), PoseFile.Point(words[3])));

    void ReadRest(string[] words) =>
        m_moves.Holds.Add(words[1],
            new Hold(words[1], words.Contains("near"), m_moves.ReadPose(words.Skip(2).Where(word => word != "near"))));

    void ReadShot(string[] words)
    {
        m_moves.Shots.Add(words[1], PoseFile.Point(words[2]));
        if (words.Length > 3) m_moves.Swings.Add(words[1], Whole(words[3]));
    }

    void ReadClip(string[] words) => m_moves.Clips.Add(new Clip(
        words[1], Whole(words[2]), m_moves.Holds[words[4]], words.SkipWhile(word => word != "job")
            .ElementAtOrDefault(1), words.Contains("loop")));

    void ReadSparks(string[] words)
    {
        var frames = words[2].Split('-');
        m_moves.Sparks.Add(
            new Sparks(words[1], Whole(frames[0]), Whole(frames[1]), [.. words.Skip(3).Select(PoseFile.Point)]));
    }

    /// <summary>Reads a key. A pose that is held, as in "9-12", becomes two keys.</summary>
    void ReadKey(string[] words)
    {
        var pose = m_moves.ReadPose(words.Skip(1).Where(word => word is not ("quick" or "rest")));
        var frames = words[0].Split('-');
        m_moves.Clips[^1].Keys.Add(new ClipKey(Whole(frames[0]), pose, words.Contains("quick")));
        if (frames.Length > 1) m_moves.Clips[^1].Keys.Add(new ClipKey(Whole(frames[1]), pose, false));
    }

    static ClipEvent Event(string[] words) => new(Whole(words[1]), words[2], words.ElementAtOrDefault(3) ?? "",
        Number: words[2] == "PlayEffect" ? Whole(words[3]) : 0);

    static int Whole(string text) => int.Parse(text, NumberStyles.None);
}
