using kvo.engine.ui;

namespace kvo.engine.skeleton;

/// <summary>
/// Shows a figure and plays its motions, in the world or as a part of a canvas. The places of its bones are correct at
/// any moment, even within a step.
/// </summary>
public sealed class SkeletonView : DrawComponent, IAnimated, IColored
{
    [Template] SkeletonData? m_data = null;
    [Template] AnimationClock m_clock;
    [Template] string m_motion = "";
    [Template] bool m_isLoop = true;
    [Template] float m_speed = 1f;
    [Template] float m_mixSeconds;
    [Template] bool m_isUI;
    [Template] Color m_color = Color.White;

    /// <summary>
    /// Everything above a figure on a canvas that affects it, such as fading. Figures in the world have none.
    /// </summary>
    UiScope? m_scope;
    float[]? m_older;
    float m_mixed;

    /// <summary>
    /// Whether all parts have reached the screen. Until then none is shown, or a head would lack its face.
    /// </summary>
    bool m_isWhole;

    /// <summary>Whether other code controls the figure's time, so that it doesn't advance by itself.</summary>
    bool m_isLed;
    SkeletonMotion? m_ledMotion;

    AnimationClock IAnimated.Clock => m_clock;
    AnimationRank IAnimated.Rank => AnimationRank.Skeleton;

    void IAnimated.Advance(float seconds)
    {
        if (!m_isLed) Advance(seconds);
    }

    public override bool FollowsCanvas => m_isUI;

    public event Action<MotionEntry, SkeletonEvent>? Happened;

    /// <summary>Raised at the end of a motion, and at the end of each loop.</summary>
    public event Action<MotionEntry>? Completed;

    public SkeletonData? Data
    {
        get => m_data;
        set
        {
            m_data = value;
            Prepare();
        }
    }

    /// <summary>The figure's pose; none until there is data.</summary>
    public Skeleton? Skeleton { get; private set; }
    public MotionEntry? Current { get; private set; }

    public Color Color { get => m_color; set => m_color = value; }
    public AnimationClock ClockKind { get => m_clock; set => m_clock = value; }

    /// <summary>Light that is added to its colours: 1 makes them twice as bright.</summary>
    public float Glow { get; set; }

    /// <summary>The component's speed; it multiplies with <see cref="StateSpeed"/>.</summary>
    public float Speed { get => m_speed; set => m_speed = value; }
    public float StateSpeed { get; set; } = 1f;

    /// <summary>How many seconds one motion takes to blend into the next.</summary>
    public float MixSeconds { get => m_mixSeconds; set => m_mixSeconds = value; }
    public bool IsLoopByDefault => m_isLoop;

    /// <summary>Starts a motion from its beginning.</summary>
    /// <exception cref="ArgumentException">The figure has no such motion.</exception>
    public MotionEntry SetMotion(string name, bool isLoop)
    {
        Prepare();
        if (m_data?.FindMotion(name) is not { } motion)
            throw new ArgumentException($"{m_data?.Name ?? Object.Path} has no motion \"{name}\".");

        if (m_mixSeconds > 0f && Current != null)
        {
            Skeleton!.SaveValues(ref m_older);
            m_mixed = 0f;
        }
        else m_mixed = m_mixSeconds;
        return Current = new MotionEntry(motion, isLoop);
    }

    /// <summary>Begins the present motion anew.</summary>
    public void Restart()
    {
        if (Current is not { } entry) return;

        entry.Time = 0f;
        entry.IsComplete = false;
        Advance(0f);
    }

    /// <summary>
    /// Advances by some time and updates the pose at once. With 0 it only updates the pose, which is needed after a
    /// jump.
    /// </summary>
    public void Advance(float seconds)
    {
        if (Skeleton == null) return;

        if (Current is { } entry) Advance(entry, seconds * StateSpeed * m_speed);
        // A handler may have removed the figure.
        if (!IsAlive) return;

        Pose(Skeleton, Current?.Motion, Current?.Time ?? 0f, seconds);
    }

    /// <summary>
    /// Shows a moment of a motion. From then on the caller controls the figure's time: it doesn't advance by itself,
    /// and events of the motion aren't raised.
    /// </summary>
    /// <param name="motion">None for the figure as it is built.</param>
    // Hot: every fighter, every frame.
    public void ShowMoment(SkeletonMotion? motion, float time)
    {
        if (Skeleton == null) return;

        if (m_isLed && motion != m_ledMotion && m_mixSeconds > 0f)
        {
            Skeleton.SaveValues(ref m_older);
            m_mixed = 0f;
        }
        m_isLed = true;
        m_ledMotion = motion;
        Pose(Skeleton, motion, time, Clock.FrameTime);
    }

    /// <summary>The place of a bone in the world; the figure's own place when it has none of that name.</summary>
    public Vector2 BonePosition(string name) => m_data?.FindBone(name) is >= 0 and var bone
        ? StableMath.Transform(Skeleton!.BoneMatrix(bone).Translation, WorldMatrix)
        : Place.WorldMatrix.Translation;

    public override void Draw(DrawList list)
    {
        if (Skeleton == null || m_color.A <= 0f) return;

        m_scope ??= new UiScope(this, withOwnObject: false);
        if (m_isUI && m_scope.Mask is { } mask) list.Clip = mask.Opening;
        var color = m_color.WithAlpha(m_color.A * (m_scope.Group?.FullAlpha ?? 1f));
        if (color.A <= 0f) return;

        m_isWhole = m_isWhole || !list.HasLateTextures || IsWhole(Skeleton);
        // Invisible parts are sent to the screen too.
        if (!m_isWhole) color = color.WithAlpha(0f);
        Draw(list, Skeleton, color, isAdded: false);
        if (Glow > 0f) Draw(list, Skeleton, color.WithAlpha(color.A * MathF.Min(Glow, 1f)), isAdded: true);
    }

    static bool IsWhole(Skeleton figure)
    {
        foreach (ref readonly var slot in figure.Slots)
            if (slot.Attachment is { Sprite: { IsAlive: true } sprite } && slot.Alpha > 0f
                && sprite.Texture.Device == null)
                return false;
        return true;
    }

    void Draw(DrawList list, Skeleton figure, Color color, bool isAdded)
    {
        var world = WorldMatrix;
        var slots = figure.Slots;
        for (int i = 0; i < slots.Length; i++)
        {
            ref readonly var slot = ref slots[i];
            if (slot.Attachment is not { Sprite: { IsAlive: true } sprite } attachment || slot.Alpha <= 0f) continue;

            list.Material = slot.Material ?? Material;
            var data = m_data!.slots[i];
            var matrix = AttachmentMatrix(attachment) * figure.BoneMatrix(data.bone) * world;
            var rect =
                new Rect(-sprite.Pivot.X * sprite.Width, -sprite.Pivot.Y * sprite.Height, sprite.Width, sprite.Height);
            var tint = color.WithAlpha(color.A * slot.Alpha);
            list.AddSprite(sprite, rect, matrix, tint.ToPremultiplied(isAdded ? Blend.Add : data.blend));
        }
    }

    protected override void OnCreate() => Prepare();

    protected override void OnEnable()
    {
        Advance(0f);
    }

    protected override void OnDisable()
    {
        m_isLed = false;
        m_mixed = m_mixSeconds;
    }

    Matrix3x2 WorldMatrix =>
        m_isUI ? Place.WorldMatrix : Matrix3x2.CreateScale(1f / Sprite.PixelsPerUnit) * Place.WorldMatrix;

    static Matrix3x2 AttachmentMatrix(AttachmentData attachment) =>
        SkeletonPose.Turned(attachment.angle, attachment.scaleX, attachment.scaleY, attachment.x, attachment.y);

    void Pose(Skeleton figure, SkeletonMotion? motion, float time, float seconds)
    {
        figure.Pose(motion, time);
        if (m_mixed < m_mixSeconds && m_older != null)
        {
            m_mixed += seconds;
            figure.Mix(m_older, MathF.Min(m_mixed / m_mixSeconds, 1f));
        }
    }

    void Prepare()
    {
        if (m_data == null || Skeleton?.Data == m_data) return;

        Skeleton = new Skeleton(m_data);
        m_isWhole = false;
        Current = m_data.FindMotion(m_motion) is { } motion ? new MotionEntry(motion, m_isLoop) : null;
        m_mixed = m_mixSeconds;
        m_older = null;
    }

    /// <summary>
    /// Raises the events between two moments. A handler may jump or start another motion; the remaining events are
    /// dropped then.
    /// </summary>
    void Advance(MotionEntry entry, float seconds)
    {
        float to = entry.Time + seconds;
        float length = entry.Motion.length;
        while (true)
        {
            float end = MathF.Min(to, length);
            bool reachesEnd = to >= length && !entry.IsComplete;
            if (!RaiseEvents(entry, end, reachesEnd)) return;

            entry.Go(end);
            if (!reachesEnd) return;

            int jumps = entry.Jumps;
            if (!entry.IsLoop) entry.IsComplete = true;
            Completed?.Invoke(entry);
            if (!entry.IsLoop || length <= 0f || Current != entry || jumps != entry.Jumps || !IsAlive) return;

            to -= length;
            entry.Go(0f);
        }
    }

    bool RaiseEvents(MotionEntry entry, float to, bool withEnd)
    {
        int jumps = entry.Jumps;
        float from = entry.Time;
        foreach (var motionEvent in entry.Motion.events)
        {
            if (motionEvent.time < from || motionEvent.time > to || motionEvent.time == to && !withEnd) continue;

            Happened?.Invoke(entry, motionEvent);
            if (Current != entry || jumps != entry.Jumps || !IsAlive) return false;
        }
        return true;
    }
}
