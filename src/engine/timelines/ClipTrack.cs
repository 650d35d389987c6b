namespace kvo.engine.timelines;

/// <summary>
/// A part of a timeline with its own behaviour. To write one, derive, mark what the template fills, and override the
/// hooks: for its beginning (also when the timeline continues after a pause), for each frame, and for its end.
/// </summary>
public abstract class TimelineClip
{
    [Template] string m_name = "";
    [Template] float m_start;
    [Template] float m_frames;

    public string Name => m_name;

    /// <summary>The clip's beginning in seconds.</summary>
    public float Start => m_start / Clock.FramesPerSecond;
    public float Length => m_frames / Clock.FramesPerSecond;

    internal bool IsInside { get; set; }

    protected internal virtual void OnGraphStart(SceneObject? target) { }
    protected internal virtual void OnEnter(SceneObject? target) { }
    protected internal virtual void OnAdvance(SceneObject? target, float time, float length) { }
    protected internal virtual void OnLeave(SceneObject? target) { }
    protected internal virtual void OnGraphStop(SceneObject? target) { }
}

/// <summary>Clips in a row.</summary>
public sealed class ClipTrack : TimelineTrack
{
    [Template] List<TimelineClip> m_clips = [];

    /// <summary>The moment that was shown last; null before the first one.</summary>
    float? m_shown;

    public IReadOnlyList<TimelineClip> Clips => m_clips;

    public override float Length
    {
        get
        {
            float end = 0f;
            foreach (var clip in m_clips) end = MathF.Max(end, clip.Start + clip.Length);
            return end;
        }
    }

    protected internal override void OnGraphStart()
    {
        m_shown = null;
        foreach (var clip in m_clips) clip.OnGraphStart(Target);
    }

    protected internal override void OnResume()
    {
        foreach (var clip in m_clips)
            if (clip.IsInside) clip.OnEnter(Target);
    }

    protected internal override void OnGraphStop()
    {
        foreach (var clip in m_clips)
        {
            Leave(clip);
            clip.OnGraphStop(Target);
        }
    }

    protected internal override void Pose(float time)
    {
        // A timeline that has gone back comes by all its clips again.
        float? from = time < m_shown ? -1f : m_shown;
        m_shown = time;
        foreach (var clip in m_clips)
        {
            if (time < clip.Start || time > clip.Start + clip.Length)
            {
                // A long frame may skip a clip or its end, but its last pose has to be applied.
                if (time > clip.Start)
                {
                    if (from < clip.Start) Enter(clip);
                    if (clip.IsInside) clip.OnAdvance(Target, clip.Length, clip.Length);
                }
                Leave(clip);
                continue;
            }
            Enter(clip);
            clip.OnAdvance(Target, time - clip.Start, clip.Length);
        }
    }

    void Enter(TimelineClip clip)
    {
        if (clip.IsInside) return;

        clip.IsInside = true;
        clip.OnEnter(Target);
    }

    void Leave(TimelineClip clip)
    {
        if (!clip.IsInside) return;

        clip.IsInside = false;
        clip.OnLeave(Target);
    }
}

/// <summary>Blends the target's colour; code may set both ends before playing.</summary>
public sealed class ColorClip : TimelineClip
{
    [Template] Color m_from = Color.White;
    [Template] Color m_to = Color.White;
    [Template] Ease m_ease;

    public Color From { get => m_from; set => m_from = value; }
    public Color To { get => m_to; set => m_to = value; }

    protected internal override void OnAdvance(SceneObject? target, float time, float length)
    {
        if (target?.Get<IColored>() is { } colored)
            colored.Color =
                Color.Lerp(m_from, m_to, m_ease.Apply(length > 0f ? Math.Clamp(time / length, 0f, 1f) : 1f));
    }
}

/// <summary>Plays another timeline while it lasts.</summary>
public sealed class NestedClip : TimelineClip
{
    protected internal override void OnEnter(SceneObject? target) => target?.Get<TimelinePlayer>()?.Play();
    protected internal override void OnLeave(SceneObject? target) => target?.Get<TimelinePlayer>()?.Stop();
}
