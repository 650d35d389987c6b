namespace kvo.client.player;

/// <summary>The description of a unit's skill. Times are in seconds.</summary>
public sealed record UserExSkillData(int Id, int Level, int MaxLevel, int FirstCoolTime, int CoolTime, bool Unlocked,
    string Name, string Description);
