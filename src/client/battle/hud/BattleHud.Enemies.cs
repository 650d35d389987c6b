namespace kvo.client.battle;

/// <summary>
/// Shows the enemy that the player has tapped. While none is tapped, it shows the boss on the field, and in battles
/// without end the score.
/// </summary>
public sealed partial class BattleHud
{
    /// <summary>The highest score that is shown.</summary>
    const int LimitKillCount = 999;

    [Template] TargetInfoZone m_targetInfoZone = null!;
    [Template] BossNews m_bossNews = null!;
    [Template] SceneObject m_endless = null!;
    [Template] GameKillCounter m_killCounter = null!;
    [Template] GameStatusPanel m_statusPanel = null!;

    /// <summary>The wave whose enemies the panel describes. Every wave can be stronger than the one before.</summary>
    int m_shownWave;

    /// <summary>The index of the last boss that was announced.</summary>
    int m_announcedBoss = -1;

    public void SelectEnemy(Enemy enemy) => m_targetInfoZone.SetSelectEnemy(enemy);

    public void CancelSelectEnemy() => m_targetInfoZone.CancelSelect();

    void SetupEnemies() => m_targetInfoZone.HelpPressed = OpenHelp;

    // Hot: every frame.
    void UpdateEnemies()
    {
        m_targetInfoZone.ActUpdate();
        UpdateBosses();
        if (!Battle.IsEndless) return;

        m_endless.IsActive = !m_targetInfoZone.IsSelectEnable;
        m_killCounter.SetMaxText(m_scene.Quest.EndlessMaxKillCount, LimitKillCount);
        m_killCounter.SetKillText(Battle.BossKillCount, LimitKillCount);
        ShowBuffs(Battle.MapManager.Entries);
    }

    void UpdateBosses()
    {
        foreach (var enemy in Battle.EnemyManager.GetBattleObjects())
        {
            // The values of a fighter are only complete after its first step.
            if (enemy is not BossEnemy || enemy.ExistenceTime == 0) continue;

            if (enemy.AppIndex > m_announcedBoss)
            {
                m_announcedBoss = enemy.AppIndex;
                m_bossNews.Show(enemy.Data.FullName);
            }
            if (!Battle.IsEndless && !m_targetInfoZone.IsSelectEnable) SelectEnemy(enemy);
        }
    }

    /// <summary>Shows what has made the enemies stronger.</summary>
    void ShowBuffs(MapStageEntryController waves)
    {
        if (waves.NowWaveNumber == m_shownWave) return;

        m_shownWave = waves.NowWaveNumber;
        var buffs = waves.ActivateBuffs;
        m_statusPanel.Object.IsActive = buffs.Count > 0;
        m_statusPanel.SetStatusText(
            [.. buffs.Select(static buff => cMessageExpand.GetBuffMessage(buff.Key, buff.Value).message)]);
    }

    void OpenHelp(int helpWindowId) => m_scene.OpenAtRest<WindowPageHelp>(WindowPageHelp.TemplatePath, page =>
    {
        page.Setup(helpId: "");
        page.SetHelpWindowId(helpWindowId);
        page.SetCarouselIgnoreTimeScale(true);
        page.SetTimelineTimeUpdateModeInUnscaledGameTime();
    });
}
