namespace kvo.client;

/// <summary>Suzu, who receives the player wherever something is explained, sold or counted.</summary>
public static class Guide
{
    /// <summary>Her number among pictures, figures and voices.</summary>
    public const int ResourceId = 30005;
}
