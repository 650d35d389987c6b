namespace kvo.battle;

/// <summary>
/// All that decides how a battle goes, besides the player's commands. The same set-up and the same commands give the
/// same battle, bit for bit. Nothing in it is written during a battle, so many battles may share it.
/// </summary>
/// <param name="Roster">The units of the deck in their order, the borrowed one
/// last; a battle fights with copies.</param>
/// <param name="Log">The recorded battle that is to be played again; null for a new one.</param>
[NotState]
public sealed record BattleSetup(
    BattleTables Tables,
    cQuestData Quest,
    StageFiles Stage,
    IReadOnlyList<PlayerData> Roster,
    int Seed,
    BattleLog? Log = null)
{
    /// <summary>What the player asked for at the shrine: numbers of abilities of that kind.</summary>
    public IReadOnlyList<int> Blessings { get; init; } = [];

    /// <summary>The player has won the quest before.</summary>
    public bool IsCleared { get; init; }

    /// <summary>It is one of the battles in which he learns the game.</summary>
    public bool IsTutorial { get; init; }

    /// <summary>The quest's stories are shown.</summary>
    public bool PlaysScenario { get; init; }

    /// <summary>The training that the player has chosen for the quest.</summary>
    public IReadOnlyList<int> TrainingMenuIds { get; init; } = [];

    /// <summary>What the player's own units wear, by their cards.</summary>
    public IReadOnlyDictionary<int, int> Costumes { get; init; } = new Dictionary<int, int>();

    public FigureSet Figures { get; init; } = new();

    /// <summary>Somebody who waits on the field. The player knows him as his own unit of that card looks.</summary>
    public PlayerData? CreateNPC(cBattleNPCData npc)
    {
        var guest = Tables.CreatePlayerData(npc);
        if (guest != null && npc.skinId == 0) Tables.Dress(guest, Costumes.GetValueOrDefault(npc.cardId));
        return guest;
    }
}
