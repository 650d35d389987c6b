using System.Collections;
using System.Globalization;

namespace kvo.client.quest;

/// <summary>
/// A quest as a place: its map in small and at full size, and everybody who is on the way there. At the moment the
/// pages of quests open <see cref="cQuestMapDetail"/> instead, which tells rewards and costs, too.
/// </summary>
public sealed class WindowPageQuestSelect : WindowCreatePage
{
    const string TemplatePath = "UI/Quest/Quest_SelectSection.prefab";
    const int FigureOrder = CanvasOrder.HomePages + 1;

    /// <summary>Only those who know a quest well leave it to their units.</summary>
    const int DelegationRank = 3;

    /// <summary>How much lower those stand who fly, so that they are in the middle of the picture.</summary>
    const float FlyingOffset = -50f;

    [Template] TextLabel m_name = null!;
    [Template] TextLabel m_detail = null!;
    [Template] TextLabel m_baseLevel = null!;
    [Template] TextLabel m_mapSize = null!;
    [Template] SceneObject m_mapParent = null!;
    [Template] SceneObject m_MapTapZone = null!;

    /// <summary>An enemy, to copy from.</summary>
    [Template] cQuestEnemyIcon m_icon = null!;
    [Template] SceneObject m_icons = null!;

    /// <summary>The quest, and one of its enemies close up: one of both is shown.</summary>
    [Template] SceneObject m_QuestDetail = null!;
    [Template] SceneObject m_enemyDetail = null!;
    [Template] SceneObject m_unitView = null!;
    [Template] EnemyStatusView m_enemyStatus = null!;

    QuestData m_quest = null!;
    Action<QuestData> m_sortie = null!;
    Action<QuestData> m_delegation = null!;
    SceneObject? m_createMapObject;
    StageFiles? m_stage;

    public static void Open(QuestData quest, Action<QuestData> sortie, Action<QuestData> delegation) =>
        WindowPageManager.Instance.OpenDialog<WindowPageQuestSelect>(TemplatePath,
            page => page.Setup(quest, sortie, delegation), onlyOnce: true);

    public void OnDecideButton()
    {
        if (KeyCharacter.IsMissing(m_quest))
        {
            cToastTypeExpand.MakeToast(eToastType.Center, KeyCharacter.Condition(m_quest));
            return;
        }
        Close();
        m_sortie(m_quest);
    }

    public void OnDelegationButton()
    {
        if (m_quest.Rank >= DelegationRank) m_delegation(m_quest);
        else cToastTypeExpand.MakeToast(eToastType.Center,
            cMessageExpand.GetMessage(eMessage.DELEGATION_DISABLE).message);
    }

    public void ShowMapInfo()
    {
        if (m_createMapObject != null && m_stage != null) WindowPageMapConfirm.Open(m_createMapObject, m_stage);
    }

    public void CloseEnemyDialog() => ShowEnemyPanel(false);

    void Setup(QuestData quest, Action<QuestData> sortie, Action<QuestData> delegation)
    {
        (m_quest, m_sortie, m_delegation) = (quest, sortie, delegation);
        m_name.Text = quest.Name;
        m_detail.Text = quest.Text;
        m_baseLevel.Text = quest.RecommendLevel.ToString(CultureInfo.InvariantCulture);
        m_mapSize.Text = "";
        m_icon.Object.IsActive = false;
        m_MapTapZone.IsActive = false;
        ShowEnemyPanel(false);
        AddFinishOpenFunction(() => StartRoutine(LoadStage()));
    }

    /// <summary>It belongs to this page, and ends with it.</summary>
    IEnumerator LoadStage()
    {
        yield return StageLoader.Load(m_quest.MapId, loaded => m_stage = loaded);
        if (m_stage == null) yield break;

        m_mapSize.Text = MapCreateElement.GetText(new MapLayoutController(m_stage).MapSizeType);
        var enemies = m_stage.GetEnemyInformation();
        // Many kinds become smaller, so that nobody is left out.
        float needed = enemies.Count * m_icon.Place.Size.X * 1.1f;
        m_icons.Place.LocalScale = Vector3.One * MathF.Min(1f, m_icons.Place.Size.X / MathF.Max(needed, 1f));
        foreach (var enemy in enemies)
        {
            var icon = m_icon.Object.Copy(m_icons).Get<cQuestEnemyIcon>()!;
            icon.Object.IsActive = true;
            icon.OnSelectAction = SetEnemyDialog;
            icon.Setup(enemy, FigureOrder);
        }

        var map = new SceneObject("Map", m_mapParent);
        yield return FieldPreview.Show(m_quest, m_stage, map);
        foreach (var part in map.GetAllBelow<DrawComponent>()) part.MaskUse = MaskUse.Inside;
        m_createMapObject = map;
        m_MapTapZone.IsActive = true;
    }

    void SetEnemyDialog(EnemyData enemy)
    {
        foreach (var figure in m_unitView.Children.ToArray()) figure.Destroy();
        m_enemyStatus.Setup(enemy);
        ShowEnemyPanel(true);
        GameDataFactory.Instance.LoadEnemyUnitSDAsyncToUI(enemy.Id, m_unitView, FigureOrder, figure =>
        {
            if (enemy.MoveType == CharacterType.Move.Fly)
                figure.Place.LocalPosition += new Vector3(0f, FlyingOffset / m_unitView.Place.LocalScale.Y, 0f);
        });
    }

    void ShowEnemyPanel(bool isShown)
    {
        m_QuestDetail.IsActive = !isShown;
        m_enemyDetail.IsActive = isShown;
    }
}
