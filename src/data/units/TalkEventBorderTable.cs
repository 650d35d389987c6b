/*
 * Wraps the talk levels of one Rarity, whose GetTalkEventUnlocked filters them; an empty array
 * unlocks nothing.
 */
namespace kvo.database;

public sealed class TalkEventBorderTable
{
    public TalkEventBorder[] talkEventBorders = [];
}
