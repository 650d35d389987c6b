using System.Collections;

namespace kvo.client.quest;

/// <summary>The map and the enemies in the window of a quest.</summary>
public sealed partial class cQuestMapDetail
{
    const int MAX_ENEMY_ICON_COUNT = 7;

    /// <summary>Holds the maps. It stands in the world, in front of the window.</summary>
    [Template] SceneObject m_mapParent = null!;
    [Template] TimelinePlayer m_fadeAnimation = null!;
    [Template] cTimelineMapViewFadeProxyRegister m_mapFadeColorSetter = null!;
    [Template] cTimelineMapViewFadeBase m_fadeBase = null!;
    [Template] SceneObject m_enemies = null!;

    /// <summary>Copied for each enemy.</summary>
    [Template] EnemyIcon m_originEnemyIcon = null!;

    /// <summary>How many enemies have no icon here. The page with their details shows all.</summary>
    [Template] TextLabel m_moreEnemies = null!;

    /// <summary>The maps by quest. They are kept, because players go back to quests that they have seen.</summary>
    readonly Dictionary<int, SceneObject> m_createMapObjects = [];
    readonly List<EnemyIcon> m_enemyIcons = [];
    List<cIconKeysDataEnemy> m_allEnemyIconData = [];

    /// <summary>The number of the last request. Results of earlier ones are dropped.</summary>
    int m_request;

    /// <summary>Opens the page that shows the map larger.</summary>
    public void OnMapButton() => WindowPageQuestSelect.Open(QuestData, _ => OnSortieButton(isPlayStory: false),
        _ => OnDelegationButton());

    public void OnEnemyDetailButton() => WindowPageEnemyDetail.Open(m_allEnemyIconData);

    // Runs as a routine of another object, because it has to come to its end even if this page closes meanwhile.
    void ShowStage(QuestData quest)
    {
        ShowEnemies([]);
        foreach (var map in m_createMapObjects.Values) map.IsActive = false;
        var load = LoadStage(quest, ++m_request);
        // The cover comes together with the window. Later it would swallow a click that has already begun.
        if (!m_createMapObjects.ContainsKey(quest.Id))
            load = CanvasCoverManager.Instance.Cover(load, CanvasCoverManager.Type.LoadingUnit);
        CanvasManager.Instance.StartRoutine(load);
    }

    IEnumerator LoadStage(QuestData quest, int request)
    {
        StageFiles? stage = null;
        yield return StageLoader.Load(quest.MapId, loaded => stage = loaded);
        if (stage == null || !IsWanted(request)) yield break;

        ShowEnemies([.. stage.GetAppEnemyIndexes()
            .Where(static id => GameDataFactory.Instance.GetEnemyData(id) is { isUninvolved: false })
            .Select(id => new cIconKeysDataEnemy(eIconType.EnemyPicture, id, quest.EnemyRevision))]);
        if (!m_createMapObjects.ContainsKey(quest.Id)) yield return LoadMap(quest, stage);
        if (IsWanted(request)) ShowMap(m_createMapObjects[quest.Id]);
    }

    IEnumerator LoadMap(QuestData quest, StageFiles stage)
    {
        var map = m_createMapObjects[quest.Id] = new SceneObject($"Map_{quest.Id}", m_mapParent) { IsActive = false };
        yield return FieldPreview.Show(quest, stage, map);
    }

    /// <summary>Whether the player still looks at the quest for which this request was made.</summary>
    bool IsWanted(int request) => IsAlive && !IsStartClosing && m_request == request;

    void ShowMap(SceneObject map)
    {
        map.IsActive = true;
        m_fadeBase.m_fadeObjects.Clear();
        m_fadeBase.m_fadeParticles.Clear();
        m_fadeBase.m_fadeObjects.AddRange(map.GetAllBelow<SpriteView>(withInactive: true));
        m_fadeBase.m_fadeParticles.AddRange(map.GetAllBelow<Particles>(withInactive: true));
        foreach (var part in map.GetAllBelow<DrawComponent>(withInactive: true)) part.MaskUse = MaskUse.Inside;
        FadeMap(Color.White.WithAlpha(0f), Color.White);
    }

    void FadeMap(Color from, Color to)
    {
        m_fadeAnimation.Stop();
        m_mapFadeColorSetter.SetData(from, to);
        m_fadeAnimation.Play();
    }

    void ShowEnemies(List<cIconKeysDataEnemy> enemies)
    {
        m_allEnemyIconData = enemies;
        foreach (var icon in m_enemyIcons) icon.Object.Destroy();
        m_enemyIcons.Clear();
        m_originEnemyIcon.Object.IsActive = false;
        foreach (var enemy in enemies.Take(MAX_ENEMY_ICON_COUNT))
        {
            var icon = m_originEnemyIcon.Object.Copy(m_enemies).Get<EnemyIcon>()!;
            icon.Object.IsActive = true;
            icon.Setup(enemy);
            m_enemyIcons.Add(icon);
        }
        int more = enemies.Count - MAX_ENEMY_ICON_COUNT;
        m_moreEnemies.Text = more > 0 ? cMessageExpand.GetText(eMessage.QUEST_MORE_ENEMIES, more) : "";
    }
}
