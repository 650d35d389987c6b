namespace kvo.server.players;

/// <summary>A quest that was started, until the next one is.</summary>
public sealed class QuestRun
{
    public string Txid = "";
    public int Quest;
    public int Deck;
    public long StartedAt;
    public QuestDrop[] Drops = [];

    /// <summary>The abilities that the quest gives for a win besides, by resource ids.</summary>
    public string[] Abilities = [];

    /// <summary>The training menus that were chosen.</summary>
    public int[] Menus = [];

    /// <summary>The code of the player whose unit came along; empty for nobody.</summary>
    public string Rental = "";

    /// <summary>The reply to its end, once there was one.</summary>
    public string Result = "";
}
