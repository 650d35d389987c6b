using kvo.server.rules.account;
using kvo.server.rules.battlelogs;
using kvo.server.rules.bingo;
using kvo.server.rules.boot;
using kvo.server.rules.decks;
using kvo.server.rules.events;
using kvo.server.rules.gacha;
using kvo.server.rules.items;
using kvo.server.rules.limits;
using kvo.server.rules.missions;
using kvo.server.rules.player;
using kvo.server.rules.presents;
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
        ["data_link/password/issue"] = new(() => new SetLinkPassword()),
        ["data_link/password/confirm"] = new(() => new ShowLinkedAccount()),
        ["data_link/password/exec"] = new(() => new TakeOverAccount()),
        ["serial_code/use"] = new(() => new UseSerialCode()),

        ["player/init"] = new(() => new InitPlayer()),
        ["player/get"] = new(() => new GetPlayer()),
        ["player/home/visit"] = new(() => new VisitHome()),
        ["player/restore/stamina/coin"] = new(() => new RestoreStaminaByCoin()),
        ["player/restore/stamina/item"] = new(() => new RestoreStaminaByItem()),
        ["loginbonus/get"] = new(() => new GetLoginBonus()),
        ["tutorial/skip"] = new(() => new SkipTutorial()),
        ["prefs/list"] = new(() => new GetPreferences()),
        ["prefs/set"] = new(() => new SetPreferences()),

        ["unit/all"] = new(() => new GetUnits()),
        ["bom/all"] = new(() => new GetSupportUnits()),
        ["skin/all"] = new(() => new GetSkins()),
        ["unit/enhancement"] = new(() => new TrainUnit()),
        ["unit/enhancement/exskill"] = new(() => new RaiseUnitSkill()),
        ["unit/exskill/equip"] = new(() => new ChooseUnitSkill()),
        ["unit/upgrade"] = new(() => new ChangeClass()),
        ["unit/gear/equip"] = new(() => new PutOnGear()),
        ["unit/skill/attach"] = new(() => new AttachAbility()),
        ["unit/skill/detach"] = new(() => new DetachAbility()),
        ["unit/awakening"] = new(() => new AwakenUnit()),
        ["unit/skin/equip"] = new(() => new WearSkin()),
        ["unit/protection"] = new(() => new ProtectUnits()),
        ["bom/enhancement"] = new(() => new RaiseSupportUnitSkill()),
        ["bom/enhancement/passive"] = new(() => new RaiseSupportUnitAbility()),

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
        ["story/read"] = new(() => new ReadStory()),

        ["quest/record/list"] = new(() => new GetQuestRecords()),
        ["quest/record/list/continue"] = new(() => new ContinueQuestRecords()),
        ["quest/start"] = new(() => new StartQuest()),
        ["quest/end"] = new(() => new EndQuest()),
        ["quest/cycle_exec"] = new(() => new DelegateQuest()),
        ["quest/subskill_probabilities"] = new(() => new TellAbilityOdds()),
        ["event/grow_chara/confirm"] = new(() => new ConfirmGrowth()),
        ["battle_log/put"] = new(() => new KeepBattle()),
        ["battle_log/all"] = new(() => new GetBattles()),
        ["battle_log/"] = new(() => new LocateBattle()),

        ["mission/list/category"] = new(() => new GetMissions()),
        ["mission/receive"] = new(() => new ReceiveMissions()),
        ["bingo/record/all"] = new(() => new GetBingo()),
        ["bingo/lottery"] = new(() => new DrawBingo()),
        ["bingo/open"] = new(() => new OpenBingoCell()),
        ["bingo/line/receive"] = new(() => new ReceiveBingoLine()),
        ["bingo/complete/receive"] = new(() => new ReceiveBingo()),

        ["inbox/list/seq_start"] = new(() => new GetPresents()),
        ["inbox/list/seq_continue"] = new(() => new ContinuePresents()),
        ["inbox_archive/list/seq_start"] = new(() => new GetOpenedPresents()),
        ["inbox_archive/list/seq_continue"] = new(() => new ContinueOpenedPresents()),
        ["inbox/message/open"] = new(() => new OpenPresent()),
        ["inbox/message/multi_open"] = new(() => new OpenPresents()),

        ["gacha/list"] = new(() => new GetBanners()),
        ["gacha/probabilities"] = new(() => new TellOdds()),
        ["gacha/draw"] = new(() => new DrawGacha()),
        ["gacha/lootbox/open"] = new(() => new OpenLootBox()),
        ["sales/exchange/item"] = new(() => new BuyGoods()),
        ["sales/exchange/unit_awaking_pt"] = new(() => new BuyAwakening()),
        ["sales/sp_favor/list"] = new(() => new GetSpecialFavours()),

        ["social/rental_units"] = new(() => new GetLentUnits()),
        ["social/rental_units/update"] = new(() => new LendUnits()),
        ["social/rental_units/selects"] = new(() => new OfferRentals()),
        ["social/player/selects/recommended"] = new(() => new RecommendPlayers()),
        ["social/player/search"] = new(() => new FindPlayer()),
        ["social/user_text/update"] = new(() => new WriteAboutMe()),
        ["social/follow/entry"] = new(() => new Follow()),
        ["social/follow/delete"] = new(() => new Unfollow()),
        ["social/follower/list"] = new(() => new GetFollowers()),
        ["social/follower/list/continue"] = new(() => new ContinueFollowers()),
        ["social/follow/list"] = new(() => new GetFollows()),
        ["social/follow/list/continue"] = new(() => new ContinueFollows()),
    };

    public static IReadOnlyCollection<string> Paths => Rules.Keys;

    public static Rule? Find(string path) => Rules.GetValueOrDefault(path)?.Value;
}
