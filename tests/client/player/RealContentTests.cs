using ServerData;

namespace kvo.client.tests.player;

/// <summary>Everybody and everything of the game itself can be made, named and shown.</summary>
public sealed class RealContentTests() : PlayerTest(RealContent.Assets)
{
    static GameDataFactory Factory => GameDataFactory.Instance;

    [Fact]
    public void Every_unit_has_values_that_grow_with_its_level_and_texts_without_open_places()
    {
        Assert.NotEmpty(Factory.UnitCards);
        foreach (var card in Factory.UnitCards)
        {
            var young = Grown(card.id, 1);
            var old = Grown(card.id, 60);
            Assert.True(young.Life > 0 && old.Life > young.Life && old.Power > young.Power, card.charaName);
            Assert.True(young.GetSkill() != null, card.charaName);
            Complete(young.GetSkill()!.GetText(young.RarityData), card.charaName);
            foreach (var ability in young.GetAbilityList()) Complete(ability.GetText(young), card.charaName);
            Complete(young.JobText + young.TribeAbilityDesc, card.charaName);
        }
        Assert.Empty(Complaints);
    }

    [Fact]
    public void Every_spirit_and_every_foe_can_be_made()
    {
        foreach (var row in Factory.BomDataTable.table) Assert.True(Factory.CreateBomData(row.summonIndex) is { Life: > 0 }, row.name);
        foreach (var (id, card) in DataBaseManager.Instance.LoadFromCacheSet<cEnemyData>(MasterDataTables.DATA_FOLDER_CARD_ENEMY))
            Assert.True(Factory.CreateEnemyData(id, 150)!.Life == card!.life * 150 / 100, card.charaName);
        foreach (var row in Factory.TokenDataTable.table.Where(static row => row.summonIndex != -1)) Assert.True(Factory.CreateTokenData(row.id, null) != null, row.name);
        Assert.Empty(Complaints);
    }

    [Fact]
    public void Everything_that_can_be_won_has_an_icon_and_a_name()
    {
        var rewards = DataBaseManager.Instance.LoadFromCache<cQuestDataTable>(MasterDataTables.FILE_NAME_QUEST_DATA)!.table
            .SelectMany(static quest => quest.beginningRewardtable.Rewards.Concat(quest.cleartable.Rewards).Concat(quest.droptable.Rewards))
            .Concat(DataBaseManager.Instance.LoadFromCache<cMissionDataTable>(MasterDataTables.FILE_NAME_MISSION)!.table.SelectMany(static mission => mission.Rewards))
            .DistinctBy(static reward => reward.GetRid()).ToList();
        Assert.NotEmpty(rewards);
        foreach (var reward in rewards)
        {
            Assert.True(cWalletManager.Instance.CreateIconData(reward) is { IconName.Length: > 0 }, reward.GetRid());
            Assert.True(cWalletManager.Instance.GetWalletName(reward.Category, reward.Name)?.Length > 0, reward.GetRid());
        }
        Assert.Empty(Complaints);
    }

    static PlayerData Grown(int cardId, int level) => Factory.CreatePlayerData(new UnitBasisData(new PlayerUnit
    {
        cardId = cardId,
        totalExp = Factory.GetUnitExp(cardId, level, eBattleObjectType.Player),
        evoRank = Factory.GetUnitRank(cardId, level, eBattleObjectType.Player),
    }), isRental: false)!;

    static void Complete(string text, string whose) => Assert.False(text.Contains('[') || text.Contains('{'), $"{whose}: {text}");
}
