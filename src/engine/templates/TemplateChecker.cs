using System.Reflection;

namespace kvo.engine.templates;

/// <summary>Finds template fields that must be filled and aren't: those whose type allows no null.</summary>
public static class TemplateChecker
{
    public static IEnumerable<string> FindEmptyFields(SceneObject template)
    {
        var nullability = new NullabilityInfoContext();
        foreach (var component in template.GetAllBelow<Component>())
            foreach (var field in TreeCopier.TemplateFields(component.GetType()))
                if (!field.FieldType.IsValueType && field.GetValue(component) == null
                    && nullability.Create(field).WriteState == NullabilityState.NotNull)
                    yield return $"{component.Object.Path}: {component.GetType().Name}.{field.Name} is empty; expected a {field.FieldType.Name}";
    }
}
