namespace kvo.api.generator;

/// <summary>An operation: its path, the protection of its body, its request and its replies.</summary>
sealed class WireOperation(string name, string summary, string method, string path, string protection,
    int[] statuses, int line)
{
    public readonly string Name = name;
    public readonly string Summary = summary;
    public readonly string Method = method;
    public readonly string Path = path;
    public readonly string Protection = protection;
    public readonly int[] Statuses = statuses;
    public readonly int Line = line;

    public readonly WireRecord Request = new(name + "Request", summary);

    /// <summary>The data of a successful answer; none when it has nothing but its frame.</summary>
    public WireRecord? Data;

    public WireField? Refusal;

    /// <summary>
    /// Whether the request contains the player's token. Those with an encrypted body do; signed and plain ones can be
    /// sent before the login.
    /// </summary>
    public bool NeedsToken => Protection == "aes";

    /// <summary>The record that answers of a status hold under "data"; none if there is no such key.</summary>
    public WireRecord? DataOf(int status)
    {
        if (status == 200) return Data;
        if (status == 401) return null;

        WireRecord data = new($"{Name}Response{status}Data", "");
        data.Fields.Add(status switch
        {
            400 => new WireField("errors", "Error[]", [], "", 0),
            422 => Refusal!,
            503 => new WireField("maintenance", "ServiceMaintenanceInfo", [], "", 0),
            _ => new WireField("resources", "string[]", [], "what wasn't found, or was there already", 0),
        });
        return data;
    }
}
