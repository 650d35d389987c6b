namespace kvo.client.ui;

/// <summary>
/// A long press that repeats faster the longer it is held. It also acts while its button is disabled.
/// </summary>
public sealed class cLongPressFasterComponent : cLongPressComponent
{
    [Template] float m_loopTimeMine = 0.033f;
    [Template] float m_timeSubMag = 1f;
    float m_defaultLoopTime;

    protected override bool IsUsable => true;

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (m_defaultLoopTime != 0f) m_loopTime = m_defaultLoopTime;
        else m_defaultLoopTime = m_loopTime;
        base.OnPointerDown(pointer);
    }

    protected override void OnRepeating() => m_loopTime = MathF.Max(m_loopTime * m_timeSubMag, m_loopTimeMine);
}
