/*
 * Maps each entry type to the class that replays it, for GameRecorder.Add, which throws when the
 * result is null.
 */
namespace kvo.battle;

/// <summary>
/// The range covers 1 to 20, so MoveFinish (3) becomes an entry that replays ignore, while
/// RandomParam (21) gives null. A new command needs its own arm above the range.
/// </summary>
public static class cUserRecordTypeExpand
{
    /// <summary>Creates the entry for a type; null for types that recordings can't contain.</summary>
    public static GameRecordData? CreateRecordData(this eUserRecordType type, int frameTime, string[] param) =>
        type switch
        {
            eUserRecordType.Summon => new UserActionRecordSummonData(frameTime, param),
            eUserRecordType.MoveStart => new UserActionRecordMoveStartData(frameTime, param),
            eUserRecordType.Evacuate => new UserActionRecordEvacuateData(frameTime, param),
            eUserRecordType.SkillStart => new UserActionRecordSkillStart(frameTime, param),
            eUserRecordType.SpecialSkillStart => new UserActionRecordSpecialSkillStart(frameTime, param),
            > eUserRecordType.None and < eUserRecordType.RandomParam =>
                new GameRecordDataSystem(type, frameTime, param),
            _ => null,
        };
}
