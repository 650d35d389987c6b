using System.Reflection;

namespace kvo.engine.scene;

/// <summary>
/// An event that a template binds to methods of components in its tree, and to which code can listen as well. The
/// template's calls come first, in their order. <c>Clear</c> removes only listeners of code.
/// </summary>
public sealed class BoundEvent
{
    [Template] List<BoundCall> m_calls = [];

    // The list is replaced as a whole, because a listener may change it while it is being called.
    Action[] m_listeners = [];

    public bool IsEmpty => m_calls.Count == 0 && m_listeners.Length == 0;

    public void Add(Action listener) => m_listeners = [.. m_listeners, listener];
    public void Clear() => m_listeners = [];

    public void Bind(BoundCall call) => m_calls.Add(call);

    public void Invoke()
    {
        foreach (var call in m_calls) call.Invoke(null);
        foreach (var listener in m_listeners) BoundCall.Guard(static listener => listener(), listener);
    }
}

/// <summary>
/// An event like <see cref="BoundEvent"/> that brings a value: a toggle's state, a slider's place, a text.
/// </summary>
public sealed class BoundEvent<T>
{
    [Template] List<BoundCall> m_calls = [];
    Action<T>[] m_listeners = [];

    public void Add(Action<T> listener) => m_listeners = [.. m_listeners, listener];
    public void Clear() => m_listeners = [];

    public void Bind(BoundCall call) => m_calls.Add(call);

    // Hot: a list tells every frame how far it has scrolled.
    public void Invoke(T value)
    {
        foreach (var call in m_calls) call.Invoke(value);
        foreach (var listener in m_listeners)
            BoundCall.Guard(static call => call.listener(call.value), (listener, value));
    }
}

/// <summary>
/// One method of one component, called by name: without argument, with the event's own, or with a constant.
/// </summary>
public sealed class BoundCall
{
    [Template] Component m_target = null!;
    [Template] string m_method = "";
    [Template] bool m_hasConstant;
    [Template] string m_constant = "";
    MethodInfo? m_found;
    object?[]? m_arguments;

    public static BoundCall To(Component target, string method) => new() { m_target = target, m_method = method };

    public static BoundCall To(Component target, string method, string constant) =>
        new() { m_target = target, m_method = method, m_hasConstant = true, m_constant = constant };

    public void Invoke(object? value)
    {
        if (!Life.IsAlive(m_target)) return;

        m_found ??= Find(m_target.GetType(), m_method, m_hasConstant || value != null)
            ?? throw new MissingMethodException(
                $"{m_target.GetType().Name} on {m_target.Object.Path} has no method {m_method} for an event.");
        Guard(static call => call.self.m_found!.Invoke(call.self.m_target, call.self.Arguments(call.value)),
            (self: this, value));
    }

    /// <summary>Finds a method of a class or its bases, private ones too, with no or one parameter.</summary>
    public static MethodInfo? Find(Type type, string name, bool withArgument)
    {
        const BindingFlags any =
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        MethodInfo? plain = null;
        for (var at = type; at != null && at != typeof(object); at = at.BaseType)
            foreach (var method in at.GetMethods(any))
            {
                if (method.Name != name) continue;

                int count = method.GetParameters().Length;
                if (count == 1 && withArgument) return method;
                if (count == 0) plain ??= method;
            }
        return plain;
    }

    object?[] Arguments(object? value)
    {
        var parameters = m_found!.GetParameters();
        if (parameters.Length == 0) return [];
        if (!m_hasConstant) return [value];

        return m_arguments ??= [Constant(m_constant, parameters[0].ParameterType)];
    }

    /// <summary>Turns a constant of a template into the value that the method takes.</summary>
    public static object Constant(string text, Type type)
    {
        if (type == typeof(string)) return text;
        if (type.IsEnum) return Enum.Parse(type, text);
        if (type == typeof(bool) && text is "yes" or "no") return text == "yes";

        return Convert.ChangeType(text, type);
    }

    internal static void Guard<T>(Action<T> call, T with)
    {
        try { call(with); }
        catch (TargetInvocationException error) { Log.Error(error.InnerException!, "event"); }
        catch (Exception error) { Log.Error(error, "event"); }
    }
}
