/*
 * Checks the life of a battle from its start request to its end: price, limits, rewards, and what
 * happens if it is lost, abandoned, interrupted or delegated. The constructor replaces the quest
 * tables with small ones whose ids and numbers the tests rely on. Start returns a txid that End
 * must name, and both only wrap the requests built by Starting and Ending. Refused requests are
 * checked by their reason, successful ones by the report and the player's state.
 */
using kvo.api;
using kvo.database;
using Microsoft.Data.Sqlite;
using static kvo.database.MasterDataTables;

namespace kvo.server.tests.rules;

public sealed class QuestRuleTests : IDisposable
{
    /// <summary>
    /// The quest with all kinds of rewards, which most tests use. It has no limit and no opening
    /// dates.
    /// </summary>
    const int Quest = 500;

    readonly TestGame m_game;

    /// <summary>
    /// The test framework creates a new instance for each test, so every test has its own game.
    /// Quests 501 to 511 each isolate a rule: 507 limits tries, while 504, 508 and 510 limit
    /// victories. 507, 508 and 510 are open from the 5th to the 15th of each month. In the table
    /// "rare", ability 43 weighs 100000 against 1, so it is practically sure to be drawn until its
    /// limitation of 1 is reached.
    /// </summary>
    public QuestRuleTests()
    {
        m_game = new TestGame(new SampleData()
            .With(FILE_NAME_QUEST_DATA, new cQuestDataTable
            {
                table =
                [
                    new()
                    {
                        // The odd price shows the rounding: half of 11 is charged as 5. The
                        // beginning rewards appear in the report as initial_rewards, the highLevel
                        // ones as master_rewards, and drops as loot_rewards. The chances 0 and 100
                        // give the clear reward at the first victory only, while 100 and 0 make
                        // both drops certain.
                        id = Quest, category = (int)eQuestCategory.StoryNormal, chapter = 5, mana = 11, playerExp = 10,
                        unitExp = 50, gold = 100, subSkillPrizeTableId = "prizes",
                        beginningRewardtable = new() { Rewards = [new cReward("ticket", "quest_skip", 3)] },
                        highLevelRewardtable = new() { Rewards = [new cReward("point", "free_coin", 50)] },
                        cleartable = new() { Rewards = [new cProbabilityReward("point", "unit_pt", 1, 0, 100)] },
                        droptable =
                            new() { Rewards = [new cProbabilityReward("item", "item.equip_shard.clay", 2, 100, 0),
                            new cProbabilityReward("item", "item.equip_shard.wood", 1, 100, 0)] },
                    },
                    new() { id = 501, needQuestIndex = Quest, questlimit_timing = "game_try",
                        questlimit_max_times = 1 },
                    // Mondays
                    new() { id = 502, unlockWeeks = [false, true, false, false, false, false, false],
                        termId = "closed" },
                    new() { id = 503, needRank = 50 },
                    new() { id = 509, limitMemberId = 99 },
                    new() { id = 504, questlimit_timing = "game_clear", questlimit_max_times = 3 },
                    new() { id = 505, subSkillPrizeTableId = "rare" },
                    new() { id = 506, isEndless = true },
                    new() { id = 507, questlimit_timing = "game_try", questlimit_max_times = 1,
                        openTime = "*/*/05", closeTime = "*/*/15" },
                    new() { id = 508, questlimit_timing = "game_clear", questlimit_max_times = 1,
                        openTime = "*/*/05", closeTime = "*/*/15", mana = 10,
                        beginningRewardtable = new() { Rewards = [new cReward("point", "free_coin", 10)] } },
                    new() { id = 510, questlimit_timing = "game_clear", questlimit_max_times = 3,
                        openTime = "*/*/05", closeTime = "*/*/15", mana = 10,
                        beginningRewardtable = new() { Rewards = [new cReward("point", "free_coin", 10)] } },
                    new() { id = 511, beginningRewardtable = new() { Rewards = [new cReward("unit", "1", 1)] } },
                ],
            })
            .With<cSubSkillPrizeTableCollection>(FILE_NAME_SUB_SKILL_PRIZE_TABLE, """
                {"tables":[
                    {"id":"prizes","prizes":[{"subSkillId":41},{"subSkillId":42}]},
                    {"id":"rare","prizes":[{"subSkillId":43,"limitation":1},{"subSkillId":44}]}]}
                """)
            .With(ServerTables.SUB_SKILL_WEIGHTS,
                new SubSkillWeightTable
                {
                    table =
                    [
                        new() { tableId = "prizes", subSkillId = 41, weight = 1 },
                        new() { tableId = "rare", subSkillId = 43, weight = 100000 },
                        new() { tableId = "rare", subSkillId = 44, weight = 1 },
                    ],
                }));
    }

    [Fact]
    public void The_first_victory_costs_half_the_stamina_and_gives_additional_rewards()
    {
        int stamina = m_game.Player.Stamina.Value.amount;
        var run = Start();
        Assert.Equal(stamina - 5, m_game.Player.Stamina.Value.amount); // half of 11
        Assert.Equal([0, 1], run.drop_list!.Select(drop => drop.slot));

        // Only slot 1 was collected, so the wood is given and the clay of slot 0 is not.
        var report = End(run.txid!, "COMPLETE", stars: 3, [1]).report!;
        Assert.Equal([("wallet.ticket.quest_skip", 3)], Rewards(report.initial_rewards));
        Assert.Equal([("wallet.point.free_coin", 50)], Rewards(report.master_rewards));
        Assert.Equal([("wallet.point.unit_pt", 1)], Rewards(report.clear_rewards)); // promised for the first win only
        Assert.Equal([("item.equip_shard.wood", 1)], Rewards(report.loot_rewards)); // the other one lay too far away
        Assert.Equal([("skill.attachable.41", 1)], Rewards(report.sub_skill_rewards));
        Assert.Equal((0, 1), (m_game.Count("item.equip_shard.clay"), m_game.Count("item.equip_shard.wood")));

        var record = m_game.Player.Quests.Find(Quest)!;
        Assert.Equal((1, 1, 3, 2), (record.wins, record.tries, record.record_rating, record.flags));
        // Each unit gets the full 50, not a share of it.
        Assert.All(m_game.Player.Units.Take(2), unit => Assert.Equal(50, unit.t_exp));

        // Read again after the first victory, so that the full price of 11 can be measured alone.
        int full = m_game.Player.Stamina.Value.amount;
        report = End(Start().txid!, "COMPLETE", stars: 1, []).report!;
        Assert.Equal(full - 11, m_game.Player.Stamina.Value.amount);
        Assert.Empty(report.initial_rewards!);
        Assert.Empty(report.master_rewards!);
        Assert.Empty(report.clear_rewards!);
        // The second victory had only one star, but the record keeps the best rating.
        Assert.Equal(3, m_game.Player.Quests.Find(Quest)!.record_rating);
    }

    /// <summary>
    /// The player already has unit 1. The report names the unit as well as the 10 points given in
    /// its place.
    /// </summary>
    [Fact]
    public void A_first_victory_names_the_seeds_that_come_instead_of_a_known_unit() =>
        Assert.Equal([("unit.1", 1), ("wallet.point.unit_pt", 10)],
            Rewards(End(Start(511).txid!, "COMPLETE", 3, []).report!.initial_rewards));

    [Fact]
    public void A_battle_is_rewarded_once_and_only_with_its_own_drops()
    {
        string txid = Start().txid!;
        // The battle has only the slots 0 and 1, and 3 is the highest number of stars. Both
        // refusals leave the battle open, as the same txid is accepted below.
        Assert.Equal("INVALID_STATEMENT", m_game.Refusal(Ending(txid, "COMPLETE", 3, [2])));
        Assert.Equal("INVALID_STATEMENT", m_game.Refusal(Ending(txid, "COMPLETE", 4, [])));

        // Slot 0 is named twice but holds 2 clay, so the count must be 2 and not 4.
        var first = End(txid, "COMPLETE", 3, [0, 0]);
        int gold = m_game.Count("wallet.point.gold"), clay = m_game.Count("item.equip_shard.clay");
        Assert.Equal(2, clay);
        // Ending the same battle again repeats its report, so a client that missed the answer can
        // ask once more. Gold and clay stay unchanged.
        Assert.Equal(Rewards(first.report!.initial_rewards),
            Rewards(End(txid, "COMPLETE", 3, [0]).report!.initial_rewards));
        Assert.Equal((gold, clay), (m_game.Count("wallet.point.gold"), m_game.Count("item.equip_shard.clay")));

        // A txid is valid only for the player who started the battle.
        m_game.Session = m_game.NewPlayer();
        Assert.Equal("INVALID_QUEST", m_game.Refusal(Ending(txid, "COMPLETE", 3, [])));
    }

    [Fact]
    public void A_lost_battle_gives_no_reward_and_an_abandoned_one_can_not_be_ended_later()
    {
        // The second start abandons the first battle, whose txid is refused from then on. Both
        // count as tries, which gives 2 below.
        string given = Start().txid!, next = Start().txid!;
        Assert.Equal("INVALID_QUEST", m_game.Refusal(Ending(given, "COMPLETE", 3, [])));
        int gold = m_game.Count("wallet.point.gold");
        Assert.Empty(End(next, "FAILURE", 0, []).report!.loot_rewards!);
        Assert.Equal((gold, 0, 2),
            (m_game.Count("wallet.point.gold"), m_game.Player.Quests.Find(Quest)!.wins,
            m_game.Player.Quests.Find(Quest)!.tries));
    }

    /// <summary>The limited quest can be tried only once.</summary>
    [Theory, InlineData(Quest, 5), InlineData(507, 0)]
    public void A_battle_that_never_began_is_given_back_at_the_next_login(int quest, int cost)
    {
        // Lies between the 5th and the 15th, when quest 507 is open.
        m_game.Clock.Set("2026-04-10 12:00:00");
        int stamina = m_game.Player.Stamina.Value.amount;
        string txid = Start(quest).txid!;
        // A login with no visit home since the start means that the battle never began. Its
        // stamina and its try are given back, and its txid becomes invalid.
        m_game.Do(new KvoInitPlayerRequest(0));
        Assert.Equal((stamina, 0), (m_game.Player.Stamina.Value.amount, m_game.Player.Quests.Find(quest)!.tries));
        Assert.Equal("INVALID_QUEST", m_game.Refusal(Ending(txid, "COMPLETE", 3, [])));

        // Who gives a battle up goes home, and has paid.
        Start(quest);
        // The visit home settles the battle as given up, so the login after it returns nothing.
        // Quest 500 has cost 5, quest 507 has no price, and both keep one try.
        m_game.Do(new KvoVisitHomeRequest(0));
        m_game.Do(new KvoInitPlayerRequest(0));
        Assert.Equal((stamina - cost, 1),
            (m_game.Player.Stamina.Value.amount, m_game.Player.Quests.Find(quest)!.tries));
    }

    [Fact]
    public void A_battle_whose_end_could_not_be_stored_is_given_back_at_the_next_login()
    {
        int stamina = m_game.Player.Stamina.Value.amount;
        string txid = Start().txid!;
        // SQLite now refuses every write, so End fails with an exception when it stores the
        // result. Writing has to be allowed again before the login that returns the stamina.
        m_game.World.Store.Run("pragma query_only = on");
        Assert.Throws<SqliteException>(() => End(txid, "COMPLETE", 3, []));
        m_game.World.Store.Run("pragma query_only = off");
        m_game.Do(new KvoInitPlayerRequest(0));
        Assert.Equal(stamina, m_game.Player.Stamina.Value.amount);
    }

    /// <summary>
    /// The first case puts another unit into the deck after the start. The second passes no slots
    /// at all and leaves the deck empty.
    /// </summary>
    [Theory, InlineData("0:{0}"), InlineData]
    public void A_victory_rewards_the_units_that_fought_though_the_deck_has_changed_since(params string[] slots)
    {
        var (fighter, reserve) = (m_game.Player.Units.First(), m_game.Player.Units.Last());
        SetDeck($"0:{fighter.instance_id}");
        string txid = Start().txid!;
        SetDeck([.. slots.Select(slot => string.Format(slot, reserve.instance_id))]);

        Assert.Equal(100, End(txid, "COMPLETE", stars: 3, []).report!.regular_rewards!.gold);
        // The 50 points go to the unit that was in the deck at the start. The deck at the end has
        // no influence.
        Assert.Equal((50, 0), (m_game.Player.Units.Find(fighter.instance_id)!.t_exp,
            m_game.Player.Units.Find(reserve.instance_id)!.t_exp));
    }

    /// <summary>
    /// 507 counts tries and 508 counts victories, so both kinds of limit are covered.
    /// </summary>
    [Theory, InlineData(507), InlineData(508)]
    public void A_limited_quest_can_be_played_again_when_its_festival_returns(int quest)
    {
        m_game.Clock.Set("2026-05-06 12:00:00");
        End(Start(quest).txid!, "COMPLETE", 3, []);
        // Another day of the same opening, so the one allowed battle is still counted. In June the
        // count begins again, and is used up again by one battle.
        m_game.Clock.Set("2026-05-14 12:00:00");
        Assert.Equal("LIMIT_OVER_OF_QUEST_EXEC", m_game.Refusal(Starting(quest)));
        m_game.Clock.Set("2026-06-06 12:00:00");
        End(Start(quest).txid!, "COMPLETE", 3, []);
        Assert.Equal("LIMIT_OVER_OF_QUEST_EXEC", m_game.Refusal(Starting(quest)));
    }

    [Fact]
    public void A_quest_whose_victories_are_counted_anew_has_its_first_price_and_rewards_again()
    {
        foreach (string day in (string[])["2026-05-06 12:00:00", "2026-06-06 12:00:00"])
        {
            m_game.Clock.Set(day);
            var run = Start(508);
            // Half of 10. The first victory of each opening is treated as the first ever, in price
            // and in rewards.
            Assert.Equal(5, run.prepaid_costs!.Single().val);
            Assert.Equal([("wallet.point.free_coin", 10)],
                Rewards(End(run.txid!, "COMPLETE", 3, []).report!.initial_rewards));
        }
    }

    // The second battle was begun in time, but its request arrives late.
    [Theory, InlineData("04:55:00"), InlineData("05:00:02")]
    public void A_battle_that_ends_after_its_festival_does_not_count_for_the_next_one(string start)
    {
        m_game.Clock.Set("2026-05-06 12:00:00");
        // Uses up the first victory of May, so the battle below is an ordinary one in that
        // opening.
        End(Start(510).txid!, "COMPLETE", 3, []);
        m_game.Clock.Set($"2026-05-15 {start}");
        string txid = Start(510).txid!;
        m_game.Clock.Set("2026-05-15 05:05:00");
        // The quest closed at 05:00, yet the battle may still end. It counts for the opening in
        // which it began, so it brings no first reward.
        Assert.Empty(End(txid, "COMPLETE", 3, []).report!.initial_rewards!);

        m_game.Clock.Set("2026-06-06 12:00:00");
        var run = Start(510);
        // The half price and the coins prove that the late victory wasn't taken as the first one
        // of June.
        Assert.Equal(5, run.prepaid_costs!.Single().val);
        Assert.Equal([("wallet.point.free_coin", 10)],
            Rewards(End(run.txid!, "COMPLETE", 3, []).report!.initial_rewards));
    }

    [Fact]
    public void A_quest_whose_victories_are_counted_anew_has_to_be_won_once_before_it_can_be_delegated()
    {
        GiveTickets();
        m_game.Clock.Set("2026-05-06 12:00:00");
        End(Start(510).txid!, "COMPLETE", 3, []);
        m_game.Clock.Set("2026-06-06 12:00:00");

        // The victory of May no longer qualifies. The player has tickets, so a lack of them can't
        // be the reason.
        Assert.Equal("NOT_QUALIFIED", m_game.Refusal(Delegating(510, times: 1)));
        Assert.Equal([("wallet.point.free_coin", 10)],
            Rewards(End(Start(510).txid!, "COMPLETE", 3, []).report!.initial_rewards));
        m_game.Ask<CycleExecQuestResponse200Data>(Delegating(510, times: 1));
    }

    [Fact]
    public void Quests_can_be_closed_by_conditions_limits_and_dates()
    {
        // 501 needs a victory in quest 500. Its limit counts tries, so the start alone uses it up,
        // without an end.
        Assert.Equal("NOT_QUALIFIED", m_game.Refusal(Starting(501)));
        End(Start().txid!, "COMPLETE", 1, []);
        Start(501);
        Assert.Equal("LIMIT_OVER_OF_QUEST_EXEC", m_game.Refusal(Starting(501)));

        Assert.Equal("OUT_OF_SCHEDULE", m_game.Refusal(Starting(502)));
        // A Monday, the only day on which 502 is open: unlockWeeks begins with Sunday, and its
        // second entry is set.
        m_game.Clock.Set("2026-04-13 12:00:00");
        Start(502);

        Assert.Equal("NOT_QUALIFIED", m_game.Refusal(Starting(503)));
        Assert.Equal("NOT_QUALIFIED", m_game.Refusal(Starting(509))); // about somebody whom the player doesn't have
        Assert.Equal("INVALID_QUEST", m_game.Refusal(Starting(1)));
        // Takes all stamina, so this has to stay after every start that should succeed.
        m_game.Arrange(call => call.Stamina.TryTake(call.Stamina.Amount));
        Assert.Equal("NOT_ENOUGH_COST", m_game.Refusal(Starting(Quest)));
    }

    [Fact]
    public void Borrowing_brings_friend_points_unless_the_lender_is_gone()
    {
        string lender = m_game.Ask<SelectRecommendedSocialPlayerResponse200Data>(
            new KvoSelectRecommendedSocialPlayerRequest(0)).players![0].profile!.player_code!;
        // A lender who doesn't exist doesn't prevent the battle, but brings no points. This case
        // comes first because the wallet isn't emptied between the rounds.
        foreach (var (code, points) in new[] { ("NOBODY00", 0), (lender, 10) })
        {
            var run = m_game.Ask<StartQuestResponse200Data>(
                new KvoStartQuestRequest(Quest, new(new("unit_deck", 1), code, [])));
            End(run.txid!, "COMPLETE", 3, []);
            Assert.Equal(points, m_game.Count("wallet.point.friend_pt"));
        }
    }

    [Fact]
    public void A_mastered_quest_can_be_delegated_for_tickets()
    {
        var delegation = new KvoCycleExecQuestRequest(Quest, 3, new(new("unit_deck", 1)));
        Assert.Equal("NOT_QUALIFIED", m_game.Refusal(delegation));
        // Three stars qualify for delegation. The first victory also brings exactly the 3 tickets
        // that the three delegated battles use up.
        End(Start().txid!, "COMPLETE", 3, []);

        int stamina = m_game.Player.Stamina.Value.amount, gold = m_game.Count("wallet.point.gold");
        var report = m_game.Ask<CycleExecQuestResponse200Data>(delegation).report!;
        // Each battle collects all drops: 3 times 2 clay and 3 times 1 wood. It costs the full 11
        // stamina, 33 in all, and one ticket.
        Assert.Equal([("item.equip_shard.clay", 6), ("item.equip_shard.wood", 3)], Rewards(report.loot_rewards));
        Assert.Equal((stamina - 33, gold + 300, 0),
            (m_game.Player.Stamina.Value.amount, m_game.Count("wallet.point.gold"),
            m_game.Count("wallet.ticket.quest_skip")));
        // No ticket is left for a second delegation.
        Assert.Equal("NOT_ENOUGH_COST", m_game.Refusal(delegation));
    }

    [Fact]
    public void A_delegated_quest_keeps_its_limit_of_tries()
    {
        GiveTickets();
        End(Start(504).txid!, "COMPLETE", 3, []);
        // One of three victories is used, so three more would make 4. The request is refused as a
        // whole and not shortened, which is why two are still possible afterwards.
        Assert.Equal("LIMIT_OVER_OF_QUEST_EXEC", m_game.Refusal(Delegating(504, times: 3)));
        m_game.Ask<CycleExecQuestResponse200Data>(Delegating(504, times: 2));
        Assert.Equal("LIMIT_OVER_OF_QUEST_EXEC", m_game.Refusal(Delegating(504, times: 1)));
    }

    [Fact]
    public void A_quest_delegated_without_a_team_gives_everything_but_experience_for_units()
    {
        GiveTickets();
        End(Start().txid!, "COMPLETE", 3, []);
        int[] experience = [.. m_game.Player.Units.Select(unit => unit.t_exp)];
        int gold = m_game.Count("wallet.point.gold");
        // Deck 2 has no units. Gold is still paid twice, 100 each time.
        m_game.Ask<CycleExecQuestResponse200Data>(Delegating(Quest, times: 2, deck: 2));
        Assert.Equal(gold + 200, m_game.Count("wallet.point.gold"));
        Assert.Equal(experience, m_game.Player.Units.Select(unit => unit.t_exp));
    }

    [Fact]
    public void A_rare_ability_can_be_won_once()
    {
        GiveTickets();
        var won = End(Start(505).txid!, "COMPLETE", 3, []).report!.sub_skill_rewards;
        Assert.Equal([("skill.attachable.43", 1)], Rewards(won));
        // Ability 43 may be won only once, so 44 is drawn in spite of its tiny weight.
        Assert.Equal(
            [("skill.attachable.44", 1)], Rewards(End(Start(505).txid!, "COMPLETE", 3, []).report!.sub_skill_rewards));

        // Makes the quest forget that 43 was won. The limit must then also hold within one
        // delegation: 43 comes once, and 44 fills the other two battles.
        m_game.Arrange(call => call.Player.Quests.Change(505).subskills = []);
        won = m_game.Ask<CycleExecQuestResponse200Data>(Delegating(505, times: 3)).report!.sub_skill_rewards;
        Assert.Equal(["skill.attachable.43", "skill.attachable.44", "skill.attachable.44"],
            won!.Select(reward => reward.rid));
    }

    [Fact]
    public void An_endless_quest_stores_the_best_score_and_a_sum_that_can_not_overflow()
    {
        // The second score would push the sum 5 beyond the range of int. The sum stops at
        // int.MaxValue, and the best score stays that of the first battle. Lost battles count too.
        foreach (int score in (int[])[int.MaxValue - 5, 10])
            m_game.Do(new KvoEndQuestRequest(Start(506).txid!, "FAILURE", new(0, score, [])));
        var record = m_game.Player.Quests.Find(506)!;
        Assert.Equal((int.MaxValue - 5, int.MaxValue), (record.ec_best_score, record.ec_total_score));
    }

    public void Dispose() => m_game.Dispose();

    /// <summary>
    /// Replaces the whole deck 1. Called without slots it empties the deck.
    /// </summary>
    void SetDeck(params string[] slots) =>
        m_game.Do(new KvoUpdateCompositionRequest(new Composition("unit_deck", 1, "", slots)));

    /// <summary>
    /// Enough tickets for every delegation in a test, so that a refusal must have another reason.
    /// </summary>
    void GiveTickets() => m_game.Give("wallet.ticket.quest_skip", 20);

    /// <summary>
    /// Deck 1 is the one that SetDeck changes and that battles are started with.
    /// </summary>
    static KvoCycleExecQuestRequest Delegating(int quest, int times, int deck = 1) =>
        new(quest, times, new(new("unit_deck", deck)));

    static KvoStartQuestRequest Starting(int quest) => new(quest, new(new("unit_deck", 1), null, []));

    /// <summary>
    /// The score is always 0 here, so endless battles need a request of their own.
    /// </summary>
    static KvoEndQuestRequest Ending(string txid, string result, int stars, int[] loot) =>
        new(txid, result, new(stars, 0, loot));

    /// <summary>
    /// Reduces the orders to pairs that can be compared by value, in the order of the report. A
    /// missing list makes the test fail instead of passing as empty.
    /// </summary>
    static (string, int)[] Rewards(ResourceOrder[]? rewards) =>
        [.. rewards!.Select(reward => (reward.rid!, reward.val))];

    StartQuestResponse200Data Start(int quest = Quest) => m_game.Ask<StartQuestResponse200Data>(Starting(quest));

    EndQuestResponse200Data End(string txid, string result, int stars, int[] loot) =>
        m_game.Ask<EndQuestResponse200Data>(Ending(txid, result, stars, loot));
}
