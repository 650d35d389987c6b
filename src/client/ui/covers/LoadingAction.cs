/*
 * Shows a random choice of tips one after another. AddTips draws them, shows the first and starts
 * a routine that calls OnUpdateButton for each further page, until RemoveTips stops it. Both share
 * m_indexCounter, which holds the tip to show next, not the visible one.
 */
using System.Collections;

namespace kvo.client.ui;

/// <summary>The panel of tips that turns its pages while something loads.</summary>
public sealed class LoadingAction : Component
{
    const int MaxTips = 5;
    const float SecondsPerTip = 30f;

    [Template] TextLabel m_title = null!;
    [Template] TextLabel m_message = null!;
    [Template] SceneObject[] m_marks = [];
    Routine? m_tipsUpdateCoroutine;
    int m_indexCounter;
    cTipsData[] m_tipsData = [];

    public void AddTips()
    {
        RemoveTips();
        m_tipsData = cDataUtl.Random(GameDataFactory.Instance.GetTipsDataList(), MaxTips).ToArray();
        if (m_tipsData.Length == 0)
        {
            Log.Warning("Tips data is not loading");
            return;
        }
        m_indexCounter = Random.Shared.Next(m_tipsData.Length);
        m_tipsUpdateCoroutine = CanvasCoverManager.Instance.StartRoutine(TurnPages());
        // The routine waits before its first turn, so the first tip has to be shown here.
        OnUpdateButton();
    }

    public void RemoveTips()
    {
        m_tipsUpdateCoroutine?.Stop();
        m_tipsUpdateCoroutine = null;
        m_indexCounter = 0;
    }

    public void OnUpdateButton()
    {
        if (m_tipsData.Length == 0) return;

        var tip = m_tipsData[m_indexCounter];
        m_title.Text = tip.title;
        m_message.Text = tip.message;
        for (int i = 0; i < m_marks.Length; i++) m_marks[i].IsActive = i == m_indexCounter;
        // Wraps around: with 3 tips and a start at 2, the order is 2, 0, 1, 2.
        m_indexCounter = (m_indexCounter + 1) % m_tipsData.Length;
    }

    IEnumerator TurnPages()
    {
        float time = 0f;
        while (true)
        {
            yield return null;
            // Unscaled time keeps the pages turning while the game stands still.
            time += Clock.UnscaledFrameTime;
            if (time <= SecondsPerTip) continue;

            OnUpdateButton();
            time = 0f;
        }
    }
}
