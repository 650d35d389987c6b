using System.Diagnostics.CodeAnalysis;

namespace kvo.engine.scene;

/// <summary>
/// Something that can end while code still refers to it: scene objects, components, unloaded assets.
/// </summary>
public interface IMortal
{
    bool IsAlive { get; }
}

public static class Life
{
    /// <summary>
    /// The test for "still exists": false for null and for everything that was destroyed or unloaded.
    /// </summary>
    public static bool IsAlive([NotNullWhen(true)] IMortal? thing) => thing is { IsAlive: true };

    /// <summary>Lets a subscription end together with the component.</summary>
    public static T AddTo<T>(this T subscription, Component owner) where T : IDisposable
    {
        owner.Own(subscription);
        return subscription;
    }
}
