using kvo.client.tests.player;
using kvo.client.ui;

namespace kvo.client.tests.ui;

/// <summary>Which pictures icons take, with the game's own units.</summary>
public sealed class IconRecordTests() : PlayerTest(RealContent.Assets)
{
    static GameDataFactory Factory => GameDataFactory.Instance;

    [Fact]
    public void Somebody_of_the_stories_looks_like_his_card_and_a_spirit_keeps_its_frame()
    {
        var unit = new cIconKeysDataNpc(eIconType.Npc, 1, Factory.UnitCards.First().id);
        Assert.EndsWith("_UnitList.png", unit.FramePath);
        Assert.NotEqual("", unit.GetJobIconPath);
        Assert.NotEqual("", unit.GetAttributePath);

        var spirit = new cIconKeysDataNpc(eIconType.Npc, 2, Factory.Tables.BomDataTable.table[0].summonIndex);
        Assert.EndsWith("_Support.png", spirit.FramePath);
        Assert.EndsWith("_UnitList.png", spirit.BackPath);
        Assert.Equal(("", ""), (spirit.GetJobIconPath, spirit.GetAttributePath));

        var nobody = new cIconKeysDataNpc(eIconType.Npc, 3, 0);
        Assert.Equal(("", "", ""), (nobody.IconPath, nobody.FramePath, nobody.IconName));
        Assert.False(unit.Equals(spirit));
        Assert.True(unit.Equals(new cIconKeysDataNpc(eIconType.Npc, 1, 0)));
    }

    [Fact]
    public void A_beast_has_a_small_face_for_lists_and_is_never_left_out()
    {
        int id = DataBaseManager.Instance.LoadFromCacheSet<cEnemyData>(MasterDataTables.DATA_FOLDER_CARD_ENEMY).First().Item1;
        var beast = new cIconKeysDataEnemy(eIconType.EnemyPicture, id, 150) { Exclude = true };
        Assert.EndsWith("_s.png", beast.IconPath);
        Assert.EndsWith("_0.png", new cIconKeysDataEnemy(eIconType.Enemy, id, 150).IconPath);
        Assert.False(beast.IsExclude());
    }

    [Theory]
    [InlineData(eIconType.DeckUnit, "_UnitList", "_Support")]
    [InlineData(eIconType.PictureUnit, "", "")]
    public void Where_units_and_spirits_share_an_icon_the_frame_tells_them_apart(eIconType type, string unit, string spirit)
    {
        Assert.Equal(unit, type.GetSuffix(Factory.CreatePlayerData(Factory.UnitCards.First().id)));
        Assert.Equal(spirit, type.GetSuffix(Factory.CreateBomData(Factory.Tables.BomDataTable.table[0].summonIndex)));
        Assert.Equal(spirit, type.GetSuffix(unitData: null));
    }
}
