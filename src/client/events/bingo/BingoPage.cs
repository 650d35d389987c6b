/*
 * Runs the bingo sheet, from the server's answers to the animations that show them. Setup builds
 * m_sheetData from the session state and gives the sheet view the callbacks for cells and rewards.
 * A draw or a chosen number goes to the server, and the reply starts a flow in which PlayOpenFlow
 * opens the cell in m_sheetData and then plays the effects. IsCampaignRunning is asked before each
 * of the page's requests.
 */
using System.Collections;
using ServerData;

namespace kvo.client.events;

/// <summary>
/// The sheet of the present bingo. Tickets draw numbers. A number that was drawn before gives points, with which the
/// player can choose a number to open.
/// <para><c>.Choice.cs</c> lets the player choose, <c>.Rewards.cs</c> gives the rewards.</para>
/// </summary>
public sealed partial class BingoPage : WindowCreatePage
{
    [Template] CanvasOrderController m_canvasOrderController = null!;
    [Template] ImageView m_Bg = null!;
    [Template] StandingPicture m_standingPicture = null!;
    [Template] ToastFastObject m_fastToast = null!;
    [Template] BingoSheetView m_sheetView = null!;
    [Template] BingoCostButton m_lotteryButton = null!;
    [Template] ImageView m_logoImage = null!;
    [Template] SceneObject m_date = null!;
    [Template] TextLabel m_dateText = null!;
    [Template] string m_dateTextFormat = "{0:yyyy/M/d H:mm}まで";

    BingoData m_bingoData = null!;
    BingoSheetData m_sheetData = null!;
    /// <summary>
    /// True while a flow runs; StartFlow reads it so that two flows never overlap.
    /// </summary>
    bool m_isPlayingFlow;

    public void OnLottelyButton()
    {
        if (!IsCampaignRunning()) return;

        // The button can be pressed even without enough tickets, so the price is checked here and
        // a toast explains the shortage.
        if (m_lotteryButton.CanPay)
            ServerAccessManager.Instance.LotteryBingoCampaign(m_bingoData.ID, OnDrawn, onError: null);
        else m_fastToast.PlayToast(cMessageExpand.GetText(eMessage.SHORTAGE_BINGO_LOTTERY_TICKET));
    }

    void Setup(SessionBingoState state)
    {
        m_bingoData = state.data;
        SetHideBehind(true);
        m_fastToast.Init();
        cImageUtl.LoadStockOfImageSprite(m_Bg, BingoDataBase.Instance.GetBgPath(m_bingoData.Bg));
        cImageUtl.LoadStockOfImageSprite(
            m_logoImage, BingoDataBase.Instance.GetTitleLogoImagePath(m_bingoData.TitleLogo));
        ShowEnd(m_bingoData.End);
        m_lotteryButton.Setup(m_bingoData.Ticket);
        SetupChoice();
        m_sheetData = new BingoSheetData(state);
        m_sheetView.Setup(m_sheetData, OnSelectCell, OnReceiveLineRewardData, OnReceiveCompleteRewardData);
        // Has to follow the setup of all three cost buttons and of m_sheetData, because it reads
        // their prices and whether the sheet is complete.
        RefreshButtons();
        AddStartOpenFunction(() => m_standingPicture.Show(
            m_bingoData.StandingPicture, orderInLayer: m_canvasOrderController.BaseCanvasSortingOrder));
    }

    /// <summary>Shows the end of the campaign, if it has one.</summary>
    void ShowEnd(DateTime? end)
    {
        m_date.IsActive = end != null;
        m_dateText.Text = string.Format(m_dateTextFormat, end);
    }

    void OnDrawn(PlayBingoResponseData reply)
    {
        UserData.Instance.UpdateBingoState(reply.update_record);
        RefreshButtons();
        // An index outside the sheet, such as -1, plays nothing. With 25 cells, 0 to 24 would be
        // valid.
        if (reply.open_index >= 0 && reply.open_index < m_sheetData.Cells.Count)
            StartFlow(PlayLotteryFlow(m_sheetData.Cells[reply.open_index], isDuplication: !reply.is_new_index));
    }

    IEnumerator PlayLotteryFlow(BingoCellData cell, bool isDuplication)
    {
        yield return m_sheetView.PlayLotteryAsync(cell, isDuplication);
        // A duplicate leaves the sheet as it is and only announces the points; a new number goes
        // on to open its cell.
        if (isDuplication) m_fastToast.PlayToast(cMessageExpand.GetText(eMessage.BINGO_GET_DUPLICATION_POINT));
        else yield return PlayOpenFlow(cell);
    }

    IEnumerator PlayOpenFlow(BingoCellData cell)
    {
        // The data changes before the animations, and Open returns the lines to celebrate. The
        // buttons are refreshed at once, so a completed sheet already blocks them while the
        // effects play in turn: cell, lines, whole sheet.
        var lines = m_sheetData.Open(cell);
        RefreshButtons();
        yield return m_sheetView.PlayOpenAsync(cell);
        yield return m_sheetView.PlayLineSuccessAsync(lines);
        if (m_sheetData.IsCompleted) yield return m_sheetView.PlayCompleteAsync();
    }

    /// <summary>Runs a routine and blocks all touches until it has ended.</summary>
    void StartFlow(IEnumerator flow)
    {
        // A flow that arrives while another runs is not queued. As an iterator does nothing until
        // it is run, its steps then don't happen at all.
        if (!m_isPlayingFlow) StartRoutine(Play(flow));
    }

    IEnumerator Play(IEnumerator flow)
    {
        // Set before the first yield, so that it already holds when the flow begins.
        m_isPlayingFlow = true;
        try { yield return CanvasCoverManager.Instance.Cover(flow); }
        finally { m_isPlayingFlow = false; }
    }

    /// <summary>
    /// Whether the campaign is still open. If it has ended meanwhile, the player is told and the page closes.
    /// </summary>
    bool IsCampaignRunning()
    {
        // Compares ids, so a different campaign that has begun meanwhile counts as an end too. If
        // the page shows 3 and the present campaign is 4, or there is none, the result is false.
        if (BingoDataBase.Instance.GetIsSessionBingoData()?.ID == m_bingoData.ID) return true;

        WindowMessagePopup.Open(CanvasOrder.Top, cMessageExpand.GetMessage(eMessage.BINGO_OUT_OF_SCHEDULE), popup =>
        {
            popup.SetupOkButton(cMessageExpand.GetText(eMessage.COMMON_CLOSE), close =>
            {
                // Closes the popup first and then this page.
                close();
                Close();
            });
            WindowPageManager.Instance.OpenPage(
                popup, WindowPageManager.Adjunct.PanelBackNoTouch, WindowPageController.ParentType.Main);
        });
        // Returned at once, without waiting for the popup to be answered, so callers have to stop
        // on false.
        return false;
    }
}
