/*
 * Joins a card, the class row for its rank and further rows into units, boms, tokens and enemies.
 * Units end in the private static CreatePlayerData; guests and bare cards are first wrapped as a
 * PlayerUnit record, so that they take the same path as owned units. A bom is built around a unit
 * made from the same record, and a token may borrow card, rank and looks from its owner. Nothing
 * made here is kept, so a second call makes a second object. Init has to fill the cards first, or
 * the lookups end in null.
 */
using ServerData;

namespace kvo.client.resources;

/// <summary>Makes characters. There is none when its card, its class or its row is missing.</summary>
public sealed partial class GameDataFactory
{
    /// <param name="isRental">With the skill that it uses for friends.</param>
    public PlayerData? CreatePlayerData(UnitBasisData? data, bool isRental)
    {
        if (data == null || !m_unitCards.TryGetValue(data.CharaId, out var card) || GetJobData(card.classId, data.Rank) is not { } job) return null;

        // The one index picks the skill from the card and its level from the record, so both lists
        // must have the same order and reach that far.
        int skill = isRental ? data.ActiveRentalUnitSkillIndex : data.ActiveSkillIndex;
        var unit = CreatePlayerData(data, card, job, card.SkillIds[skill], data.Skills[skill].Level);
        // Costume 0 means none. A costume without a row is passed over, and the unit keeps its
        // usual look.
        if (data.SkinId != 0 && UnitSkinTable.GetData(data.CharaId, data.SkinId) is { } skin) unit.OverrideResourceId = skin.resource_id;
        return unit;
    }

    /// <summary>A card that the player needn't have.</summary>
    public PlayerData? CreatePlayerData(int id) => CreateRankPlayerData(id, 0);

    public PlayerData? CreateRankPlayerData(int id, int rank) => CreatePlayerData(new UnitBasisData(new PlayerUnit { cardId = id, evoRank = rank }), isRental: false);
    public PlayerData? CreatePossUnitFromInvId(int invId) => CreatePlayerData(UserData.Instance.GetPossUnitFromInvId(invId), isRental: false);

    /// <summary>Somebody who waits on the field. He wears what the player's own unit of that card wears.</summary>
    public PlayerData? CreatePlayerData(cBattleNPCData npc)
    {
        // The character's own costume wins. With 0 there and 12 on the player's unit of that card,
        // it is 12; without such a unit it stays 0.
        int skinId = npc.skinId != 0 ? npc.skinId : UserData.Instance.GetPossUnitFromCardId(npc.cardId)?.SkinId ?? 0;
        return CreateGuest(npc.cardId, npc.level, npc.exSkillLevel, npc.subSkillId, skinId);
    }

    /// <summary>Somebody who joins the team for one quest.</summary>
    public PlayerData? CreatePlayerData(cBattleMemberData member)
    {
        var unit = CreateGuest(member.cardId, member.level, member.exSkillLevel, member.subSkillId, skinId: 0);
        if (unit != null) unit.IsAddBattleMember = true;
        return unit;
    }

    public BomData? CreateBomData(UnitBasisData? data)
    {
        // A bom needs its card, its own row and a class for its rank; if one is missing, there is
        // none.
        if (data == null || !m_bomCards.TryGetValue(data.CharaId, out var card) || BomDataTable.GetBomData(data.CharaId) is not { } row
            || GetJobData(card.classId, data.Rank) is not { } job) return null;

        // The first skill is used whatever the record marks as active, so the record needs at
        // least one skill.
        var owner = CreatePlayerData(data, card, job, card.skillId1, data.Skills[0].Level);
        return new BomData(row, owner, card, job, owner.SkillLevel, owner.Rank, data.AbilityLevel);
    }

    public BomData? CreateBomData(int id) => CreateBomData(new UnitBasisData(new PlayerUnit { cardId = id }));
    public BomData? CreatePossBomFromInvId(int invId) => CreateBomData(UserData.Instance.GetPossBomFromInvId(invId));

    /// <summary>What a unit calls. Some tokens have their caller's own card.</summary>
    public TokenData? CreateTokenData(int id, CharacterDataBase? ownerData)
    {
        if (TokenDataTable.GetData(id) is not { } row) return null;

        // An owner that is no PlayerData, or none at all, gives skill level 1 and no mark as a
        // joined member.
        var unit = ownerData as PlayerData;
        return CreateTokenData(row, ownerData, 0, unit?.SkillLevel ?? 1, unit?.IsAddBattleMember ?? false);
    }

    /// <summary>
    /// Here the member's cardId is looked up as a token id. There is no owner, so a row with
    /// summonIndex -1 finds no model to copy.
    /// </summary>
    public TokenData? CreateTokenData(cBattleMemberData member) =>
        TokenDataTable.GetData(member.cardId) is { } row ? CreateTokenData(row, null, member.level, member.exSkillLevel, isAddBattleMember: true) : null;

    /// <param name="statusRevision">Its strength in percent.</param>
    public EnemyData? CreateEnemyData(int id, int statusRevision) => m_enemyCards.TryGetValue(id, out var card) ? new EnemyData(card, statusRevision) : null;

    /// <summary>
    /// The record holds experience instead of a level, so the level is turned into its total
    /// experience and the first rank that allows it. The single skill level belongs to skill 0, and
    /// a subSkillId below 1 means no ability.
    /// </summary>
    PlayerData? CreateGuest(int cardId, int level, int exSkillLevel, int subSkillId, int skinId) => CreatePlayerData(new UnitBasisData(new PlayerUnit
    {
        cardId = cardId,
        totalExp = GetUnitExp(cardId, level, eBattleObjectType.Player),
        evoRank = GetUnitRank(cardId, level, eBattleObjectType.Player),
        skillLevels = [exSkillLevel],
        attachAbilityIds = subSkillId >= 1 ? [subSkillId] : [],
        skinId = skinId,
    }), isRental: false);

    TokenData? CreateTokenData(cTokenData row, CharacterDataBase? owner, int level, int skillLevel, bool isAddBattleMember)
    {
        // A summonIndex of -1 stands for the owner's own card. With owner card 77 at rank 3, card
        // 77 and its class at rank 3 are used; with summonIndex 501, card 501 at rank 0, whatever
        // the owner's rank.
        var model = row.summonIndex == -1 ? owner as PlayerData : null;
        int rank = model?.Rank ?? 0;
        if (!m_unitCards.TryGetValue(model?.Id ?? row.summonIndex, out var card) || GetJobData(card.classId, rank) is not { } job) return null;

        return new TokenData(row, owner, card, job, model?.MaxLevel ?? 0, level, skillLevel, rank)
        {
            IsAddBattleMember = isAddBattleMember,
            OverrideResourceId = model?.OverrideResourceId ?? 0,
            OverrideVoiceResourceId = model?.OverrideVoiceResourceId ?? 0,
        };
    }

    /// <summary>
    /// The arguments go by position, and skillId and skillLevel are both int, so a swap would still
    /// compile.
    /// </summary>
    static PlayerData CreatePlayerData(UnitBasisData data, cUnitCard card, cJobData job, int skillId, int skillLevel) => new(
        card, job, data.LevelExp, skillId, skillLevel, data.Rank, data.MaxAwakingCost, data.UseAwakingCost,
        data.Equipments, data.AttachAbilityIds, data.AwakeAbilityIds, data.PictureDrawIllust, data.SdCharaDrawIllust, data.IconDrawIllust);
}
