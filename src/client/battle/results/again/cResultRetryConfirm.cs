using System.Globalization;

namespace kvo.client.battle;

/// <summary>Asks before a quest is played again, and says what it costs.</summary>
public sealed class cResultRetryConfirm : WindowCreatePage
{
    [Template] SceneObject m_staminaContent = null!;
    [Template] TextLabel m_staminaLeft = null!;
    [Template] TextLabel m_staminaRight = null!;
    Action m_decideCallback = null!;

    public void Setup(QuestData questData, bool useStamina, Action decideCallback)
    {
        m_decideCallback = decideCallback;
        long funds = QuestAgain.GetFunds(questData);
        m_staminaContent.IsActive = useStamina;
        m_staminaLeft.Text = funds.ToString(CultureInfo.InvariantCulture);
        m_staminaRight.Text = (funds - questData.mana).ToString(CultureInfo.InvariantCulture);
    }

    public void OnDecideButton()
    {
        m_decideCallback();
        Close();
    }

    public void OnCancelButton() => Close();
}
