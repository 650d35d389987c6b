namespace Vantor.Sdk;

/// <summary>A value that the platform stores for the game.</summary>
public sealed class AppDataEntry
{
    public string? key, value;

    public static class Fields
    {
        public const string Key = "key";
        public const string Value = "value";
    }
}

/// <summary>An entry in a player's list of ignored players.</summary>
public sealed class Blocklist
{
    /// <summary>The player who owns the list.</summary>
    public string? id;

    /// <summary>The ignored player.</summary>
    public string? blocklistId;
}

public sealed class Thumbnail
{
    public string? id, url;

    public enum Size { Small = 0, Normal = 1, Large = 2, Huge = 3 }
}

/// <summary>A text of a player, which the platform checks before others can read it.</summary>
public sealed class UserText
{
    public string? textId, appId, authorId, ownerId, data;

    /// <summary>A number of <see cref="UserTextStatus"/>.</summary>
    public int? status;

    public DateTime? ctime, mtime;
}

public enum UserTextStatus { Pending = 0, Completed = 1, Deleted = 2, Denied = 3 }
