/*
 * Checks which pictures, frames and suffixes the icon records choose for cards, support units and
 * enemies, using the real content instead of small tables. The tests take the first row of a
 * table, so they need at least one row there but depend on no particular id. They compare only the
 * ends of paths, which tell the kind of picture.
 */
using kvo.client.tests.player;

namespace kvo.client.tests.ui;

/// <summary>The pictures of icons, with the game's own units.</summary>
public sealed class IconRecordTests() : PlayerTest(RealContent.Assets)
{
    static GameDataFactory Factory => GameDataFactory.Instance;

    [Fact]
    public void The_icon_of_a_story_character_shows_the_frame_of_its_card()
    {
        var unit = new cIconKeysDataNpc(eIconType.Npc, 1, Factory.UnitCards.First().id);
        Assert.EndsWith("_UnitList.png", unit.FramePath);
        Assert.NotEqual("", unit.GetJobIconPath);
        Assert.NotEqual("", unit.GetAttributePath);

        var supportUnit = new cIconKeysDataNpc(eIconType.Npc, 2, Factory.Tables.BomDataTable.table[0].summonIndex);
        Assert.EndsWith("_Support.png", supportUnit.FramePath);
        Assert.EndsWith("_Support.png", supportUnit.BackPath);
        Assert.Equal(("", ""), (supportUnit.GetJobIconPath, supportUnit.GetAttributePath));

        // Id 0 stands for nobody: the paths and the name are empty strings, not null.
        var nobody = new cIconKeysDataNpc(eIconType.Npc, 3, 0);
        Assert.Equal(("", "", ""), (nobody.IconPath, nobody.FramePath, nobody.IconName));
        Assert.False(unit.Equals(supportUnit));
        // Equality ignores the last argument: 0 in place of the card's id still gives an equal
        // record.
        Assert.True(unit.Equals(new cIconKeysDataNpc(eIconType.Npc, 1, 0)));
    }

    [Fact]
    public void The_icon_of_an_enemy_uses_the_small_picture()
    {
        int id = DataBaseManager.Instance.LoadFromCacheSet<cEnemyData>(MasterDataTables.DATA_FOLDER_CARD_ENEMY)
            .First().Item1;
        var enemy = new cIconKeysDataEnemy(eIconType.EnemyPicture, id, 150) { Exclude = true };
        Assert.EndsWith("_s.png", enemy.IconPath);
        Assert.EndsWith("_0.png", new cIconKeysDataEnemy(eIconType.Enemy, id, 150).IconPath);
        // An enemy's record reports false even though Exclude was set to true above.
        Assert.False(enemy.IsExclude());
    }

    [Theory]
    [InlineData(eIconType.DeckUnit, "_UnitList", "_Support")]
    [InlineData(eIconType.PictureUnit, "", "")]
    public void Units_and_support_units_have_different_frames_on_the_same_kind_of_icon(eIconType type, string unit,
        string supportUnit)
    {
        Assert.Equal(unit, type.GetSuffix(Factory.CreatePlayerData(Factory.UnitCards.First().id)));
        Assert.Equal(supportUnit,
            type.GetSuffix(Factory.CreateBomData(Factory.Tables.BomDataTable.table[0].summonIndex)));
        // A missing unit gets the same suffix as a support unit. The argument is named to pick the
        // overload for units.
        Assert.Equal(supportUnit, type.GetSuffix(unitData: null));
    }
}
