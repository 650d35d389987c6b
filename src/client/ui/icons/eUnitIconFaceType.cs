namespace kvo.client.ui;

/// <summary>The values that can stand at the bottom of a unit's icon.</summary>
public enum eUnitIconFaceType
{
    None = 0,
    ThumbnailOnly = 1,
    Hide = 2,
    Level = 3,
    Cost = 4,
    FriendPoint = 5,
    Stock = 6,
    StoryRewardCounter = 7,
    Name = 8,
    PictureId = 9,
    ExSkillLevel = 10,
    AwakingAbilityCount = 11,
    HP = 12,
    AttackPower = 13,
    DefensePower = 14,
    MagicDefensePower = 15,
    BlockCount = 16,
    AttackRange = 17,
    AttackSpeed = 18,
    SortieCost = 19,
    Stock2 = 20,
    GeneralNumber = 21,
}
