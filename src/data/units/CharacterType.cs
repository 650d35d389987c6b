namespace kvo.database;

/// <summary>The enumerations about characters.</summary>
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

    /// <summary>The effect of one attribute on another.</summary>
    public enum AttributeResult
    {
        Normal = 0,
        Advantage = 1,
        Disadvantage = 2,
    }

    /// <summary>The variants of a unit's pictures.</summary>
    public enum DrawIllust
    {
        None = -1,
        Normal = 0,
        Casual = 1,
        Heavy = 2,
    }

    /// <summary>The moments at which the parameters of an enemy take effect.</summary>
    public enum ParamActionTiming
    {
        None = 0,
        Create = 1,
        Dead = 2,
    }

    public static string GetJobIconPath(int jobIndex) =>
        KnownPath.Of($"Icon/Icon_Job/Icon_Job_{jobIndex:D3}.png");
}
