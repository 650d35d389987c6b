using kvo.server.rules.account;
using kvo.server.rules.boot;
using kvo.server.rules.decks;
using kvo.server.rules.gacha;
using kvo.server.rules.items;
using kvo.server.rules.limits;
using kvo.server.rules.player;
using kvo.server.rules.quests;
using kvo.server.rules.shop;
using kvo.server.rules.social;
using kvo.server.rules.stories;
using kvo.server.rules.units;

namespace kvo.server.rules;

/// <summary>Which rule answers which operation. One that isn't here yet is answered with maintenance.</summary>
public static class RuleBook
{
    static readonly Dictionary<string, Lazy<Rule>> Rules = new()
    {
        ["appenv/ep-conf"] = new(() => new TellEndpoint()),
        ["asset_bundle/version"] = new(() => new TellAssetVersion()),
        ["maintenance/check"] = new(() => new CheckMaintenance()),

        ["auth/handshake"] = new(() => new Handshake()),
        ["auth/credential/issue"] = new(() => new IssueCredential()),
        ["auth/login/credential"] = new(() => new LogIn()),

        ["player/init"] = new(() => new InitPlayer()),
        ["player/get"] = new(() => new GetPlayer()),
        ["player/home/visit"] = new(() => new VisitHome()),
        ["player/restore/stamina/coin"] = new(() => new RestoreStaminaByCoin()),
        ["player/restore/stamina/item"] = new(() => new RestoreStaminaByItem()),
        ["tutorial/skip"] = new(() => new SkipTutorial()),
        ["prefs/list"] = new(() => new GetPreferences()),
        ["prefs/set"] = new(() => new SetPreferences()),

        ["unit/all"] = new(() => new GetUnits()),
        ["bom/all"] = new(() => new GetSpirits()),
        ["skin/all"] = new(() => new GetSkins()),
        ["composition/list"] = new(() => new GetDecks()),
        ["composition/update"] = new(() => new UpdateDeck()),

        ["wallet/all"] = new(() => new GetWallets()),
        ["item/list"] = new(() => new GetItems()),
        ["item/list/continue"] = new(() => new ContinueItems()),
        ["limit/list/seq_start"] = new(() => new GetLimits()),
        ["limit/list/seq_continue"] = new(() => new ContinueLimits()),
        ["period/list/seq_start"] = new(() => new GetPeriods()),
        ["period/list/seq_continue"] = new(() => new ContinuePeriods()),

        ["story/list"] = new(() => new GetStories()),
        ["story/list/continue"] = new(() => new ContinueStories()),
        ["quest/record/list"] = new(() => new GetQuestRecords()),
        ["quest/record/list/continue"] = new(() => new ContinueQuestRecords()),

        ["gacha/list"] = new(() => new GetBanners()),
        ["sales/sp_favor/list"] = new(() => new GetSpecialFavours()),

        ["social/rental_units"] = new(() => new GetLentUnits()),
        ["social/follow/list"] = new(() => new GetFollows()),
        ["social/follow/list/continue"] = new(() => new ContinueFollows()),
    };

    public static IReadOnlyCollection<string> Paths => Rules.Keys;

    public static Rule? Find(string path) => Rules.GetValueOrDefault(path)?.Value;
}
