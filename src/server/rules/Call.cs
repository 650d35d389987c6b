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
    internal static readonly TimeSpan LongestWay = TimeSpan.FromSeconds(5);

    readonly PlayerState? m_player;

    internal Call(World world, PlayerState? player, DateTimeOffset moment)
    {
        World = world;
        m_player = player;
        Moment = moment;

        Purse = new Purse(this);
        Units = new UnitBox(this);
        Stamina = new StaminaMeter(this);
        Rank = new PlayerRank(this);
        Delivery = new Delivery(this);
        Missions = new MissionBoard(this);
        Stories = new StoryShelf(this);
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

    public Purse Purse { get; }
    public UnitBox Units { get; }
    public StaminaMeter Stamina { get; }
    public PlayerRank Rank { get; }
    public Delivery Delivery { get; }
    public MissionBoard Missions { get; }
    public StoryShelf Stories { get; }
    public QuestLedger Quests { get; }
    public Tutorial Tutorial { get; }

    /// <summary>Begins a request. The first one of a game day counts as a visit.</summary>
    internal void BeginDay()
    {
        if (!Player.IsStarted) return;

        Stamina.FollowClock();
        Rank.FollowTables();
        if (Player.Record.Value.Days.CountOn(Moment) > 0) return;

        Quests.BeginDay(lastDay: GameCalendar.ToGameTime(Player.Record.Value.Days.LastAt));
        Player.Record.Change().Days = new DayCount { Count = 1, LastAt = Now };
        foreach (var mission in Missions.TakeForgotten()) Delivery.Post(mission.Rewards, ForgottenRewards);
        Missions.Count("login");
        ApplyConsequences();
    }

    /// <summary>
    /// Applies everything that follows from what the player has now, whether a rule has changed that, or a new version
    /// of the game asks for less.
    /// </summary>
    internal void ApplyConsequences()
    {
        if (!Player.IsStarted || Player.IsGone) return;

        Stories.UnlockForUnits();
        new GearMaker(this).MakeMissing();
        Missions.Reach("max_level", Player.Units.Max(unit => (int?)unit.r_unit_lv) ?? 0);
        Missions.MarkAchieved();
    }
}
