/*
 * Opens two views from the page of a banner, both starting from one representative draw of its
 * group. For the chances, a routine asks the server for the usual table, then for the alternative
 * one if the draw names it, and hands the results to cGachaRate. The units come from the prize
 * tables on the client, so their pages need no request.
 */
using System.Collections;

namespace kvo.client.gacha;

/// <summary>Shows before the draw which units it can bring.</summary>
public sealed partial class GachaStateController
{
    void ShowGachaDetail(cGachaEnclosureDataGroup group)
    {
        var gacha = Representative(group);
        if (ValidateTerm(gacha)) StartRoutine(RequestGachaProbabilities(gacha));
    }

    static IEnumerator RequestGachaProbabilities(cGachaEnclosureData gacha)
    {
        GachaRateData? usual = null, last = null;
        yield return ServerAccessManager.Instance.GetGachaProbabilities(gacha.id, useAltTable: false,
            reply => usual = new GachaRateData(PrizesOf(gacha.PrizeTableId), reply), onError: null);
        // The callback sets the variable while the routine waits. It is still null if no reply
        // came, and then no window opens.
        if (usual == null) yield break;

        // Without a reply here, the second table stays null and the window opens with the usual
        // one alone.
        if (gacha.AltPrizeTableId != "")
            yield return ServerAccessManager.Instance.GetGachaProbabilities(gacha.id, useAltTable: true,
                reply => last = new GachaRateData(PrizesOf(gacha.AltPrizeTableId), reply), onError: null);
        cGachaRate.Open(usual, last, Gacha.GetDetailData(gacha.enclosure_id));
    }

    /// <summary>Opens the pages of all units of a banner, side by side.</summary>
    void ShowGachaUnitDetail(cGachaEnclosureDataGroup group)
    {
        var gacha = Representative(group);
        cIconKeysDataUnit[] units = [.. PrizesOf(gacha.PrizeTableId).Concat(PrizesOf(gacha.AltPrizeTableId))
            .Where(static prize => prize.status)
            .Select(static prize => cWalletManager.Instance.CreateIconData(prize.prize_type, prize.prize_name))
            .OfType<cIconKeysDataUnit>().DistinctBy(static unit => unit.UnitData.Id)];
        if (units.Length == 0) return;

        int place = 0;
        HomeWindowPageUnitDetailRework.Open((PlayerData)units[0].UnitData, (_, shift) =>
        {
            // In C#, the remainder of a negative number is negative, so the length is added before
            // the second remainder. With 5 units, going from place 0 by -1 gives -1, then 4, the
            // last unit.
            place = ((place + shift) % units.Length + units.Length) % units.Length;
            return units[place];
        }, isShiftCharaId: true);
    }

    /// <summary>The draw that represents a banner: the one with the most prizes.</summary>
    static cGachaEnclosureData Representative(cGachaEnclosureDataGroup group) => group.Enclosure
        .OrderByDescending(static gacha => gacha.draw).ThenByDescending(static gacha => gacha.priority).First();

    static cGachaPrizeData[] PrizesOf(string tableId) => Gacha.GetPrizeData(tableId)?.Prizes ?? [];
}
