namespace kvo.battle;

/// <summary>Names the kind of talent that a class carries out.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class TalentKindAttribute : Attribute
{
    public TalentKindAttribute(TalentDefine.Type kind) => Number = (int)kind;

    /// <summary>For conditions that can be resisted, or that do more than mark a fighter.</summary>
    public TalentKindAttribute(eBuffType kind) => Number = (int)kind;

    /// <summary>The number with which the tables name the kind.</summary>
    public int Number { get; }
}
