namespace kvo.database;

/// <summary>The units that a ticket can be changed for.</summary>
public sealed class SelectTicket
{
    public string ticket = "";
    public int[] units = [];
}
