namespace kvo.client;

/// <summary>Keeps one value for each kind.</summary>
public interface ILocalDataRepository
{
    void Initialize();
    bool Save<T>(T value, cSaveUtl.SaveKind saveKind);
    T? Load<T>(cSaveUtl.SaveKind saveKind, T? defaultValue);
    bool Exists(cSaveUtl.SaveKind saveKind);
    bool RemoveAll();
}
