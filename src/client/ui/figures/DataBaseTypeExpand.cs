namespace kvo.database;

/// <summary>Tells where the templates of missiles and effects lie.</summary>
public static class DataBaseTypeExpand
{
    public static string GetPrefabPath(this eGeneralGameObjectType type, int id) => type switch
    {
        eGeneralGameObjectType.Missile => $"Missile/ef_{id}/ef_{id}.prefab",
        eGeneralGameObjectType.EffectObject => $"Effects/ef_{id}/ef_{id}.prefab",
        _ => "",
    };

    /// <summary>The path of a template by its name, whose first two parts are its folder: a_b_c lies in a_b.</summary>
    public static string GetPrefabPath(this eGeneralGameObjectType type, string fileName)
    {
        var folder = string.Join('_', fileName.Split('_').Take(2));
        return type switch
        {
            eGeneralGameObjectType.Missile => $"Missile/{folder}/{fileName}.prefab",
            eGeneralGameObjectType.EffectObject => $"Effects/{folder}/{fileName}.prefab",
            _ => "",
        };
    }
}
