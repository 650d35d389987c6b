/*
 * Keeps one percentage for each kind of resistance in an array that is indexed by the enum's
 * numbers. The two IsMax overloads translate a condition or a buffed value into these kinds and
 * compare them with the full 100, while CalcValue reduces an effect by the percentage. The Buffs
 * table links each kind to its buff target; PlayerData goes through it to reset the resistances
 * and to recalculate them.
 */
using BuffTarget = kvo.battle.BuffParamData.BuffTarget;

namespace kvo.battle;

/// <summary>How well a character resists harmful effects, in percent. With a negative value it suffers more.</summary>
public sealed class CharacterStatusResistance
{
    /// <summary>
    /// The numbers are indexes into mValues, so they must run from 0 without a gap, and Max, the
    /// array's length, must stay one above the last. None and Max are no valid arguments for Get
    /// and Set: both lie outside the array and throw.
    /// </summary>
    public enum Type
    {
        None = -1,
        Stun = 0,
        StunTerminal = 1,
        Petrifaction = 2,
        PetrifactionTerminal = 3,
        Poison = 4,
        PoisonDamage = 5,
        BlowOff = 6,
        KnockBack = 7,
        BaseStatus = 8,
        MoveSpeed = 9,
        AttackSpeed = 10,
        AttackInterval = 11,
        Max = 12,
    }

    /// <summary>
    /// A resistance of 30 lets 70 * 50 / 100 = 35 of an effect of 50 through, one of -20 lets 60
    /// through, and 100 lets nothing through.
    /// </summary>
    public static readonly int Max = 100;

    /// <summary>The buffs with the values that they change, in the order of their calculation.</summary>
    internal static readonly (Type Type, BuffTarget Target)[] Buffs =
    [
        (Type.Stun, BuffTarget.StunResistance),
        (Type.StunTerminal, BuffTarget.StunTerminalResistance),
        (Type.Petrifaction, BuffTarget.PetrifactionResistance),
        (Type.PetrifactionTerminal, BuffTarget.PetrifactionTerminalResistance),
        (Type.Poison, BuffTarget.PoisonResistance),
        (Type.PoisonDamage, BuffTarget.PoisonDamageResistance),
        (Type.BlowOff, BuffTarget.BlowOffResistance),
        (Type.KnockBack, BuffTarget.KnockBackResistance),
        (Type.BaseStatus, BuffTarget.BaseStatusResistance),
        (Type.MoveSpeed, BuffTarget.MoveSpeedResistance),
        (Type.AttackSpeed, BuffTarget.AttackSpeedResistance),
        (Type.AttackInterval, BuffTarget.AttackIntervalResistance),
    ];

    /// <summary>
    /// Starts with 0 for each kind, which is no resistance. Values are stored as they come, without
    /// limits.
    /// </summary>
    int[] mValues = new int[(int)Type.Max];

    public int Get(Type type) => mValues[(int)type];
    public void Set(Type type, int value) => mValues[(int)type] = value;

    /// <summary>Whether the character is immune to the condition.</summary>
    public bool IsMax(CharacterStatus.Type statusType) => statusType switch
    {
        CharacterStatus.Type.Stun => IsFull(Type.Stun) || IsFull(Type.StunTerminal),
        CharacterStatus.Type.Petrifaction => IsFull(Type.Petrifaction) || IsFull(Type.PetrifactionTerminal),
        CharacterStatus.Type.Poison => IsFull(Type.Poison) || IsFull(Type.PoisonDamage),
        CharacterStatus.Type.BlowOff => IsFull(Type.BlowOff),
        CharacterStatus.Type.KnockBack => IsFull(Type.KnockBack),
        _ => false,
    };

    /// <summary>Whether nothing can lower this value.</summary>
    public bool IsMax(BuffTarget buffTarget) => buffTarget switch
    {
        BuffTarget.Life or BuffTarget.Power or BuffTarget.Defense or BuffTarget.MagicDefense => IsFull(Type.BaseStatus),
        BuffTarget.MoveSpeed => IsFull(Type.MoveSpeed),
        BuffTarget.AttackSpeed => IsFull(Type.AttackSpeed),
        BuffTarget.AttackInterval => IsFull(Type.AttackInterval),
        _ => false,
    };

    /// <summary>The part of an effect that isn't resisted.</summary>
    public int CalcValue(Type type, int value) => (Max - Get(type)) * value / 100;

    /// <summary>
    /// Lets a copy be changed without touching this object's resistances.
    /// </summary>
    public CharacterStatusResistance Clone()
    {
        // MemberwiseClone copies only the reference to the array, so without the next step both
        // objects would write to the same values.
        var copy = (CharacterStatusResistance)MemberwiseClone();
        copy.mValues = [.. mValues];
        return copy;
    }

    /// <summary>
    /// Compares with &gt;= because Set doesn't limit a value, so it can exceed 100.
    /// </summary>
    bool IsFull(Type type) => Get(type) >= Max;
}
