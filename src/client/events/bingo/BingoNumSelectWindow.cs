/*
 * Shows the price, the chosen number and the points before and after, and runs the caller's action
 * only if the player accepts. Open creates the window, fills it through Setup and then puts it on
 * screen. The window itself neither spends points nor checks whether there are enough; both are
 * left to the caller and its action.
 */
namespace kvo.client.events;

/// <summary>Asks before a number is opened with points.</summary>
public sealed class BingoNumSelectWindow : WindowCreatePage
{
    const string TemplatePath = "UI/Bingo/BingoNumSelectWindow.prefab";

    [Template] CanvasOrderController m_canvasOrder = null!;
    [Template] TextLabel m_numOpenMessage = null!;
    [Template] TextLabel m_beforeDuplicationPointText = null!;
    [Template] TextLabel m_afterDuplicationPointText = null!;
    Action? m_onAccept;

    public static void Open(BingoWalletData cost, int cellNumber, Action onAccept) =>
        WindowPageManager.Instance.CreateWindowAsync<BingoNumSelectWindow>(TemplatePath, page =>
        {
            page.Setup(cost, cellNumber, onAccept);
            WindowPageManager.Instance.OpenPage(
                page, WindowPageManager.Adjunct.PanelBackNoTouch, WindowPageController.ParentType.Main);
        }, ignoreIfStateChanged: true);

    public void OnDecisionButton()
    {
        // Cancelling closes the window without reaching this call, so the action runs only on
        // acceptance.
        m_onAccept?.Invoke();
        Close();
    }

    public void OnCancelButton() => Close();

    void Setup(BingoWalletData cost, int cellNumber, Action onAccept)
    {
        // Read once when the window is set up; the texts don't follow later changes.
        long owned = cWalletManager.Instance.GetPossessCount(cost.WalletCategory, cost.WalletName);
        m_onAccept = onAccept;
        m_canvasOrder.SetupUICanvas(CanvasOrder.Stage);
        m_numOpenMessage.Text = cMessageExpand.GetText(
            eMessage.BINGO_NUM_SELECT_CONFIRM_WINDOW, cost.Count, cellNumber);
        cTextUtl.SetText(m_beforeDuplicationPointText, owned);
        // With 12 points and a price of 10, this shows 2.
        cTextUtl.SetText(m_afterDuplicationPointText, owned - cost.Count);
    }
}
