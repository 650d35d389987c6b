namespace kvo.database;

/// <summary>The distributions for which a row is meant.</summary>
public enum TargetPlatform
{
    All = 0,
    VANTOR = 1,
    Store = 2,
    PlayStore = 3,
    AppStore = 4,
    VANTOR_Normal = 5,
    VANTOR_RESTRICTED = 6,
}
