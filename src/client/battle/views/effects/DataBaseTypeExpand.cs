namespace kvo.client.battle;

/// <summary>What is drawn for a row of a table rather than for one character.</summary>
public enum eGeneralGameObjectType { None = 0, Missile = 1, EffectObject = 2 }

/// <summary>Tells where the templates of missiles and effects lie.</summary>
public static class DataBaseTypeExpand
{
    public static string GetPrefabPath(this eGeneralGameObjectType type, int id) => type switch
    {
        eGeneralGameObjectType.Missile => KnownPath.Of($"Missile/ef_{id}/ef_{id}.prefab"),
        eGeneralGameObjectType.EffectObject => KnownPath.Of($"Effects/ef_{id}/ef_{id}.prefab"),
        _ => "",
    };

    /// <summary>
    /// The path of the template with this name. The name's first two parts are its folder: a_b_c lies in a_b.
    /// </summary>
    public static string GetPrefabPath(this eGeneralGameObjectType type, string fileName)
    {
        int end = fileName.IndexOf('_', fileName.IndexOf('_') + 1);
        var folder = end < 0 ? fileName : fileName.AsSpan(0, end);
        return type switch
        {
            eGeneralGameObjectType.Missile => KnownPath.Of($"Missile/{folder}/{fileName}.prefab"),
            eGeneralGameObjectType.EffectObject => KnownPath.Of($"Effects/{folder}/{fileName}.prefab"),
            _ => "",
        };
    }
}
