/*
 * Searches the player's units in the battle for one whose number fits the condition. Each row only
 * supplies the lambda that reads the number, and Any runs the search without looking at the
 * subject's own target or record.
 */
namespace kvo.battle;

/// <summary>
/// Conditions about who is on the field. When inverted, they ask whether there is anybody who doesn't match.
/// </summary>
static partial class ConditionTests
{
    static Dictionary<eTalentCondType, ConditionTest> Sorties() => new()
    {
        [eTalentCondType.SortieTribe] = static (in c, in s) => Any(c, s, static data => data.MainTribe),
        [eTalentCondType.SortieJobSystem] = static (in c, in s) =>
            Any(c, s, static data => (data as PlayerData)?.JobSystemId),
        [eTalentCondType.SortieJob] = static (in c, in s) => Any(c, s, static data => data.ClassId),
        [eTalentCondType.SortieChara] = static (in c, in s) => Any(c, s, static data => data.Id),
    };

    static bool Any(in Condition condition, in ConditionSubject subject, Func<CharacterDataBase, int?> value)
    {
        if (subject.Battle is not { } battle) return false;

        var units = battle.PlayerManager.GetBattleObjects();
        // Units without a value are skipped, so with no units, or only such ones, even an inverted
        // condition is false.
        for (int i = 0; i < units.Count; i++)
            if (value(units[i].Data) is { } number && condition.Fits(number)) return true;
        return false;
    }
}
