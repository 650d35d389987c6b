namespace kvo.database;

/// <summary>A character that stands on the field when a battle begins.</summary>
public sealed class cBattleNPCData
{
    public int summonPointId;
    public int cardId;
    public int level;
    public int exSkillLevel;
    public int subSkillId;
    public bool moveBan;
    public int deadCoreDamage;
    public int skinId;
    public bool lookAtLeft;
}
