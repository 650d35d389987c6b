using kvo.api;
using ServerData;

namespace kvo.client.net;

/// <summary>
/// Converts records of the server into those of the client. Of all changes only the player's own are used: their scope
/// is "player@" followed by the player's code. Before that code is known, none are used.
/// </summary>
public static class ServerResponseExtension
{
    const string LoopCounter = ".s-loop";

    public static UserMetaData? UserScoped(this ScopedPlayer[]? records) =>
        OwnList(records)?.FirstOrDefault() is { } player
        ? new UserMetaData(player.player_code ?? "") { TutorialProgress = player.tutorial }
        : null;

    public static ExpModule? UserScopedExp(this ScopedPlayerModuleProps[]? records) =>
        Own(records)?.SelectMany(static modules => modules.experience ?? []).FirstOrDefault() is { } prop
            ? new ExpModule(prop) : null;

    public static StaminaModule? UserScopedStamina(this ScopedPlayerModuleProps[]? records) =>
        Own(records)?.SelectMany(static modules => modules.stamina ?? []).FirstOrDefault() is { } prop
            ? new StaminaModule(prop) : null;

    public static List<PlayerTeam>? UserScoped(this ScopedComposition[]? records) =>
        OwnList(records)?.ConvertAll(static deck => new PlayerTeam(deck));
    public static List<ServerData.PlayerUnit>? UserScoped(this ScopedPlayerUnit[]? records) =>
        OwnList(records)?.ConvertAll(static unit => new ServerData.PlayerUnit(unit));
    public static List<ServerData.PlayerUnit>? UserScoped(this ScopedPlayerBom[]? records) =>
        OwnList(records)?.ConvertAll(static bom => new ServerData.PlayerUnit(bom));
    public static List<ServerData.PlayerWallet>? UserScoped(this ScopedPlayerWallet[]? records) =>
        OwnList(records)?.ConvertAll(static wallet => new ServerData.PlayerWallet(wallet));
    public static List<PlayerItem>? UserScoped(this ScopedItemStack[]? records) =>
        OwnList(records)?.ConvertAll(static item => new PlayerItem(item));
    public static List<PlayerQuest>? UserScoped(this ScopedQuestRecord[]? records) =>
        OwnList(records)?.ConvertAll(static quest => new PlayerQuest(quest));

    public static List<PeriodInfo>? UserScoped(this ScopedPeriodInfo[]? records) => OwnList(records);
    public static List<LimitCounter>? UserScoped(this ScopedLimitCounter[]? records) => OwnList(records);

    public static MissionState UserScoped(ScopedMissionRecord[]? records, ScopedMissionCounter[]? counters) =>
        ToMissionState(OwnList(records), OwnList(counters));

    /// <summary>Leaves out missions that aren't in the tables.</summary>
    public static MissionState ToMissionState(
        IEnumerable<MissionRecord>? records, IEnumerable<MissionCounter>? counters) =>
        new((records ?? []).Select(static record =>
                new MissionItemState(MissionDataBase.Instance.GetData(record.id)) { Status = record.status }),
            (counters ?? []).Select(static counter =>
                new MissionProgressCounter(counter.name ?? "", counter.val, ClientTime.FromWire(counter.expired_at))));

    /// <summary>Without counters, the state of the operation's own reply stays.</summary>
    public static GachaState? UserScopedGachaState(this ScopedLimitCounter[]? records, GachaState? baseState) =>
        records.UserScoped() is { } counters ? counters.ToGachaState(baseState) : baseState;

    public static GachaState ToGachaState(this IEnumerable<LimitCounter> counters, GachaState? baseState = null)
    {
        var state = baseState ?? new GachaState();
        foreach (var counter in counters)
        {
            string id = counter.id ?? "";
            if (id.Split('.')[0] != "gacha") continue;

            if (id.EndsWith(LoopCounter, StringComparison.Ordinal))
                state.AddStepupLoopCount(id.Replace(LoopCounter, ""), counter.times);
            else state.AddDrawCount(id, counter.times, ClientTime.FromWire(counter.counted_at));
        }
        return state;
    }

    /// <summary>Without stories, the state of the operation's own reply stays.</summary>
    public static StoryState? UserScopedStoryState(this ScopedStory[]? records, StoryState? baseState) =>
        OwnList(records) is { } stories ? stories.ToStoryState(baseState) : baseState;

    /// <summary>
    /// The ids of stories look like "story.2.1001.7". Other kinds are left out, because the server may have newer ones.
    /// </summary>
    public static StoryState ToStoryState(this IEnumerable<kvo.api.Story> stories, StoryState? baseState = null) =>
        (baseState ?? new StoryState()).Update(stories.Select(ToStory).OfType<player.Story>());

    static player.Story? ToStory(kvo.api.Story story)
    {
        string[] words = (story.id ?? "").Split('.');
        if (words is ["story", var category, var owner, var number, ..] && int.TryParse(category, out int categoryId)
            && int.TryParse(number, out int storyId))
            return new player.Story((eStoryCategory)categoryId, storyId, owner)
            {
                IsUnlocked = true,
                IsAlreadyRead = story.is_already_read
            };

        if (words[0] == "story") Log.Error($"\"{story.id}\" is no story");
        return null;
    }

    public static Friend? ToFriend(this SocialPlayerInfo? player, bool isRecommended) =>
        player?.profile is not { } profile ? null : new Friend(
            profile.player_code ?? "", player.text?.name, player.text?.bio, profile.rank, profile.fav_unit_card,
            profile.fav_unit_skin, player.GetRentalUnits(), player.is_following, player.is_follower,
            profile.followers, isRecommended, ClientTime.FromWire(profile.login_at));

    /// <summary>The three units that a player lends; null for an empty place.</summary>
    public static List<ServerData.PlayerUnit?> GetRentalUnits(this SocialPlayerInfo player) =>
        player.rental_units is { } slots ? [ToUnit(slots.s1), ToUnit(slots.s2), ToUnit(slots.s3)] : [];

    public static FriendState ToFriendState(this IEnumerable<SocialPlayerInfo>? players, bool isRecommended) =>
        new FriendState()
            .UpdateByFriends((players ?? []).Select(player => player.ToFriend(isRecommended)).OfType<Friend>());

    /// <summary>Units that other players lend, grouped by their owners. The texts are in the same order.</summary>
    public static FriendState ToFriendState(this IEnumerable<SocialRentalUnit> units, SocialPlayerProfile[] owners,
        kvo.api.PlayerText[] texts) =>
        new FriendState().UpdateByFriends(units.GroupBy(static unit => unit.player_code ?? "").Select(group =>
        {
            int index = Array.FindIndex(owners, owner => owner.player_code == group.Key);
            var owner = owners.ElementAtOrDefault(index);
            var text = texts.ElementAtOrDefault(index);
            return new Friend(group.Key, text?.name, text?.bio, owner?.rank ?? 1, owner?.fav_unit_card ?? 1,
                owner?.fav_unit_skin ?? 0,
                group.Select(static unit => ToUnit(unit.s)), isFollowedByMe: false, isFollower: false,
                owner?.followers ?? 0, isRecommended: false, ClientTime.FromWire(owner?.login_at ?? 0));
        }));

    public static ServerData.PlayerUnit? ToUnit(string? json) =>
        ReadUnit(json) is { } unit ? new ServerData.PlayerUnit(unit) : null;

    /// <summary>A lent unit from its text; null for an empty place.</summary>
    internal static kvo.api.PlayerUnit? ReadUnit(string? json) =>
        json == null ? null : KvoSerializer.Deserialize<kvo.api.PlayerUnit>(json)
            ?? throw new FormatException("A unit's text is empty.");

    /// <summary>
    /// The player's own entries of all lists. Null if there is no list at all, which is different from an empty one.
    /// </summary>
    static List<T>? OwnList<T>(IScoped<T[]>[]? records) => Own(records)?.SelectMany(static list => list).ToList();

    static IEnumerable<T>? Own<T>(IScoped<T>[]? records) where T : class =>
        records?.Where(static record => IsUserScoped(record.Scope)).Select(static record => record.Data).OfType<T>();

    static bool IsUserScoped(string? scope) =>
        UserData.Instance.MetaData is { } player && scope?.Split('@') is ["player", var code, ..]
            && code == player.Code;
}
