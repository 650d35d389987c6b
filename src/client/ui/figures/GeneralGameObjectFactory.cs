/*
 * Preloads missile and effect templates and keeps one inactive drawing object for each type and
 * id. Both public PreLoad methods turn their data into an id and a path, then run ExecPreload,
 * which skips what needs no loading and hands the template to AddCache. GetDrawObject finds a
 * drawing only after that routine has finished.
 */
using System.Collections;

namespace kvo.client.ui;

public enum eGeneralGameObjectType { None = 0, Missile = 1, EffectObject = 2 }

/// <summary>
/// One ready, hidden drawing object for each missile and effect: the battle copies it for every shot.
/// </summary>
public sealed class GeneralGameObjectFactory : SceneSingleton<GeneralGameObjectFactory>
{
    /// <summary>A unit's own missile or effect lies in the unit's folder.</summary>
    const int OwnDrawing = 999999;

    readonly List<(eGeneralGameObjectType Type, int Id, GeneralDrawObject Object)> m_cache = [];

    /// <summary>
    /// Returns the cached master itself, still inactive, or null when it isn't loaded. The caller
    /// must clone it and switch the clone on.
    /// </summary>
    public GeneralDrawObject? GetDrawObject(eGeneralGameObjectType type, int id) =>
        m_cache.Find(entry => entry.Type == type && entry.Id == id).Object;

    public Routine? PreLoad(cMissileData data) =>
        PreLoad(eGeneralGameObjectType.Missile, data.drawIndex,
            eGeneralGameObjectType.Missile.GetPrefabPath(data.drawIndex));

    /// <summary>
    /// The path comes from effect but the key is effectId, so GetDrawObject must be asked with
    /// effectId.
    /// </summary>
    public Routine? PreLoad(cEffectData data) =>
        PreLoad(eGeneralGameObjectType.EffectObject, data.effectId,
            eGeneralGameObjectType.EffectObject.GetPrefabPath(data.effect));

    public void Clear()
    {
        foreach (var (_, _, pooled) in m_cache) pooled.Object.Destroy();
        m_cache.Clear();
    }

    Routine? PreLoad(eGeneralGameObjectType type, int id, string fileName) =>
        StartRoutine(ExecPreload(type, id, fileName));

    IEnumerator ExecPreload(eGeneralGameObjectType type, int id, string fileName)
    {
        // These cases end the routine without loading, so callers may preload the same data
        // repeatedly.
        if (id is 0 or OwnDrawing || GetDrawObject(type, id) != null) yield break;

        yield return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(fileName,
            template => AddCache(type, id, template));
    }

    void AddCache(eGeneralGameObjectType type, int id, SceneObject? template)
    {
        if (template == null) return;

        var pooled = GeneralDrawObject.CreateGeneral(template);
        pooled.Object.SetParent(Object);
        pooled.Object.IsActive = false;
        m_cache.Add((type, id, pooled));
    }
}
