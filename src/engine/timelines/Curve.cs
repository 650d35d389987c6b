using System.Globalization;

namespace kvo.engine.timelines;

/// <summary>A value at a moment, counted in frames, and how the next one is reached: "8:1" or "8:1 OutCubic".</summary>
public readonly record struct Key(float Frame, float Value, Ease Ease = Ease.Linear)
{
    public static Key Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        int colon = words.Length is 1 or 2 ? words[0].IndexOf(':') : -1;
        if (colon <= 0) throw new FormatException($"\"{text}\"; expected a key such as 8:1 or 8:1 OutCubic");

        var ease = Ease.Linear;
        if (words.Length == 2 && !Enum.TryParse(words[1], out ease))
            throw new FormatException($"\"{words[1]}\"; expected {string.Join(", ", Enum.GetNames<Ease>())}");

        return new Key(Number(words[0][..colon]), Number(words[0][(colon + 1)..]), ease);
    }

    static float Number(string text) => float.TryParse(text, NumberStyles.Float, null, out float number)
        ? number
        : throw new FormatException($"\"{text}\"; expected a number");
}

public static class Curve
{
    /// <summary>Before the first key and after the last one the value stays.</summary>
    public static float Evaluate(List<Key> keys, float seconds)
    {
        float frame = FrameAt(seconds);
        int next = FindNext(keys, frame);
        if (next == 0) return keys[0].Value;

        var from = keys[next - 1];
        if (next == keys.Count) return from.Value;

        var to = keys[next];
        return from.Value + (to.Value - from.Value) * from.Ease.Apply((frame - from.Frame) / (to.Frame - from.Frame));
    }

    /// <summary>The value of the last key that was reached, for what can't be half.</summary>
    public static float Reached(List<Key> keys, float seconds) =>
        keys[Math.Max(0, FindNext(keys, FrameAt(seconds)) - 1)].Value;

    /// <summary>
    /// Some whole frames become slightly smaller when they are converted to seconds and back. Their keys count all the
    /// same.
    /// </summary>
    static float FrameAt(float seconds)
    {
        const float tolerance = 0.001f;
        float frame = seconds * Clock.FramesPerSecond;
        float whole = MathF.Round(frame);
        return MathF.Abs(frame - whole) < tolerance ? whole : frame;
    }

    static int FindNext(List<Key> keys, float frame)
    {
        int next = 0;
        while (next < keys.Count && keys[next].Frame <= frame) next++;
        return next;
    }
}
