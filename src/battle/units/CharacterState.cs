namespace kvo.battle;

/// <summary>What a character does on the field, and what each of these states shows and allows.</summary>
public static partial class CharacterState
{
    public enum Type
    {
        None = 0,
        Appear = 1,
        Wait = 2,
        Move = 3,
        Attacking = 4,
        Revival = 5,
        Lost = 6,
        Stun = 7,
        Petrifaction = 8,
        BlowOff = 9,
        SpecialWait = 10,
        Special = 11,
        Victory = 12,
        Max = 13,
    }
}
