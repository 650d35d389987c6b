namespace kvo.server.players;

/// <summary>The last quest that was started.</summary>
public sealed class QuestRun
{
    public string Txid = "";
    public int Quest;

    /// <summary>The player's own units in the battle, by instance. The deck can change during the battle.</summary>
    public int[] Units = [];

    public long StartedAt;

    /// <summary>How often the player had won the quest before.</summary>
    public int Wins;

    /// <summary>What the player has paid.</summary>
    public int Cost;

    /// <summary>
    /// Whether the battle has neither ended nor been given up. At the next login it must have been lost together with
    /// the connection or the game, and the player gets back what it has cost.
    /// </summary>
    public bool IsUnderWay;

    public QuestDrop[] Drops = [];

    /// <summary>The abilities that the quest gives for a victory, by resource id.</summary>
    public string[] Abilities = [];

    /// <summary>The training menus that were chosen.</summary>
    public int[] Menus = [];

    /// <summary>The code of the player whose unit was borrowed; empty for none.</summary>
    public string Rental = "";

    /// <summary>The reply to its end; empty before that.</summary>
    public string Result = "";
}
