/*
 * Shows the state of one line and its reward. The template fixes the line's type and index, and
 * Shows compares them with a line's data to find the matching view. Setup draws the present state
 * at once, while PlaySuccessAsync leads a line to completion with an animation.
 */
using System.Collections;

namespace kvo.client.events;

/// <summary>The ring around a complete line, and the line's reward beside the sheet.</summary>
public sealed class BingoLineView : Component
{
    [Template] eBingoLineType m_lineType;
    [Template] int m_lineIndex;
    [Template] BingoRewardIcon m_rewardIcon = null!;
    [Template] SceneObject m_lineSuccessImage = null!;
    [Template] TimelinePlayer m_lineSuccessEffect = null!;

    public bool Shows(BingoLineData line) => line.LineType == m_lineType && line.LineIndex == m_lineIndex;

    public void Setup(BingoLineData line, Action<BingoLineData> onReceive)
    {
        m_lineSuccessImage.IsActive = line.IsSuccess;
        m_rewardIcon.Setup(line.Reward, () => onReceive(line));
        m_rewardIcon.Show(line.IsSuccess, line.IsRewardReceived);
    }

    public IEnumerator PlaySuccessAsync()
    {
        m_lineSuccessImage.IsActive = true;
        m_lineSuccessEffect.Play();
        while (m_lineSuccessEffect.IsPlaying) yield return null;
        // The reward becomes receivable only when the effect has ended.
        m_rewardIcon.Show(isReceivable: true, isReceived: false);
    }

    public void SetRewardReceived() => m_rewardIcon.Show(isReceivable: true, isReceived: true);
}
