using kvo.api;

namespace kvo.server.rules.gacha;

sealed class GetBanners : Rule<KvoGetGachaListRequest, GetGachaListResponse200Data>
{
    protected override GetGachaListResponse200Data Answer(KvoGetGachaListRequest request, Call call) =>
        new([.. call.Data.Banners.Enclosures.SelectMany(banner => banner.Enclosure)
            .Where(draw => time.GameCalendar.IsInTerm(call.GameTime, draw.start_at, draw.end_at)).Select(draw => draw.id)]);
}
