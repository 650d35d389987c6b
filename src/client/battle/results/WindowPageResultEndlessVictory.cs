using System.Collections;

namespace kvo.client.battle;

/// <summary>
/// The result of a battle without end: how many bosses were beaten, and whether that is the player's record.
/// </summary>
public sealed class WindowPageResultEndlessVictory : Component
{
    [Template] TimelinePlayer? m_animation = null;
    [Template] TimelinePlayer m_newRecordAnimation = null!;
    [Template] TextLabel? m_killCountText = null;
    [Template] string m_killCountTextFormat = "ボス討伐数 {0}";

    /// <summary>Appears when the player has seen everything.</summary>
    [Template] SceneObject m_nextButtonRoot = null!;
    bool m_nextClicked;

    public void Setup(int killCount, int maxKillCount, eMessage? popupMessage, Action? callback)
    {
        ResultAnimation.PlaceInFront(Object);
        m_killCountText?.Text = string.Format(m_killCountTextFormat, killCount);
        StartRoutine(PlaySequence(isRecord: killCount > maxKillCount, popupMessage, callback));
    }

    /// <summary>The back key presses the button too, but not before it has appeared.</summary>
    public void OnNextButton() => m_nextClicked = m_nextButtonRoot.IsActive;

    IEnumerator PlaySequence(bool isRecord, eMessage? popupMessage, Action? callback)
    {
        yield return Play(m_animation);
        if (isRecord)
        {
            SoundManager.Instance.PlaySe((int)ExtraDefine.Se.EndlessNewRecord);
            yield return Play(m_newRecordAnimation);
        }
        m_nextButtonRoot.IsActive = true;
        while (!m_nextClicked) yield return null;

        // Only the summary after other battles tells of a new rank by itself.
        yield return Celebration.ShowRank(WindowPageController.ParentType.Result, CanvasOrder.Questions);
        if (popupMessage is { } message) yield return ResultMessage.Show(message);
        // The page goes with its scene, because it hides the battlefield until the screen is dark.
        callback?.Invoke();
    }

    static IEnumerator Play(TimelinePlayer? animation)
    {
        if (animation == null) yield break;

        animation.Object.IsActive = true;
        animation.Play();
        while (animation.IsPlaying) yield return null;
    }
}
