namespace kvo.battle;

/// <summary>
/// Marks what leads out of a battle, or only remembers what the rest tells anyway: it is no part of the battle's state.
/// Two battles are the same without it.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Interface | AttributeTargets.Struct)]
public sealed class NotStateAttribute : Attribute;
