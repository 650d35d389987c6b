namespace kvo.battle;

/// <summary>
/// Marks fields that aren't part of the battle's state, because they lead out of it or only repeat what other fields
/// say. Two battles can be equal without them.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Interface | AttributeTargets.Struct)]
public sealed class NotStateAttribute : Attribute;
