namespace kvo.database;

/// <summary>The enemies that a stage shows before the battle.</summary>
public sealed class oQuestEnemyData : DataAsset
{
    int m_stageId;
    List<oQuestEnemyData1> m_enemies = [];

    public int StageId => m_stageId;
    public IReadOnlyList<oQuestEnemyData1> Enemies => m_enemies;
}
