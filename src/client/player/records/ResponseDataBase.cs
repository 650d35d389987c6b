using kvo.api;
using KvoServerApiInterface.Core.Domain.System;

namespace ServerData;

/// <summary>
/// The content of a successful reply, as the client's own records. Everything that isn't null changes the player's
/// state before the caller is told of the success. Operations with further results derive from this.
/// <para>A new part of the player's state needs a field here that <see cref="ClearShared"/> clears, a line each in
/// Fill and Apply of <see cref="ChangeSet"/>, and its target in <see cref="ResponseDataSynchronizer"/>.</para>
/// </summary>
public class ResponseDataBase : IResponseOkv
{
    public ApiStatus? status;
    public UserMetaData? metaData;
    public List<kvo.client.player.Prefs>? prefs;
    public StaminaModule? stamina;
    public ExpModule? exp;
    public List<PlayerUnit>? units;
    public List<PlayerUnit>? bom;
    public List<PlayerWallet>? wallet;
    public List<PlayerItem>? item;
    public List<PlayerEquipment>? equip;
    public List<PlayerSubSkill>? attachAbility;
    public List<kvo.api.Story>? stories;
    public List<PlayerTeam>? teams;
    public List<LimitCounter>? limitCounters;
    public List<PeriodInfo>? periods;
    public GachaState? gachaState;
    public MissionState? missionState;
    public List<PlayerQuest>? quests;

    /// <summary>The units that the player lends: their numbers, 0 for an empty place.</summary>
    public List<int>? lendUnits;
    public FriendState? friendState;
    public StoryState? storyState;
    public SessionBingoState? bingoState;

    /// <summary>The token with which the next page of a list is requested; empty on the last page.</summary>
    public string? sequenceToken;

    public virtual object? ApiStatus => status;
    public virtual object? SyncData => null;
    public virtual long SyncTime => 0;

    /// <summary>
    /// Clears the changes of the player's state, because the same request will be answered once more. The operation's
    /// own results stay.
    /// </summary>
    internal void ClearShared()
    {
        metaData = null;
        prefs = null;
        stamina = null;
        exp = null;
        units = bom = null;
        wallet = null;
        item = null;
        equip = null;
        attachAbility = null;
        stories = null;
        teams = null;
        limitCounters = null;
        periods = null;
        gachaState = null;
        missionState = null;
        quests = null;
        lendUnits = null;
        friendState = null;
        storyState = null;
        bingoState = null;
    }
}
