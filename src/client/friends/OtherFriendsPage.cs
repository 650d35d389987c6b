/*
 * Fills the friend view and answers its events: following or unfollowing plays a toast, and
 * picking a player opens that player's card. Setup wires all of this and starts LoadLists, which
 * waits for the lists before it hands the chosen tab to the view. The figure of the home unit is
 * drawn separately, when the page starts to open.
 */
using System.Collections;

namespace kvo.client.friends;

/// <summary>The player's friends and followers, and others to follow.</summary>
public sealed partial class OtherFriendsPage : WindowCreatePage
{
    /// <summary>
    /// The age limit given to FriendLists.LoadOlderThan each time the page is set up.
    /// </summary>
    static readonly TimeSpan ListsLast = TimeSpan.FromMinutes(5);

    [Template] CanvasOrderController m_canvasOrderController = null!;
    [Template] FriendView m_friendView = null!;
    [Template] StandingPicture m_standingPicture = null!;
    [Template] ToastFastObject m_fastToast = null!;

    void Setup(eFriendViewTab initSelectTab)
    {
        SetHideBehind(true);
        m_fastToast.Init();
        m_friendView.Setup();
        m_friendView.OnFollowAction += () => PlayToast(eMessage.FOLLOW_TEXT_2);
        m_friendView.OnRemoveFollowAction += () => PlayToast(eMessage.TOAST_9);
        m_friendView.OnSearchFailed += m_fastToast.PlayToast;
        m_friendView.OnFriendProfileAction += ShowProfile;
        // CanvasCoverManager runs the routine, not this page, so it can still be going when the
        // page has closed.
        CanvasCoverManager.Instance.StartRoutine(LoadLists(initSelectTab));
        AddStartOpenFunction(() =>
        {
            var user = UserData.Instance;
            // Without a home unit to build, the page opens with no figure.
            if (GameDataFactory.Instance.CreatePlayerData(user.HomeUnitId, isRental: false) is not { } unit) return;

            m_standingPicture.Show(
                unit.ResourceId, user.homeUnitDrawIllust, m_canvasOrderController.BaseCanvasSortingOrder);
        });
    }

    /// <summary>
    /// MyProfilePage.Open runs its callback last, so this page closes only after the profile has
    /// been opened.
    /// </summary>
    public void OnProfileTransition() => MyProfilePage.Open(_ => Close());

    IEnumerator LoadLists(eFriendViewTab tab)
    {
        yield return FriendLists.LoadOlderThan(ListsLast);
        // The wait above can outlast the page, and a closed page must not have its view filled.
        if (IsAlive) m_friendView.SetupFriendList(tab);
    }

    void PlayToast(eMessage message) => m_fastToast.PlayToast(cMessageExpand.GetText(message));

    /// <summary>Opens the card of another player, with a button to follow.</summary>
    void ShowProfile(string playerCode) => OtherProfilePage.Open(playerCode, CanvasOrder.TopPopup, profile =>
        profile.AddStartCloseFunction(() => m_friendView.Refresh(playerCode)));
}
