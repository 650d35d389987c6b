namespace kvo.client;

/// <summary>Suzu, the character who guides the player wherever something is explained, sold or counted.</summary>
public static class Guide
{
    /// <summary>The number of her pictures, figures and voices.</summary>
    public const int ResourceId = 30005;
}
