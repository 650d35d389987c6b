namespace kvo.database;

/// <summary>Kinds of characters, and of what belongs to them.</summary>
public static class CharacterType
{
    public enum Move
    {
        None = 0,
        Ground = 1,
        Fly = 2,
    }

    public enum Gender
    {
        None = 0,
        Male = 1,
        Female = 2,
        Both = 3,
        Unknown = 4,
    }

    public enum RarityType
    {
        Unknown = 0,
        R = 1,
        HR = 2,
        SR = 3,
        SSR = 4,
    }

    /// <summary>How one attribute stands to another.</summary>
    public enum AttributeResult
    {
        Normal = 0,
        Advantage = 1,
        Disadvantage = 2,
    }

    /// <summary>Which of a unit's pictures are shown.</summary>
    public enum DrawIllust
    {
        None = -1,
        Normal = 0,
        Casual = 1,
        Heavy = 2,
    }

    /// <summary>When an enemy's parameters act.</summary>
    public enum ParamActionTiming
    {
        None = 0,
        Create = 1,
        Dead = 2,
    }

    public static string GetJobIconPath(int jobIndex) =>
        KnownPath.Of($"Icon/Icon_Job/Icon_Job_{jobIndex:D3}.png");
}
