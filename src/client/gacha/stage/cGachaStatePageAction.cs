namespace kvo.client.gacha;

/// <summary>Shows a draw: the animation, each new unit, and finally all of them together.</summary>
public sealed class cGachaStatePageAction : WindowCreatePage
{
    const string ResultPath = "UI/Gacha/Gacha_Result.prefab";
    const int AboveResult = CanvasOrder.UnitDetail - CanvasOrder.HomePages;
    const int SimpleHierarchy = 100;
    const float WaitSeconds = 0.5f;
    const int SimpleOrder = CanvasOrder.TopPopup + 1;

    [Template] ImageDrawObject m_fadeImageDrawObject = null!;

    /// <summary>The scenery of the result.</summary>
    [Template] SceneObject m_dawn = null!;
    cGachaStateData m_state = null!;
    Action<long>? m_onRedrawAction;
    Action? m_onCloseAction;
    int m_bgmId;
    bool m_isSimple;

    /// <summary>Called after the animation of a draw outside of the tab.</summary>
    public Action? OnSimplePlayStart { get; set; }

    /// <param name="dropped">Called when the player has left the screen meanwhile.</param>
    public static void Open(int hierarchy, Action<cGachaStatePageAction> setup, Action? dropped = null) =>
        WindowPageManager.Instance.CreateWindowAsync<cGachaStatePageAction>("UI/Gacha/Gacha_Action.prefab", page =>
        {
            setup(page);
            HomeScene.HideHeaderBehind(page);
            WindowPageManager.Instance.OpenPage(page, hierarchy, WindowPageManager.Adjunct.PanelBack,
                WindowPageController.ParentType.State, immediately: false);
        }, ignoreIfStateChanged: true, dropped: dropped);

    /// <param name="bgmId">The music that is played when the player leaves.</param>
    /// <param name="isSimple">Whether the player can't draw again, because the draw was made outside of the
    /// tab.</param>
    public void Setup(cGachaStateData data, int bgmId, Action<long> onRedrawAction, Action onCloseAction, bool isPickup,
        bool isSimple)
    {
        (m_state, m_bgmId, m_isSimple) = (data, bgmId, isSimple);
        (m_onRedrawAction, m_onCloseAction) = (onRedrawAction, onCloseAction);
        m_fadeImageDrawObject.Setup();
        // The back button can only skip the animation. The result handles it by itself.
        SetBackAction(static () => true);
        AddStartOpenFunction(() =>
        {
            if (data.gachaDataArray.Count > 0) ActionGachaStart(isPickup);
            else ActionGachaResult();
        });
    }

    void ActionGachaStart(bool isPickup)
    {
        SoundManager.Instance.UpdateBgm(eBgm.GachaPlay, 0f, null);
        CharacterType.RarityType[] rarities = [.. m_state.gachaDataArray.Select(static prize =>
            prize.GachaData is cIconKeysDataUnit unit ? unit.UnitData.RarityData.ToRarity() : default)];
        GachaStagePlayer.StartGacha(rarities, () =>
        {
            // This page is seen for a moment before the units are presented, between two white pictures.
            m_fadeImageDrawObject.SetColor(Color.White);
            if (m_isSimple) CoverOtherPages();
            m_dawn.IsActive = true;
            OnSimplePlayStart?.Invoke();
            ActionGachaSummary();
        }, SceneChanger.Instance.GetNowScene().Object, isPickup, this, m_isSimple ? 0f : WaitSeconds);
    }

    /// <summary>
    /// Raises the white picture, because the page from which a ticket was used lies in front of this one.
    /// </summary>
    void CoverOtherPages()
    {
        var canvas = m_fadeImageDrawObject.Object.GetOrAdd<Canvas>();
        canvas.HasOwnOrder = true;
        canvas.Order = SimpleOrder;
    }

    void ActionGachaSummary() => WindowPageUnitAcquisition.Open(
        m_state.gachaDataArray.Where(static prize => prize.GachaData is cIconKeysDataUnit)
            .Select(static prize => (prize.GachaData, prize.IsNew)),
        skipAcquired: false, m_state.canvasOrderInLayer, () =>
        {
            if (IsAlive) ActionGachaResult();
        }, staysDark: true);

    void ActionGachaResult()
    {
        WindowPageManager.Instance.CreateWindowAsync<cGachaResult>(ResultPath, page =>
        {
            page.OnIconSelectAction = static icon => icon.OpenSimpleDetailPage(AboveResult);
            page.OnCloseAction = Leave;
            page.OnRedrawAction = m_onRedrawAction;
            page.Setup(m_state);
            m_fadeImageDrawObject.Object.IsActive = false;
            if (!m_isSimple)
            {
                page.OpenAsDialog();
                return;
            }
            page.SetSimpleSetting();
            page.SetCanvasOrder(SimpleOrder);
            WindowPageManager.Instance.OpenPage(page, SimpleHierarchy, WindowPageManager.Adjunct.PanelBack,
                WindowPageController.ParentType.TopPopup, immediately: false);
        }, ignoreIfStateChanged: true, dropped: () =>
        {
            // The screen is dark since the last unit was presented, and only the result would have brightened it.
            CanvasCoverManager.Instance.FadeScreenColor(1, Color.Clear, null);
            if (IsAlive && !IsLeaving) Leave();
        });
    }

    /// <summary>Leads back to where the draw was made.</summary>
    void Leave()
    {
        SoundManager.Instance.UpdateBgm(m_bgmId, 0f, null, isLoadOnly: false);
        m_onCloseAction?.Invoke();
    }
}
