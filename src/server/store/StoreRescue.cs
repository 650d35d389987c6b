namespace kvo.server.store;

/// <summary>How the players' file was opened.</summary>
public enum StoreRescue
{
    /// <summary>Normally: the file was undamaged.</summary>
    None,

    /// <summary>The file was damaged or missing, and was replaced by a copy from an earlier end of the game.</summary>
    FromCopy,

    /// <summary>No copy could be read either, so all players begin anew. The damaged files are kept.</summary>
    Lost,
}
