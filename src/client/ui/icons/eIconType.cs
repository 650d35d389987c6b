/*
 * Tells the kinds of icons apart; cIconTypeExpand maps each one except None to a template path,
 * and lists filter their records by it.
 */
namespace kvo.client.ui;

/// <summary>The kinds of icons. Each has a template.</summary>
public enum eIconType
{
    None = 0,
    Player = 1,
    Unit = 2,
    PictureUnit = 3,
    NovelUnit = 4,
    PossEquip = 5,
    PossItem = 6,
    Remove = 7,
    ViewerItem = 8,
    ViewerEquip = 9,
    FollowerUnit = 10,
    FollowerUnitEmpty = 11,
    DeckUnit = 12,
    UnitList = 13,
    PlayerBom = 14,
    Attachable = 15,
    Npc = 16,
    ShopIcon = 17,
    Enemy = 18,
    EnemyPicture = 19,
}
