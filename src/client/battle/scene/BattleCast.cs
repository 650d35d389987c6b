namespace kvo.client.battle;

/// <summary>
/// Lists all fighters that may appear in a battle and everything that talents may show there, because all pictures have
/// to be loaded before it begins.
/// </summary>
public sealed class BattleCast
{
    readonly BattleSetup m_setup;
    readonly HashSet<(Type Kind, int Id, int ResourceId, CharacterType.DrawIllust Illust)> m_known = [];
    readonly List<CharacterDataBase> m_characters = [];
    readonly HashSet<string> m_paths = [];

    public BattleCast(BattleSetup setup)
    {
        m_setup = setup;
        foreach (var unit in setup.Roster) Add(unit);
        foreach (var guest in Guests) Add(guest);
        foreach (int enemy in setup.Stage.GetAppEnemyIndexes()) Add(Tables.CreateEnemyData(enemy, 100));
        foreach (var talents in Events.Concat(Circles).Concat(Rules)) AddNamedBy(talents, owner: null);
        // A character can bring others, who are added to the same list and can bring more.
        for (int i = 0; i < m_characters.Count; i++) AddCompanionsOf(m_characters[i]);
    }

    public IReadOnlyList<CharacterDataBase> Characters => m_characters;

    /// <summary>The templates of all effects, missiles, areas and omens that a talent names.</summary>
    public IReadOnlyCollection<string> Paths => m_paths;

    BattleTables Tables => m_setup.Tables;

    /// <summary>Those who wait on the field from the beginning, and those who join the team for this quest.</summary>
    IEnumerable<CharacterDataBase?> Guests =>
    [
        .. (Tables.BattleNPCTable.GetGroupData(m_setup.Quest.battleNPCId)?.dataList ?? [])
            .Select(m_setup.CreateNPC),
        .. (Tables.BattleMemberTable.GetGroupData(m_setup.Quest.battleMemberId)?.dataList ?? [])
            .Select(member => member.IsToken ? Tables.CreateTokenData(member) : Tables.CreatePlayerData(member)),
    ];

    /// <summary>The abilities that the stage triggers at certain times.</summary>
    IEnumerable<TalentGroup> Events => m_setup.Stage.Entries.Entries.SelectMany(static entry => entry.Event.Events)
        .Select(stageEvent => Tables.BattleEventTable.GetData(stageEvent.EventId)).OfType<cAbilityData>()
        .Select(
            static row => Ability.Create(row, [], TalentDefine.TriggerTiming.BattleEvent, eSimultaneousPattern.Single));

    IEnumerable<TalentGroup> Circles =>
        from point in m_setup.Stage.PointAdds.Additions
        from row in point.Abilities.Concat(point.Treasures)
        let ability = Tables.SummonPointTable.GetData(row.AbiId)
        where ability != null
        select Ability.Create(ability, row.Params, row.Trig, row.Patt);

    /// <summary>The abilities that belong to the quest, and those that the player has chosen for it.</summary>
    IEnumerable<TalentGroup> Rules
    {
        get
        {
            var chosen = Tables.TrainingMenuTable.GetData(m_setup.TrainingMenuIds)
                .Select(static menu => menu.training_id);
            return Tables.QuestTrainingTable.GetData([.. m_setup.Quest.trainingIds, .. chosen])
                .Select(rule => new Ability(Tables, new cAbilityData { talentList = [.. rule.talentList] }, null));
        }
    }

    void AddCompanionsOf(CharacterDataBase owner)
    {
        if (owner.ModeChangeId > 0) Add(Tables.CreateEnemyData(owner.ModeChangeId, 100));
        foreach (var ability in owner.GetAbilityList()) AddNamedBy(ability, owner);
        if (owner.GetSkill() is { } skill) AddNamedBy(skill, owner);
        if (owner.GetSpecialSkill() is { } special) AddNamedBy(special, owner);
    }

    void AddNamedBy(TalentGroup talents, CharacterDataBase? owner)
    {
        foreach (int enemy in talents.GetExtraEnemyIndexes()) Add(Tables.CreateEnemyData(enemy, 100));
        foreach (int token in talents.GetExtraTokenIndexes()) Add(Tables.CreateTokenData(token, owner));
        foreach (int unit in talents.GetExtraPlayerIndexes()) Add(Tables.CreatePlayerData(unit));
        foreach (int bom in talents.GetExtraBomIndexes()) Add(Tables.CreateBomData(bom));
        foreach (int effect in talents.GetExtraEffectIndexes()) AddEffect(effect, owner);
        foreach (int index in talents.GetExtraDamageFieldIndexes())
            if (Tables.DamageFieldTable.GetData(index) is { } field)
            {
                AddEffect(field.fieldEffect, owner: null);
                AddEffect(field.damageEffect, owner);
            }
        foreach (int missile in talents.GetExtraMissileIndexes())
            AddMissile(Tables.MissileInfoTable.GetData(missile), owner);
        foreach (int missile in talents.GetExtraSpecialMissileIndexes(Tables.SpecialActions))
            AddMissile(Tables.SpecialActions.GetSpecialMissileData(missile), owner);
        m_paths.UnionWith(OmenViews.PathsOf(talents.GetOmenIconIndexes()));
    }

    /// <param name="effect">Some talents name a row of the table, others the effect in it.</param>
    void AddEffect(int effect, CharacterDataBase? owner)
    {
        foreach (var row in Tables.EffectInfoTable.table)
            if (row.id == effect || row.effectId == effect) m_paths.Add(ParticleResourceLoader.PathOf(row, owner));
    }

    void AddMissile(cMissileData? row, CharacterDataBase? shooter)
    {
        if (row != null) m_paths.Add(MissileViews.PathOf(row, shooter));
    }

    void Add(CharacterDataBase? character)
    {
        if (character != null
            && m_known.Add((character.GetType(), character.Id, character.ResourceId, character.SdCharaDrawIllust)))
            m_characters.Add(character);
    }
}
