namespace kvo.client.flow;

/// <summary>The player's name, rank and possessions at the top of the home. It follows the player's state.</summary>
public sealed class cHeader : Component
{
    /// <summary>The parts of the header that are shown with a tab.</summary>
    [Flags]
    public enum HeaderType
    {
        None = 0, Normal = 2, SimpleUserLevel = 4, SimpleStamina = 8, SimpleGold = 16,
        SimpleStone = 32
    }

    [Template] TextLabel m_userName = null!;
    [Template] TextLabel m_userLevel = null!;
    [Template] Slider m_expBar = null!;
    [Template] TextLabel m_nextExp = null!;
    [Template] CostViewDivWithSlider m_stamina = null!;
    [Template] CostView m_gold = null!;
    [Template] CostView m_stone = null!;
    [Template] SceneObject m_staminaTimer = null!;
    [Template] TextLabel m_staminaTimerNext = null!;
    [Template] TextLabel m_staminaTimerMax = null!;
    [Template] MotionObject m_motionHeaderPlayerZone = null!;
    [Template] cHeaderSimple m_simpleHeader = null!;
    [Template] MotionObject m_simpleZone = null!;

    /// <summary>
    /// Those who hide both zones: pages with a header of their own, and the scene while its UI is hidden. The layout
    /// can change meanwhile.
    /// </summary>
    readonly HashSet<Component> m_hiders = [];

    public HeaderType NowHeaderType { get; private set; }

    public void Setup()
    {
        PlayerValues.Follow(this, ShowUser, ShowWallet);
        UserData.Instance.SubScribe(user => m_staminaTimerNext.Text = StaminaTimerText.Next(user.StaminaCountNext),
            this, UserData.Param.Stamina);
        UserData.Instance.SubScribe(user => m_staminaTimerMax.Text = StaminaTimerText.Full(user.StaminaCountMax), this,
            UserData.Param.MaxStamina);
        ShowUser();
        ShowWallet();
        m_simpleHeader.Setup();
    }

    public bool ShowsStaminaRecoverTimer => m_staminaTimer.IsActive;
    public void ShowStaminaRecoverTimer() => m_staminaTimer.IsActive = true;
    public void CloseStaminaRecoverTimer() => m_staminaTimer.IsActive = false;

    /// <summary>
    /// Hides the header and returns an action that shows it in the layout that it has by then, unless somebody else
    /// still hides it.
    /// </summary>
    public Action HideUI(Component hider)
    {
        if (m_hiders.Add(hider) && m_hiders.Count == 1) ShowZones();
        return () =>
        {
            int gone = m_hiders.RemoveWhere(other => other == hider || !other.IsAlive);
            if (gone > 0 && !IsHidden && IsAlive) ShowZones();
        };
    }

    public void AddAdvanceView(params SceneObject[] objects) => m_simpleHeader.AddAdvanceView(objects);
    public void RemoveAdvanceView() => m_simpleHeader.RemoveAdvanceView();

    /// <summary>Changes to another layout. Only the parts that differ move.</summary>
    public void MotionPlayerZone(HeaderType headerType)
    {
        if (!IsHidden)
        {
            Fade(m_motionHeaderPlayerZone, IsNormal(NowHeaderType), IsNormal(headerType));
            Fade(m_simpleZone, IsSimple(NowHeaderType), IsSimple(headerType));
        }
        PointerSystem.Current.LastClick.NoticeView();
        m_simpleHeader.ShowView(NowHeaderType, headerType);
        NowHeaderType = headerType;
    }

    bool IsHidden => m_hiders.Count > 0;

    static bool IsNormal(HeaderType type) => type.HasFlag(HeaderType.Normal);
    static bool IsSimple(HeaderType type) => (type & ~HeaderType.Normal) != HeaderType.None;

    void ShowZones()
    {
        PointerSystem.Current.LastClick.NoticeView();
        Show(m_motionHeaderPlayerZone, !IsHidden && IsNormal(NowHeaderType));
        Show(m_simpleZone, !IsHidden && IsSimple(NowHeaderType));
    }

    static void Show(MotionObject zone, bool isShown)
    {
        // It fades in, because the page that has hidden it is still fading out behind it.
        if (isShown)
        {
            zone.PlayFadeIn(null);
            return;
        }
        // A motion that is still running would hide the zone at its end.
        zone.Stop();
        zone.Object.IsActive = false;
    }

    static void Fade(MotionObject zone, bool before, bool after)
    {
        if (before == after) return;

        if (after) zone.PlayFadeIn(null);
        else zone.PlayFadeOut(null);
    }

    void ShowUser()
    {
        var user = UserData.Instance;
        m_userName.Text = user.MetaData?.Nickname ?? "";
        cTextUtl.SetText(m_userLevel, user.Level);
        m_expBar.Value = user.ExpPercentage;
        m_nextExp.Text = user.IsMaxUserLevel(user.Level) ? ""
            : cMessageExpand.GetText(eMessage.HEADER_NEXT_RANK, user.NextExp - user.Exp);
        m_stamina.SetCost(0, user.Stamina, user.MaxStamina);
    }

    void ShowWallet()
    {
        m_gold.SetCost(PlayerValues.Gold);
        m_stone.SetCost(PlayerValues.Stone);
    }
}
