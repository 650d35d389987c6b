/*
 * Previews the next class of an owned unit and sends the request for it. Setup compares the unit
 * with a record of the same unit one rank higher and shows the price. OnRunClassChange checks the
 * price again, asks the server, and on success tells the opener through CompleteClassChangeEvent
 * before the window closes.
 */
using System.Collections;

namespace kvo.client.units;

/// <summary>Shows what the next class brings and costs.</summary>
public sealed class cUnitClassChange : WindowCreatePage
{
    [Template] TextLabel m_beforeMaxLevel = null!;
    [Template] TextLabel m_afterMaxLevel = null!;

    /// <summary>The name of the next class and its abilities.</summary>
    [Template] TextLabel m_classText = null!;
    [Template] TextLabel m_costAmountText = null!;
    [Template] ExpandButton m_classChangeButton = null!;

    PlayerData? m_playerData;
    Routine? m_run;
    int m_unitInvId;

    public Action? CompleteClassChangeEvent { get; set; }

    /// <summary>
    /// Looked up at each read, by rarity and the rank to be reached: a unit of rank 2 asks for the
    /// price of rank 3.
    /// </summary>
    ClassChangeCost? Cost => m_playerData == null
        ? null : ClassChangeCostDataBase.Instance.GetData(m_playerData.Rarity, m_playerData.Rank + 1);

    /// <summary>
    /// Zero also stands for an unknown price, so HasCost decides whether the player can pay.
    /// </summary>
    public int GetCostAmount => Cost?.cost_num ?? 0;

    /// <summary>Whether the player can pay. Without a known price the class can't be changed.</summary>
    public bool HasCost => Cost is { } cost
        && cWalletManager.Instance.GetPossessCountByResourceId(cost.cost_resource) >= cost.cost_num;

    public void Setup(int unitInvId, int orderInLayer)
    {
        m_unitInvId = unitInvId;
        SetCanvasOrder(orderInLayer);
        m_playerData = GameDataFactory.Instance.CreatePossUnitFromInvId(unitInvId);
        // Without a possible next class the labels and the button stay as they were.
        if (m_playerData == null || !m_playerData.CanClassChange()
            || GameDataFactory.Instance.CreateRankPlayerData(m_playerData.Id, m_playerData.Rank + 1) is not { } next)
            return;

        cTextUtl.SetText(m_beforeMaxLevel, m_playerData.MaxLevel);
        cTextUtl.SetText(m_afterMaxLevel, next.MaxLevel);
        m_classText.Text = $"{next.JobName}\n{next.JobText}";
        cTextUtl.SetText(m_costAmountText, GetCostAmount);
        // Changes only the look; a press still reaches OnRunClassChange, which reports the
        // shortage.
        m_classChangeButton.SetGrayout(!HasCost);
    }

    public void OnRunClassChange()
    {
        // Blocks a second request once one has been sent. A shortage leaves m_run null, so its
        // message can appear again.
        if (m_run != null) return;

        if (HasCost)
            m_run = ServerAccessManager.Instance.ClassChange(
                m_unitInvId, _ => StartRoutine(ActionClassChangeComplete()), onError: null);
        else cToastTypeExpand.MakeToast(eToastType.Fast, cMessageExpand.GetText(eMessage.CLASS_CHANGE_SHORTAGE));
    }

    public void OnClose() => Close();

    IEnumerator ActionClassChangeComplete()
    {
        yield return null;
        CompleteClassChangeEvent?.Invoke();
        Close();
    }
}
