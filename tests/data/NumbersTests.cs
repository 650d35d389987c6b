/*
 * Pins enumeration members to the integers that stored data uses for them. One test compares
 * chosen members with fixed numbers, the other makes sure that no two members of an enumeration
 * share a number.
 */
using Filter;
using kvo.database;

namespace kvo.data.tests;

/// <summary>Numbers in data files, saves and replies, which must never change.</summary>
public class NumbersTests
{
    /// <summary>
    /// In C# a member without a number of its own gets that of its predecessor plus one. Inserting
    /// or removing a member therefore shifts those after it, and a checked member further down
    /// reveals this. When a case fails, the enumeration has to be corrected and not the number
    /// here, because existing files keep the old one.
    /// </summary>
    [Theory]
    [InlineData(eMessage.STAMINA_SHORTAGE, 25)]
    [InlineData(eMessage.COMMON_QUEST_SELECT_CHAPTER_TITLE, 29)]
    [InlineData(eMessage.GAME_TITLE, 104)]
    [InlineData(eMessage.COMMON_TIME_DAY, 107)]
    [InlineData(eMessage.COMMON_REMAINING_TEXT, 116)]
    [InlineData(eMessage.TITLE_VERSION, 332)]
    [InlineData(eMessage.FILTER_PLACEMENT_1, 430)]
    [InlineData(eMessage.SORT_ICON_LABEL_LEVEL, 500)]
    [InlineData(eMessage.FLY_TEXT_34, 555)]
    [InlineData(eMessage.TOAST_GAME_WEATHER, 563)]
    [InlineData(eMessage.COMMON_PURCHASE_ITEM, 631)]
    [InlineData(eMessage.COMMON_YEAR_AGE, 635)]
    [InlineData(eMessage.FLY_TEXT_BUFF_INVALID_ENTANGLEMENT, 733)]
    [InlineData(eMessage.USE_TERMS_ANDROID, 745)]
    [InlineData(eMessage.TITLE_PRE_RELEASE, 785)]
    [InlineData(eMessage.BINGO_OUT_OF_SCHEDULE, 807)]
    [InlineData(ExtraDefine.Int.Game_PlayerProp_OmenBeforeTime, 38)]
    [InlineData(ExtraDefine.Int.Game_UseTerms_Version, 65)]
    [InlineData(ExtraDefine.String.Game_PreRelease_SocialPageUrl, 10)]
    [InlineData(ExtraDefine.AttackSortConfig.EXTEND_30, 34)]
    [InlineData(ExtraDefine.EffectGameObject.ef_10044, 72)]
    [InlineData(ExtraDefine.EffectGameObject.ef_90001_SSR1, 79)]
    [InlineData(TalentDefine.Type.StartPhase, 1062)]
    [InlineData(TalentDefine.Type.ActingInvincible, 1106)]
    [InlineData(eBuffType.AttackIntervalRateMinus, 32)]
    [InlineData(eBuffType.AdditionalSummonTypeFixed, 74)]
    [InlineData(eBuffType.AttackIntervalResistanceActualPlus, 456)]
    [InlineData(eBuffType.EntanglementInvalid, 907)]
    [InlineData(eTalentCondType.IsSummonAll, 28)]
    [InlineData(eTalentCondType.BlockCount, 2013)]
    [InlineData(eVoiceType.TitleCall, 29)]
    [InlineData(eSortType.Availability, 27)]
    public void Members_of_enumerations_keep_their_numbers(
        Enum member, int number) => Assert.Equal(number, Convert.ToInt32(member));

    /// <summary>
    /// Two names for one number come back from the enumeration as two equal values, which
    /// Assert.Distinct reports. The cast expects int as the underlying type.
    /// </summary>
    [Theory]
    [InlineData(typeof(eMessage))]
    [InlineData(typeof(ExtraDefine.Int))]
    [InlineData(typeof(ExtraDefine.EffectGameObject))]
    [InlineData(typeof(TalentDefine.Type))]
    [InlineData(typeof(eBuffType))]
    [InlineData(typeof(eTalentCondType))]
    public void All_members_of_an_enumeration_have_different_numbers(Type type) =>
        Assert.Distinct(Enum.GetValuesAsUnderlyingType(type).Cast<int>());
}
