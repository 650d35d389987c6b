namespace kvo.client.battle;

/// <summary>Everybody who may appear in a battle: his figure must be there before it begins.</summary>
public sealed class BattleCast
{
    readonly BattleTables m_tables;
    readonly HashSet<(eBattleObjectType Type, int Id)> m_known = [];
    readonly List<CharacterDataBase> m_characters = [];

    public BattleCast(BattleTables tables, StageFiles stage, IEnumerable<PlayerData> roster)
    {
        m_tables = tables;
        foreach (var unit in roster) Add(unit);
        foreach (int enemy in stage.GetAppEnemyIndexes()) AddEnemy(enemy);
        // Those who come bring others along.
        for (int i = 0; i < m_characters.Count; i++) AddFollowers(m_characters[i]);
    }

    public IReadOnlyList<CharacterDataBase> Characters => m_characters;

    void AddFollowers(CharacterDataBase owner)
    {
        if (owner.ModeChangeId > 0) AddEnemy(owner.ModeChangeId);
        IEnumerable<TalentGroup?> groups = [.. owner.GetAbilityList(), owner.GetSkill(), owner.GetSpecialSkill()];
        foreach (var group in groups.OfType<TalentGroup>())
        {
            foreach (int enemy in group.GetExtraEnemyIndexes()) AddEnemy(enemy);
            foreach (int token in group.GetExtraTokenIndexes()) Add(m_tables.CreateTokenData(token, owner));
            foreach (int unit in group.GetExtraPlayerIndexes()) Add(m_tables.CreatePlayerData(unit));
            foreach (int bom in group.GetExtraBomIndexes()) Add(m_tables.CreateBomData(bom));
        }
    }

    void AddEnemy(int id)
    {
        if (!m_known.Contains((eBattleObjectType.Enemy, id))) Add(m_tables.CreateEnemyData(id, 100));
    }

    void Add(CharacterDataBase? one)
    {
        if (one != null && m_known.Add((one is EnemyData ? eBattleObjectType.Enemy : one.ObjectType, one.Id))) m_characters.Add(one);
    }
}
