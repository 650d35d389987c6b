namespace kvo.client.events;

/// <summary>
/// Lets the player choose a number to open. That costs points, which come from numbers that were drawn twice.
/// </summary>
public sealed partial class BingoPage
{
    [Template] BingoCostButton m_numSelectButton = null!;
    [Template] BingoCostButton m_numCancelButton = null!;
    [Template] int m_selectCellSe = 40101;
    bool m_isSelectMode;

    public void OnNumSelectButton()
    {
        if (!IsCampaignRunning()) return;

        if (m_numSelectButton.CanPay) SetSelectMode(true);
        else m_fastToast.PlayToast(cMessageExpand.GetText(eMessage.SHORTAGE_BINGO_DUPLICATION_POINT));
    }

    public void OnNumCancelButton() => SetSelectMode(false);

    void SetupChoice()
    {
        m_numSelectButton.Setup(m_bingoData.Duplicate);
        m_numCancelButton.Setup(m_bingoData.Duplicate);
        SetBackAction(() =>
        {
            if (m_isSelectMode) SetSelectMode(false);
            else Close();
            return true;
        });
    }

    void SetSelectMode(bool isOn)
    {
        m_isSelectMode = isOn;
        m_sheetView.SetSelectMode(isOn);
        RefreshButtons();
    }

    void OnSelectCell(BingoCellData cell)
    {
        SoundManager.Instance.PlaySe(m_selectCellSe);
        BingoNumSelectWindow.Open(m_bingoData.Duplicate, cell.Number, () => OpenChosen(cell));
    }

    void OpenChosen(BingoCellData cell)
    {
        // The player may have thought about the choice until after the end.
        if (!IsCampaignRunning()) return;

        ServerAccessManager.Instance.OpenBingoBoard(m_bingoData.ID, cell.Index, reply =>
        {
            UserData.Instance.UpdateBingoState(reply.update_record);
            StartFlow(PlayOpenFlow(cell));
            // The player can go on choosing as long as there are enough points.
            if (!m_numSelectButton.CanPay || m_sheetData.IsCompleted) SetSelectMode(false);
        }, onError: null);
    }

    void RefreshButtons()
    {
        eMessage? reason = m_sheetData.IsCompleted ? eMessage.BINGO_COMPLETE : null;
        m_lotteryButton.Refresh();
        m_lotteryButton.AllowUnless(reason ?? (m_isSelectMode ? eMessage.BINGO_CHOOSING : null));
        foreach (var button in (BingoCostButton[])[m_numSelectButton, m_numCancelButton])
        {
            button.Refresh();
            button.AllowUnless(reason);
        }
        m_numSelectButton.Object.IsActive = !m_isSelectMode;
        m_numCancelButton.Object.IsActive = m_isSelectMode;
    }
}
