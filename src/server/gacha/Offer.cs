using kvo.api;
using kvo.database;
using kvo.server.players;
using kvo.server.rules;

namespace kvo.server.gacha;

/// <summary>
/// One way to draw from a banner, with its present values for this player. Banners with steps change from draw to
/// draw.
/// </summary>
public sealed class Offer
{
    const string LoopMark = ".s-loop";

    readonly Call m_call;
    readonly cGachaEnclosureData m_row;
    readonly cGachaStepupData? m_step;

    Offer(Call call, cGachaEnclosureData row)
    {
        (m_call, m_row) = (call, row);
        // Before the first draw, the banner's own price and prizes count.
        if (row.IsStepupGacha && call.Player.Limits.Has(row.id))
            m_step = call.Data.BannerSteps.FindsStepData(row.id.Split('.')[^1])
                .LastOrDefault(step => step.step_start <= DrawCount + 1);
    }

    public cGachaEnclosureData Row => m_row;
    public string CostRid =>
        Resources.Id(Or(m_step?.cost_type, m_row.cost_type), Or(m_step?.cost_name, m_row.cost_name));
    public int Cost => m_step is { cost_num: not -1 } step ? step.cost_num : m_row.cost_num;
    public string Prizes => Or(m_step?.prize_table_id, m_row.prize_table_id);

    /// <summary>The table for the last of several prizes; empty for banners without one.</summary>
    public string BetterPrizes => Or(m_step?.alt_prize_table_id, m_row.alt_prize_table_id);

    public string ExtraPrizes => Or(m_step?.ex_prize_group_id, m_row.ex_prize_group_id);

    public bool IsOpen => m_call.IsInTerm(m_row.start_at, m_row.end_at);

    /// <summary>Whether this is the tutorial's draw, which costs nothing and can be made only once.</summary>
    public bool IsTutorial => m_row.id == m_call.Data.Settings.GetData(ExtraDefine.String.Game_Tutorial_GachaId);

    public long DrawsLeft => m_row.DrawsLeft(DrawCount);

    /// <summary>The number of draws in the present period, or since the steps began again.</summary>
    int DrawCount => m_call.Player.Limits.Find(m_row.id) is { } counter
        ? m_row.PresentDraws(counter.times, GameCalendar.ToGameTime(counter.counted_at), Rounds, m_call.GameTime) : 0;

    int Rounds => m_call.Player.Limits.Find(m_row.id + LoopMark)?.times ?? 0;

    public static IEnumerable<Offer> All(Call call) =>
        call.Data.Banners.Enclosures.SelectMany(banner => banner.Enclosure).Select(row => new Offer(call, row));

    public static Offer? Find(Call call, string? id) => All(call).FirstOrDefault(offer => offer.m_row.id == id);

    public void CountDraws(int draws)
    {
        int count = DrawCount + draws, rounds = Rounds;
        m_call.Player.Limits.Put(new LimitCounter(m_row.id, count, m_call.Now));
        // Both values are set, because the client reads them together.
        if (m_row.IsStepupGacha)
            m_call.Player.Limits.Put(new LimitCounter(m_row.id + LoopMark,
                count >= m_row.execlimit_max_times ? rounds + 1 : rounds, m_call.Now));
    }

    static string Or(string? step, string own) => string.IsNullOrEmpty(step) ? own : step;
}
