using System.Collections;

namespace kvo.client.gacha;

/// <summary>
/// The screen for draws: banners on the left, and the page of the selected one. <c>.Draw.cs</c> draws and shows the
/// result, <c>.Details.cs</c> shows all prizes and their chances.
/// </summary>
public sealed partial class GachaStateController : WindowStateController
{
    /// <param name="id">The banner that is shown first, or null.</param>
    public sealed class StateCmd(string? id) : WindowStateManager.SceneStateCmd(eHomeStateData.Gacha)
    {
        public string? Id => id;
    }

    const int Hierarchy = 10;
    const int FittingBanners = 5;
    const string Ticket = "ticket", Tutorial = "tutorial";

    [Template] cToggleButtonGroup m_toggleButtons = null!;
    [Template] ScrollView m_bannerScroll = null!;

    /// <summary>The parts of the tab that disappear during a draw.</summary>
    [Template] MotionObject[] m_motionObjects = [];

    readonly List<(cGachaEnclosureDataGroup Group, cGachaBanner Banner)> m_banner = [];
    string m_shownId = "";
    int m_shownPlace;
    int m_comingBanners;

    static GachaDataBase Gacha => GachaDataBase.Instance;

    /// <summary>Loads the banners and opens the page of one of them.</summary>
    public override void ActSubFunction(WindowStateManager.SceneStateCmd command)
    {
        m_shownPlace = 0;
        m_banner.Clear();
        m_toggleButtons.RemoveAll();
        m_toggleButtons.SetPressEvent(ShowGachaEnclosure);
        var open = Gacha.GetEnclosures(isAll: false)
            .Where(static group => group.Enclosure is [var first, ..] && first.IsInTerm);
        cGachaEnclosureDataGroup[] groups = [.. GachaDataBase.SortGachaBannerGachaEnclosureDataGroup(
            TutorialManager.Instance.FindTutorialGachaDataGroup(open))];
        string? wanted = (command as StateCmd)?.Id;
        string id = ChooseFirst(wanted, groups);
        // The banner in the home may be older than the end of its draws.
        ShowGachaEnclosure(id, isInstead: Gacha.GetEnclosures(isAll: true)
            .Any(group => group.EnclosureId == wanted && !group.Enclosure[0].IsInTerm));
        cGachaEnclosureDataGroup[] listed = [.. groups.Where(HasBanner)];
        m_comingBanners = listed.Length;
        for (int place = 0; place < listed.Length; place++)
            LoadBanner(listed[place], place, isShown: listed[place].EnclosureId == id);
    }

    public override void ActSetActiveUI(bool active)
    {
        Header?.Object.IsActive = active;
        // The banners stay away until the player leaves a draw, also after a look at one of its units.
        m_toggleButtons.Object.IsActive =
            active && !WindowPageManager.Instance.IsOpened(typeof(cGachaStatePageAction));
    }

    /// <summary>The banners of the last visit would flash up before they are loaded again.</summary>
    protected override void OnLoadingStart() => m_toggleButtons.RemoveAll();

    /// <param name="isInstead">Whether the player wanted a banner that has ended, and is told so.</param>
    public void ShowGachaEnclosure(string gachaId, bool isInstead = false)
    {
        m_shownId = gachaId;
        CanvasManager.Instance.StartRoutine(ExecShowGachaEnclosure(gachaId, isInstead));
    }

    void ShowGachaEnclosure(int index)
    {
        if (m_banner.Find(entry => entry.Banner.Button.Id == index).Group is { } group)
            ShowGachaEnclosure(group.EnclosureId);
    }

    /// <summary>The wanted banner, or the first one if that has ended or hasn't begun yet.</summary>
    static string ChooseFirst(string? wanted, cGachaEnclosureDataGroup[] groups)
    {
        if (TutorialManager.Instance.CurrentTutorialStep == eTutorialStep.Trans_Gacha) return Tutorial;
        if (wanted != null && Array.Exists(groups, group => group.EnclosureId == wanted)) return wanted;

        return Array.Find(groups,
            static group => !Has(group, Ticket) && !Has(group, Tutorial))?.EnclosureId ?? "";
    }

    /// <summary>
    /// Whether a draw has a banner. Tickets are used where they are kept, and the tutorial's draw can be made only
    /// once.
    /// </summary>
    static bool HasBanner(cGachaEnclosureDataGroup group) => !Has(group, Ticket)
        && !(TutorialManager.Instance.CurrentTutorialStep >= eTutorialStep.Trans_Quest5 && Has(group, Tutorial));

    static bool Has(cGachaEnclosureDataGroup group, string word) =>
        group.EnclosureId.Contains(word, StringComparison.Ordinal);

    void LoadBanner(cGachaEnclosureDataGroup group, int place, bool isShown) =>
        LoadAssetAsync<SceneObject>($"GachaEnclosure/GachaEnclosure_{group.EnclosureId}/Banner.prefab", template =>
        {
            if (!m_banner.Exists(entry => entry.Group == group)
                && template?.Copy(Object).Get<cGachaBanner>() is { } banner)
                AddBanner(banner, group, place, isShown);
            if (--m_comingBanners <= 0) ShowBanners();
        }, ignoreIfStateChanged: true);

    void AddBanner(cGachaBanner banner, cGachaEnclosureDataGroup group, int place, bool isShown)
    {
        banner.Object.IsActive = false;
        banner.Setup(group);
        banner.SiblingIndex = place;
        m_toggleButtons.Add(banner.Button, place, asChild: true);
        if (isShown) m_toggleButtons.Select(m_shownPlace = place);
        m_banner.Add((group, banner));
    }

    /// <summary>
    /// Shows all banners at once, because the others would jump whenever one of them arrives, and scrolls to the one
    /// that the command names.
    /// </summary>
    void ShowBanners()
    {
        foreach (var (_, banner) in m_banner.OrderBy(static entry => entry.Banner.SiblingIndex))
        {
            banner.Object.SiblingIndex = int.MaxValue;
            banner.Object.IsActive = true;
        }
        m_bannerScroll.Content.Object.Get<LayoutGroup>()?.LayoutNow();
        m_bannerScroll.VerticalPosition = m_shownPlace < FittingBanners ? 1f : 0f;
    }

    IEnumerator ExecShowGachaEnclosure(string gachaId, bool isInstead)
    {
        if (Gacha.GetEnclosures(isAll: false).FirstOrDefault(group => group.EnclosureId == gachaId) is not { } group)
            yield break;

        cGachaStatePageNormal? page = null;
        yield return LoadAssetAsync<SceneObject>(Gacha.GetGachaPrefabPath(group), template =>
        {
            if (template == null) cToastTypeExpand.SayNotLoaded();
            else page = WindowPageManager.Instance.CopyWindow<cGachaStatePageNormal>(template);
        }, ignoreIfStateChanged: true);
        if (page == null) yield break;

        // The page is hidden until its buttons have loaded.
        page.Object.SetParent(page.GetPageObject());
        yield return page.Setup(m_banner.FindIndex(entry => entry.Group == group), group, DrawGacha, ShowGachaDetail,
            ShowGachaUnitDetail);
        if (m_shownId != gachaId || !Object.IsEffective)
        {
            // The player has selected another banner or left the tab.
            page.GetPageObject().Destroy();
            yield break;
        }
        if (isInstead)
            page.AddFinishOpenFunction(static () => WindowPopupPage.Tell(eMessage.TERM_IS_ALREADY_END));
        ActChangeMainState(page, Hierarchy, isBackToHome: true, WindowPageManager.Adjunct.BackAndHeaderTitle);
    }
}
