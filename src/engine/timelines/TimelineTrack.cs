namespace kvo.engine.timelines;

/// <summary>
/// One line of a timeline. Derived classes change their target in <see cref="Pose"/>, which can be called for any time
/// and any number of times; events that happen once belong into <see cref="SignalTrack"/> or a clip's hooks.
/// </summary>
public abstract class TimelineTrack
{
    [Template] string m_name = "";
    [Template] SceneObject? m_target = null;

    public string Name => m_name;

    /// <summary>The object that the track acts on; code may bind another one before playing.</summary>
    public SceneObject? Target { get => m_target; set => m_target = value; }

    /// <summary>The track's length in seconds.</summary>
    public abstract float Length { get; }

    protected internal virtual void OnGraphStart() { }
    protected internal virtual void OnResume() { }
    protected internal virtual void OnGraphStop() { }
    protected internal abstract void Pose(float time);
}

/// <summary>What a <see cref="ValueTrack"/> can move.</summary>
public enum TrackValue { X, Y, Depth, Scale, ScaleX, ScaleY, Angle, Alpha, Width, Height, Active }

/// <summary>Moves one value of an object along keys.</summary>
public sealed class ValueTrack : TimelineTrack
{
    [Template] TrackValue m_value;
    [Template] List<Key> m_keys = [];

    public override float Length => m_keys.Count == 0 ? 0f : m_keys[^1].Frame / Clock.FramesPerSecond;

    protected internal override void Pose(float time)
    {
        if (m_keys.Count == 0 || !Life.IsAlive(Target)) return;

        if (m_value == TrackValue.Active) Target.IsActive = Curve.Reached(m_keys, time) != 0f;
        else Apply(Target, m_value, Curve.Evaluate(m_keys, time));
    }

    // Hot: every moving value, every frame.
    static void Apply(SceneObject target, TrackValue kind, float value)
    {
        var place = target.Place;
        switch (kind)
        {
            case TrackValue.X when place.HasRect:
                place.AnchoredPosition = place.AnchoredPosition with { X = value };
                break;
            case TrackValue.Y when place.HasRect:
                place.AnchoredPosition = place.AnchoredPosition with { Y = value };
                break;
            case TrackValue.X: place.LocalPosition = place.LocalPosition with { X = value }; break;
            case TrackValue.Y: place.LocalPosition = place.LocalPosition with { Y = value }; break;
            case TrackValue.Depth: place.LocalPosition = place.LocalPosition with { Z = value }; break;
            case TrackValue.Scale: place.LocalScale = new Vector3(value, value, place.LocalScale.Z); break;
            case TrackValue.ScaleX: place.LocalScale = place.LocalScale with { X = value }; break;
            case TrackValue.ScaleY: place.LocalScale = place.LocalScale with { Y = value }; break;
            case TrackValue.Angle: place.LocalAngles = place.LocalAngles with { Z = value }; break;
            case TrackValue.Width: place.SizeDelta = place.SizeDelta with { X = value }; break;
            case TrackValue.Height: place.SizeDelta = place.SizeDelta with { Y = value }; break;
            case TrackValue.Alpha:
                if (target.Get<IFaded>() is { } group) group.Alpha = value;
                else if (target.Get<IColored>() is { } colored) colored.Color = colored.Color.WithAlpha(value);
                break;
        }
    }
}

/// <summary>Calls bound methods at moments of the timeline, in order, each once, even if the time jumps.</summary>
public sealed class SignalTrack : TimelineTrack
{
    public sealed class Signal
    {
        [Template] float m_frame;
        [Template] BoundEvent m_call = new();

        public float Time => m_frame / Clock.FramesPerSecond;
        public BoundEvent Call => m_call;
    }

    [Template] List<Signal> m_signals = [];

    public IReadOnlyList<Signal> Signals => m_signals;

    public override float Length => m_signals.Count == 0 ? 0f : m_signals[^1].Time;

    protected internal override void Pose(float time) { }
}
