namespace kvo.client.player;

/// <summary>
/// Everything that lies on a unit's picture: attribute, class and rank, values at the bottom, and marks.
/// </summary>
public sealed class cIconFaceUnit : cIconPartsBase<eUnitIconFaceType>
{
    const string TOP_ICON_NUM_ANIMATION_DEFAULT = "NoAnimation";
    const string TOP_ICON_NUM_ANIMATION_IN = "Icon_Num";

    [Template] List<IconObject> m_footer = [];
    [Template] IconObject m_rank = null!;
    [Template] ImageView m_attrImage = null!;
    [Template] ImageView m_jobImage = null!;
    [Template] SceneObject m_new = null!;
    [Template] SceneObject m_pointUp = null!;
    [Template] SceneObject m_lock = null!;
    [Template] ImageView m_storyRewardCounterImage = null!;

    /// <summary>The background of the values, which is hidden when there are none.</summary>
    [Template] ImageView m_footerBase = null!;

    /// <summary>The background of the values on round icons.</summary>
    [Template] Sprite m_roundFooter = null!;
    [Template] SceneObject m_topIconNumRoot = null!;
    [Template] ImageView m_topIconNumImage = null!;
    [Template] TextLabel m_topIconNumText = null!;
    [Template] Animator m_topIconNumAnimator = null!;
    string m_attrPath = "";
    string m_jobPath = "";
    string m_topIconNumPath = "";

    // Hot: every icon that scrolls into view.
    public void SetLevel(int level) =>
        ShowStatus(eUnitIconFaceType.Level, level > 0, level.ToString(), eUnitIconFaceType.Level.GetLabel());

    public void SetAttr(string path, bool isShow) => ShowBadge(m_attrImage, ref m_attrPath, path, isShow);
    public void SetJob(string path, bool isShow) => ShowBadge(m_jobImage, ref m_jobPath, path, isShow);

    public void SetRank(string text, bool isShow)
    {
        m_rank.Obj.Object.IsActive = isShow;
        if (isShow && m_rank.Text != null) m_rank.Text.Text = text;
    }

    public void SetRound(bool isRound) => m_footerBase.Sprite = isRound ? m_roundFooter : null;
    public void SetNew(bool isShow) => m_new.IsActive = isShow;
    public void SetLock(bool isShow) => m_lock.IsActive = isShow;
    public void SetPointUp(bool isShow) => m_pointUp.IsActive = isShow;

    /// <summary>Shows the number of stories in white, even on a grey icon.</summary>
    public void SetStoryRewardCounterWhite()
    {
        m_storyRewardCounterImage.Color = Color.White;
        m_storyRewardCounterImage.Object.GetBelow<TextLabel>()?.Color = Color.White;
    }

    /// <param name="num">Negative to keep the present number.</param>
    /// <param name="iconPath">Empty to keep the present picture.</param>
    public void SetTopIconNum(bool isActive, long num, string iconPath)
    {
        m_topIconNumRoot.IsActive = isActive;
        if (iconPath.Length > 0) ShowBadge(m_topIconNumImage, ref m_topIconNumPath, iconPath, isActive);
        if (num >= 0) cTextUtl.SetText(m_topIconNumText, num);
    }

    public void SetTopIconNumAnimation(bool isAnimation) =>
        m_topIconNumAnimator.Play(isAnimation ? TOP_ICON_NUM_ANIMATION_IN : TOP_ICON_NUM_ANIMATION_DEFAULT);

    public override void ShowStatus(eUnitIconFaceType drawType, bool isShow, string? text, string? label)
    {
        base.ShowStatus(drawType, isShow, text, label);
        m_footerBase.Enabled = m_footer.Exists(static entry => entry.Status);
    }

    public override void ClearStatus()
    {
        base.ClearStatus();
        m_footerBase.Enabled = false;
    }

    protected override List<IconObject> GetObject() => m_footer;
}
