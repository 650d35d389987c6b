namespace kvo.client.battle.units;

/// <summary>Figures of units and enemies, ready to copy.</summary>
public sealed class CharacterResourceLoader : SceneSingleton<CharacterResourceLoader>
{
    public void Clear() => throw new NotImplementedException();
}
