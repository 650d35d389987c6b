using kvo.api;

namespace ServerData;

/// <summary>A deck in the server's format.</summary>
public sealed class PlayerTeam(Composition composition)
{
    public int teamId = composition.no;
    public string teamName = composition.label ?? "";
    public PlayerTeamSlot slots = new(composition.slots ?? []);
}
