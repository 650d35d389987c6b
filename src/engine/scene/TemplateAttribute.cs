namespace kvo.engine.scene;

/// <summary>
/// Marks a field that a template fills. Copies take over marked fields, all others start fresh.
/// A field whose type allows no null must be filled: the content builder refuses a template that leaves it empty.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TemplateAttribute : Attribute;
