using ServerData;

namespace kvo.client.player;

/// <summary>
/// Creates characters with the player's own values. Null when the card, the class or the table row is missing.
/// </summary>
public static class cUnitFactoryExpand
{
    extension(GameDataFactory factory)
    {
        /// <param name="isRental">Whether the unit uses the skill for players who borrow it.</param>
        public PlayerData? CreatePlayerData(UnitBasisData? data, bool isRental)
        {
            if (data == null || factory.GetUnitCard(data.CharaId, eBattleObjectType.Player) is not { } card
                || factory.Tables.GetJobData(card.classId, data.Rank) is not { } job) return null;

            int skill = isRental ? data.ActiveRentalUnitSkillIndex : data.ActiveSkillIndex;
            var unit = Create(factory.Tables, data, card, job, card.SkillIds[skill], data.Skills[skill].Level);
            factory.Tables.Dress(unit, data.SkinId);
            return unit;
        }

        public PlayerData? CreateRankPlayerData(int id, int rank) =>
            factory.CreatePlayerData(new UnitBasisData(new PlayerUnit { cardId = id, evoRank = rank }),
                isRental: false);

        public PlayerData? CreatePossUnitFromInvId(int invId) =>
            factory.CreatePlayerData(UserData.Instance.GetPossUnitFromInvId(invId), isRental: false);

        public BomData? CreateBomData(UnitBasisData? data)
        {
            var tables = factory.Tables;
            if (data == null || tables.GetUnitCard(data.CharaId, eBattleObjectType.Bom) is not { } card
                || tables.BomDataTable.GetBomData(data.CharaId) is not { } row
                || tables.GetJobData(card.classId, data.Rank) is not { } job) return null;

            var owner = Create(tables, data, card, job, card.skillId1, data.Skills[0].Level);
            return new BomData(tables, row, owner, card, job, owner.SkillLevel, owner.Rank, data.AbilityLevel);
        }

        public BomData? CreatePossBomFromInvId(int invId) =>
            factory.CreateBomData(UserData.Instance.GetPossBomFromInvId(invId));

        /// <summary>
        /// Loads the figure of a unit by its card. If the player has the unit, it wears its costume.
        /// </summary>
        /// <returns>Null for a card that doesn't exist. The callback isn't called then.</returns>
        public Routine? LoadPlayerUnitSDAsyncToUI(
            int playerIndex, SceneObject parent, int orderInLayer, Action<GeneralDrawObject>? callback,
                UnitDrawSizeOption? option = null)
        {
            var unit = factory.CreatePlayerData(UserData.Instance.GetPossUnitFromCardId(playerIndex), isRental: false)
                ?? factory.CreatePlayerData(playerIndex);
            return cFigureFactoryExpand.LoadToUI(
                unit, parent, orderInLayer,
                cFigureFactoryExpand.FigureScale * (option?.GetScale(unit?.DrawSize ?? 0) ?? 1f), callback);
        }
    }

    static PlayerData Create(
        BattleTables tables, UnitBasisData data, cUnitCard card, cJobData job, int skillId, int skillLevel) =>
        new(tables, card, job, data.LevelExp, skillId, skillLevel, data.Rank, data.MaxAwakingCost, data.UseAwakingCost,
            data.Equipments, data.AttachAbilityIds, data.AwakeAbilityIds, data.PictureDrawIllust,
            data.SdCharaDrawIllust, data.IconDrawIllust);
}
