/*
 * Turns the record of a unit into a PlayerData or BomData by joining it with its card and the
 * class row for its rank. A bare card id or an inventory id is first made into such a record, so
 * these ways share the same null checks. Characters without a record, such as enemies and tokens,
 * come straight from Tables, which Init must have filled.
 */
using ServerData;

namespace kvo.client.resources;

/// <summary>Makes characters. There is none when its card, its class or its row is missing.</summary>
public sealed partial class GameDataFactory
{
    /// <param name="isRental">With the skill that it uses for friends.</param>
    public PlayerData? CreatePlayerData(UnitBasisData? data, bool isRental)
    {
        if (data == null || CardOf(data.CharaId) is not { } card || Tables.GetJobData(card.classId, data.Rank) is not { } job) return null;

        // One index picks the skill from the card and its level from the record, so both lists
        // must keep the same order: index 1 pairs SkillIds[1] with Skills[1].Level.
        int skill = isRental ? data.ActiveRentalUnitSkillIndex : data.ActiveSkillIndex;
        var unit = CreatePlayerData(data, card, job, card.SkillIds[skill], data.Skills[skill].Level);
        Tables.Dress(unit, data.SkinId);
        return unit;
    }

    /// <summary>A card that the player needn't have.</summary>
    public PlayerData? CreatePlayerData(int id) => CreateRankPlayerData(id, 0);

    /// <summary>
    /// The made-up record holds only card and rank, so a rank without a class row gives null here
    /// too.
    /// </summary>
    public PlayerData? CreateRankPlayerData(int id, int rank) => CreatePlayerData(new UnitBasisData(new PlayerUnit { cardId = id, evoRank = rank }), isRental: false);
    public PlayerData? CreatePossUnitFromInvId(int invId) => CreatePlayerData(UserData.Instance.GetPossUnitFromInvId(invId), isRental: false);

    public BomData? CreateBomData(UnitBasisData? data)
    {
        // CardOf finds only cards of the type Player, so the card is looked up with the type Bom.
        if (data == null || GetUnitCard(data.CharaId, eBattleObjectType.Bom) is not { } card || Tables.BomDataTable.GetBomData(data.CharaId) is not { } row
            || Tables.GetJobData(card.classId, data.Rank) is not { } job) return null;

        // There is no choice of skill here: skillId1 goes with the first level in the record.
        var owner = CreatePlayerData(data, card, job, card.skillId1, data.Skills[0].Level);
        return new BomData(Tables, row, owner, card, job, owner.SkillLevel, owner.Rank, data.AbilityLevel);
    }

    public BomData? CreateBomData(int id) => CreateBomData(new UnitBasisData(new PlayerUnit { cardId = id }));
    public BomData? CreatePossBomFromInvId(int invId) => CreateBomData(UserData.Instance.GetPossBomFromInvId(invId));

    // Those who belong to no player
    public PlayerData? CreatePlayerData(cBattleNPCData npc) => Tables.CreatePlayerData(npc);
    public PlayerData? CreatePlayerData(cBattleMemberData member) => Tables.CreatePlayerData(member);
    public TokenData? CreateTokenData(int id, CharacterDataBase? ownerData) => Tables.CreateTokenData(id, ownerData);
    public TokenData? CreateTokenData(cBattleMemberData member) => Tables.CreateTokenData(member);
    public EnemyData? CreateEnemyData(int id, int statusRevision) => Tables.CreateEnemyData(id, statusRevision);

    /// <summary>
    /// Callers have already checked card and job for null.
    /// </summary>
    PlayerData CreatePlayerData(UnitBasisData data, cUnitCard card, cJobData job, int skillId, int skillLevel) => new(
        Tables, card, job, data.LevelExp, skillId, skillLevel, data.Rank, data.MaxAwakingCost, data.UseAwakingCost,
        data.Equipments, data.AttachAbilityIds, data.AwakeAbilityIds, data.PictureDrawIllust, data.SdCharaDrawIllust, data.IconDrawIllust);
}
