namespace kvo.client.quest;

/// <summary>One kind of enemy on the map: its figure, and how many of them come.</summary>
public sealed class cQuestEnemyIcon : Component
{
    [Template] Button m_button = null!;
    [Template] SceneObject m_unitView = null!;
    [Template] TextLabel m_count = null!;
    [Template] ImageView m_attribute = null!;
    [Template] SceneObject m_unknownObje = null!;

    EnemyData? m_enemyData;

    public Action<EnemyData>? OnSelectAction { get; set; }

    public void Setup(MapCreateElement.MapInformationData info, int orderInLayer)
    {
        m_enemyData = GameDataFactory.Instance.CreateEnemyData(info.enemyIndex, 100);
        m_button.AllowUnless(info.unknownFlag || m_enemyData == null ? eMessage.QUEST_ENEMY_UNKNOWN : null);
        m_unknownObje.IsActive = info.unknownFlag;
        m_count.Text = $"×{info.appCount}";
        if (m_enemyData != null)
            cImageUtl.LoadStockOfImageSprite(m_attribute, m_enemyData.Attribute.GetTypeIconPath());
        GameDataFactory.Instance.LoadEnemyUnitSDAsyncToUI(info.enemyIndex, m_unitView, orderInLayer, figure =>
        {
            // An enemy that the player hasn't met yet is only a shadow.
            if (info.unknownFlag) figure.CreateSilhouette(Global.MenuGray);
        });
    }

    public void OnButton()
    {
        if (m_enemyData != null) OnSelectAction?.Invoke(m_enemyData);
    }
}
