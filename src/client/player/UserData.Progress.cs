/*
 * Holds the player's progress in state objects that are mostly created once and then updated in
 * place from received data, so a reference to one of them stays current. Bingo differs: its state
 * is replaced as a whole. Shop changes by counters or periods are announced through Notify,
 * mission and story changes through the hooks, and the others without any signal here.
 */
using kvo.api;
using ServerData;

namespace kvo.client.player;

/// <summary>The player's progress in shop, draws, missions, friends, stories and bingo.</summary>
public sealed partial class UserData
{
    readonly Dictionary<int, LoginBonusStatus> m_loginBonusStamps = [];

    public ShopState ShopState { get; } = new();
    public GachaState GachaState { get; } = new();
    public MissionState MissionState { get; } = new();
    public FriendState FriendState { get; } = new();
    public StoryState StoryState { get; } = new();
    public SessionBingoState? BingoState { get; set; }
    public BattleLogCache BattleLog { get; } = new();
    public TrainingMenuRecord TrainingMenuRecord { get; } = new();
    public SubStoryChoice SubStoryChoice { get; } = new();
    /// <summary>
    /// Created at the first access, because an initializer can't pass this instance on.
    /// </summary>
    public UserExSkill ExSkill => field ??= new UserExSkill(this);

    /// <summary>Each of these callbacks has one listener: the screen that shows the marks.</summary>
    public Action<MissionState>? UpdateMissionHook { get; set; }
    public Action<MissionState>? UpdateMissionPanelHook { get; set; }
    public Action<StoryState>? UpdateStoryStateHook { get; set; }

    public void UpdateShopState(IEnumerable<LimitCounter> limitCounters)
    {
        ShopState.UpdateByLimitCounters(limitCounters);
        Notify(Param.SalesUpdate);
    }

    public void UpdateShopState(IEnumerable<PeriodInfo> periods)
    {
        ShopState.UpdateByPeriods(periods);
        Notify(Param.SalesUpdate);
    }

    /// <summary>
    /// Unlike the other two overloads, this one doesn't announce Param.SalesUpdate.
    /// </summary>
    public void UpdateShopState(IEnumerable<SpecialFavorData> specialFavors) =>
        ShopState.UpdateBySpecialFavors(specialFavors);

    public void UpdateGachaState(GachaState state) => GachaState.UpdateGachaStates(state);

    public void UpdateMissionState(MissionState state)
    {
        // The update comes first, because the hooks receive the held state and not the one passed
        // in.
        MissionState.UpdateMissionStates(state);
        UpdateMissionHook?.Invoke(MissionState);
        UpdateMissionPanelHook?.Invoke(MissionState);
    }

    public void UpdateFriendState(FriendState state) => FriendState.Update(state);

    public void UpdateStories(StoryState state)
    {
        StoryState.Update(state);
        UpdateStoryStateHook?.Invoke(StoryState);
    }

    public void SetSessionBingoState(SessionBingoState state) => BingoState = state;
    /// <summary>
    /// BingoState has to be set before; while it is null, this call throws.
    /// </summary>
    public void UpdateBingoState(BingoInfo info) => BingoState!.Update(info);
    public void SetLoginBonusStamp(int id, LoginBonusStatus status) => m_loginBonusStamps[id] = status;
}
