namespace kvo.engine.skeleton;

/// <summary>The motion that a figure plays now.</summary>
public sealed class MotionEntry(SkeletonMotion motion, bool isLoop)
{
    public SkeletonMotion Motion => motion;
    public string Name => motion.name;
    public bool IsLoop { get; set; } = isLoop;

    /// <summary>The visible moment in seconds. Setting it jumps there without the events in between.</summary>
    public float Time
    {
        get => m_time;
        set
        {
            m_time = value;
            Jumps++;
        }
    }

    float m_time;

    internal int Jumps { get; private set; }

    /// <summary>Whether the motion has reached its end. A repeating one never does.</summary>
    public bool IsComplete { get; internal set; }

    internal void Go(float time) => m_time = time;
}
