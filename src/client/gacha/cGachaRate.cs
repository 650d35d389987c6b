/*
 * Shows up to two tables of chances in one window. Setup stores them and connects two groups of
 * toggles: one chooses between the chances and the other tabs, the other chooses the table. Both
 * tables share the same views, which are filled again at each switch, and the same scroll view,
 * whose position is kept per table. Whatever changes the content ends in ScrollTo, which lays it
 * out before it moves.
 */
namespace kvo.client.gacha;

/// <summary>
/// The prizes of a banner with their chances. Draws of several prizes have a second table for the last one. Another
/// tab describes special rules.
/// </summary>
public sealed class cGachaRate : WindowCreatePage
{
    const int Rates = 0;

    /// <summary>The content of each tab.</summary>
    [Template] List<SceneObject> m_categoryContentView = [];
    [Template] ScrollView m_categoryContentScrollRect = null!;
    [Template] cToggleButtonGroup m_categoryToggle = null!;
    [Template] cToggleButtonGroup m_gachaCategoryToggle = null!;
    [Template] RareRateView m_rateOrigin = null!;
    [Template] SceneObject m_rarityView = null!;
    [Template] CharaRateViewList m_charaOrigin = null!;
    [Template] SceneObject m_contentRarityView = null!;
    [Template] TextLabel m_detailText = null!;

    readonly List<RareRateView> m_rareView = [];
    readonly List<CharaRateViewList> m_contentView = [];
    /// <summary>
    /// One position for each table, by the same index as m_response. 1 is the top, so both start
    /// there.
    /// </summary>
    readonly float[] m_gachaCategoryScrollPosition = [1f, 1f];
    GachaRateData[] m_response = [];

    public static void Open(GachaRateData nrm, GachaRateData? adv, cGachaDetailData? detailData) =>
        WindowPageManager.Instance.OpenDialog<cGachaRate>("UI/Gacha/Gacha_ProvisionRate.prefab",
            page => page.Setup(nrm, adv, detailData), onlyOnce: true, WindowPageController.ParentType.TopPopup);

    public void Setup(GachaRateData nrm, GachaRateData? adv, cGachaDetailData? detailData)
    {
        m_response = adv == null ? [nrm] : [nrm, adv];
        m_detailText.Text = detailData?.text ?? "";
        m_categoryToggle.SetPressEvent(ShowCategoryContent);
        m_gachaCategoryToggle.SetPressEvent(id =>
        {
            // The scroll view still shows the table that is being left, which is the other of the
            // two: choosing 1 saves the position of 0. This has to happen before ShowGachaRatio
            // moves it.
            m_gachaCategoryScrollPosition[1 - id] = m_categoryContentScrollRect.VerticalPosition;
            ShowGachaRatio(id);
        });
        m_categoryToggle.Select(Rates);
        m_gachaCategoryToggle.Select(0);
        AddStartOpenFunction(() =>
        {
            // The tab comes first, because it sets the content that the scroll view moves, and the
            // table then fills it.
            ShowCategoryContent(Rates);
            ShowGachaRatio(0);
        });
    }

    /// <summary>Shows one view for each record. Views are created when they are needed, and used again.</summary>
    internal static void Fill<TView, TRecord>(List<TView> views, TRecord[] records, TView origin, SceneObject content,
        Action<TView, TRecord> show) where TView : Component
    {
        while (views.Count < records.Length) views.Add(origin.Object.Copy(content).Get<TView>()!);
        // Runs over the views, not the records, so that leftovers of a longer table are hidden.
        // With 5 views and 3 records, the last 2 become inactive.
        for (int i = 0; i < views.Count; i++)
        {
            views[i].Object.IsActive = i < records.Length;
            if (i < records.Length) show(views[i], records[i]);
        }
    }

    void ShowCategoryContent(int id)
    {
        m_gachaCategoryToggle.Object.IsActive = id == Rates && m_response.Length > 1;
        for (int i = 0; i < m_categoryContentView.Count; i++) m_categoryContentView[i].IsActive = i == id;
        m_categoryContentScrollRect.Content = m_categoryContentView[id].Place;
        ScrollTo(1f);
    }

    void ShowGachaRatio(int id)
    {
        // Units come before items. Both lists below are filled from this array, so their rarities
        // have the same order.
        GachaRateData.RarityRate[] rates = [.. m_response[id].unitRariryRate, .. m_response[id].itemRariryRate];
        Fill(m_rareView, rates, m_rateOrigin, m_rarityView,
            static (view, rate) => view.SetData(rate.Rarity.GetLogoPath(), rate.Rate));
        Fill(m_contentView, rates, m_charaOrigin, m_contentRarityView,
            static (view, rate) => view.SetData(rate.Rarity, rate.Prizes));
        ScrollTo(m_gachaCategoryScrollPosition[id]);
    }

    void ScrollTo(float position)
    {
        // New or hidden views change the height of the content, and the position is relative to
        // it. It would be off if it were set before the layout.
        m_categoryContentView[Rates].Get<LayoutGroup>()?.LayoutNow();
        m_categoryContentScrollRect.StopMovement();
        m_categoryContentScrollRect.VerticalPosition = position;
    }
}
