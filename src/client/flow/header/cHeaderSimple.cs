/*
 * Shows rank, stamina, gold and stones in compact form, refreshed through the callbacks that Setup
 * registers with PlayerValues. Separately, ShowView switches the parts that belong to a layout,
 * and pages can lend extra objects until RemoveAdvanceView.
 */
namespace kvo.client.flow;

/// <summary>The small header. Each home state chooses its parts, and pages may add their own.</summary>
public sealed class cHeaderSimple : Component
{
    public sealed class ViewSet
    {
        public cHeader.HeaderType m_type;
        public SceneObject m_obj = null!;
    }

    [Template] TextLabel m_userLevel = null!;
    [Template] Slider m_expBar = null!;
    [Template] CostViewDivWithSlider m_stamina = null!;
    [Template] CostView m_gold = null!;
    [Template] CostView m_stone = null!;
    [Template] SceneObject m_advanceView = null!;
    [Template] ViewSet[] m_viewSets = [];
    readonly List<SceneObject> m_advanceViews = [];

    public void Setup()
    {
        PlayerValues.Follow(this, ShowUser, ShowWallet);
        ShowUser();
        ShowWallet();
    }

    /// <summary>
    /// Touches only views whose flag differs, so before must be the layout now shown. From
    /// SimpleGold (16) to SimpleGold and SimpleStone (48), gold stays as it is and stone is
    /// switched on.
    /// </summary>
    public void ShowView(cHeader.HeaderType before, cHeader.HeaderType after)
    {
        foreach (var view in m_viewSets)
            if (before.HasFlag(view.m_type) != after.HasFlag(view.m_type))
                view.m_obj.IsActive = after.HasFlag(view.m_type);
    }

    public void AddAdvanceView(SceneObject[] objects)
    {
        foreach (var added in objects)
        {
            m_advanceViews.Add(added);
            added.SetParent(m_advanceView);
        }
    }

    /// <summary>
    /// Destroys the added objects instead of returning them to their former parent, so callers must
    /// not use them afterwards.
    /// </summary>
    public void RemoveAdvanceView()
    {
        foreach (var added in m_advanceViews) added.Destroy();
        m_advanceViews.Clear();
    }

    void ShowUser()
    {
        var user = UserData.Instance;
        cTextUtl.SetText(m_userLevel, user.Level);
        m_expBar.Value = user.ExpPercentage;
        m_stamina.SetCost(0, user.Stamina, user.MaxStamina);
    }

    void ShowWallet()
    {
        m_gold.SetCost(PlayerValues.Gold);
        m_stone.SetCost(PlayerValues.Stone);
    }
}
