/*
 * Sends a cScalableComponent on the target a pinch value that runs from the start to the end value
 * while the clip advances. Code can choose both values through the proxy register, whose inherited
 * SetData finds the clip and hands it to DoSetData.
 */
namespace kvo.client.ui;

/// <summary>Scales the target during the clip. The target may refuse.</summary>
public sealed class cTimelineScalableComponentCtrlClip : TimelineClip
{
    [Template] float m_startScaleValue = 1f;
    [Template] float m_endScaleValue = 1f;

    public float startScaleValue { get => m_startScaleValue; set => m_startScaleValue = value; }
    public float endScaleValue { get => m_endScaleValue; set => m_endScaleValue = value; }

    /// <summary>
    /// From 1 to 3, time 0.5 of length 2 sends 1.5. A length of 0 counts as finished, which avoids
    /// a division by zero.
    /// </summary>
    protected override void OnAdvance(SceneObject? target, float time, float length) =>
        target?.Get<cScalableComponent>()?.OnManualPinchAction(
            float.Lerp(m_startScaleValue, m_endScaleValue, length > 0f ? Math.Clamp(time / length, 0f, 1f) : 1f));

    /// <summary>
    /// The last advance may fall short of the clip's end, so the exact end value is sent here.
    /// </summary>
    protected override void OnLeave(SceneObject? target) =>
        target?.Get<cScalableComponent>()?.OnManualPinchAction(m_endScaleValue);
}

public sealed class cTimelineScalableComponentCtrlProxyRegister
    : cTimelineProxyRegisterBase<cTimelineScalableComponentCtrlClip, float>
{
    protected override void DoSetData(cTimelineScalableComponentCtrlClip clip, float start, float end)
    {
        clip.startScaleValue = start;
        clip.endScaleValue = end;
    }
}
