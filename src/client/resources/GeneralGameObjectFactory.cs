namespace kvo.client.resources;

/// <summary>Ready drawing objects to copy: one for each missile and effect.</summary>
public sealed class GeneralGameObjectFactory : SceneSingleton<GeneralGameObjectFactory>
{
    public void Clear() => throw new NotImplementedException();
}
