/*
 * Checks how a player's units choose, time and unlock their extra skills through Player.ExSkill.
 * The constructor hands the base class a small set of tables, then gives the player two units:
 * number 5 of card 1 with three skills, the second locked, and number 6 of card 2 with no skill
 * lists. Cards 3 and 4 belong to nobody and serve only the waiting times. The expected values of
 * all tests follow from these few rows, so changing a row changes several tests.
 */
using kvo.client.tests.player;
using ServerData;
using static kvo.client.tests.player.SmallWorld;

namespace kvo.client.tests.units;

public sealed class ExSkillTests : PlayerTest
{
    /// <summary>
    /// The skill table counts thirtieths of a second, so 20 seconds are stored as 600 there and
    /// come back as a CoolTime of 20.
    /// </summary>
    const int Skill = 31, SecondsOfSkill = 20;

    public ExSkillTests() : base(
    [
        .. Tables, Unit(Card(1)), Unit(Card(2)), Unit(WithSkill(Card(3))), Unit(WithSkill(Card(4, tribe: Owl))),
        Table(MasterDataTables.FILE_NAME_SKILL_DATA, new cSkillDataTable
        {
            table = [new() { id = Skill, minCoolTime = SecondsOfSkill * 30, maxCoolTime = SecondsOfSkill * 30 }],
        }),
        Table(MasterDataTables.FILE_NAME_ABILITY_DATA, new cAbilityDataTable
        {
            table =
            [
                new() { id = 9, name = "early bird",
                    talentList = [Buff(eBuffType.SkillFirstWaitRateRateMinus, 20, TalentDefine.TriggerTiming.Status,
                        TalentDefine.RangeType.Owner)] },
            ],
        }),
    ]) => Player.SetUnitData(
    [
        new PlayerUnit { invId = 5, cardId = 1, skillLevels = [1, 2, 3], skillUnlocked = [true, false, true] },
        new PlayerUnit { invId = 6, cardId = 2 },
    ]);

    [Fact]
    public void The_next_skill_is_the_next_unlocked_one()
    {
        // Unit 5 begins at index 0; index 1 is locked, so the search goes on to 2.
        Assert.Equal((true, 2), (Player.ExSkill.CanChangeExSkill(5), Player.ExSkill.GetNextExSkillIndex(5)));
        Player.GetPossUnitFromInvId(5)!.ActiveSkillIndex = 2;
        // From the last index the search wraps round to 0.
        Assert.Equal(0, Player.ExSkill.GetNextExSkillIndex(5));
        Assert.Equal((false, 0), (Player.ExSkill.CanChangeExSkill(6), Player.ExSkill.GetNextExSkillIndex(6)));
    }

    [Theory]
    [InlineData(3, 10)]    // half of the usual time, as for every R
    [InlineData(4, 8)]     // and a fifth less by the ability of all owls
    public void A_skill_states_the_first_wait_of_its_unit(int card, int seconds)
    {
        // Card 3 waits 20 / 2 = 10 seconds; card 4 takes another 20 percent off: 10 * 0.8 = 8.
        var unit = GameDataFactory.Instance.CreatePlayerData(card)!;
        var skill = Player.ExSkill.GetUserExSkillData(0, unit, unitInvId: 0)!;
        Assert.Equal((seconds, SecondsOfSkill), (skill.FirstCoolTime, skill.CoolTime));
    }

    /// <summary>
    /// A key names a card and a skill counted from 1, so "1-2" means index 1 of card 1, the locked
    /// one. Card 1 has no fourth skill, and nobody owns card 9.
    /// </summary>
    [Theory]
    [InlineData("item.exskill_key.1-2", true, true)]
    [InlineData("item.exskill_key.1-3", true, false)]    // open already
    [InlineData("item.exskill_key.1-4", true, false)]
    [InlineData("item.exskill_key.9-2", false, true)]    // its unit may come
    [InlineData("item.exskill_key.1", false, false)]
    [InlineData("item.equip.1-2", false, false)]
    public void A_key_can_be_used_while_its_skill_is_locked(string item, bool hasUnit, bool isOfUse) =>
        Assert.Equal((hasUnit, isOfUse),
            (Player.ExSkill.HasUnitOfExSkillKeyItem(item), Player.ExSkill.IsAvailableExSkillKeyItem(item)));

    static cUnitCard WithSkill(cUnitCard card)
    {
        card.skillId1 = Skill;
        return card;
    }
}
