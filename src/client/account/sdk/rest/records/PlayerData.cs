namespace Vantor.Sdk;

/// <summary>What the platform keeps for the game.</summary>
public sealed class AppDataEntry
{
    public string? key, value;

    public static class Fields
    {
        public const string Key = "key";
        public const string Value = "value";
    }
}

/// <summary>One whom a player ignores.</summary>
public sealed class Blocklist
{
    /// <summary>Whose list it is.</summary>
    public string? id;

    /// <summary>Who is ignored.</summary>
    public string? blocklistId;
}

public sealed class Thumbnail
{
    public string? id, url;

    public enum Size { Small = 0, Normal = 1, Large = 2, Huge = 3 }
}

/// <summary>A text of a player that the platform reads before others may.</summary>
public sealed class UserText
{
    public string? textId, appId, authorId, ownerId, data;

    /// <summary>A number of <see cref="UserTextStatus"/>.</summary>
    public int? status;

    public DateTime? ctime, mtime;
}

public enum UserTextStatus { Pending = 0, Completed = 1, Deleted = 2, Denied = 3 }
