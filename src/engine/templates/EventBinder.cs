/*
 * Turns the text behind an event's arrow into a BoundCall and hands it to the event's Bind method
 * by reflection, since the event may be generic. The text is split at its bracket and dot, then
 * the component, the method and the constant are checked in this order. A fault travels up as a
 * FormatException and ends as a report with the line's number, which leaves the event unbound.
 */
namespace kvo.engine.templates;

/// <summary>Binds an event to "Path:Class.Method(constant)"; the path counts from the top of the template.</summary>
static class EventBinder
{
    public static bool IsEvent(object? value) => value is BoundEvent
        || value?.GetType() is { IsGenericType: true } type && type.GetGenericTypeDefinition() == typeof(BoundEvent<>);

    public static void Bind(SceneObject top, object bound, TemplateLine line, string text, Action<int, string> report)
    {
        bool hasValue = bound.GetType().IsGenericType;
        // ReadCall runs before Invoke, as its argument, so its FormatException arrives here
        // without a wrapper from reflection.
        try { bound.GetType().GetMethod("Bind")!.Invoke(bound, [ReadCall(top, text, hasValue)]); }
        catch (FormatException error) { report(line.Number, error.Message); }
    }

    static BoundCall ReadCall(SceneObject top, string text, bool hasValue)
    {
        int open = text.IndexOf('(');
        // The last dot before the bracket ends the place: "A:Menu.Show(1.5)" gives the method
        // Show, and the dot in 1.5 isn't seen.
        int dot = open < 0 ? -1 : text.LastIndexOf('.', open);
        if (dot < 0 || !text.EndsWith(')'))
            throw new FormatException($"\"{text}\" names no method; expected Path:Class.Method()");

        var method = text[(dot + 1)..open];
        var constant = TextList.Unquote(text[(open + 1)..^1].Trim());
        bool withArgument = hasValue || constant.Length > 0;
        var component = FindComponent(top, text[..dot], method, withArgument);
        var found = BoundCall.Find(component.GetType(), method, withArgument)
            ?? throw new FormatException(
                $"{component.GetType().Name} has no method {method} that this event could call");
        if (constant.Length == 0) return BoundCall.To(component, method);
        if (found.GetParameters() is not [var parameter])
            throw new FormatException($"{method} takes no value, but {constant} is given");

        // The converted value is dropped. This is a trial, so that a constant of the wrong kind is
        // reported with its line.
        try { BoundCall.Constant(constant, parameter.ParameterType); }
        catch (Exception error)
            when (error is FormatException or ArgumentException or InvalidCastException or OverflowException)
        {
            throw new FormatException($"{method} can't take \"{constant}\"");
        }
        return BoundCall.To(component, method, constant);
    }

    static Component FindComponent(SceneObject top, string place, string method, bool withArgument)
    {
        var target = TemplateReader.FindObject(top, place, out var className);
        // Without a class name, the first component with a fitting method is taken. With one,
        // ReadCall checks the method afterwards.
        var component = target?.Components.FirstOrDefault(component => className == null
            ? BoundCall.Find(component.GetType(), method, withArgument) != null
            : IsCalled(component.GetType(), className));
        return component ?? throw new FormatException($"\"{place}\" is no component of this template");
    }

    /// <summary>
    /// Base classes count too, so a template may name the class that declares the method.
    /// </summary>
    static bool IsCalled(Type type, string name)
    {
        for (var at = type; at != null; at = at.BaseType)
            if (at.Name == name) return true;
        return false;
    }
}
