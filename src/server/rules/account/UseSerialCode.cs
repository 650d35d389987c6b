/*
 * Checks a serial code in a fixed order: the wrong tries of the day, the code and its campaign,
 * the term, then the uses by this player. A refusal is returned as a normal reply with a reason,
 * because a thrown Refusal would undo the count of wrong tries. An accepted code raises the
 * player's counter and posts the campaign's rewards.
 */
using kvo.api;

namespace kvo.server.rules.account;

/// <summary>
/// Accepts a serial code. Each player can use it a certain number of times. Wrong codes are counted, so that nobody
/// can try all of them.
/// </summary>
sealed class UseSerialCode : Rule<KvoUseSerialCodeRequest, UseSerialCodeResponse200Data>
{
    const int WrongTriesADay = 10;

    protected override UseSerialCodeResponse200Data Answer(KvoUseSerialCodeRequest request, Call call)
    {
        var tries = call.Player.Record.Value.CodeTries;
        if (tries.CountOn(call.Moment) >= WrongTriesADay) return Refuse("SERIAL_INVALID_PENALTY");

        var code = call.Data.SerialCodeWords.table.FirstOrDefault(
            code => string.Equals(code.code, request.serial_code, StringComparison.OrdinalIgnoreCase));
        if (code is null || call.Data.SerialCodes.GetDataByCampaignCode(code.campaign_code) is not { } campaign)
        {
            // Only a code without a row or a campaign counts as a wrong try, not an expired or
            // used one.
            call.Player.Record.Change().CodeTries = tries.Another(call.Moment);
            return Refuse("INVALID_CODE");
        }

        if (!call.IsInTerm(start: "", code.end_dt)) return Refuse("OUT_OF_TERM");

        // The key takes the table's spelling, so a code typed in other case doesn't start a new
        // count.
        string used = $"serial.{code.code}";
        int times = call.Player.Limits.Find(used)?.times ?? 0;
        if (times >= code.count) return Refuse(code.count > 1 ? "LIMIT_OVER" : "ALREADY_USED");

        call.Player.Limits.Put(new LimitCounter(used, times + 1, call.Now));
        call.Delivery.Post(campaign.reward_table.Rewards, "", $"serial_code.reward:{campaign.campaign_code}");
        return new UseSerialCodeResponse200Data(
            new UseSerialCodeResponse200DataSuccesses(campaign.campaign_code), null);
    }

    static UseSerialCodeResponse200Data Refuse(string reason) => new(null, reason);
}
