namespace kvo.client.battle;

/// <summary>
/// Smooths the movement of something that moves step by step. In slow motion several frames show the same step, so it
/// continues the last movement until the next step.
/// </summary>
struct Glide
{
    /// <summary>A fighter that moves farther than this in one step didn't walk, but was put there.</summary>
    const float MostInAStep = 1f;

    Vector2 m_place;
    Vector2 m_way;
    long m_step;

    public void Begin(Vector2 place)
    {
        m_place = place;
        m_way = Vector2.Zero;
        m_step = Clock.Step;
    }

    // Hot: every fighter, every frame.
    public Vector2 Follow(Vector2 place)
    {
        if (Clock.Step != m_step)
        {
            m_way = (place - m_place) / (Clock.Step - m_step);
            if (m_way.LengthSquared() > MostInAStep * MostInAStep) m_way = Vector2.Zero;
            m_place = place;
            m_step = Clock.Step;
        }
        return place + m_way * Clock.StepPart;
    }
}
