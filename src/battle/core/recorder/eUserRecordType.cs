namespace kvo.battle;

/// <summary>The types of entries in recordings. Their numbers are stored there, so they can't change.</summary>
public enum eUserRecordType
{
    None = 0,
    Summon = 1,
    MoveStart = 2,
    MoveFinish = 3,
    Evacuate = 4,
    SkillStart = 5,
    SpecialSkillStart = 6,
    SkillFinish = 7,
    SpecialSkillFinish = 8,
    ClickScreen = 9,
    DragScreen = 10,
    PinchScreen = 11,
    Appear = 12,
    AttackStart = 13,
    AttackFinish = 14,
    Lost = 15,
    StatusStart = 16,
    StatusFinish = 17,
    BuffParamAdd = 18,
    BuffParamRemove = 19,
    TalentTarget = 20,
    RandomParam = 21,
}
