namespace kvo.database;

/// <summary>
/// A unit or a support unit, the same for everybody. The player's own values are kept by the server.
/// </summary>
public sealed class cUnitCard : cCharacterBase
{
    public CardType type;
    public int rarityId;
    public int classId; // of the first class; each class change takes the next row
    public int skillId1;
    public int skillId2;
    public int skillId3;
    public int specialSkill;
    public int cost; // comes on top of the class's
    public int missileId; // 0 or less: the class's
    public int subSkillSlot;
    public int reSortieInterval;
    public int awakingAbilityId1;
    public int awakingAbilityId2;
    public int awakingAbilityId3;
    public int awakingAbilityId4;
    public int awakingAbilityId5;
    public int awakingCost1 = 1;
    public int awakingCost2 = 1;
    public int awakingCost3 = 1;
    public int awakingCost4 = 1;
    public int awakingCost5 = 1;
    public eMoveActionType moveAction;
    public int nextId;
    public int familyId;
    public int god;
    public int country;
    public int department;

    public int[] SkillIds => [skillId1, skillId2, skillId3];

    public int[] AwakingAbilities =>
        [awakingAbilityId1, awakingAbilityId2, awakingAbilityId3, awakingAbilityId4, awakingAbilityId5];
}
