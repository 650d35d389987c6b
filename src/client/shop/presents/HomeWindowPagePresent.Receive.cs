using System.Collections;
using kvo.api;
using ServerData;

namespace kvo.client.shop;

public sealed partial class HomeWindowPagePresent
{
    public void OnBulkReceived() => Run(Receive(
        [.. m_PresentNodeList[MenuMode.Accept].Where(static node => !node.HideFlag && CanTakeAtOnce(node))
            .Take(WireLimits.PresentsAtOnce)], isMulti: true));

    /// <summary>
    /// Whether a present can be received together with others. Boxes and tickets for units or draws have to be opened
    /// one by one.
    /// </summary>
    static bool CanTakeAtOnce(cPresentListNode node) => !(node.PresentData.expire_at < ClientTime.Now)
        && !IsTicket(node) && !node.PresentData.IsLootBox && UserData.Instance.CanReceivePresent(node.PresentData);

    static bool IsTicket(cPresentListNode node) =>
        node.PresentData.IsSelectTicket || cWalletManager.IsGachaTicket(node.RewardResourceId);

    void OpenPlayerPresent(int no)
    {
        if (m_PresentNodeList[MenuMode.Accept].Find(node => node.PresentData.no == no) is not { } present) return;

        // Tickets are used as soon as they leave the box. On a new day that fails, and so they have to stay there.
        if (IsTicket(present) && ServerAccessManager.Instance.LeaveIfDateChanged()) return;

        if (present.PresentData.IsSelectTicket) OpenUnitSelectTicketWindow(present);
        else if (present.PresentData.IsLootBox) Run(OpenLootBoxPresent(present));
        else Run(Receive([present], isMulti: false));
    }

    IEnumerator Receive(cPresentListNode[] wanted, bool isMulti)
    {
        if (wanted.Length == 0)
        {
            yield return SayExpired();
            yield break;
        }

        int[]? opened = null;
        yield return isMulti
            ? ServerAccessManager.Instance.OpenPresents(BoxNamePresent,
                wanted.Select(static node => node.PresentData.no), Take, onError: null)
            : ServerAccessManager.Instance.OpenPresent(BoxNamePresent, wanted[0].PresentData.no, Take, onError: null);
        // After a failed request the player has been told already.
        if (opened == null) yield break;

        PresentItem[] received = Remove(opened);
        ShowReceived([.. received.Select(static present => present.reward)], isMulti,
            allAccepted: received.Length == wanted.Length);

        void Take(OpenPresentsResponseData reply) => opened = reply.successIds;
    }

    /// <summary>Says that presents have expired since the list was shown, and shows what is left.</summary>
    IEnumerator SayExpired()
    {
        WindowPopupPage.Tell(eMessage.PRESENT_EXPIRED);
        if (IsAlive) yield return Reload();
    }

    /// <summary>Removes opened presents from the list, and reports how many are left.</summary>
    PresentItem[] Remove(IReadOnlyCollection<int> numbers)
    {
        var waiting = m_PresentNodeList[MenuMode.Accept];
        PresentItem[] received =
            [.. waiting.Select(static node => node.PresentData).Where(present => numbers.Contains(present.no))];
        waiting.RemoveAll(node => numbers.Contains(node.PresentData.no));
        if (received.Length > 0) OnPresentOpenEnd?.Invoke(waiting.Count);
        return received;
    }

    /// <summary>
    /// Runs as a routine of another object, so that it comes to its end even if the player closes the page.
    /// </summary>
    static void Run(IEnumerator receipt) =>
        SceneChanger.Instance.StartInScene(CanvasCoverManager.Instance.Cover(receipt));
}
