using kvo.engine.timelines;
using kvo.engine.ui;

namespace kvo.engine.particles;

/// <summary>
/// A particle system. Systems on objects below it belong to it: they play, pause and stop together. Lengths are in
/// world units, on a canvas in its own units. Colours that are set later are used for new particles.
/// </summary>
public sealed class Particles : DrawComponent, IAnimated, IColored
{
    struct Particle
    {
        public Vector2 Place;
        public Vector2 Speed;
        public float Angle;
        public float Spin;
        public float Size;
        public float Age;
        public float Life;
        public Color Color;
    }

    [Template] Sprite? m_sprite = null;
    [Template] AnimationClock m_clock;
    [Template] bool m_isUI;
    [Template] Blend m_blend;
    [Template] bool m_playOnEnable = true;

    /// <summary>How many seconds the system creates particles; then it repeats or ends.</summary>
    [Template] float m_seconds = 1f;
    [Template] bool m_isLoop;
    [Template] float m_rate;
    [Template] int m_burst;

    /// <summary>The smallest and the largest value; each particle gets one in between.</summary>
    [Template] Vector2 m_life = Vector2.One;
    [Template] Vector2 m_speed;
    [Template] Vector2 m_sizes = Vector2.One;
    [Template] Vector2 m_angles;
    [Template] Vector2 m_spin;

    /// <summary>The direction in which particles fly, in degrees, and how far they stray to each side.</summary>
    [Template] float m_direction = 90f;
    [Template] float m_spread = 180f;
    [Template] Vector2 m_area;
    [Template] Vector2 m_gravity;

    /// <summary>These curves span a particle's life, with 30 frames for the whole of it.</summary>
    [Template] List<Key> m_growth = [];
    [Template] List<Key> m_alpha = [];
    [Template] Color m_color = Color.White;

    /// <summary>
    /// Each particle keeps its place here, and a picture between two frames finds it there. Those without a life are
    /// free places.
    /// </summary>
    readonly List<Particle> m_particles = [];
    readonly List<Particles> m_below = [];
    readonly UiScope m_scope;

    /// <summary>The state of the random numbers; 0 before the first one.</summary>
    uint m_random;
    float m_time;
    float m_owed;
    bool m_isThrowing;

    public Particles() => m_scope = new UiScope(this, withOwnObject: true);

    AnimationClock IAnimated.Clock => m_clock;
    AnimationRank IAnimated.Rank => AnimationRank.Particles;
    public override bool FollowsCanvas => m_isUI;

    public Color Color { get => m_color; set => m_color = value; }
    public AnimationClock ClockKind { get => m_clock; set => m_clock = value; }

    /// <summary>Whether the system begins again after each round; otherwise it ends after this one.</summary>
    public bool IsLoop { get => m_isLoop; set => m_isLoop = value; }
    public bool IsPaused { get; private set; }

    /// <summary>
    /// Whether the system still creates particles, or some of them are still visible, including those of systems below
    /// it.
    /// </summary>
    public bool IsBusy
    {
        get
        {
            if (m_isThrowing || m_particles.Count > 0) return true;

            foreach (var below in Below())
                if (below.m_isThrowing || below.m_particles.Count > 0) return true;
            return false;
        }
    }

    /// <summary>Goes on after a pause, or else creates new particles.</summary>
    public void Play() => All(static system =>
    {
        system.m_isThrowing |= !system.IsPaused;
        system.IsPaused = false;
    });

    public void Pause() => All(static system => system.IsPaused = true);

    /// <summary>Creates no more particles. Those that exist finish.</summary>
    public void StopThrowing() => All(static system => system.m_isThrowing = false);

    /// <summary>Begins again without particles.</summary>
    public void Restart() => All(static system => system.Begin());

    void IAnimated.Advance(float seconds)
    {
        if (!IsPaused && seconds > 0f) Move(seconds);
    }

    public override void Draw(DrawList list)
    {
        if (m_sprite is not { IsAlive: true }) return;

        float unit = m_isUI ? 1f : 1f / Sprite.PixelsPerUnit;
        var size = m_sprite.Size * unit;
        var world = Place.WorldMatrix;
        float groupAlpha = m_scope.Group?.FullAlpha ?? 1f;
        foreach (var particle in m_particles)
        {
            float frame = particle.Life > 0f ? particle.Age / particle.Life : 0f;
            float scale = particle.Size * (m_growth.Count > 0 ? Curve.Evaluate(m_growth, frame) : 1f);
            float alpha =
                particle.Color.A * groupAlpha * (m_alpha.Count > 0 ? Curve.Evaluate(m_alpha, frame) : 1f);
            if (scale <= 0f || alpha <= 0f)
            {
                list.AddQuad(m_sprite.Texture).Clear();
                continue;
            }

            var place = new Rect(-size.X * 0.5f, -size.Y * 0.5f, size.X, size.Y);
            var matrix = Matrix3x2.CreateScale(scale)
                * Matrix3x2.CreateRotation(particle.Angle * (MathF.PI / 180f))
                * Matrix3x2.CreateTranslation(particle.Place) * world;
            var (uvMin, uvMax) = m_sprite.Uv;
            list.AddQuad(m_sprite.Texture, place, uvMin, uvMax, matrix, particle.Color.WithAlpha(alpha)
                .ToPremultiplied(m_blend));
        }
    }

    protected override void OnEnable()
    {
        if (!m_playOnEnable) return;

        // What repeats goes on where it was, so that its particles still fill a page to which the player returns.
        if (m_isLoop) m_isThrowing = true;
        else Begin();
    }

    void Begin()
    {
        m_particles.Clear();
        m_time = m_owed = 0f;
        m_isThrowing = true;
    }

    List<Particles> Below()
    {
        Object.GetAllBelow(m_below);
        m_below.Remove(this);
        return m_below;
    }

    void All(Action<Particles> action)
    {
        action(this);
        foreach (var below in Below()) action(below);
    }

    // Hot: every particle, every frame.
    void Move(float seconds)
    {
        Throw(seconds);
        bool isEmpty = true;
        foreach (ref var particle in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(m_particles))
        {
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                particle = default;
                continue;
            }
            particle.Speed += m_gravity * seconds;
            particle.Place += particle.Speed * seconds;
            particle.Angle += particle.Spin * seconds;
            isEmpty = false;
        }
        if (isEmpty) m_particles.Clear();
    }

    void Throw(float seconds)
    {
        if (!m_isThrowing) return;

        if (m_time == 0f) Throw(m_burst);
        m_time += seconds;
        m_owed += m_rate * seconds;
        Throw((int)m_owed);
        m_owed -= (int)m_owed;
        if (m_time < m_seconds) return;

        m_time = 0f;
        m_isThrowing = m_isLoop;
    }

    void Throw(int count)
    {
        int place = 0;
        for (int i = 0; i < count; i++)
        {
            while (place < m_particles.Count && m_particles[place].Life > 0f) place++;
            if (place == m_particles.Count) m_particles.Add(default);
            float direction = (m_direction + (Random() * 2f - 1f) * m_spread) * (MathF.PI / 180f);
            m_particles[place] = new Particle
            {
                Place = new Vector2((Random() - 0.5f) * m_area.X, (Random() - 0.5f) * m_area.Y),
                Speed = new Vector2(MathF.Cos(direction), MathF.Sin(direction)) * Between(m_speed),
                Angle = Between(m_angles),
                Spin = Between(m_spin),
                Size = Between(m_sizes),
                Life = MathF.Max(Between(m_life), 0.01f),
                Color = m_color,
            };
        }
    }

    float Between(Vector2 ends) => ends.X + (ends.Y - ends.X) * Random();

    /// <summary>
    /// Uses its own random numbers, so that effects can't change those of the rules. Systems beside each other begin
    /// with different ones. Otherwise their particles would cover each other.
    /// </summary>
    float Random()
    {
        if (m_random == 0) m_random = 2463534242 + (uint)Object.SiblingIndex * 2654435769;
        m_random ^= m_random << 13;
        m_random ^= m_random >> 17;
        m_random ^= m_random << 5;
        return (m_random >> 8) * (1f / (1 << 24));
    }
}
