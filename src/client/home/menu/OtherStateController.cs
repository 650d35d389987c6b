using System.Collections;

namespace kvo.client.home;

/// <summary>The menu of the home. A command says which of its main pages to show.</summary>
public sealed class OtherStateController : WindowStateController
{
    public enum MainState { None = -1, Friend = 0, Picture = 1, Item = 2, Profile = 3, SubMenu = 4, Max = 5 }

    /// <param name="backToPrevState">Whether the back button leads to the previous page instead of the home.</param>
    public sealed class StateCmd(MainState key,
        bool backToPrevState) : WindowStateManager.SceneStateCmd(eHomeStateData.Menu)
    {
        public MainState Key => key;
        public bool BackToPrevState => backToPrevState;
    }

    const int BaseHierarchy = 10;

    /// <summary>The templates of the pages that fill the screen.</summary>
    static readonly Dictionary<MainState, string> Templates = new()
    {
        [MainState.Item] = "UI/Menu/Menu_Item_Main.prefab",
        [MainState.SubMenu] = "UI/Menu/Menu_Sub_Menu.prefab",
    };

    cOtherStateData mOtherStateData = new();

    public override void ActSubFunction(WindowStateManager.SceneStateCmd command)
    {
        if (command is StateCmd menu) ChangeMainState(menu.Key, menu.BackToPrevState);
    }

    public override void ActSetActiveUI(bool active) => Object.IsActive = active;

    public void ChangeMainState(MainState mainState, bool backToPrevState)
    {
        if (mainState is <= MainState.None or >= MainState.Max) return;

        if (Templates.ContainsKey(mainState)) ShowMainPage(mainState, backToPrevState, opened: null);
        else if (backToPrevState) OpenBefore(mainState);
        // When such a page closes, the menu has to be behind it, because the screen would be empty otherwise.
        else ShowMainPage(MainState.SubMenu, backToPrevState: false, () => OpenBefore(mainState));
    }

    /// <summary>Opens a page that lies in front of any screen. The album is part of the menu itself.</summary>
    static void OpenBefore(MainState page)
    {
        if (page == MainState.Friend) OtherFriendsPage.Open();
        else if (page == MainState.Profile) MyProfilePage.Open();
    }

    void ShowMainPage(MainState mainState, bool backToPrevState, Action? opened) =>
        GetSubStatePage(mainState, mOtherStateData, page =>
        {
            if (backToPrevState)
                WindowPageManager.Instance.OpenPage(page, WindowPageManager.Adjunct.BackAndHeaderTitle,
                    WindowPageController.ParentType.State);
            else
                ActChangeMainState(page, BaseHierarchy, isBackToHome: true,
                    WindowPageManager.Adjunct.BackAndHeaderTitle);
            opened?.Invoke();
        });

    protected override IEnumerator ActLoadingResources()
    {
        mOtherStateData = new cOtherStateData();
        yield return null;
    }

    static void GetSubStatePage(MainState subState, cOtherStateData data, Action<cOtherStatePageBase> callback) =>
        WindowPageManager.Instance.CreateWindowAsync<cOtherStatePageBase>(Templates[subState], page =>
        {
            page.Setup(data);
            callback(page);
        }, ignoreIfStateChanged: true);
}
