namespace kvo.engine.system;

/// <summary>Stands in for a shop's review dialog: a desktop has none, so the player is asked nothing.</summary>
public sealed class StoreReview
{
    /// <summary>What went wrong; none when all went well.</summary>
    public string? Error => null;

    public static StoreReview Request()
    {
        Log.Info("Store review: there is no store here, nobody was asked.");
        return new StoreReview();
    }
}
