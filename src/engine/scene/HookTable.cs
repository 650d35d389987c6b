/*
 * Finds by reflection which step and frame hooks a component class overrides, and caches the
 * answer per type for all its instances.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace kvo.engine.scene;

/// <summary>The hooks that a component class overrides, so that empty ones aren't called.</summary>
sealed class HookTable
{
    static readonly ConcurrentDictionary<Type, HookTable> Tables = new();

    public required bool FirstFrame { get; init; }
    public required bool Step { get; init; }
    public required bool Frame { get; init; }
    public required bool LateFrame { get; init; }

    public static HookTable Of(Type type) => Tables.GetOrAdd(type, static type => new HookTable
    {
        FirstFrame = Fills(type, "OnFirstFrame"),
        Step = Fills(type, "OnStep"),
        Frame = Fills(type, "OnFrame"),
        LateFrame = Fills(type, "OnLateFrame"),
    });

    /// <summary>
    /// An override in a class between Component and this type counts too. The name must match a
    /// non-public method without parameters, or the lookup gives null and this throws.
    /// </summary>
    static bool Fills(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);
}
