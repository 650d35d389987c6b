namespace kvo.client.ui;

/// <summary>Fades the present text of each icon. At the end of the clip the next text is shown.</summary>
public sealed class cTimelineIconPartsFadeClip : TimelineClip
{
    [Template] float startAlphaValue;
    [Template] float endAlphaValue = 1f;

    protected override void OnGraphStart(SceneObject? target) => Of(target)?.OnGraphStart();

    protected override void OnAdvance(SceneObject? target, float time, float length) =>
        Of(target)?.PrepareFrame(startAlphaValue, endAlphaValue, length > 0f ? time / length : 1f);

    protected override void OnLeave(SceneObject? target) =>
        Of(target)?.OnBehaviourPause(startAlphaValue, endAlphaValue);

    static cTimelineIconPartsFadeController? Of(SceneObject? target) => target?.Get<cTimelineIconPartsFadeController>();
}
