namespace kvo.client.quest;

/// <summary>Space, Enter and the mouse wheel turn the page, like a touch on the screen.</summary>
public sealed partial class RendanScenarioMain
{
    /// <summary>
    /// How many seconds the wheel has to rest before it turns another page. A touch pad reports several turns for one
    /// movement.
    /// </summary>
    const float WheelRest = 0.12f;

    float m_wheelRest;

    bool IsReading => m_buttons.IsActive || m_engine.Message.IsPutAway;

    protected override void OnFrame()
    {
        bool isTurned = TakeWheel();
        m_engine.IsCovered = Scene.IsCovered || Scene.IsMinimized;
        if (m_engine.IsCovered) return;

        if (IsReading && (isTurned || Keyboard.Current.IsNextPressed || IsDecided)) ReadOn();
        else if (m_question.Object.IsActive && IsDecided) m_question.OnDecide();
    }

    static bool IsDecided => Keyboard.Current.IsDecidePressed && !PointerSystem.Current.LastClick.IsViewNew;

    /// <summary>Whether the wheel has just begun to turn down.</summary>
    bool TakeWheel()
    {
        // The wheel may have turned at the beginning of a long frame, so the rest of it only counts afterwards.
        m_wheelRest -= Clock.StepLength;
        bool isNew = m_wheelRest <= 0f;
        m_wheelRest -= Clock.UnscaledFrameTime - Clock.StepLength;
        if (PointerSystem.Current.FreeWheel.Y >= 0f) return false;

        m_wheelRest = WheelRest;
        return isNew;
    }
}
