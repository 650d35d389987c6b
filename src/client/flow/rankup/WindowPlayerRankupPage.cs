namespace kvo.client.flow;

/// <summary>
/// Tells the player about a new rank, and what it brings. Call <see cref="UpdateRank"/> after everything that
/// can raise it.
/// </summary>
public sealed class WindowPlayerRankupPage : WindowCreatePage
{
    /// <summary>One value that has risen: its name, the old number and the new one.</summary>
    public sealed class BeforeAfterText
    {
        public SceneObject baseObj = null!;
        public TextLabel title = null!;
        public TextLabel before = null!;
        public TextLabel after = null!;

        /// <summary>Fills the row, or hides it when the value stayed the same.</summary>
        public void Show(eMessage name, int old, int now)
        {
            baseObj.IsActive = old != now;
            title.Text = cMessageExpand.GetText(name);
            cTextUtl.SetText(before, old);
            cTextUtl.SetText(after, now);
        }
    }

    [Template] CanvasOrderController? m_canvasController = null;
    [Template] BeforeAfterText m_level = null!;
    [Template] BeforeAfterText m_stamina = null!;
    [Template] BeforeAfterText m_follow = null!;
    [Template] Canvas? m_windowCanvas = null;
    [Template] Particles? m_particle = null;

    /// <param name="callback">Called when the player has closed the page, or at once when the rank hasn't changed or
    /// the page can't be shown.</param>
    public static void UpdateRank(Action? callback, WindowPageController.ParentType pageParentType,
        int? sortingOrder = null)
    {
        if (!UserData.Instance.IsLevelup)
        {
            callback?.Invoke();
            return;
        }
        WindowPageManager.Instance.CreateWindowAsync<WindowPlayerRankupPage>(
            "UI/Common/Common_Player_Rankup.prefab", page =>
        {
            if (sortingOrder is { } order) page.SetOrder(order);
            page.Setup(callback);
            WindowPageManager.Instance.OpenPage(page, WindowPageManager.Adjunct.PanelBack, pageParentType);
        }, ignoreIfStateChanged: false, dropped: callback);
    }

    public void Setup(Action? callback)
    {
        AddFinishCloseFunction(callback);
        var user = UserData.Instance;
        user.CheckLevelup();
        int old = user.BeforeLevel;
        m_level.Show(eMessage.PLAYER_RANKUP_TEXT_RANK, old, user.Level);
        m_stamina.Show(eMessage.PLAYER_RANKUP_TEXT_STAMINA, cUserStatusTableData.Instance.GetMaxStamina(old),
            user.MaxStamina);
        m_follow.Show(eMessage.PLAYER_RANKUP_TEXT_FOLLOW, cUserStatusTableData.Instance.GetMaxFollow(old),
            user.MaxFollow);
    }

    public void OnOkButton() => Close();

    void SetOrder(int order)
    {
        m_canvasController?.SetupUICanvas(order);
        m_windowCanvas?.Order = order + 2;
        m_particle?.Order = order + 1;
    }
}
