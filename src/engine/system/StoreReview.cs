namespace kvo.engine.system;

/// <summary>Replaces the review dialog of a shop. Desktops have none, so the player isn't asked.</summary>
public sealed class StoreReview
{
    /// <summary>The error message; null if there was no error.</summary>
    public string? Error => null;

    public static StoreReview Request()
    {
        Log.Info("Store review: there is no store here, nobody was asked.");
        return new StoreReview();
    }
}
