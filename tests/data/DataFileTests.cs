/*
 * Checks how JsonMapper turns data assets into JSON and back, and how the loaded objects answer
 * lookups. The first test runs over all concrete asset classes found by reflection; the others
 * read short JSON texts written like data files and ask the result for attributes, settings and
 * search conditions.
 */
using System.Reflection;
using System.Text;
using Filter;
using kvo.database;
using kvo.engine.formats;

namespace kvo.data.tests;

public class DataFileTests
{
    /// <summary>
    /// A new subclass of DataAsset in this assembly joins the test by itself, but it needs a public
    /// constructor without parameters for Activator.CreateInstance.
    /// </summary>
    public static TheoryData<Type> AllAssets =>
        [.. typeof(DataRow).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(DataAsset)) && !type.IsAbstract)];

    /// <summary>A field of a type without a form in JSON would always be empty, without any error.</summary>
    [Theory, MemberData(nameof(AllAssets))]
    public void Each_field_of_an_asset_is_written_and_read_back(Type type)
    {
        string file = JsonMapper.Write(Activator.CreateInstance(type)!);

        // GetFields doesn't return private fields of base classes, so each level is asked for its
        // own fields up to DataAsset, which is left out.
        for (var level = type; level != typeof(DataAsset); level = level.BaseType!)
        {
            foreach (var field in level.GetFields(
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                Assert.Contains($"\"{field.Name}\":", file);
        }
        // Comparing the two texts instead of the objects needs no equality on the asset classes; a
        // value lost in reading shows as a difference.
        Assert.Equal(file, JsonMapper.Write(JsonMapper.Read(type, Encoding.UTF8.GetBytes(file))));
    }

    [Fact]
    public void An_attribute_knows_against_which_others_it_is_strong()
    {
        var attributes = JsonMapper.Read<AttributeDataTable>("""
            {"m_table":[
                {"m_id":1,"m_attr_name":"火","m_attackAdvantageData":[
                    {"m_advantageType":1,"m_attrIds":[3]},{"m_advantageType":2,"m_attrIds":[2,3]}]},
                {"m_id":2},{"m_id":3}]}
            """);
        // Wind (3) stands in both rows of fire, so the order of the rows decides; water (2) stands
        // only in the second, which gives Disadvantage. No row is about healing, hence Normal.
        var (fire, water, wind) = (attributes.GetData(1)!, attributes.GetData(2)!, attributes.GetData(3)!);

        Assert.Equal(CharacterType.AttributeResult.Disadvantage, fire.CheckAttackAdvantage(water));
        Assert.Equal(CharacterType.AttributeResult.Advantage, fire.CheckAttackAdvantage(wind)); // the first row counts
        Assert.Equal(CharacterType.AttributeResult.Normal, fire.CheckHealAdvantage(wind));
    }

    [Fact]
    public void Settings_with_an_unknown_key_are_null()
    {
        var sheet = JsonMapper.Read<Property>("""
            {"m_propertyInt":[{"m_key":11,"m_value":130},{"m_key":11,"m_value":150}],
             "m_propertyString":[{"m_key":2,"m_value":"gacha.tutorial"}]}
            """);

        // Key 11 stands there twice and the first value, 130, wins. Missing keys give 0, "" or an
        // empty array depending on the type, so callers needn't check for null.
        Assert.Equal(130, sheet.GetData(ExtraDefine.Int.Game_PlayerProp_AdvantageAttributeRate));
        Assert.Equal(0, sheet.GetData(ExtraDefine.Int.Game_News_AutoShow));
        Assert.Equal("gacha.tutorial", sheet.GetData(ExtraDefine.String.Game_Tutorial_GachaId));
        Assert.Equal("", sheet.GetData(ExtraDefine.String.Game_Tutorial_LastHelpId));
        Assert.Empty(sheet.GetData(ExtraDefine.IntArray.Game_PlayerProp_LoadingUnit));
    }

    [Fact]
    public void The_search_of_a_list_can_have_conditions_of_several_kinds()
    {
        var search = JsonMapper.Read<oSearchData>("""
            {"m_defaultSortParam":3,"m_sortParamList":[3,13],"m_filterBaseList":[{"key":1,"conditionData":[
                {"$class":"Filter.oCondition_Rarity","m_key":"Rarity_SSR","rarity":"SSR"},
                {"$class":"oCondition_Lock","m_key":"Lock_On","lockFlg":true}]}]}
            """);

        // "$class" picks the class of a condition and works with the namespace "Filter." as well
        // as without it.
        var group = Assert.Single(search.ConditionList);
        Assert.Equal(("Rarity_SSR", "SSR"),
            (group.Condition[0].Key, Assert.IsType<oCondition_Rarity>(group.Condition[0]).rarity));
        Assert.True(Assert.IsType<oCondition_Lock>(group.Condition[1]).lockFlg);
        Assert.Equal([eSortType.Level, eSortType.HP], search.SortList);
    }
}
