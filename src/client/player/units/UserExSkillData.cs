namespace kvo.client.player;

/// <summary>One of a unit's skills as screens show it. Times are seconds.</summary>
public sealed record UserExSkillData(int Id, int Level, int MaxLevel, int FirstCoolTime, int CoolTime, bool Unlocked,
    string Name, string Description);
