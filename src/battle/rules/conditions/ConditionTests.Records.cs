/*
 * Answers conditions from a character's data record alone. Each row goes through Data, which needs
 * neither a battle nor a target, so the same tests serve a unit on the field, a record checked by
 * itself and the price of a unit that SortieCostManager asks about with a null target.
 */
namespace kvo.battle;

/// <summary>Conditions about a character's record, which also work outside of battles.</summary>
static partial class ConditionTests
{
    /// <summary>
    /// JobSystemId and IsAwakingCompleted exist only for PlayerData; other records give null and
    /// fail them, even when inverted. Enums are cast to int so that Fits can compare them.
    /// </summary>
    static Dictionary<eTalentCondType, ConditionTest> Records() => new()
    {
        [eTalentCondType.IsSummonNear] = Data(static data => data.SummonType == eSummonPointType.Near),
        [eTalentCondType.IsSummonFar] = Data(static data => data.SummonType == eSummonPointType.Far),
        [eTalentCondType.IsSummonAll] = Data(static data => data.SummonType == eSummonPointType.All),
        [eTalentCondType.IsFly] = Data(static data => data.MoveType == CharacterType.Move.Fly),
        [eTalentCondType.IsGround] = Data(static data => data.MoveType == CharacterType.Move.Ground),
        [eTalentCondType.IsAwakingCompleted] = Data(static data => (data as PlayerData)?.IsAwakingCompleted),
        [eTalentCondType.Move] = Data(static data => (int)data.MoveType),
        [eTalentCondType.Attribute] = Data(static data => data.Attribute.Id),
        [eTalentCondType.Rarity] = Data(static data => data.Rarity),
        [eTalentCondType.Tribe] = Data(static data => data.MainTribe),
        [eTalentCondType.Gender] = Data(static data => (int)data.Gender),
        [eTalentCondType.JobSystemId] = Data(static data => (data as PlayerData)?.JobSystemId),
        [eTalentCondType.JobId] = Data(static data => data.ClassId),
        [eTalentCondType.CharaId] = Data(static data => data.Id),
    };
}
