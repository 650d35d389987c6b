/*
 * Holds a mix as two arrays of floats: notes and other mixes are added with a gain, the sum can be
 * scaled, and a range of it is turned into 16-bit samples. Adding doesn't limit anything, so sums
 * may exceed 1 until ToShorts clamps them.
 */
namespace kvo.content.sound.synthesis;

/// <summary>Two sides of equal length, into which notes are mixed.</summary>
sealed class Stereo(int length)
{
    public float[] Left { get; } = new float[length];
    public float[] Right { get; } = new float[length];
    public int Length => length;

    public void Clear()
    {
        Array.Clear(Left);
        Array.Clear(Right);
    }

    /// <summary>Adds a note. Anything beyond the end is dropped.</summary>
    public void Add(Tone tone, int start, double left, double right)
    {
        // With a length of 1000, a tone of 300 samples that starts at 900 gets a count of 100; at
        // 1000 the count is 0 and nothing is added. A negative start isn't cut off but throws in
        // AsSpan.
        int count = Math.Min(tone.Left.Length, length - start);
        if (count <= 0) return;

        Add(tone.Left.AsSpan(0, count), Left.AsSpan(start, count), (float)left);
        Add(tone.Right.AsSpan(0, count), Right.AsSpan(start, count), (float)right);
    }

    public void Add(Stereo other, double share)
    {
        // The other mix may be shorter than this one; if it is longer, the index leaves the target
        // and throws.
        Add(other.Left, Left, (float)share);
        Add(other.Right, Right, (float)share);
    }

    public void Scale(double gain)
    {
        for (int i = 0; i < length; i++)
        {
            Left[i] *= (float)gain;
            Right[i] *= (float)gain;
        }
    }

    /// <summary>Left and right samples in turns, in 16 bits.</summary>
    public short[] ToShorts(int start, int count)
    {
        var samples = new short[count * 2];
        for (int i = 0; i < count; i++)
        {
            samples[2 * i] = Signal.ToShort(Left[start + i]);
            samples[2 * i + 1] = Signal.ToShort(Right[start + i]);
        }
        return samples;
    }

    static void Add(ReadOnlySpan<float> samples, Span<float> target, float share)
    {
        for (int i = 0; i < samples.Length; i++) target[i] += samples[i] * share;
    }
}
