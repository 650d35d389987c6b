/*
 * Numbers the screens that data rows can lead to. Rows store the plain int, as in
 * cBannerData.transition and cMissionData.transition, so renumbering a member would redirect
 * existing rows.
 */
namespace kvo.database;

/// <summary>The target of a banner or a mission.</summary>
public enum TransitionCategory
{
    None = 0,
    PlayerInfo = 1,
    FriendSearch = 2,
    FriendList = 3,
    UnitOrganization = 4,
    UnitReinforce = 5,
    UnitEquipment = 6,
    QuestEntrance = 7,
    QuestStory = 8,
    QuestDaily = 9,
    QuestEvent = 10,
    QuestNormalDungeon = 11,
    QuestPremiumDungeon = 12,
    QuestBossChallenge = 13,
    QuestSpecial = 14,
    Gacha = 15,
    MissionNormal = 16,
    MissionDaily = 17,
    MissionWeekly = 18,
    MissionEvent = 19,
    Shop = 20,
    Story = 21,
}
