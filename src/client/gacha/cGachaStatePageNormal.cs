/*
 * Builds the page of one banner from the draws in its group. Setup is a routine that its caller
 * has to finish before opening the page: for each draw it adds the currency, the extra prizes and
 * a button, whose prefab it waits for. The rows are remembered with their currency, so that
 * DrawUpdate can refresh the amounts whenever the wallet reports a change. Presses are passed on
 * to the actions given to Setup, except for the shop, which the page opens itself.
 */
using System.Collections;

namespace kvo.client.gacha;

/// <summary>The page of a banner: its units, the player's currencies, and a button for each way to draw.</summary>
public sealed class cGachaStatePageNormal : WindowCreatePage
{
    const string GACHA_HELP_ID = "gacha_store";

    [Template] CostView? m_costOrigin = null;
    [Template] SceneObject? m_costRoot = null;
    [Template] CostView? m_extraPrizeOrigin = null;
    [Template] SceneObject? m_extraPrizeRoot = null;
    [Template] SceneObject m_buttonRoot = null!;

    /// <summary>Marks the completed steps, beginning with the first.</summary>
    [Template] List<ImageView> m_stepCompleteImages = [];

    /// <summary>
    /// Each currency is listed once in each of these two lists, because AddHolding refuses a pair
    /// of category and name that it finds there.
    /// </summary>
    readonly List<(string Category, string Name, CostView View)> m_costs = [];
    readonly List<(string Category, string Name, CostView View)> m_extras = [];
    readonly List<cGachaButton> m_gachaButtons = [];
    cGachaEnclosureDataGroup m_enclosureData = null!;
    cGachaDetailData? m_gachaDetailData;
    Action<cGachaEnclosureData, long, int>? m_onDrawAction;
    Action<cGachaEnclosureDataGroup>? m_onDetailAction;
    Action<cGachaEnclosureDataGroup>? m_onUnitDetailAction;

    /// <summary>The number of its banner; negative if it has none.</summary>
    public int Id { get; private set; }
    public cGachaEnclosureDataGroup EnclosureDataGroup => m_enclosureData;

    /// <summary>Fills the page. It can be opened after that.</summary>
    public IEnumerator Setup(int id, cGachaEnclosureDataGroup group,
        Action<cGachaEnclosureData, long, int> onDrawAction, Action<cGachaEnclosureDataGroup> onDetailAction,
        Action<cGachaEnclosureDataGroup> onUnitDetailAction)
    {
        (Id, m_enclosureData) = (id, group);
        (m_onDrawAction, m_onDetailAction, m_onUnitDetailAction) = (onDrawAction, onDetailAction, onUnitDetailAction);
        // Must be read before the loop, because AddExtras takes the shop's tab from it.
        m_gachaDetailData = GachaDataBase.Instance.GetDetailData(group.EnclosureId);
        HelpId = GACHA_HELP_ID;
        foreach (var enclosure in group.Enclosure)
        {
            AddCost(enclosure);
            AddExtras(enclosure);
            // Waits for one button before the next is loaded, so they are added in the order of
            // the draws.
            yield return AddButton(enclosure);
        }
        ShowSteps();
        DrawUpdate();
        // Subscribes when the page starts to open. The amounts at that point come from the direct
        // call above.
        AddStartOpenFunction(() => cWalletManager.Instance.SubScribe(_ => DrawUpdate(), this));
        if (!TutorialManager.Instance.IsEndTutorial) AddFinishOpenFunction(PointOnTutorial);
    }

    public void OnDetailButton() => m_onDetailAction?.Invoke(m_enclosureData);
    public void OnUnitDetailButton() => m_onUnitDetailAction?.Invoke(m_enclosureData);

    /// <summary>Opens the shop that accepts the points from draws.</summary>
    public void OnExtraButton() => WindowPurchaseBase.Open(WindowPageController.ParentType.TopPopup,
        SceneChanger.Instance.GetNowScene().GetActiveOrderInLayer(), eShopWindowType.GachaPointPage,
        m_gachaDetailData?.shop_tab_id ?? 0);

    /// <summary>
    /// Adds the music that is playing at the press, so that it can be played again after the draw.
    /// </summary>
    void OnDrawButton(cGachaEnclosureData enclosure, long count) =>
        m_onDrawAction?.Invoke(enclosure, count, SoundManager.Instance.GetCurrentBgm());

    /// <summary>Adds a currency, unless the header shows it already.</summary>
    void AddCost(cGachaEnclosureData enclosure)
    {
        var (type, name) = (enclosure.CostType, enclosure.CostName);
        // The template and its root are optional; a page without them shows no currencies.
        if (m_costOrigin == null || m_costRoot == null || cWalletManager.Instance.IsPointCost(type, name))
            return;

        AddHolding(m_costs, m_costOrigin, m_costRoot, type, name);
    }

    /// <summary>
    /// Adds what the draws bring besides units. A button leads to their shop, but only below what that shop accepts.
    /// </summary>
    void AddExtras(cGachaEnclosureData enclosure)
    {
        // Without a shop for the banner, the extra prizes aren't listed at all.
        if (m_extraPrizeOrigin == null || m_extraPrizeRoot == null || m_gachaDetailData is not { shop_tab_id: not 0 })
            return;

        var shop = ShopDataBase.Instance.GetShopTabData(m_gachaDetailData.shop_tab_id);
        foreach (var prize in GachaDataBase.Instance.GetExtraPrizeData(enclosure.ExPrizeGroupId)?.Prizes ?? [])
        {
            var holding = AddHolding(
                m_extras, m_extraPrizeOrigin, m_extraPrizeRoot, prize.prize_type, prize.prize_name);
            // Null also means that an earlier draw has added this prize. Its view has been set up
            // then, so it is skipped.
            if (holding?.Get<CostViewWithButton>() is not { } view) continue;

            view.Setup(OnExtraButton);
            // Category and name must both match what the shop's tab names as its main currency.
            // Other extra prizes keep their row, but without the button.
            view.Button?.Object.IsActive = (prize.prize_type, prize.prize_name)
                == (shop?.main_draw_wallet_category, shop?.main_draw_wallet_name);
        }
    }

    /// <summary>
    /// Adds a row for a currency and returns its view, or null if the list has one already. Several
    /// draws of a banner may cost the same currency, which then gets a single row. The amount is
    /// left to DrawUpdate.
    /// </summary>
    static CostView? AddHolding(List<(string Category, string Name, CostView View)> holdings, CostView origin,
        SceneObject root, string category, string name)
    {
        if (holdings.Exists(held => held.Category == category && held.Name == name)) return null;

        var view = origin.Object.Copy(root).Get<CostView>()!;
        // The root is activated together with the row, so it can stay hidden in the prefab until
        // there is something to show.
        view.Object.IsActive = root.IsActive = true;
        if (cWalletManager.Instance.CreateIconData(category, name)?.IconPath is { } icon) view.SetIcon(icon);
        view.SetName($"{cWalletManager.Instance.GetWalletName(category, name)} : ");
        holdings.Add((category, name, view));
        return view;
    }

    IEnumerator AddButton(cGachaEnclosureData enclosure)
    {
        SceneObject? template = null;
        yield return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(
            enclosure.GetButtonPath(), loaded => template = loaded);
        // A button that can't be loaded is left out, and Setup goes on with the next draw.
        if (template?.Copy(m_buttonRoot).Get<cGachaButton>() is not { } button) yield break;

        button.Setup(enclosure, OnDrawButton);
        m_gachaButtons.Add(button);
    }

    void ShowSteps()
    {
        if (!m_enclosureData.IsStepupGacha) return;
        // Without a state for this draw, the marks stay as the prefab has them.
        if (UserData.Instance.GachaState.GetEnclosureState(m_enclosureData.Id) is not { } state) return;

        int draws = state.GetDrawCount();
        // Without a current step, the first one counts, so nothing is marked unless the draws are
        // used up.
        int step = GachaDataBase.Instance.FindCurrentStepData(m_enclosureData.Id)?.step_no ?? 1;
        // Comparing with null gives false, so a draw whose data or limit is missing never counts
        // as complete here.
        bool isComplete = draws >= GachaDataBase.Instance.GetEnclosure(m_enclosureData.Id)?.execlimit_max_times;
        // The index starts at 0 and the steps at 1. At step 3, the images 0 and 1 are marked and
        // image 2 isn't; once the limit is reached, all are.
        for (int i = 0; i < m_stepCompleteImages.Count; i++)
            m_stepCompleteImages[i].Object.IsActive = i + 1 < step || isComplete;
    }

    void DrawUpdate()
    {
        // Reads the amounts anew instead of using the reported change, so one call is right for
        // all rows. A currency without icon data shows 0.
        foreach (var (category, name, view) in m_costs.Concat(m_extras))
            view.SetCost(cWalletManager.Instance.CreateIconData(category, name)?.GetPossNum() ?? 0);
    }

    /// <summary>
    /// Handles two steps of the tutorial: after the draw it points to the deck in the footer, and
    /// before it to the button of the draw that the game's settings name. It runs when the page has
    /// opened, and Setup has loaded the buttons by then.
    /// </summary>
    void PointOnTutorial()
    {
        var tutorial = TutorialManager.Instance;
        if (tutorial.CurrentTutorialStep == eTutorialStep.Trans_Deck)
            tutorial.FooterAttractCover(eHomeStateData.Deck, eMessage.TUTORIAL_DECK_FOOTER);
        if (tutorial.CurrentTutorialStep != eTutorialStep.Trans_Gacha) return;

        string first = ExtraDefine.GetDefineData(ExtraDefine.String.Game_Tutorial_GachaId);
        tutorial.SetupTutorial(
            m_gachaButtons.Find(button => button.GachaID == first)?.Button, eMessage.TUTORIAL_GACHA_SELECT);
    }
}
