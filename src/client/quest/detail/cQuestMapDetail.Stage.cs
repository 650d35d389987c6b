using System.Collections;

namespace kvo.client.quest;

/// <summary>What comes after the words: where the quest takes place, and who waits there.</summary>
public partial class cQuestMapDetail
{
    const int MAX_ENEMY_ICON_COUNT = 7;

    /// <summary>Stands in the world, in a group of its own before the window.</summary>
    [Template] SceneObject m_mapParent = null!;
    [Template] TimelinePlayer m_fadeAnimation = null!;
    [Template] cTimelineMapViewFadeProxyRegister m_mapFadeColorSetter = null!;
    [Template] cTimelineMapViewFadeBase m_fadeBase = null!;
    [Template] SceneObject m_enemies = null!;

    /// <summary>An enemy, to copy from.</summary>
    [Template] EnemyIcon m_originEnemyIcon = null!;

    /// <summary>By quest: whoever looks at its neighbours comes back to it.</summary>
    readonly Dictionary<int, SceneObject> m_createMapObjects = [];
    readonly List<EnemyIcon> m_enemyIcons = [];
    List<cIconKeysDataEnemy> m_allEnemyIconData = [];

    public void OnEnemyDetailButton() => WindowPageEnemyDetail.Open(m_allEnemyIconData);

    // Not on this page: what it has begun has to end also when the page closes meanwhile.
    void ShowStage(QuestData quest)
    {
        ShowEnemies([]);
        foreach (var map in m_createMapObjects.Values) map.IsActive = false;
        CanvasManager.Instance.StartRoutine(LoadStage(quest));
    }

    IEnumerator LoadStage(QuestData quest)
    {
        StageFiles? stage = null;
        yield return StageLoader.Load(quest.MapId, loaded => stage = loaded);
        if (stage == null || !IsShown(quest)) yield break;

        ShowEnemies([.. stage.GetAppEnemyIndexes()
            .Where(static id => GameDataFactory.Instance.CreateEnemyData(id, 100) is { IsUninvolved: false })
            .Select(id => new cIconKeysDataEnemy(eIconType.EnemyPicture, id, quest.EnemyRevision))]);
        if (!m_createMapObjects.ContainsKey(quest.Id)) yield return LoadMap(quest, stage);
        if (IsShown(quest)) ShowMap(m_createMapObjects[quest.Id]);
    }

    IEnumerator LoadMap(QuestData quest, StageFiles stage)
    {
        var map = m_createMapObjects[quest.Id] = new SceneObject($"Map_{quest.Id}", m_mapParent) { IsActive = false };
        CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.LoadingUnit, true);
        try { yield return FieldPreview.Show(quest, stage, map); }
        finally { CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.LoadingUnit, false); }
    }

    /// <summary>The player hasn't gone on to another quest, nor away.</summary>
    bool IsShown(QuestData quest) => IsAlive && !IsStartClosing && QuestData.Id == quest.Id;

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
