namespace kvo.client;

/// <summary>Stores one value of each kind.</summary>
public interface ILocalDataRepository
{
    void Initialize();
    bool Save<T>(T value, cSaveUtl.SaveKind saveKind);
    T? Load<T>(cSaveUtl.SaveKind saveKind, T? defaultValue);
    bool Exists(cSaveUtl.SaveKind saveKind);
    bool RemoveAll();
}
