using System.Reflection;

namespace kvo.engine.system;

/// <summary>
/// An object of the platform's own libraries: created by class name, its methods called by name, its answers sent as
/// messages to a scene object. On a desktop these libraries don't exist. The program can provide its own classes in
/// their place; all other calls do nothing, return nothing, and are noted in the log.
/// </summary>
public sealed class NativeObject
{
    static readonly Dictionary<string, Func<object?[], object>> Provided = [];

    readonly string m_class;
    readonly object? m_standIn;

    public NativeObject(string className, params object?[] arguments)
    {
        m_class = className;
        if (Provided.TryGetValue(className, out var make)) m_standIn = make(arguments);
        else Log.Info($"Native bridge: there is no {className} here.");
    }

    /// <summary>
    /// Creates the objects of this class with <paramref name="make"/> until the game ends. It gets the constructor's
    /// arguments.
    /// </summary>
    public static void Provide(string className, Func<object?[], object> make)
    {
        if (Provided.Count == 0) GameHost.AtEnd(Provided.Clear);
        Provided[className] = make;
    }

    public void Call(string method, params object?[] arguments) => Call<object>(method, arguments);

    /// <summary>Calls a method and gives its result; the default where there is no such method.</summary>
    public T? Call<T>(string method, params object?[] arguments)
    {
        var found = m_standIn?.GetType().GetMethod(
            method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.IgnoreCase);
        if (found != null) return (T?)found.Invoke(m_standIn, BindingFlags.DoNotWrapExceptions, null, arguments, null);

        Log.Info($"Native bridge: {m_class} has no {method} here; nothing was done.");
        return default;
    }

    /// <summary>
    /// Sends an answer: calls the method with this name on the scene object's components, on the game thread. It can
    /// be called from any thread.
    /// </summary>
    public static void Send(string objectName, string method, string message) => GameThread.Current.Post(() =>
    {
        var target = SceneObject.FindNamed(objectName);
        foreach (var component in target?.Components.ToArray() ?? [])
        {
            var found = component.GetType().GetMethod(
                method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [typeof(string)]);
            found?.Invoke(component, BindingFlags.DoNotWrapExceptions, null, [message], null);
        }
    });
}
