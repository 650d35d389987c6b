/*
 * Walks the components of a template and, by reflection, the fields that TreeCopier lists for
 * their types, looking for null references that the declaration forbids. The public method puts
 * the object's path before each fault; the private one calls itself for records held in a field or
 * a list, so that the name grows with the depth. The result is lazy: fields are read while the
 * caller goes through it.
 */
using System.Collections;
using System.Reflection;

namespace kvo.engine.templates;

/// <summary>
/// Finds template fields that must not be empty, but are: those whose type doesn't allow null, also inside records.
/// </summary>
public static class TemplateChecker
{
    public static IEnumerable<string> FindEmptyFields(SceneObject template)
    {
        var nullability = new NullabilityInfoContext();
        return template.GetAllBelow<Component>().SelectMany(component =>
            FindEmptyFields(component, component.GetType().Name, nullability)
                .Select(fault => $"{component.Object.Path}: {fault}"));
    }

    static IEnumerable<string> FindEmptyFields(object holder, string name, NullabilityInfoContext nullability)
    {
        foreach (var field in TreeCopier.FieldsOf(holder.GetType()))
        {
            if (field.FieldType.IsValueType) continue;

            string fieldName = $"{name}.{field.Name}";
            object? value = field.GetValue(holder);
            if (value == null)
            {
                // Fields declared without nullable annotations have the state Unknown and aren't
                // reported.
                if (nullability.Create(field).WriteState == NullabilityState.NotNull)
                    yield return $"{fieldName} is empty; expected a {field.FieldType.Name}";
                continue;
            }
            int number = 0;
            // A single value is wrapped, so that both cases share the loop. Entries count from
            // one: the second is "[2]".
            foreach (object? entry in value is IList list ? list : new[] { value })
            {
                number++;
                if (entry == null || !FieldFiller.IsRecord(entry.GetType()) || entry is IAsset) continue;

                foreach (var fault in FindEmptyFields(entry,
                    value is IList ? $"{fieldName}[{number}]" : fieldName, nullability))
                    yield return fault;
            }
        }
    }
}
