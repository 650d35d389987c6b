using System.Collections;

namespace kvo.client.ui;

/// <summary>
/// Reports touches on its object to the input manager under the object's name, and to its own listeners.
/// </summary>
public sealed class InputTrigger : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IPointerClick
{
    public enum Type { None = 0, Click = 1, Up = 2, Down = 3, Enter = 4, Exit = 5 }

    const float LongClickSeconds = 0.5f;

    /// <summary>How many pixels a finger may move during a long press.</summary>
    const float HoldDistance = 15f;

    [Template] bool m_bEnableLongClick;
    [Template] int mReceptionPointerCounter = 1;
    readonly Dictionary<Type, Action?> m_typeActionList = [];
    readonly GraphicColors m_colors = new();
    bool m_isGrayout;
    Vector2 m_clickStartPos;
    float m_pushingTime;
    Routine? m_pushingCounter;

    public void AddFunction(Type type, Action function) =>
        m_typeActionList[type] = m_typeActionList.GetValueOrDefault(type) + function;

    public void RemoveFunction(Type type, Action function)
    {
        if (m_typeActionList.TryGetValue(type, out var functions)) m_typeActionList[type] = functions - function;
    }

    /// <summary>Reports a press in every frame, and once more when it has lasted long enough.</summary>
    public void EnableLongClick() => m_bEnableLongClick = true;

    /// <summary>Sets how many fingers may touch the screen. With more of them, nothing is reported.</summary>
    public void SetReceptionPointerCounter(int count) => mReceptionPointerCounter = count;

    /// <summary>Makes the object grey or not. A grey one reports nothing.</summary>
    public void SetEffectiveness(bool set)
    {
        SetColorEffectiveness(set);
        Enabled = set;
    }

    public void SetColorEffectiveness(bool set)
    {
        if (set != m_isGrayout) return;

        m_isGrayout = !set;
        if (m_isGrayout)
        {
            m_colors.Clear();
            m_colors.Add(Object);
        }
        m_colors.SetEffective(set);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!IsAccepted(pointer)) return;

        InputManager.Instance.PointerDown(Name);
        if (m_bEnableLongClick) StartPushingCount(pointer);
        Call(Type.Down);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (!IsAccepted(pointer)) return;

        InputManager.Instance.PointerUp(Name);
        StopPushingCount();
        Call(Type.Up);
    }

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (!IsAccepted(pointer)) return;

        InputManager.Instance.PointerEnter(Name);
        Call(Type.Enter);
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        if (!IsAccepted(pointer)) return;

        InputManager.Instance.PointerExit(Name);
        StopPushingCount();
        Call(Type.Exit);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!IsAccepted(pointer)) return;

        InputManager.Instance.PointerClick(Name);
        PlayClick();
        Call(Type.Click);
    }

    static void PlayClick() => SoundManager.Instance.PlaySe((int)ExtraDefine.Se.SeButton);

    bool IsAccepted(PointerEvent pointer) =>
        pointer.Id < mReceptionPointerCounter && PointerSystem.Current.Touches.Count <= mReceptionPointerCounter;

    void Call(Type type) => m_typeActionList.GetValueOrDefault(type)?.Invoke();

    void StartPushingCount(PointerEvent pointer)
    {
        StopPushingCount();
        m_clickStartPos = pointer.Position;
        m_pushingCounter = StartRoutine(CountPushing(pointer));
    }

    void StopPushingCount()
    {
        m_pushingCounter?.Stop();
        m_pushingCounter = null;
        m_pushingTime = 0f;
    }

    /// <summary>Each frame counts as a step, so the number of reports is always the same.</summary>
    IEnumerator CountPushing(PointerEvent pointer)
    {
        while (m_pushingTime <= LongClickSeconds)
        {
            m_pushingTime += Clock.StepLength;
            InputManager.Instance.PointerPushing(Name);
            yield return null;
        }
        if (Vector2.Distance(m_clickStartPos, pointer.Position) <= HoldDistance)
        {
            InputManager.Instance.PointerLongClick(Name);
            PlayClick();
        }
        StopPushingCount();
    }
}
