namespace kvo.server.store;

/// <summary>What it took to open the players.</summary>
public enum StoreRescue
{
    /// <summary>Nothing: they are as the game left them.</summary>
    None,

    /// <summary>They were damaged or missing, and are now as they were at an earlier end of the game.</summary>
    FromCopy,

    /// <summary>No copy could be read either, so everybody begins anew. The damaged files are kept.</summary>
    Lost,
}
