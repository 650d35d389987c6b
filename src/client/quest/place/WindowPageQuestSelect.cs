using System.Collections;

namespace kvo.client.quest;

/// <summary>
/// The map of a quest, small and at full size, with all enemies. A touch on the map of <see cref="cQuestMapDetail"/>,
/// the window with rewards and costs, leads here.
/// </summary>
public sealed class WindowPageQuestSelect : WindowCreatePage
{
    const string TemplatePath = "UI/Quest/Quest_SelectSection.prefab";
    const int Order = CanvasOrder.HomePages + 20;
    const int FigureOrder = Order + 1;

    /// <summary>
    /// How much lower the figures of flying enemies and of bosses stand, so that they are in the middle of their
    /// pictures, below their names.
    /// </summary>
    const float LowOffset = -50f;

    /// <summary>How many frames it takes to change between quest and enemy.</summary>
    const int TurnFrames = 8;

    [Template] CanvasOrderController m_canvasOrderController = null!;
    [Template] TextLabel m_mapSize = null!;
    [Template] SceneObject m_mapParent = null!;
    [Template] SceneObject m_MapTapZone = null!;

    /// <summary>Copied for each enemy.</summary>
    [Template] cQuestEnemyIcon m_icon = null!;
    [Template] SceneObject m_icons = null!;

    /// <summary>The view of the quest and that of one enemy. One of them is shown.</summary>
    [Template] FadeGroup m_questView = null!;
    [Template] FadeGroup m_enemyView = null!;
    [Template] cQuestDetail m_QuestDetail = null!;
    [Template] Button m_sortieButton = null!;
    [Template] Button m_delegationButton = null!;
    [Template] SceneObject m_unitView = null!;
    [Template] ImageView m_Attribute = null!;
    [Template] EnemyStatusView m_enemyStatus = null!;

    QuestData m_quest = null!;
    Action<QuestData> m_sortie = null!;
    Action<QuestData> m_delegation = null!;
    SceneObject? m_createMapObject;
    StageFiles? m_stage;
    Routine? m_turn;

    public static void Open(QuestData quest, Action<QuestData> sortie, Action<QuestData> delegation) =>
        WindowPageManager.Instance.OpenDialog<WindowPageQuestSelect>(TemplatePath,
            page => page.Setup(quest, sortie, delegation), onlyOnce: true);

    public void OnDecideButton()
    {
        Close();
        m_sortie(m_quest);
    }

    public void OnDelegationButton() => m_delegation(m_quest);

    public void ShowMapInfo()
    {
        if (m_createMapObject != null && m_stage != null) WindowPageMapConfirm.Open(m_createMapObject, m_stage);
    }

    public void CloseEnemyDialog() => Turn(m_enemyView, m_questView);

    void Setup(QuestData quest, Action<QuestData> sortie, Action<QuestData> delegation)
    {
        (m_quest, m_sortie, m_delegation) = (quest, sortie, delegation);
        m_canvasOrderController.SetupUICanvas(Order);
        SetHideBehind(true);
        // Otherwise the panel would take the touches that move the large map.
        SetHideWithPanelBack(true);
        m_QuestDetail.Setup(quest);
        m_mapSize.Text = "";
        m_icon.Object.IsActive = false;
        m_MapTapZone.IsActive = false;
        m_enemyView.Object.IsActive = false;
        SetBackAction(() =>
        {
            if (m_enemyView.Object.IsActive) CloseEnemyDialog();
            else Close();
            return true;
        });
        AddOnEnableFunction(AllowButtons);
        AddStartOpenFunction(() => StartRoutine(LoadStage()));
    }

    /// <summary>Asks again when the page comes back to the front, because units may have played the quest.</summary>
    void AllowButtons()
    {
        var quest = QuestDataBase.Instance.GetDataFromId(m_quest.Id);
        m_sortieButton.AllowUnless(QuestCondition.Refusal(quest));
        m_delegationButton.AllowUnless(QuestCondition.RefusalForUnits(quest));
    }

    /// <summary>Runs as a routine of this page, and ends with it.</summary>
    IEnumerator LoadStage()
    {
        yield return StageLoader.Load(m_quest.MapId, loaded => m_stage = loaded);
        if (m_stage == null) yield break;

        m_mapSize.Text = MapCreateElement.GetText(new MapLayoutController(m_stage).MapSizeType);
        var map = new SceneObject("Map", m_mapParent) { IsActive = false };
        yield return FieldPreview.Show(m_quest, m_stage, map);
        foreach (var part in map.GetAllBelow<DrawComponent>()) part.MaskUse = MaskUse.Inside;
        // The map stands in the world, so it can't fade in together with the window.
        do yield return null;
        while (Object.GetAbove<FadeGroup>() is { Alpha: < 1f });

        map.IsActive = true;
        m_createMapObject = map;
        m_MapTapZone.IsActive = true;
        ShowEnemies(m_stage.GetEnemyInformation());
    }

    void ShowEnemies(IReadOnlyList<MapCreateElement.MapInformationData> enemies)
    {
        // The icons shrink when there are many kinds, so that all of them fit.
        float needed = enemies.Count * m_icon.Place.Size.X * 1.1f;
        float scale = MathF.Min(1f, m_icons.Place.Size.X / MathF.Max(needed, 1f));
        m_icons.Place.LocalScale = Vector3.One * scale;
        m_icons.Place.Size /= scale;
        foreach (var enemy in enemies)
        {
            var icon = m_icon.Object.Copy(m_icons).Get<cQuestEnemyIcon>()!;
            icon.Object.IsActive = true;
            icon.OnSelectAction = SetEnemyDialog;
            icon.Setup(enemy, FigureOrder);
        }
    }

    void SetEnemyDialog(EnemyData enemy)
    {
        foreach (var figure in m_unitView.Children.ToArray()) figure.Destroy();
        // The icon only knows the enemy as it is in the tables. In a quest, it has the strength of that quest.
        m_enemyStatus.Setup(GameDataFactory.Instance.CreateEnemyData(enemy.Id, m_quest.EnemyRevision)!);
        cImageUtl.LoadStockOfImageSprite(m_Attribute, enemy.Attribute.GetTypeIconPath());
        Turn(m_questView, m_enemyView);
        GameDataFactory.Instance.LoadEnemyUnitSDAsyncToUI(enemy.Id, m_unitView, FigureOrder, figure =>
        {
            bool isBoss = figure.Place.LocalScale.Y < cFigureFactoryExpand.FigureScale;
            if (isBoss || enemy.MoveType == CharacterType.Move.Fly)
                figure.Place.LocalPosition += new Vector3(0f, LowOffset / m_unitView.Place.LocalScale.Y, 0f);
        });
    }

    void Turn(FadeGroup from, FadeGroup to)
    {
        m_turn?.Stop();
        m_turn = StartRoutine(Fade(from, to));
    }

    static IEnumerator Fade(FadeGroup from, FadeGroup to)
    {
        // The part that disappears takes no more touches, or a second tap would start the change again.
        (from.TakesTouches, to.TakesTouches) = (false, true);
        for (int frame = 1; frame <= TurnFrames; frame++)
        {
            from.Alpha = 1f - (float)frame / TurnFrames;
            yield return null;
        }
        from.Object.IsActive = false;
        to.Object.IsActive = true;
        for (int frame = 0; frame <= TurnFrames; frame++)
        {
            to.Alpha = (float)frame / TurnFrames;
            yield return null;
        }
    }
}
