using System.Diagnostics.CodeAnalysis;

namespace kvo.engine.scene;

/// <summary>What can be gone while code still holds it: scene objects, components, unloaded assets.</summary>
public interface IMortal
{
    bool IsAlive { get; }
}

public static class Life
{
    /// <summary>
    /// The one test for "still exists": false for nothing and for whatever was destroyed or unloaded.
    /// </summary>
    public static bool IsAlive([NotNullWhen(true)] IMortal? thing) => thing is { IsAlive: true };

    /// <summary>Lets a subscription end together with the component.</summary>
    public static T AddTo<T>(this T subscription, Component owner) where T : IDisposable
    {
        owner.Own(subscription);
        return subscription;
    }
}
