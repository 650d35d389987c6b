namespace kvo.client.battle;

/// <summary>The counters and buttons of the header.</summary>
public sealed partial class BattleHud
{
    [Template] TextLabel m_coreLife = null!;

    /// <summary>Plays while few lights are left.</summary>
    [Template] TimelinePlayer m_coreWarning = null!;
    [Template] TextLabel m_kills = null!;
    [Template] TextLabel m_killLimit = null!;
    [Template] TextLabel m_rewards = null!;

    /// <summary>Counts the enemies. Hidden in battles without end, where nobody knows how many come.</summary>
    [Template] SceneObject m_enemyCounter = null!;

    /// <summary>One button for each speed; the one of the present speed is shown.</summary>
    [Template] SceneObject[] m_speedButtons = [];
    [Template] cToggleButton m_autoSkill = null!;

    /// <summary>Shown in place of the speed buttons while a recorded battle is played.</summary>
    [Template] SceneObject m_replaySign = null!;
    [Template] TimeLimitView m_timeLimit = null!;

    public void OnSpeedButton() => m_scene.OnSpeedButton();
    public void OnMenuButton() => m_scene.OnMenuButton();

    public void ShowSpeed(int speed)
    {
        for (int i = 0; i < m_speedButtons.Length; i++) m_speedButtons[i].IsActive = i == speed - 1;
    }

    void SetupHeader()
    {
        m_enemyCounter.IsActive = !Battle.IsEndless;
        m_autoSkill.Object.IsActive = !m_scene.IsReplay && !m_scene.Tutorial.HidesAutoSkill;
        m_replaySign.IsActive = m_scene.IsReplay;
        m_autoSkill.Setup(iniState: false, id: 0);
        m_autoSkill.SetPressEvent((isOn, _) =>
        {
            Battle.Loop.IsAutoSkill = isOn;
            ExplainAutoSkill();
        });
    }

    /// <summary>
    /// Explains once to each player what the button for automatic skills does: some would expect it to send units as
    /// well.
    /// </summary>
    static void ExplainAutoSkill()
    {
        if (cSaveUtl.Load(cSaveUtl.SaveKind.AutoSkillExplained, false)) return;

        cSaveUtl.Save(true, cSaveUtl.SaveKind.AutoSkillExplained);
        cToastTypeExpand.MakeToast(eToastType.Bottom, cMessageExpand.GetText(eMessage.TOAST_GAME_AUTO_SKILL));
    }

    void UpdateHeader()
    {
        m_coreLife.Text = NumberTexts.Of(Battle.CoreLife);
        WarnOfFewLights();
        m_kills.Text = NumberTexts.Of(Battle.KillCount);
        m_killLimit.Text = NumberTexts.Of(Battle.MapManager.GetTotalEnemyCount(), before: "/ ");
        m_rewards.Text = NumberTexts.Of(UserData.Instance.DropCount);
        m_timeLimit.ActUpdate(Battle.TimeLimit);
    }

    /// <summary>
    /// Warns when a third of the first lights or fewer are left. A fixed number wouldn't do, as many battles begin with
    /// only three.
    /// </summary>
    void WarnOfFewLights()
    {
        bool areFew = Battle.CoreLife * 3 <= Battle.MapManager.MaxCoreLife;
        if (areFew == m_coreWarning.IsPlaying) return;

        if (areFew) m_coreWarning.Play();
        else m_coreWarning.Stop();
        m_coreWarning.Place.LocalScale = Vector3.One;
        m_coreLife.Color = Color.Parse(areFew ? "#F2587A" : "#FBF6EA");
    }
}
