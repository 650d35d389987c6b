namespace kvo.engine.input;

/// <summary>Finds the object for an event, and passes the event to each of its components that handles it.</summary>
static class EventRoute
{
    // Used as a stack, because a handler may cause another event.
    static readonly List<Component> s_receivers = [];

    /// <summary>The first object with an effective handler, from the given one upwards.</summary>
    public static SceneObject? Find<T>(SceneObject? from) where T : class
    {
        for (var at = from; at != null; at = at.Parent)
        {
            if (!at.IsEffective) continue;

            var components = at.Components;
            for (int i = 0; i < components.Count; i++)
                if (components[i] is T && components[i].IsEffective) return at;
        }
        return null;
    }

    public static void Send<T>(SceneObject? target, PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        if (target == null) return;

        int first = s_receivers.Count;
        var components = target.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is T && components[i].IsEffective) s_receivers.Add(components[i]);
        int end = s_receivers.Count;
        for (int i = first; i < end; i++)
        {
            // A component before this one may have disabled it.
            if (!s_receivers[i].IsEffective) continue;

            try { call((T)(object)s_receivers[i], pointer); }
            catch (Exception error)
            {
                Log.Error(error, $"{s_receivers[i].GetType().Name} on {target.Path}, {typeof(T).Name}");
            }
        }
        s_receivers.RemoveRange(first, end - first);
    }
}
