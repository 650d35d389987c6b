namespace kvo.client.battle;

/// <summary>Shakes the whole field when a light is lost or a boss falls. A boss also slows the time down.</summary>
sealed class JoltView(SceneObject field)
{
    const float Seconds = 0.4f;

    /// <summary>How far the field moves at its strongest, in field units.</summary>
    const float Reach = 0.06f;

    /// <summary>Makes the field slightly larger while it shakes, so that its edges stay out of sight.</summary>
    const float Growth = 0.02f;

    /// <summary>Half turns in a second, sideways and up and down.</summary>
    static readonly Vector2 Pace = new(21f, 27f);
    const float SlowSeconds = 0.5f;

    float m_time = Seconds;
    float m_slowLeft;

    /// <summary>Whether time is slow because a boss is falling.</summary>
    public bool IsTimeSlow => m_slowLeft > 0f;

    public void Jolt() => m_time = 0f;

    public void JoltSlowly()
    {
        Jolt();
        m_slowLeft = SlowSeconds;
    }

    // Hot: every frame.
    public void Update()
    {
        m_slowLeft = MathF.Max(0f, m_slowLeft - Clock.UnscaledFrameTime);
        if (m_time >= Seconds) return;

        m_time = MathF.Min(Seconds, m_time + Clock.UnscaledFrameTime);
        float rest = 1f - m_time / Seconds;
        var away = new Vector2(MathF.Sin(m_time * Pace.X * MathF.PI), 0.6f * MathF.Sin(m_time * Pace.Y * MathF.PI));
        field.Place.LocalPosition = new Vector3(away * Reach * rest * rest, field.Place.LocalPosition.Z);
        float scale = 1f + Growth * rest;
        field.Place.LocalScale = new Vector3(scale, scale, 1f);
    }
}
