namespace kvo.battle;

/// <summary>
/// Creates fighters that don't belong to the player. The result is null when a card, a class or a row is missing.
/// </summary>
public sealed partial class BattleTables
{
    /// <summary>Creates a unit as it is before its first level-up.</summary>
    public PlayerData? CreatePlayerData(int cardId) =>
        CreateGuest(cardId, level: 1, exSkillLevel: 1, subSkillId: 0, skinId: 0);

    /// <summary>Creates a support unit as it is before its first level-up.</summary>
    public BomData? CreateBomData(int cardId)
    {
        if (BomDataTable.GetBomData(cardId) is not { } row || !m_bomCards.TryGetValue(cardId, out var card)
            || GetJobData(card.classId, 0) is not { } job) return null;

        var owner = CreateGuest(card, job, levelExp: 0, exSkillLevel: 1, rank: 0, subSkillId: 0);
        return new BomData(this, row, owner, card, job, owner.SkillLevel, owner.Rank, abilityLevel: 1);
    }

    /// <summary>Creates a character that waits on the field.</summary>
    public PlayerData? CreatePlayerData(cBattleNPCData npc) =>
        CreateGuest(npc.cardId, npc.level, npc.exSkillLevel, npc.subSkillId, npc.skinId);

    /// <summary>Creates a character that joins the team for one quest.</summary>
    public PlayerData? CreatePlayerData(cBattleMemberData member)
    {
        var unit = CreateGuest(member.cardId, member.level, member.exSkillLevel, member.subSkillId, skinId: 0);
        unit?.IsAddBattleMember = true;
        return unit;
    }

    /// <summary>Creates the token that a unit calls. Some tokens have the card of their caller.</summary>
    public TokenData? CreateTokenData(int id, CharacterDataBase? ownerData)
    {
        if (TokenDataTable.GetData(id) is not { } row) return null;

        var unit = ownerData as PlayerData;
        return CreateTokenData(row, ownerData, 0, unit?.SkillLevel ?? 1, unit?.IsAddBattleMember ?? false);
    }

    public TokenData? CreateTokenData(cBattleMemberData member) =>
        TokenDataTable.GetData(member.cardId) is { } row
            ? CreateTokenData(row, null, member.level, member.exSkillLevel, isAddBattleMember: true) : null;

    /// <param name="statusRevision">Its strength in percent.</param>
    public EnemyData? CreateEnemyData(int id, int statusRevision) =>
        m_enemyCards.TryGetValue(id, out var card) ? new EnemyData(this, card, statusRevision) : null;

    /// <summary>Puts a costume on a unit; 0 for none.</summary>
    public void Dress(PlayerData unit, int skinId)
    {
        if (skinId != 0 && UnitSkinTable.GetData(unit.Id, skinId) is { } skin)
            unit.OverrideResourceId = skin.resource_id;
    }

    PlayerData? CreateGuest(int cardId, int level, int exSkillLevel, int subSkillId, int skinId)
    {
        if (!m_unitCards.TryGetValue(cardId, out var card)) return null;

        int rank = GetUnitRank(cardId, level, eBattleObjectType.Player);
        if (GetJobData(card.classId, rank) is not { } job) return null;

        var guest = CreateGuest(
            card, job, GetUnitExp(cardId, level, eBattleObjectType.Player), exSkillLevel, rank, subSkillId);
        Dress(guest, skinId);
        return guest;
    }

    PlayerData CreateGuest(cUnitCard card, cJobData job, long levelExp, int exSkillLevel, int rank, int subSkillId) =>
        new(
            this, card, job, levelExp, card.SkillIds[0], exSkillLevel, rank, maxAwakingCost: 0, useAwakingCost: 0,
            equipmentBasisData: null, attachAbilityIds: subSkillId >= 1 ? [subSkillId] : [], awakeAbilityIds: null,
            CharacterType.DrawIllust.Normal, CharacterType.DrawIllust.Normal, CharacterType.DrawIllust.Normal);

    TokenData? CreateTokenData(
        cTokenData row, CharacterDataBase? owner, int level, int skillLevel, bool isAddBattleMember)
    {
        var model = row.summonIndex == -1 ? owner as PlayerData : null;
        int rank = model?.Rank ?? 0;
        if (!m_unitCards.TryGetValue(model?.Id ?? row.summonIndex, out var card)
            || GetJobData(card.classId, rank) is not { } job) return null;

        return new TokenData(this, row, owner, card, job, model?.MaxLevel ?? 0, level, skillLevel, rank)
        {
            IsAddBattleMember = isAddBattleMember,
            OverrideResourceId = model?.OverrideResourceId ?? 0,
            OverrideVoiceResourceId = model?.OverrideVoiceResourceId ?? 0,
        };
    }
}
