/*
 * Fetches the player's bingo records, turns them into the session state and creates the page from
 * it. The state has to be stored before OpenPage is called, because the page is set up from
 * UserData and not from an argument.
 */
using ServerData;

namespace kvo.client.events;

public sealed partial class BingoPage
{
    const string TemplatePath = "UI/Menu/Menu_Bingo.prefab";

    /// <summary>
    /// Asks the server for the player's progress and opens the page. Nothing happens without a campaign.
    /// </summary>
    /// <param name="closed">Called when the page has closed.</param>
    public static void Open(Action closed)
    {
        if (BingoDataBase.Instance.GetIsSessionBingoData() is not { } campaign) return;

        // Started before the request, so the background can load while the reply is awaited.
        cImageUtl.Preload(BingoDataBase.Instance.GetBgPath(campaign.Bg));
        ServerAccessManager.Instance.GetSessionBingoCampaign(reply =>
        {
            var record = Array.Find(reply.records, record => record.bingo_id == campaign.ID);
            // A player without a record for this campaign, or whose record yields no state, begins
            // with a state made from the master data.
            UserData.Instance.SetSessionBingoState((record == null ? null : SessionBingoState.CreateFromRecord(record))
                ?? SessionBingoState.CreateFromMaster(campaign));
            OpenPage(closed);
        }, onError: null);
    }

    static void OpenPage(Action closed) => WindowPageManager.Instance.CreateWindowAsync<BingoPage>(TemplatePath, page =>
    {
        page.m_canvasOrderController.SetupUICanvas(CanvasOrder.HomeFrame);
        // Setup comes before the page is opened, so it appears already filled.
        page.Setup(UserData.Instance.BingoState!);
        page.AddFinishCloseFunction(closed);
        HomeScene.HideHeaderBehind(page);
        WindowPageManager.Instance.OpenPage(
            page, WindowPageManager.Adjunct.BackAndHeaderTitle, WindowPageController.ParentType.Main);
    }, ignoreIfStateChanged: true, ignoreIfExists: true);
}
