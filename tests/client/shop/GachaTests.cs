/*
 * Tests the draws of the shop against three small groups: one that can be drawn once, one paid
 * with tickets, and one whose price changes from step to step. The constructor hands the tables to
 * the base class and then loads them into GachaDataBase. Tests then change the player's wallet or
 * counters and ask the enclosures or Player.GachaState for the outcome. Counters are set either
 * directly, with AddDrawCount, or through Count, which takes the same path as counters in a reply.
 */
using kvo.client.tests.player;
using ServerData;

namespace kvo.client.tests.shop;

public sealed class GachaTests : PlayerTest
{
    const string Single = "gacha.star.1", Steps = "gacha.climb";

    /// <summary>
    /// The climb group has no row for step 1, so that step uses the values of the enclosure itself.
    /// The rows for steps 2 and 3 set only what differs. LoadGachaData runs in the constructor's
    /// body because the tables must be in place first.
    /// </summary>
    public GachaTests() : base(
        Table(MasterDataTables.FILE_NAME_WALLET_TEMPLATE,
            new cWalletTemplateTable
            {
                table = [new() { category = "ticket", name = "star" },
            new() { category = "point", name = "shell" }]
            }),
        Table(MasterDataTables.FILE_NAME_GACHA_ENCLOSURE_DATA, JsonMapper.Read<cGachaEnclosureDataTable>("""
            {"table":[
              {"id":"a","enclosure_id":"once","priority":9,"enclosure":[{"id":"gacha.once","execlimit_max_times":1}]},
              {"id":"b","enclosure_id":"star","priority":1,
               "enclosure":[
                 {"id":"gacha.star.1","cost_type":"ticket","cost_name":"star","cost_num":1,"draw":1,"max_batch":10},
                 {"id":"gacha.star.10"}]},
              {"id":"gacha.climb","enclosure_id":"climb","priority":2,"gachaType":1,
               "enclosure":[{"id":"gacha.climb","gacha_type":"step",
                 "cost_type":"point","cost_name":"shell","cost_num":5,
                 "button_resources":"Gold","execlimit_max_times":3,"step_loops":-1}]}
            ]}
            """)),
        Table(MasterDataTables.FILE_NAME_GACHA_STEPUP_DATA, new cGachaStepupDataTable
        {
            table = [new() { step_id = "climb", step_no = 2, step_start = 2, cost_num = 3 },
                new() { step_id = "climb", step_no = 3, step_start = 3, cost_type = "ticket", cost_name = "star",
                button_resources = "Last" }],
        })) => Run(Gacha.LoadGachaData());

    static GachaDataBase Gacha => GachaDataBase.Instance;

    [Fact]
    public void The_server_decides_which_draws_are_open_and_possible_ones_are_listed_first()
    {
        // One open draw is enough to list its group, as gacha.star.10 shows for star. An id that
        // no table knows is passed over, and climb stays out because none of its draws is named.
        Gacha.SetActive(["gacha.once", "gacha.star.10", "gacha.unknown"]);
        Assert.Equal(["once", "star"], Gacha.GetEnclosures(isAll: false).Select(static group => group.EnclosureId));

        // Groups are sorted by falling priority: 9, 2, 1. After one draw, once has reached its
        // limit of 1 and goes behind the others in spite of its priority.
        Assert.Equal("once climb star", Order());
        Player.GachaState.AddDrawCount("gacha.once", 1, null);
        Assert.Equal("climb star once", Order());

        static string Order() =>
            string.Join(' ', GachaDataBase.SortGachaBannerGachaEnclosureDataGroup(Gacha.GetEnclosures(isAll: true))
                .Select(static group => group.EnclosureId));
    }

    /// <summary>
    /// A draw costs one ticket, so 3 tickets allow 3 draws, while 30 are cut to the max_batch of
    /// 10.
    /// </summary>
    [Theory, InlineData(0, 0), InlineData(3, 3), InlineData(30, 10)]
    public void The_button_offers_what_the_player_can_pay(int tickets, int draws)
    {
        cWalletManager.Instance.UpdateWalletData([new PlayerWallet("wallet.ticket.star", tickets)]);
        Assert.Equal(draws, Gacha.GetEnclosure(Single)!.CalcMaxDrawable());
    }

    /// <summary>
    /// The draws already made choose the step: 1 draw leads to step 2. That step keeps the currency
    /// of the enclosure but not its Gold button, which becomes Normal. Step 3 sets no number, so
    /// the cost is 5 again. After 3 draws the last step stays on show, though CanDraw is false.
    /// </summary>
    [Theory]
    [InlineData(0, "5 point.shell Gold step1")]
    [InlineData(1, "3 point.shell Normal step2")]
    [InlineData(2, "5 ticket.star Last step3")]
    [InlineData(3, "5 ticket.star Last step3")]     // the round is over
    public void Each_step_of_a_draw_can_change_price_and_look(int draws, string expected)
    {
        if (draws > 0) Player.GachaState.AddDrawCount(Steps, draws, null);
        var enclosure = Gacha.GetEnclosure(Steps)!;

        string button = Path.GetFileName(enclosure.GetButtonPath()).Replace("Button.prefab", "");
        // Climb comes last in the table, so Last() picks its group.
        string page = Path.GetFileNameWithoutExtension(
            Gacha.GetGachaPrefabPath(Gacha.GetEnclosures(isAll: true).Last())).Replace("Enclosure_", "");
        Assert.Equal(expected, $"{enclosure.CostNum} {enclosure.CostType}.{enclosure.CostName} {button} {page}");
        Assert.Equal(draws < 3, Player.GachaState.CanDraw(Steps));
    }

    /// <summary>
    /// Counters in a reply replace the stored ones and are not added to them: 2 draws become 1, and
    /// 1 round becomes 2. The ending .s-loop sends a number to the count of rounds.
    /// </summary>
    [Theory]
    [InlineData("gacha.climb", 1, "1 1")]
    [InlineData("gacha.climb.s-loop", 2, "2 2")]
    public void A_reply_changes_only_the_counters_that_it_contains(string counter, int times, string expected)
    {
        Player.GachaState.AddDrawCount(Steps, 2, null);
        Player.GachaState.AddStepupLoopCount(Steps, 1);
        Count((counter, times));
        Assert.Equal(expected,
            $"{Player.GachaState.GetDrawCount(Steps)} {Player.GachaState.GetStepupLoopCount(Steps)}");
    }

    /// <summary>The third draw completes all steps.</summary>
    [Theory]
    [InlineData(0, 9, true)]
    [InlineData(-1, 1, false)]
    [InlineData(2, 1, true)]
    [InlineData(2, 2, false)]
    public void The_steps_of_a_draw_can_be_repeated_up_to_a_limit(int allowed, int rounds, bool canDraw)
    {
        // With 0 the draw is still open after nine rounds, with -1 it closes after the first, and
        // with 2 after the second.
        Gacha.GetEnclosure(Steps)!.step_loops = allowed;
        Count((Steps, 3), (Steps + ".s-loop", rounds));
        Assert.Equal(canDraw, Player.GachaState.CanDraw(Steps));
    }

    /// <summary>It is Friday, 12 January, noon. A day of the game begins at 5.</summary>
    [Theory]
    [InlineData("daily", "2024-01-12 04:30", 0)]
    [InlineData("daily", "2024-01-12 05:00", 3)]
    [InlineData("weekly", "2024-01-08 04:59", 0)]       // Monday
    [InlineData("weekly", "2024-01-08 05:00", 3)]
    [InlineData("monthly", "2024-01-10 04:00", 0)]      // the tenth
    [InlineData("monthly", "2024-01-10 05:01", 3)]
    [InlineData("datetime", "2024-01-11 20:00", 0)]
    [InlineData("datetime", "2024-01-12 11:30", 3)]     // drawn again since then
    [InlineData("", "2020-01-01 00:00", 3)]
    public void The_counters_of_draws_are_reset_in_their_cycle(string mode, string last, int expected)
    {
        // All three reset moments are set in each row, and the mode alone picks the one that
        // counts: Monday, the tenth, or 11:00 today. A count whose last draw lies before the
        // latest reset reads as 0. With an empty mode it is kept, even after four years.
        var enclosure = Gacha.GetEnclosure("gacha.once")!;
        (enclosure.execlimit_cycle_mode, enclosure.execlimit_on_dow, enclosure.execlimit_on_dom,
            enclosure.execlimit_on_dt) = (mode, 1, 10, "2024-01-12 11:00:00");
        Player.GachaState.AddDrawCount("gacha.once", 3, ClientTime.Parse(last + ":00"));
        Assert.Equal(expected, Player.GachaState.GetDrawCount("gacha.once"));
    }

    static void Count(params (string Id, int Times)[] counters) => Player.UpdateGachaState(
        counters.Select(static counter => new kvo.api.LimitCounter(counter.Id, counter.Times, 0)).ToGachaState());
}
