/*
 * Takes a unit from the press on the class button to the moment its new values are on screen.
 * OnClassChangeButton opens cUnitClassChange, which asks the server and calls back on success.
 * That callback starts ActionUnitClassChange, which plays the celebration between the start and
 * voice events and ends by having the unit shown again. What the button allows depends on
 * m_playerData, so it is set anew by each full Setup.
 */
using System.Collections;

namespace kvo.client.units;

/// <summary>Changes the class of a unit, and celebrates it.</summary>
public sealed partial class EquipDialog
{
    const int ClassChangeOrder = CanvasOrder.Questions;

    [Template] ExpandButton m_ClassChangeButton = null!;
    [Template] TextLabel m_classChangeNeedLevelText = null!;

    /// <summary>Lights up the unit and removes its equipment.</summary>
    [Template] TimelinePlayer m_EquipIconContentAnim = null!;

    /// <summary>Brings the equipment of the next class.</summary>
    [Template] TimelinePlayer m_nextIconsAnim = null!;

    public event Action? OnStartClassChange;
    public event Action<eVoiceType>? OnPlayVoiceClassChange;
    public event Action? CompleteClassChangeEvent;

    public void OnClassChangeButton()
    {
        // A unit that is in neither case gets no answer here; SetupClassChangeButton has already
        // given the button its reason.
        if (m_playerData.CanClassChange())
            Open<cUnitClassChange>("UI/Unit/Unit_Detail_ClassChange.prefab", page =>
            {
                page.Setup(m_unitInvId, ClassChangeOrder);
                // Runs on this dialog and not on the page, because the page closes itself right
                // after this call.
                page.CompleteClassChangeEvent = () => StartRoutine(ActionUnitClassChange());
            });
        else if (m_playerData.IsMaxClassChange)
            cToastTypeExpand.MakeToast(eToastType.Fast, cMessageExpand.GetText(eMessage.CLASS_CHANGE_MAX));
    }

    /// <summary>In the last class the button looks off, but a tap tells why.</summary>
    void SetupClassChangeButton()
    {
        bool isLast = m_playerData.IsMaxClassChange;
        m_ClassChangeButton.SetGrayout(isLast);
        // The last class passes null as well, so that the press reaches OnClassChangeButton and
        // its message.
        m_ClassChangeButton.AllowUnless(isLast || m_playerData.CanClassChange()
            ? null : cMessageExpand.GetText(eMessage.CLASS_CHANGE_NEEDS, m_playerData.MaxLevel));
        m_classChangeNeedLevelText.Object.IsActive = !isLast;
        m_classChangeNeedLevelText.Text =
            cMessageExpand.GetText(eMessage.UNIT_CLASS_CHANGE_NEED_LEVEL, m_playerData.MaxLevel);
    }

    IEnumerator ActionUnitClassChange()
    {
        OnStartClassChange?.Invoke();
        yield return GrowthMoment.Play(
            m_EquipIconContentAnim, eToastType.ClassChange, eMessage.CLASS_CHANGE_EXECUTED_TEXT);
        OnPlayVoiceClassChange?.Invoke(eVoiceType.ClassChange);
        ShowGrowth(CompleteClassChangeEvent);
        m_nextIconsAnim.Play();
    }
}
