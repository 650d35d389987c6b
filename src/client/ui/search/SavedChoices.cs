namespace Filter;

/// <summary>Keeps the choices of all lists in one save file, each under its own key.</summary>
static class SavedChoices<T> where T : new()
{
    public static T Load(cSaveUtl.SaveKind kind, string saveKey) =>
        cSaveUtl.Load<Dictionary<string, T>>(Checked(kind, saveKey)) is { } all
            && all.TryGetValue(saveKey, out var choice) ? choice : new T();

    public static void Save(cSaveUtl.SaveKind kind, string saveKey, T choice)
    {
        var all = cSaveUtl.Load<Dictionary<string, T>>(Checked(kind, saveKey)) ?? [];
        all[saveKey] = choice;
        cSaveUtl.Save(all, kind);
    }

    static cSaveUtl.SaveKind Checked(cSaveUtl.SaveKind kind, string saveKey) =>
        string.IsNullOrEmpty(saveKey) ? throw new InvalidOperationException("SavePathが設定されていません。") : kind;
}
