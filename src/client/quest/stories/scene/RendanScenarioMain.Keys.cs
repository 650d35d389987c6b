using kvo.engine.input;

namespace kvo.client.quest;

/// <summary>Space, Enter and the wheel turn the page, as a touch of the screen does.</summary>
public sealed partial class RendanScenarioMain
{
    /// <summary>A touch pad goes on turning the wheel for a while: that is one page all the same.</summary>
    const float WheelRest = 0.12f;

    float m_wheelRest;

    bool IsReading => m_buttons.IsActive || m_engine.Message.IsPutAway;

    protected override void OnFrame()
    {
        bool isTurned = TakeWheel();
        if (IsReading && (isTurned || Keyboard.Current.IsNextPressed)) OnTapScreen();
        else if (m_question.Object.IsActive && Keyboard.Current.IsDecidePressed) m_question.OnDecide();
    }

    /// <summary>Whether the wheel begins to turn down.</summary>
    bool TakeWheel()
    {
        m_wheelRest -= Clock.UnscaledFrameTime;
        if (PointerSystem.Current.FreeWheel.Y >= 0f) return false;

        bool isNew = m_wheelRest <= 0f;
        m_wheelRest = WheelRest;
        return isNew;
    }
}
