/*
 * Carries one way of moving to filter by, stored as a plain number.
 */
namespace Filter;

public sealed class oCondition_MoveType : oConditionBase
{
    public int moveType; // CharacterType.Move
}
