using kvo.engine.timelines;

namespace kvo.engine.animators;

/// <summary>One state of an animator: a motion, and what follows when it has ended by itself.</summary>
public sealed class AnimatorState
{
    [Template] string m_name = "";
    [Template] int m_layer;
    [Template] float m_frames;
    [Template] float m_speed = 1f;
    [Template] bool m_isLoop;
    [Template] string m_next = "";
    [Template] List<TimelineTrack> m_tracks = [];

    TrackRunner? m_runner;

    public string Name => m_name;
    public int Layer => m_layer;
    public float Speed => m_speed;
    public bool IsLoop => m_isLoop;

    /// <summary>The state that follows the end, or none.</summary>
    public string Next => m_next;

    public float Length => m_frames > 0f ? m_frames / Clock.FramesPerSecond : Runner.TrackLength;

    internal TrackRunner Runner => m_runner ??= new TrackRunner(m_tracks);
}

/// <summary>
/// Leads from one state, or from any, to another when its condition is true. That uses a trigger up.
/// </summary>
public sealed class AnimatorLink
{
    public enum Kind { Trigger, IsOn, IsOff }

    [Template] string m_from = "";
    [Template] string m_to = "";
    [Template] Kind m_kind;
    [Template] string m_name = "";

    /// <summary>The state that this link leaves; empty when it may leave any.</summary>
    public string From => m_from;
    public string To => m_to;
    public Kind Condition => m_kind;
    public string Name => m_name;
}
