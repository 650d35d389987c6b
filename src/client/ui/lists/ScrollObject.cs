namespace kvo.client.ui;

/// <summary>
/// Endless banners: three objects show the previous, the present and the next entry, and can turn by themselves.
/// </summary>
public sealed class ScrollObject : Component
{
    const int ObjectLimitCount = 3;

    [Template] cLoopScrollRect m_scroll = null!;
    readonly List<SceneObject> m_objectList = [];
    int m_nowSelectIndex = -1;
    int m_dataMax;
    bool m_isAutoScroll;
    float m_autoScrollInterval;
    float m_autoScrollCounter;
    Action<int, SceneObject> m_drawFunction = static (_, _) => { };
    Action<int>? m_changeSelectFunction;
    Action? m_autoLeftMove;
    Action? m_autoRightMove;

    /// <param name="draw">Shows an entry in one of the three objects.</param>
    /// <param name="change">Called with the number of the new present entry.</param>
    public void Setup(SceneObject template, int count, int startIndex, Action<int, SceneObject> draw,
        Action<int>? change)
    {
        m_dataMax = count;
        m_drawFunction = draw;
        m_changeSelectFunction = change;
        m_nowSelectIndex = startIndex;
        for (int i = 0; i < ObjectLimitCount; i++)
        {
            var copy = template.Copy(m_scroll.Content.Object);
            copy.IsActive = true;
            m_objectList.Add(copy);
        }
        // The view is laid out first, because reaching its end would count as a turn.
        GameHost.Running.Layout.RunBelow(m_scroll.Object);
        m_scroll.HorizontalPosition = 0.5f;
        m_scroll.SetOnScrollMaxEvent(UpdateBanner);
        SetBanner();
    }

    public void SetAutoScrollInterval(bool isOn, float seconds)
    {
        m_isAutoScroll = isOn;
        m_autoScrollInterval = seconds;
        m_autoScrollCounter = 0f;
    }

    public void SetAutoMoveAction(Action? left, Action? right)
    {
        m_autoLeftMove = left;
        m_autoRightMove = right;
    }

    public void OnRightButton() => MoveBanner(isRight: true, isAuto: false);
    public void OnLeftButton() => MoveBanner(isRight: false, isAuto: false);

    /// <summary>Moves to any entry with a single turn.</summary>
    public void ChangeTarget(int index)
    {
        if (index < 0 || index >= m_dataMax) return;

        if (index == m_nowSelectIndex)
        {
            UpdateDraw();
            return;
        }
        bool isRight = index > m_nowSelectIndex;
        m_nowSelectIndex = CalcSelectIndex(isRight ? index - 1 : index + 1);
        m_scroll.SnapForce(isRight ? 1f : 0f);
        m_drawFunction(index, m_objectList[isRight ? 2 : 0]);
    }

    public void UpdateDraw() => m_drawFunction(m_nowSelectIndex, m_objectList[1]);

    /// <summary>The number of an entry, where the first one follows the last.</summary>
    public int CalcSelectIndex(int index)
    {
        int rest = m_dataMax == 0 ? index : index % m_dataMax;
        return rest < 0 ? m_dataMax - 1 : rest;
    }

    protected override void OnFrame()
    {
        if (!m_isAutoScroll) return;

        m_autoScrollCounter += Clock.FrameTime;
        if (m_autoScrollCounter <= m_autoScrollInterval) return;

        MoveBanner(isRight: true, isAuto: true);
        m_autoScrollCounter = 0f;
    }

    void MoveBanner(bool isRight, bool isAuto)
    {
        m_scroll.SnapForce(isRight ? 1f : 0f);
        m_drawFunction(CalcSelectIndex(m_nowSelectIndex + (isRight ? 1 : -1)), m_objectList[isRight ? 2 : 0]);
        if (isAuto) (isRight ? m_autoRightMove : m_autoLeftMove)?.Invoke();
    }

    void UpdateBanner(bool isNext)
    {
        m_nowSelectIndex = CalcSelectIndex(m_nowSelectIndex + (isNext ? 1 : -1));
        SetBanner();
    }

    void SetBanner()
    {
        for (int i = 0; i < ObjectLimitCount; i++)
            m_drawFunction(CalcSelectIndex(m_nowSelectIndex + i - 1), m_objectList[i]);
        m_changeSelectFunction?.Invoke(m_nowSelectIndex);
    }
}
