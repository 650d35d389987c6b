namespace kvo.client.flow;

/// <summary>One button for each tab of the home; the current one is lit.</summary>
public sealed class cFooter : Component
{
    public sealed class cFooterObject
    {
        [Template] eHomeStateData m_category;
        [Template] Button m_button = null!;
        [Template] ImageDrawObject m_selectedEffect = null!;

        public eHomeStateData Category => m_category;
        public Button Button => m_button;
        public ImageDrawObject DrawObject => m_selectedEffect;
    }

    const int LightSteps = 5;

    [Template] Animator m_animation = null!;
    [Template] cFooterObject[] m_footerObjects = [];
    [Template] SceneObject m_missionAttention = null!;
    [Template] SceneObject? m_shopAttention = null;
    [Template] SceneObject? m_storyAttention = null;
    Action<eHomeStateData>? m_selectMenuCallBack;
    bool m_isWaitShow = true;
    bool m_isShow = true;

    public void Setup(Action<eHomeStateData> selectMenuCallBack)
    {
        m_selectMenuCallBack = selectMenuCallBack;
        foreach (var tab in m_footerObjects)
        {
            tab.DrawObject.Setup();
            tab.DrawObject.SetColor(Color.Clear);
            tab.Button.Click.Add(() => OnSelectMenu(tab.Category));
        }
        UserData.Instance.UpdateMissionHook = _ =>
        {
            if (IsAlive) SetMissionAttention();
        };
        UserData.Instance.UpdateStoryStateHook = _ =>
        {
            if (IsAlive) SetStoryAttention();
        };
    }

    public void OnSelectMenu(eHomeStateData key)
    {
        if (!TutorialManager.Instance.TutorialFooterBlock(key)) m_selectMenuCallBack?.Invoke(key);
    }

    public void LightUp(eHomeStateData category)
    {
        foreach (var tab in m_footerObjects)
            tab.DrawObject.StartFade(tab.Category == category ? Color.White : Color.Clear, LightSteps, 1, null);
    }

    /// <summary>Shows or hides the footer. While its object is hidden, this takes effect later.</summary>
    public void PlayShowAnimation(bool isShow)
    {
        if (isShow == m_isShow) return;

        if (m_animation.Object.IsEffective) Animate(isShow);
        m_isWaitShow = isShow;
    }

    /// <summary>Hides the footer and returns an action that restores its state.</summary>
    public Action HideUI()
    {
        bool wasActive = Object.IsActive;
        Object.IsActive = false;
        return () =>
        {
            if (IsAlive) Object.IsActive = wasActive;
        };
    }

    public Button? FindCategoryButton(eHomeStateData category) =>
        Array.Find(m_footerObjects, tab => tab.Category == category)?.Button;

    public void SetMissionAttention() => m_missionAttention.IsActive = UserData.Instance.MissionState.HasReward;

    public void SetShopAttention() => m_shopAttention?.IsActive = UserData.Instance.ShopState.ExistsNotViewShopData;

    /// <summary>Marks the tab of the stories when there is a new story to read.</summary>
    public void SetStoryAttention() => m_storyAttention?.IsActive = UserData.Instance.StoryState.HasUnreadOfCharacters;

    protected override void OnEnable()
    {
        // The animator begins anew with the visible footer, which would cover the page that has hidden it.
        if (!m_isWaitShow) m_animation.Play("Away");
        m_isShow = m_isWaitShow;
    }

    protected override void OnDisable() => m_isShow = false;

    void Animate(bool isShow)
    {
        m_animation.SetTrigger(isShow ? "Show" : "Hide");
        m_isShow = isShow;
    }
}
