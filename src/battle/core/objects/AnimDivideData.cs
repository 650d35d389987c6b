namespace kvo.battle;

/// <summary>
/// A motion in parts, each of which lasts a given number of steps whatever the figure's own speed is.
/// </summary>
sealed class AnimDivideData
{
    AnimDivideData(string[] names, float[] times, int[] frames)
    {
        Names = names;
        Times = times;
        Frames = frames;
    }

    /// <summary>
    /// The events between the parts, each with its moment in the motion and the frame on which it falls now.
    /// </summary>
    public string[] Names { get; }
    public float[] Times { get; }
    public int[] Frames { get; }

    public int EndFrame => Frames[^1];

    /// <param name="steps">The length of each part; negative to keep its own.</param>
    /// <returns>Null when the motion lacks one of the events.</returns>
    public static AnimDivideData? Create(SkeletonMotion motion, string[] names, IReadOnlyList<int> steps)
    {
        float[] times = new float[names.Length];
        for (int i = 0; i < names.Length; i++)
        {
            if (motion.events.FindLast(found => found.name == names[i]) is not { } found) return null;
            times[i] = found.time;
        }

        int[] frames = new int[names.Length];
        frames[0] = InGameObjectEvent.GetGameFrame(times[0]);
        for (int i = 0; i < steps.Count; i++)
            frames[i + 1] = frames[i]
                + (steps[i] < 0 ? InGameObjectEvent.GetGameFrame(times[i + 1] - times[i]) : steps[i]);
        return new(names, times, frames);
    }

    /// <summary>
    /// The frame on which a moment of the motion falls now. Moments after the last part don't change.
    /// </summary>
    public int FrameOf(float time)
    {
        for (int i = 0; i + 1 < Times.Length; i++)
        {
            if (time > Times[i + 1]) continue;

            float length = Times[i + 1] - Times[i];
            return length == 0f
                ? Frames[i] : Frames[i] + StableMath.ToInt((time - Times[i]) * (Frames[i + 1] - Frames[i]) / length);
        }
        return InGameObjectEvent.GetGameFrame(time);
    }

    /// <summary>How much faster than usual a part is played. A part without a length keeps its own speed.</summary>
    public float SpeedFrom(int part)
    {
        int steps = part + 1 < Frames.Length ? Frames[part + 1] - Frames[part] : 0;
        return steps == 0 ? 1f : (Times[part + 1] - Times[part]) * Clock.FramesPerSecond / steps;
    }
}
