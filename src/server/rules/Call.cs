using kvo.api;
using kvo.database;
using kvo.server.data;
using kvo.server.missions;
using kvo.server.neighbours;
using kvo.server.players;
using kvo.server.quests;
using kvo.server.stories;

namespace kvo.server.rules;

/// <summary>One request: the player, the time, and everything that a rule needs to answer it.</summary>
public sealed class Call
{
    /// <summary>Stands beside the presents in which a festival sends what the player hasn't taken.</summary>
    const string ForgottenRewards = "まつりの忘れ物です";

    /// <summary>How long a request may be on its way. After that time the client gives up.</summary>
    static readonly TimeSpan LongestWay = TimeSpan.FromSeconds(5);

    readonly PlayerState? m_player;

    internal Call(World world, PlayerState? player, DateTimeOffset moment)
    {
        World = world;
        m_player = player;
        Moment = moment;
        if (player is null) return;

        Purse = new Purse(player, Data, Now);
        Units = new UnitBox(player, Data, Now);
        Stamina = new StaminaMeter(player, Now);
        Rank = new PlayerRank(player, Data, Stamina, Now);
        Delivery = new Delivery(player, Data, Purse, Units, Stamina, Rank, Now);
        Missions = new MissionBoard(player, Data, moment);
        Stories = new StoryShelf(player, Data);
        Quests = new QuestLedger(this);
        Tutorial = new Tutorial(this);
    }

    public World World { get; }
    public DateTimeOffset Moment { get; }

    /// <summary>The moment of the request, in unix seconds.</summary>
    public long Now => Moment.ToUnixTimeSeconds();

    public DateTime GameTime => GameCalendar.ToGameTime(Moment);

    /// <summary>
    /// The game times between which the player has decided on this request. What was open at one of them can't be
    /// refused because it has ended while the request was on its way.
    /// </summary>
    public DateTime[] TimesOfDecision => [GameTime - LongestWay, GameTime];

    public bool IsInTerm(string start, string end) =>
        TimesOfDecision.Any(time => GameCalendar.IsInTerm(time, start, end));

    /// <summary>Whether something ended so long ago that the player must have seen it.</summary>
    public bool IsOver(long end) => end > 0 && end <= Now - (long)LongestWay.TotalSeconds;

    public GameData Data => World.Data;
    public Random Random => World.Random;
    public Neighbourhood Neighbours => World.Neighbours;

    /// <summary>The player who sends the request, found by its token.</summary>
    public PlayerState Player => m_player ?? throw new InvalidOperationException("nobody is logged in");

    public Purse Purse { get; } = null!;
    public UnitBox Units { get; } = null!;
    public StaminaMeter Stamina { get; } = null!;
    public PlayerRank Rank { get; } = null!;
    public Delivery Delivery { get; } = null!;
    public MissionBoard Missions { get; } = null!;
    public StoryShelf Stories { get; } = null!;
    public QuestLedger Quests { get; } = null!;
    public Tutorial Tutorial { get; } = null!;

    /// <summary>Begins a request. The first one of a game day counts as a visit.</summary>
    internal void BeginDay()
    {
        if (!Player.IsStarted) return;

        Stamina.FollowClock();
        if (Player.Record.Value.Days.CountOn(Moment) > 0) return;

        Quests.BeginDay(lastDay: GameCalendar.ToGameTime(Player.Record.Value.Days.LastAt));
        Player.Record.Change().Days = new DayCount { Count = 1, LastAt = Now };
        foreach (var mission in Missions.TakeForgotten()) Delivery.Post(mission.Rewards, ForgottenRewards);
        Missions.Count("login");
        Missions.MarkAchieved();
    }

    /// <summary>Applies everything that follows from the changes of a request, whichever rule has made them.</summary>
    internal void ApplyConsequences()
    {
        if (!Player.IsStarted || Player.IsGone) return;

        Stories.UnlockReached();
        new GearMaker(Player, Data, Purse).MakeMissing();
        if (Player.Units.Changed.Any()) Missions.Reach("max_level", Player.Units.Max(unit => unit.r_unit_lv));
        Missions.MarkAchieved();
    }
}
