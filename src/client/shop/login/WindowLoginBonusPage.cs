namespace kvo.client.shop;

/// <summary>
/// A sheet with a stamp for each day. Its opening animation calls the phases: today's stamp appears, a character
/// speaks, and the reward is shown. Then a touch closes the page.
/// </summary>
public sealed partial class WindowLoginBonusPage : WindowCreatePage
{
    /// <summary>The speaker stands before the ropes and behind the bubble, which broad wings would cover.</summary>
    const int FigureOrder = -1;

    [Template] Animator m_animation = null!;
    [Template] SceneObject m_periodRoot = null!;
    [Template] TextLabel m_startDt = null!;
    [Template] TextLabel m_endDt = null!;

    /// <summary>The places of the stamps. If there are more days than places, the last ones share a place.</summary>
    [Template] SceneObject[] m_slots = [];
    [Template] GridLayout? m_gridLayout = null;
    [Template] int m_skinType;
    [Template] StandingPicture? m_standingPicture = null;
    [Template] Animator m_speechFrameAnimation = null!;
    [Template] TextLabel m_speech = null!;
    [Template] TextLabel m_name = null!;
    [Template] ImageView m_bg = null!;
    [Template] ImageView m_titleLogo = null!;
    [Template] SceneObject m_touchButton = null!;

    readonly List<LoginBonusStamp> m_stampList = [];
    CharacterDataBase? m_speaker;
    cSoundPlayer? m_player;
    bool m_isRead;

    LoginBonusStamp? Today => m_stampList.Find(static stamp => stamp.IsTodayContent);

    /// <summary>Ends this sheet. It disappears when the next one has opened, or at once if it is the last.</summary>
    public override void Close()
    {
        SoundManager.Instance.StopAll(eSoundPlayerType.Voice, time: 0f);
        m_isRead = true;
    }

    // What the animation calls

    public void PhaseStamp() => Today?.Stamp();

    public void PhaseSePlay(int id) => SoundManager.Instance.PlaySe(id);

    public void PhasePlayVoice()
    {
        ShowSpeech();
        if (m_player is { IsUsing: true }) m_player.Stop(0f);
        if (m_speaker != null && Today is { VoiceId: not 0 } today)
            m_player = SoundManager.Instance.PlayVoice(m_speaker.ResourceId, m_skinType, today.VoiceId);
    }

    /// <summary>Shows the reward of today. If the sheet has none, the page can only be closed.</summary>
    public void PhaseShowPopup()
    {
        if (m_isRead || IsStartClosing) return;

        if (Today is not { } today)
        {
            m_touchButton.IsActive = true;
            return;
        }
        WindowPageRewardItemViewBase.Open(
            today.DailyData.rewards.Rewards.Select(static reward =>
                (cWalletManager.Instance.CreateIconData(reward.Category, reward.Name), reward.Count)),
            cMessageExpand.GetMessage(eMessage.GET_REWARD_PRESENT_ITEM_TEXT), WindowPageController.ParentType.Main,
            CanvasOrder.HomeRewards, popup =>
            {
                AddStartCloseFunction(() =>
                {
                    if (popup.IsAlive) popup.Close();
                });
                popup.AddStartCloseFunction(() =>
                {
                    if (IsAlive) m_touchButton.IsActive = true;
                });
            });
    }

    public void PhaseCloseLoginBonus() => Close();

    void Leave()
    {
        if (IsAlive) base.Close();
    }

    void Setup(Stamped sheet, Dictionary<string, SceneObject> templates)
    {
        m_touchButton.IsActive = false;
        ShowLook(sheet.Table);
        foreach (var (i, day) in sheet.Days.Index())
        {
            if (!templates.TryGetValue(PathOf(day), out var template)) continue;

            var stamp = template.Copy(m_slots[Math.Min(i, m_slots.Length - 1)]).Get<LoginBonusStamp>()!;
            stamp.Setup(day, sheet.Progress);
            m_stampList.Add(stamp);
        }
        m_speaker = FindSpeaker(Today?.CharaId ?? 0);
        // The page can't be closed before the animation has ended. Then a touch closes it.
        SetBackAction(static () => true);
        AddFinishOpenFunction(() =>
        {
            SetupUnit();
            Play();
            AddOnEnableFunction(Play);
        });
    }

    /// <summary>
    /// Starts the animation, also when the page comes back to the front: another page that has hidden it meanwhile has
    /// stopped the animation before its end, and the page could never be closed.
    /// </summary>
    void Play()
    {
        if (!m_touchButton.IsActive && m_animation.StateName() != "Playing") m_animation.SetTrigger("Play");
    }

    void ShowLook(cLoginBonus table)
    {
        var data = LoginBonusDataBase.Instance;
        cImageUtl.LoadStockOfImageSprite(m_bg, data.GetBgPath(table.bg_resources));
        cImageUtl.LoadStockOfImageSprite(m_titleLogo, table.title_logo_resources.Length > 0
            ? data.GetTitleLogoImagePath(table.title_logo_resources)
            : data.GetBaseTitleLogoImagePath(ClientTime.GetPrevBeginningOfMonth(ClientTime.Now, 1).Month));
        if (m_gridLayout != null && table.line_value != 0) m_gridLayout.Columns = table.line_value;
        m_periodRoot.IsActive = table.start_dt.Length > 0 && table.end_dt.Length > 0;
        var term = ClientTime.TermOf(table.start_dt, table.end_dt);
        m_startDt.Text = Date(term.Start);
        m_endDt.Text = Date(term.End);

        static string Date(DateTime? day) => day == null ? "" : ExtraDefine.ToShortDatePattern(day.Value);
    }

    /// <summary>The character who speaks. If the player has the unit, it wears its costume.</summary>
    static PlayerData? FindSpeaker(int card) => UserData.Instance.GetPossUnitFromCardId(card) is { } owned
        ? GameDataFactory.Instance.CreatePlayerData(owned, isRental: false)
        : GameDataFactory.Instance.CreatePlayerData(card);

    void SetupUnit()
    {
        m_speech.Text = Today?.SpeechText ?? "";
        m_name.Text = m_speaker?.Name ?? "";
        if (m_speaker == null || m_standingPicture == null) return;

        m_standingPicture.Show(
            m_speaker.ResourceId, (CharacterType.DrawIllust)m_skinType, Get<Canvas>()!.Order + FigureOrder);
    }

    void ShowSpeech() => m_speechFrameAnimation.SetTrigger(m_speech.Text.Length > 0 ? "Show" : "Hide");
}
