using System.Collections;

namespace kvo.client.quest;

/// <summary>What comes after the words: where the quest takes place, and who waits there.</summary>
public sealed partial class cQuestMapDetail
{
    const int MAX_ENEMY_ICON_COUNT = 7;

    /// <summary>Holds the maps. It stands in the world, in a group of its own before the window.</summary>
    [Template] SceneObject m_mapParent = null!;
    [Template] TimelinePlayer m_fadeAnimation = null!;
    [Template] cTimelineMapViewFadeProxyRegister m_mapFadeColorSetter = null!;
    [Template] cTimelineMapViewFadeBase m_fadeBase = null!;
    [Template] SceneObject m_enemies = null!;

    /// <summary>An enemy, to copy from.</summary>
    [Template] EnemyIcon m_originEnemyIcon = null!;

    /// <summary>The maps by quest: whoever looks at neighbours comes back.</summary>
    readonly Dictionary<int, SceneObject> m_createMapObjects = [];
    readonly List<EnemyIcon> m_enemyIcons = [];
    List<cIconKeysDataEnemy> m_allEnemyIconData = [];

    /// <summary>Counts what was asked for, so that only the last of it is shown.</summary>
    int m_request;

    /// <summary>Shows the quest as a place, larger than here.</summary>
    public void OnMapButton() => WindowPageQuestSelect.Open(QuestData, _ => OnSortieButton(isPlayStory: false),
        _ => OnDelegationButton());

    public void OnEnemyDetailButton() => WindowPageEnemyDetail.Open(m_allEnemyIconData);

    // Not on this page: what it has begun has to end also when the page closes meanwhile.
    void ShowStage(QuestData quest)
    {
        ShowEnemies([]);
        foreach (var map in m_createMapObjects.Values) map.IsActive = false;
        CanvasManager.Instance.StartRoutine(LoadStage(quest, ++m_request));
    }

    IEnumerator LoadStage(QuestData quest, int request)
    {
        StageFiles? stage = null;
        yield return StageLoader.Load(quest.MapId, loaded => stage = loaded);
        if (stage == null || !IsWanted(request)) yield break;

        ShowEnemies([.. stage.GetAppEnemyIndexes()
            .Where(static id => GameDataFactory.Instance.CreateEnemyData(id, 100) is { IsUninvolved: false })
            .Select(id => new cIconKeysDataEnemy(eIconType.EnemyPicture, id, quest.EnemyRevision))]);
        if (!m_createMapObjects.ContainsKey(quest.Id)) yield return LoadMap(quest, stage);
        if (IsWanted(request)) ShowMap(m_createMapObjects[quest.Id]);
    }

    IEnumerator LoadMap(QuestData quest, StageFiles stage)
    {
        var map = m_createMapObjects[quest.Id] = new SceneObject($"Map_{quest.Id}", m_mapParent) { IsActive = false };
        CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.LoadingUnit, true);
        try { yield return FieldPreview.Show(quest, stage, map); }
        finally { CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.LoadingUnit, false); }
    }

    /// <summary>Whether the player still looks at the quest for which this was asked.</summary>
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
    }
}
