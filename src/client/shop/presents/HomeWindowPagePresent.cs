/*
 * Loads, filters and shows the present box in two modes, presents that wait and history. A mode
 * change starts Reload, which follows page tokens to the end, stores nodes for that mode in
 * m_PresentNodeList and passes the filtered ones to ShowList. ShowList marks the hidden nodes with
 * HideFlag, and bulk receipt reads those flags later, so what is shown and what is taken stay in
 * step. Setup has to run before the page opens, because it registers the first load.
 */
using System.Collections;
using kvo.api;
using ServerData;

namespace kvo.client.shop;

/// <summary>
/// The presents that wait for the player, and those received earlier.
/// <para><c>.Receive.cs</c> receives presents, <c>.Boxes.cs</c> handles those that are opened or exchanged at once,
/// <c>.Received.cs</c> shows what came.</para>
/// </summary>
public sealed partial class HomeWindowPagePresent : WindowCreatePage
{
    public enum MenuMode { Accept = 0, History = 1 }

    const string BoxNamePresent = "main";
    const string BoxNameHisory = "history";
    const int RecievePresentNum = 20;
    const int NewestFirst = 1;

    [Template] cSortFilterMenu m_FilterMenu = null!;

    /// <summary>Copied for each delivery.</summary>
    [Template] cPresentListContent m_PresenListPrefab = null!;
    [Template] cPoolingScroll m_RecycleScroll = null!;
    [Template] SceneObject m_AcceptMenu = null!;
    [Template] SceneObject m_HistoryMenu = null!;
    [Template] TextLabel m_ListCountText = null!;
    [Template] Button m_BulkReceivedButton = null!;
    [Template] Vector2 m_ListSize;

    /// <summary>Shown with the reason when the list is empty.</summary>
    [Template] TextLabel[] m_EmptyTexts = [];

    /// <summary>
    /// Reload replaces a mode's list with a new one, while Remove takes opened presents out of the
    /// Accept list in place.
    /// </summary>
    readonly Dictionary<MenuMode, List<cPresentListNode>> m_PresentNodeList = new()
    {
        [MenuMode.Accept] = [],
        [MenuMode.History] = [],
    };
    MenuMode m_MenuMode;
    string m_nothingText = "";

    public Action<int>? OnPresentOpenEnd { get; set; }

    public void OnPresentButton() => ChangeMode(MenuMode.Accept);
    public void OnHistoryButton() => ChangeMode(MenuMode.History);

    public void OnOkButton()
    {
        if (m_MenuMode == MenuMode.History) ChangeMode(MenuMode.Accept);
        else Close();
    }

    void Setup()
    {
        m_FilterMenu.Setup(SearchContextFactory.CreatePresentSearchContext(), OnFilter);
        // Keeps the label's initial text before ShowList overwrites it, so that it can return
        // after a filter message.
        m_nothingText = m_EmptyTexts.FirstOrDefault()?.Text ?? "";
        // m_MenuMode is read when a row is filled, not here, so the same cells serve both modes.
        m_RecycleScroll.CopyCells(m_PresenListPrefab,
            (cPresentListContent row, cPresentListNode node) => row.Setup(node, m_MenuMode, OpenPlayerPresent));
        SetBackAction(() =>
        {
            OnOkButton();
            return true;
        });
        AddStartOpenFunction(() => ChangeMode(MenuMode.Accept));
    }

    void ChangeMode(MenuMode mode)
    {
        m_MenuMode = mode;
        m_AcceptMenu.IsActive = mode == MenuMode.Accept;
        m_HistoryMenu.IsActive = mode == MenuMode.History;
        // The routine belongs to CanvasManager and can outlive this page, hence the IsAlive checks
        // after each wait that leads back to the page's objects.
        CanvasManager.Instance.StartRoutine(ReloadFromStart());
    }

    IEnumerator ReloadFromStart()
    {
        yield return Reload();
        if (IsAlive) m_RecycleScroll.Get<ScrollView>()!.VerticalPosition = 1f;
    }

    /// <summary>Loads the whole list, page by page, before anything is shown.</summary>
    IEnumerator Reload()
    {
        // The player can switch modes while requests run. The result is stored under the mode it
        // was requested for, and only shown if that is still the current one.
        var mode = m_MenuMode;
        var presents = new List<PresentItem>();
        string? next = null;
        var server = ServerAccessManager.Instance;
        yield return mode == MenuMode.Accept
            ? server.GetPresents(BoxNamePresent, RecievePresentNum, NewestFirst, Take, onError: null)
            : server.GetPresentHistory(BoxNameHisory, RecievePresentNum, NewestFirst, Take, onError: null);
        while (!string.IsNullOrEmpty(next))
        {
            string token = next;
            // Only Take sets the token again. If a request brings no reply, the loop ends here
            // instead of asking for the same page forever, and the presents loaded so far are
            // shown.
            next = null;
            yield return mode == MenuMode.Accept ? server.GetPresentsByToken(token, Take, onError: null)
                : server.GetPresentHistoryByToken(token, Take, onError: null);
        }
        if (!IsAlive) yield break;

        var now = ClientTime.Now;
        // A comparison with a null expire_at is false, so negating it keeps presents without an
        // expiry date. Writing it as expire_at >= now would drop them.
        m_PresentNodeList[mode] =
        [
            .. presents.Where(present => mode == MenuMode.History || !(present.expire_at < now))
                .Select(present => new cPresentListNode(present, m_ListSize)),
        ];
        if (mode == m_MenuMode) ShowList(Filter(m_FilterMenu.SearchContext));

        void Take(GetPresentsResponseData reply)
        {
            presents.AddRange(reply.items);
            next = reply.seqToken;
        }
    }

    cPresentListNode[] Filter(ISearchContext? context) => context == null ? [.. m_PresentNodeList[m_MenuMode]]
        : [.. context.SearchEngine.Search(m_PresentNodeList[m_MenuMode], context).Cast<cPresentListNode>()];

    /// <summary>Shows the first presents that the player wants. Refuses a filter that would leave nothing.</summary>
    bool OnFilter(ISearchContext context)
    {
        var found = Filter(context);
        // Leaves before anything changes: the old list stays visible and the refused options
        // aren't saved.
        if (found.Length == 0) return false;

        ShowList(found);
        m_RecycleScroll.SetScrollPos(0f, 1f);
        context.SaveOptionState();
        return true;
    }

    void ShowList(cPresentListNode[] presents)
    {
        // The given presents are the same node objects as in the full list, so hiding all and then
        // clearing the flag on these leaves just the filtered ones visible.
        foreach (var node in m_PresentNodeList[m_MenuMode]) node.HideFlag = true;
        foreach (var node in presents) node.HideFlag = false;
        // Counts what one press of the bulk button can take, not the length of the list: with 5
        // shown, of which 2 are tickets and 3 can be taken together, it says 3, if the limit
        // allows that many.
        int count = Math.Min(presents.Count(CanTakeAtOnce), WireLimits.PresentsAtOnce);
        cTextUtl.SetText(m_ListCountText, count);
        m_BulkReceivedButton.AllowUnless(count > 0 ? null : eMessage.PRESENT_NONE_AT_ONCE);
        foreach (var text in m_EmptyTexts)
        {
            text.Object.IsActive = presents.Length == 0;
            // OnFilter refuses an empty result, but a reload applies the current filter without
            // that check, so presents can exist while none is shown.
            text.Text = m_PresentNodeList[m_MenuMode].Count == 0
                ? m_nothingText : cMessageExpand.GetText(eMessage.FILTER_NO_TARGET);
        }
        m_RecycleScroll.Setup(presents);
        m_RecycleScroll.ForceUpdateNode();
    }
}
