namespace kvo.battle;

/// <summary>
/// Everything that decides how a battle goes, besides the player's commands. The same set-up and the same commands
/// give the same battle, bit for bit. A battle changes nothing in it, so several battles can share it.
/// </summary>
/// <param name="Roster">The units of the deck in order, the borrowed one last. A battle fights with copies of
/// them.</param>
/// <param name="Log">The recorded battle that is played again; null for a new one.</param>
[NotState]
public sealed record BattleSetup(
    BattleTables Tables,
    cQuestData Quest,
    StageFiles Stage,
    IReadOnlyList<PlayerData> Roster,
    int Seed,
    BattleLog? Log = null)
{
    /// <summary>The blessings that the player has received at the shrine, as numbers of abilities.</summary>
    public IReadOnlyList<int> Blessings { get; init; } = [];

    /// <summary>Whether the player has won the quest before.</summary>
    public bool IsCleared { get; init; }

    /// <summary>Whether it is one of the tutorial's battles.</summary>
    public bool IsTutorial { get; init; }

    /// <summary>Whether the quest's stories are told.</summary>
    public bool PlaysScenario { get; init; }

    /// <summary>The training that the player has chosen for the quest.</summary>
    public IReadOnlyList<int> TrainingMenuIds { get; init; } = [];

    /// <summary>The costumes of the player's units, by card.</summary>
    public IReadOnlyDictionary<int, int> Costumes { get; init; } = new Dictionary<int, int>();

    public FigureSet Figures { get; init; } = new();

    /// <summary>
    /// Creates a unit that waits on the field. It wears the costume that the player's own unit of this card has.
    /// </summary>
    public PlayerData? CreateNPC(cBattleNPCData npc)
    {
        var guest = Tables.CreatePlayerData(npc);
        if (guest != null && npc.skinId == 0) Tables.Dress(guest, Costumes.GetValueOrDefault(npc.cardId));
        return guest;
    }
}
